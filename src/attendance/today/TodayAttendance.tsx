import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { type TodayBatchRow } from '@/attendance/shared/todayBatches';
import { useOpenAttendance } from '@/attendance/shared/useOpenAttendance';
import { type useTodayBatches } from '@/attendance/shared/useTodayBatches';
import { Card } from '@/ui/card/Card';
import { FailureCard } from '@/ui/loading/FailureCard';
import { ListScreen } from '@/ui/screen/ListScreen';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

import { type AttendanceFilter, isFound } from './attendanceFilter';
import { TodayBatchCard } from './TodayBatchCard';

type TodayAttendanceProps = {
  top: ReactNode;
  filters: ReactNode;
  filter: AttendanceFilter;
  load: ReturnType<typeof useTodayBatches>;
  rows: TodayBatchRow[];
};

export function TodayAttendance({ top, filters, filter, load, rows }: TodayAttendanceProps) {
  const { open, openingId, error } = useOpenAttendance();
  const marks = rows.flatMap(({ attendance }) => attendance);
  return (
    <ListScreen
      load={load}
      items={rows.filter(({ batch, sport }) => isFound(batch.name, sport, filter))}
      keyOf={({ batch }) => batch.id}
      renderItem={(row) => <TodayBatchCard row={row} openingId={openingId} onOpen={open} />}
      loading={{ icon: 'timer-sand', title: 'Loading attendance', body: "Preparing today's academy batches." }}
      failure={{ title: 'Could not load attendance', retryLabel: 'Retry' }}
      empty={rows.length === 0 ? noBatches : noneFound}
    >
      {top}
      <View style={styles.summary}>
        <SummaryMetric accent value={marks.length} label="Total check-ins" />
        <SummaryMetric value={new Set(marks.map(({ enrollment_id }) => enrollment_id)).size} label="Unique players" />
        <SummaryMetric value={rows.length} label="Active batches" />
      </View>
      {filters}
      {error !== undefined && (
        <FailureCard title="Could not load attendance" reason={error} retryLabel="Retry" onRetry={load.reload} />
      )}
    </ListScreen>
  );
}

const SummaryMetric = ({ value, label, accent }: { value: number; label: string; accent?: boolean }) => (
  <Card style={styles.metric}>
    <Text look="figure" color={accent ? 'lime' : 'text'}>
      {value}
    </Text>
    <Text look="caption" numberOfLines={2}>
      {label}
    </Text>
  </Card>
);

const noBatches = {
  icon: 'account-group-outline',
  title: 'No active batches yet',
  body: 'Active academy batches will appear here for daily attendance.',
} as const;
const noneFound = {
  icon: 'magnify',
  title: 'No batches found',
  body: 'Try another batch name or sport filter.',
} as const;

const styles = StyleSheet.create({
  summary: { flexDirection: 'row', gap: spacing.md },
  metric: { flex: 1, gap: spacing.xs, padding: spacing.md },
});
