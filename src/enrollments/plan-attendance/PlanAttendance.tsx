import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { AssignedBatchRow } from '@/checkout/shared/AssignedBatchRow';
import { enrollmentWith } from '@/checkout/shared/playerHistory';
import { SessionBalanceRing } from '@/checkout/shared/SessionBalanceRing';
import { type AttendanceEntry } from '@/core/api/records/playerHistory';
import { formatBatchScheduleSummary } from '@/core/domain/batchTexts';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { useAuth } from '@/core/session/AuthProvider';
import { isAcademyManager } from '@/core/session/roles';
import { isAdjustable } from '@/enrollments/shared/enrollmentStatus';
import { type AcademyPlayer, useAcademyHistory } from '@/enrollments/shared/useAcademyHistory';
import { IconButton } from '@/ui/button/IconButton';
import { Card } from '@/ui/card/Card';
import { IconTile } from '@/ui/card/IconTile';
import { ItemRow } from '@/ui/card/ItemRow';
import { Tag } from '@/ui/card/Tag';
import { ListScreen } from '@/ui/screen/ListScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { CountedTitle } from '@/ui/text/CountedTitle';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { attendedSessions, balanceOf, sessionTime } from './planFacts';
import { PlanHeader } from './PlanHeader';

type PlanAttendanceProps = { player: AcademyPlayer; enrollmentId: string; playerName?: string };

export function PlanAttendance({ player, enrollmentId, playerName }: PlanAttendanceProps) {
  const router = useRouter();
  const { session } = useAuth();
  const load = useAcademyHistory(player, 'Unable to load plan attendance.');
  const { data: history, error } = load;
  const plan = enrollmentWith(history, enrollmentId);
  const isShown = error === undefined;
  const attended = history && plan && isShown ? attendedSessions(history, plan) : [];

  return (
    <ListScreen
      load={load}
      items={attended}
      keyOf={({ attendance_record_id }) => attendance_record_id}
      renderItem={(mark) => <AttendedSession mark={mark} />}
      // What is known stays while it is loaded again.
      loading={history ? (plan ? noSessions : noPlan) : { title: 'Loading attendance' }}
      failure={{ title: 'Could not load attendance' }}
      empty={plan ? noSessions : noPlan}
    >
      <ScreenHeader
        embedded
        title="PLAN ATTENDANCE"
        onBack={() => navigateBack(router, undefined, '/(coach)/players')}
        rightSlot={
          plan &&
          isAcademyManager(session) &&
          isAdjustable(plan) && (
            <IconButton
              framed
              icon="calendar-edit"
              size={20}
              color={colors.lime}
              label={`Adjust validity for ${playerName ?? 'this player'}`}
              href={{
                pathname: '/partner-validity-adjustment',
                params: {
                  scope: 'enrollment',
                  academyId: player.academyId,
                  enrollmentId,
                  planId: plan.plan_template_id,
                  planName: plan.plan_name,
                  sportType: plan.sport_type,
                  playerName: playerName ?? 'Player',
                },
              }}
            />
          )
        }
      />
      {plan && isShown && (
        <>
          <PlanHeader plan={plan} playerName={playerName ?? 'Player'} />
          <Card style={styles.balance}>
            <SessionBalanceRing {...balanceOf(plan)} />
          </Card>
          {plan.assigned_batch_id && plan.assigned_batch_name && (
            <AssignedBatchRow
              aria-label={`Open ${plan.assigned_batch_name} batch`}
              name={plan.assigned_batch_name}
              time={formatBatchScheduleSummary(plan.assigned_batch_schedule_summary)}
              href={{ pathname: '/partner-batch-editor', params: { batchId: plan.assigned_batch_id } }}
            />
          )}
          <CountedTitle count={attended.length}>Attendance</CountedTitle>
        </>
      )}
    </ListScreen>
  );
}

const AttendedSession = ({ mark }: { mark: AttendanceEntry }) => (
  <Card>
    <ItemRow
      lead={<IconTile icon="check-circle-outline" />}
      title={mark.batch_name}
      subtitle={sessionTime(mark)}
      note={
        <View style={styles.mark}>
          <Text look="caption" style={styles.marker}>
            {`Marked by ${mark.marked_by_name ?? ''}`}
          </Text>
          <Tag tone="accent">Attended</Tag>
        </View>
      }
    />
  </Card>
);

const noSessions = {
  icon: 'calendar-blank-outline',
  title: 'No sessions attended on this plan',
  body: 'Attendance will appear after this plan is used for a session.',
} as const;
const noPlan = {
  icon: 'clipboard-text-search-outline',
  title: 'Plan not found',
  body: 'This plan is not available in the selected academy history.',
} as const;

const styles = StyleSheet.create({
  balance: { alignItems: 'center' },
  mark: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', gap: spacing.sm },
  marker: { flex: 1 },
});
