import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { type Batch } from '@/core/api/records/batch';
import { addDays, parseIsoDate } from '@/core/calendar';
import { type Fields, useField } from '@/core/data/useFields';
import { useToday } from '@/core/data/useTime';
import { announcementCategories } from '@/core/domain/announcementTexts';
import { SectionCard } from '@/ui/card/SectionCard';
import { ChipField } from '@/ui/form/ChipField';
import { KevrandoDateInput } from '@/ui/form/KevrandoDateInput';
import { Notice } from '@/ui/form/Notice';
import { RadioRow } from '@/ui/form/RadioRow';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { type AnnouncementForm } from './announcementForm';
import { ALL_PLAYERS, ALL_STAFF, chosenBatch, formatBatchAudienceDescription } from './audienceTexts';
import { MeasuredField } from './MeasuredField';
import { PriorityChoice } from './PriorityChoice';

const audiences = [
  {
    value: 'all_players',
    icon: 'account-group-outline',
    label: ALL_PLAYERS,
    description: 'Players and guardians with active enrollments',
  },
  {
    value: 'staff',
    icon: 'badge-account-outline',
    label: ALL_STAFF,
    description: 'Active academy owners, admins, and coaches',
  },
  {
    value: 'batch_players',
    icon: 'calendar-account-outline',
    label: 'Specific batch',
    description: 'Players and guardians in one batch',
  },
] as const;

type AnnouncementFieldsProps = {
  fields: Fields<AnnouncementForm>;
  /** None until they are known. */
  batches: Batch[] | undefined;
};

export function AnnouncementFields({ fields, batches }: AnnouncementFieldsProps) {
  const [category, chooseCategory] = useField(fields.category);
  const [archiveDate, setArchiveDate] = useField(fields.archiveDate);
  const tomorrow = addDays(useToday(), 1);
  return (
    <>
      <SectionCard icon="file-document-edit-outline" title="Basics">
        <ChipField
          required
          label="Category"
          choices={announcementCategories}
          chosen={category}
          onChoose={chooseCategory}
        />
        <MeasuredField
          required
          label="Title"
          placeholder="Enter announcement title"
          maxLength={200}
          field={fields.title}
        />
        <MeasuredField
          required
          label="Message"
          placeholder="Write a clear update for your audience"
          lines={5}
          maxLength={2000}
          field={fields.message}
        />
      </SectionCard>
      <AudienceSection fields={fields} batches={batches} />
      <SectionCard icon="alert-decagram-outline" title="Priority">
        <PriorityChoice field={fields.priority} />
      </SectionCard>
      <SectionCard icon="calendar-clock-outline" title="Expiry">
        <KevrandoDateInput
          required
          label="Archive date"
          hint="This announcement will stop appearing to players after this date."
          minDate={parseIsoDate(tomorrow)}
          value={archiveDate}
          onChange={setArchiveDate}
        />
      </SectionCard>
    </>
  );
}

function AudienceSection({ fields, batches }: AnnouncementFieldsProps) {
  const [audience, chooseAudience] = useField(fields.audience);
  const [batchId, chooseBatch] = useField(fields.batchId);
  const isForBatch = audience === 'batch_players';
  return (
    <SectionCard icon="account-group-outline" title="Audience">
      <View role="radiogroup" aria-label="Audience" style={styles.rows}>
        {audiences.map(({ value, icon, label, description }) => (
          <RadioRow
            key={value}
            icon={icon}
            title={label}
            checked={value === audience}
            onChoose={() => chooseAudience(value)}
          >
            {description}
          </RadioRow>
        ))}
      </View>
      {isForBatch && (
        <ChipField
          required
          label="Select batch"
          choices={(batches ?? []).map(({ id: value, name }) => ({ value, label: name }))}
          chosen={batchId}
          onChoose={chooseBatch}
        />
      )}
      {isForBatch && !batches && <ActivityIndicator color={colors.lime} />}
      {isForBatch && batches?.length === 0 && (
        <Text look="cardText" color="danger">
          No options are available yet.
        </Text>
      )}
      {audience !== 'staff' && (
        <Notice>
          {isForBatch
            ? formatBatchAudienceDescription(chosenBatch({ batchId }, batches ?? []))
            : 'Guardians receive announcements for linked minor profiles automatically.'}
        </Notice>
      )}
    </SectionCard>
  );
}

const styles = StyleSheet.create({ rows: { gap: spacing.sm } });
