import { StyleSheet, View } from 'react-native';

import { type ManageableTournament } from '@/core/api/records/tournament';
import { formatDate } from '@/core/calendar';
import { Icon, type IconName } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

import { type TournamentUiStatus } from './managementStatus';

/** In place of a limit that isn't set, so that the bar can say anything. */
const USUAL_CAPACITY = 32;

const isNumber = (value: unknown) => typeof value === 'number';

/** How full a tournament is, in whole percent, with the figures behind it. */
function getFill({ active_entry_count, venue_details_json, capacity }: ManageableTournament) {
  const entries = [active_entry_count, venue_details_json?.entry_count].find(isNumber) ?? 0;
  const most = capacity ?? USUAL_CAPACITY;
  const percent = most > 0 ? Math.min(100, Math.round((entries / most) * 100)) : 0;
  return { text: `${entries}/${most}`, percent };
}

const day = (date: string) => formatDate(date, 'DD MMM');

type TournamentPanelProps = {
  tournament: ManageableTournament;
  status: TournamentUiStatus['id'];
  lacking: string | undefined;
};

/** What its organiser wants to know of a tournament just now. */
export function TournamentPanel({ tournament, status, lacking }: TournamentPanelProps) {
  const { start_date, registration_closes_at } = tournament;
  if (status === 'draft') return <Line icon="file-edit-outline" label={lacking ?? 'Ready to publish'} />;
  if (status === 'completed') return <Line icon="trophy-outline" label="Winner" value="Not recorded" />;
  if (status === 'registration_closed') {
    return <Line icon="calendar-month-outline" label="Match date" value={day(start_date)} />;
  }
  const { text, percent } = getFill(tournament);
  return (
    <View style={styles.panel}>
      <Row label="Deadline" value={day(registration_closes_at ?? start_date)} />
      <Row label="Entries" value={text} />
      <View style={styles.track}>
        <View style={[styles.filled, { flexGrow: percent }]} />
        <View style={{ flexGrow: 100 - percent }} />
      </View>
    </View>
  );
}

type RowProps = { label: string; value?: string };

const Row = ({ label, value }: RowProps) => (
  <View style={styles.row}>
    <LabelText color="muted" style={styles.label}>
      {label}
    </LabelText>
    {value && <Text look="value">{value}</Text>}
  </View>
);

const Line = ({ icon, ...row }: RowProps & { icon: IconName }) => (
  <View style={[styles.panel, styles.line]}>
    <Icon name={icon} size={18} color={colors.textSoft} />
    <Row {...row} />
  </View>
);

const styles = StyleSheet.create({
  panel: { gap: spacing.sm, padding: spacing.md, borderRadius: radius.sm, backgroundColor: colors.surfaceSoft },
  line: { flexDirection: 'row', alignItems: 'center' },
  row: { flexGrow: 1, flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  label: { flex: 1 },
  track: { flexDirection: 'row', height: 6, borderRadius: 3, backgroundColor: colors.surfaceMuted, overflow: 'hidden' },
  filled: { backgroundColor: colors.lime },
});
