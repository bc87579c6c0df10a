import { StyleSheet, View } from 'react-native';

import { ChoiceRow } from '@/ui/form/ChoiceRow';
import { SearchField } from '@/ui/form/SearchField';
import { LabelText } from '@/ui/text/LabelText';
import { spacing } from '@/ui/theme/theme';

import { type AnnouncementFilter } from './announcementRows';

const all = { value: undefined, label: 'All' };
const statuses = [
  all,
  { value: 'draft', label: 'Drafts' },
  { value: 'published', label: 'Published' },
  { value: 'archived', label: 'Archived' },
] as const;
const audiences = [
  all,
  { value: 'all_players', label: 'Players' },
  { value: 'batch_players', label: 'Batches' },
  { value: 'staff', label: 'Staff' },
] as const;

type AnnouncementFiltersProps = { filter: AnnouncementFilter; onChange: (filter: AnnouncementFilter) => void };

export const AnnouncementFilters = ({ filter, onChange }: AnnouncementFiltersProps) => (
  <>
    <SearchField
      label="Search announcements..."
      value={filter.search}
      onChange={(search) => onChange({ ...filter, search })}
    />
    <FilterRow
      label="Status"
      choices={statuses}
      chosen={filter.status}
      onChoose={(status) => onChange({ ...filter, status })}
    />
    <FilterRow
      label="Audience"
      choices={audiences}
      chosen={filter.audience}
      onChoose={(audience) => onChange({ ...filter, audience })}
    />
  </>
);

type FilterRowProps<Value> = Parameters<typeof ChoiceRow<Value>>[0] & { label: string };

const FilterRow = <Value,>({ label, ...row }: FilterRowProps<Value>) => (
  <View role="group" aria-label={label} style={styles.row}>
    <LabelText color="muted">{label}</LabelText>
    <ChoiceRow compact {...row} />
  </View>
);

const styles = StyleSheet.create({ row: { gap: spacing.sm } });
