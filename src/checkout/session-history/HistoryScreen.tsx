import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AttendanceRow } from '@/checkout/shared/AttendanceRow';
import { noPlayer } from '@/checkout/shared/noPlayer';
import { usePlan } from '@/checkout/shared/usePlan';
import { type AttendanceStatus } from '@/core/api/records/attendance';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { type Route } from '@/core/navigation/routes';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { Button } from '@/ui/button/Button';
import { type TagTone } from '@/ui/card/Tag';
import { ActionBar } from '@/ui/screen/ActionBar';
import { ListScreen } from '@/ui/screen/ListScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

import { SessionCounts } from './SessionCounts';
import { getMarkerLabel, getSportIcon, sessionsOf, type SortDirection } from './sessionLog';
import { SessionLogHeader } from './SessionLogHeader';

/** Every session of a plan in which the player was marked. */
export function HistoryScreen() {
  const router = useRouter();
  const params = useRouteParams('/history');
  const { playerId, history, enrollment } = usePlan(params, 'Unable to load session history.');
  const [direction, setDirection] = useState<SortDirection>('newest');
  const icon = enrollment && getSportIcon(enrollment);
  const empty = () => {
    if (enrollment) return noSessions;
    return playerId ? noPlan : noPlayer('A player profile is required before session history can be tracked.');
  };

  return (
    <View style={styles.screen}>
      <ListScreen
        load={history}
        isPullable={Boolean(playerId)}
        items={history.data && enrollment && sessionsOf(history.data, enrollment, direction)}
        keyOf={({ attendance_record_id }) => attendance_record_id}
        renderItem={(mark) => (
          <AttendanceRow
            mark={mark}
            icon={icon!}
            tone={tones[mark.status] ?? 'danger'}
            note={<Text look="caption" numberOfLines={1}>{`Marked by: ${getMarkerLabel(mark) ?? ''}`}</Text>}
          />
        )}
        loading={{ title: 'Loading sessions' }}
        failure={{ title: 'Could not load sessions' }}
        empty={empty()}
      >
        <ScreenHeader
          embedded
          title="ATTENDANCE HISTORY"
          onBack={() => navigateBack(router, params.from, '/(player)/my-plan')}
        />
        {enrollment && (
          <>
            <SessionCounts enrollment={enrollment} />
            <SessionLogHeader direction={direction} onSort={setDirection} />
          </>
        )}
      </ListScreen>
      {enrollment && playerId && <CorrectionBar playerId={playerId} enrollmentId={enrollment.enrollment_id} />}
    </View>
  );
}

function CorrectionBar(plan: { playerId: string; enrollmentId: string }) {
  const from: Route = { pathname: '/history', params: plan };
  return (
    <ActionBar>
      <View style={styles.actions}>
        <Button
          small
          tone="outline"
          icon="clipboard-text-clock-outline"
          href={{ pathname: '/correction-requests', params: { playerId: plan.playerId, from } }}
          style={styles.action}
        >
          VIEW MY REQUESTS
        </Button>
        <Button
          small
          icon="pencil-outline"
          href={{ pathname: '/request-correction', params: { ...plan, from } }}
          style={styles.action}
        >
          REQUEST CORRECTION
        </Button>
      </View>
    </ActionBar>
  );
}

const tones: Partial<Record<AttendanceStatus, TagTone>> = { present: 'accent', excused: 'neutral' };

const noSessions = {
  icon: 'calendar-blank-outline',
  title: 'No sessions marked yet',
  body: 'Attendance will appear here once your coach marks sessions for this plan.',
} as const;

const noPlan = {
  icon: 'clipboard-text-search-outline',
  title: 'No plan selected',
  body: 'Open a plan first to see its complete session history.',
  actionLabel: 'Back to plans',
  actionIcon: 'dumbbell',
  actionHref: '/(player)/my-plan',
} as const;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  actions: { flexDirection: 'row', gap: spacing.md },
  // The longest word fits on the smallest phone.
  action: { flex: 1, minHeight: 48, paddingHorizontal: spacing.sm },
});
