import { StyleSheet, View } from 'react-native';

import { AccessTag } from '@/attendance/shared/AccessTag';
import { OpenAttendanceButton } from '@/attendance/shared/OpenAttendanceButton';
import { type TodayBatchRow } from '@/attendance/shared/todayBatches';
import { type Batch } from '@/core/api/records/batch';
import { occursOn, scheduleDays, scheduleTime } from '@/core/domain/weeklySchedule';
import { Button } from '@/ui/button/Button';
import { Card } from '@/ui/card/Card';
import { Tag } from '@/ui/card/Tag';
import { MenuButton } from '@/ui/overlay/MenuButton';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

type BatchCardProps = {
  row: TodayBatchRow;
  /** As "2026-03-05". */
  today: string;
  /** The batch whose attendance opens just now. */
  openingId?: string;
  onOpen: (row: TodayBatchRow) => void;
  /** For a manager. */
  menu?: {
    /** The batch that changes just now. */
    changingId?: string;
    /** Gets where the menu's button ends, from the top of the window. */
    open: (batch: Batch, below: number) => void;
  };
};

export function BatchCard({ row, today, openingId, onOpen, menu }: BatchCardProps) {
  const { batch, sport, attendance } = row;
  const { id, name, level, is_active, schedule_summary } = batch;
  return (
    <Card style={[styles.card, !is_active && styles.inactive]}>
      <View style={[styles.tags, menu && styles.besideMenu]}>
        <Tag>{sport}</Tag>
      </View>
      <Text look="sectionTitle" numberOfLines={2}>
        {name}
      </Text>
      <View style={styles.tags}>
        <AccessTag batch={batch} />
        {level && <Text look="cardText">{level}</Text>}
      </View>
      <View style={styles.schedule}>
        <View style={styles.line}>
          <Icon name="clock-outline" size={18} color={is_active ? colors.lime : colors.muted} />
          <Text look="value">{scheduleTime(schedule_summary)}</Text>
        </View>
        <View style={styles.line}>
          <Icon name="calendar-blank-outline" size={18} color={colors.muted} />
          <Text look="cardText" style={styles.days}>
            {scheduleDays(schedule_summary)}
          </Text>
        </View>
      </View>
      {is_active && occursOn(today, schedule_summary) ? (
        <>
          <Text look="cardText">{`${attendance.length} present today`}</Text>
          <OpenAttendanceButton row={row} openingId={openingId} onOpen={onOpen} />
        </>
      ) : (
        menu && (
          <Button
            tone="ghost"
            icon="chevron-right"
            aria-label={`Edit details of ${name}`}
            href={{ pathname: '/partner-batch-editor', params: { batchId: id } }}
          >
            Edit details
          </Button>
        )
      )}
      {menu && (
        <MenuButton
          label={`Manage ${name}`}
          disabled={menu.changingId !== undefined}
          loading={menu.changingId === id}
          onOpen={(below) => menu.open(batch, below)}
          style={styles.menu}
        />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  inactive: { opacity: 0.7 },
  besideMenu: { paddingRight: spacing.xxxl },
  menu: { position: 'absolute', top: spacing.xs, right: spacing.xs },
  tags: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
  schedule: { gap: spacing.sm, padding: spacing.md, borderRadius: radius.sm, backgroundColor: colors.surfaceSoft },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  days: { flex: 1 },
});
