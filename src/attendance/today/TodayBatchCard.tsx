import { StyleSheet, View } from 'react-native';

import { AccessTag } from '@/attendance/shared/AccessTag';
import { OpenAttendanceButton } from '@/attendance/shared/OpenAttendanceButton';
import { type TodayBatchRow } from '@/attendance/shared/todayBatches';
import { type AttendanceRecord } from '@/core/api/records/attendance';
import { timeSince } from '@/core/calendar';
import { countText } from '@/core/format';
import { Card } from '@/ui/card/Card';
import { IconText } from '@/ui/text/IconText';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

type TodayBatchCardProps = {
  row: TodayBatchRow;
  now: Date;
  /** The batch that opens just now. */
  openingId?: string;
  onOpen: (row: TodayBatchRow) => void;
};

export function TodayBatchCard({ row, now, openingId, onOpen }: TodayBatchCardProps) {
  const { batch, sport, attendance } = row;
  const isAssigned = batch.attendance_mode === 'assigned';
  return (
    <Card style={styles.card}>
      <View>
        <Text look="sectionTitle" numberOfLines={2}>
          {batch.name}
        </Text>
        <Text look="value" color="lime">
          {sport}
        </Text>
      </View>
      <View style={styles.line}>
        <AccessTag batch={batch} />
        <Text look="cardText">
          {isAssigned ? countText(batch.assigned_player_count, 'player') : 'All eligible players'}
        </Text>
      </View>
      <IconText icon="clock-outline" look="cardText">
        {batch.schedule_summary || 'Open attendance today'}
      </IconText>
      <View style={styles.line}>
        <View style={styles.text}>
          <Text look="caption">Present today</Text>
          <Text look="cardTitle">{countText(attendance.length, 'player')}</Text>
        </View>
        <Text look="caption">{lastCheckIn(attendance, now)}</Text>
      </View>
      <OpenAttendanceButton row={row} openingId={openingId} onOpen={onOpen} />
    </Card>
  );
}

/** "Last check-in 5 min ago", by the newest of the marks. */
function lastCheckIn(marks: AttendanceRecord[], now: Date) {
  if (marks.length === 0) return 'Not started';
  const minutes = Math.floor(Math.min(...marks.map(({ created_at }) => timeSince(created_at, 'minute', now))));
  const when = () => {
    if (minutes < 1) return 'just now';
    if (minutes < 60) return `${minutes} min ago`;
    return minutes < 24 * 60 ? `${Math.floor(minutes / 60)} hr ago` : 'today';
  };
  return `Last check-in ${when()}`;
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  text: { flex: 1 },
});
