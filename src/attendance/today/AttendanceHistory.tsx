import { useRouter } from 'expo-router';
import { type ReactNode } from 'react';

import { type BatchFilter, isFound } from '@/attendance/shared/batchFilter';
import { operationsApi } from '@/core/api/operationsApi';
import { type PageRequest, usePagedList } from '@/core/data/usePagedList';
import { openRoute } from '@/core/navigation/routeHelpers';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useAuth } from '@/core/session/AuthProvider';
import { ListScreen } from '@/ui/screen/ListScreen';
import { CountedTitle } from '@/ui/text/CountedTitle';

import { PastSessionCard } from './PastSessionCard';

type AttendanceHistoryProps = {
  top: ReactNode;
  filters: ReactNode;
  filter: BatchFilter;
  /** Of one batch alone. */
  batchId?: string;
  /** Today: at midnight its sessions become previous ones. */
  day: string;
};

const loadSessions = (
  { page }: PageRequest,
  academyId: string,
  batch_id: string,
  accessToken: string,
  _when: { day: string },
) => operationsApi.listPastAttendanceSessions(academyId, accessToken, { page, batch_id });

export function AttendanceHistory({ top, filters, filter, batchId = '', day }: AttendanceHistoryProps) {
  const router = useRouter();
  const { academyId, accessToken } = useAuth().session ?? {};
  const sessions = usePagedList(loadSessions, academyId && accessToken && [academyId, batchId, accessToken, { day }], {
    failure: 'Unable to load attendance history.',
    moreFailure: 'Unable to load more attendance history.',
    when: useIsWanted(),
  });
  const { items, newestPage, total, remaining } = sessions;
  return (
    <ListScreen
      load={sessions}
      items={items.filter(({ batch_name, sport_type }) => isFound(batch_name, sport_type, filter))}
      renderItem={(session) => (
        <PastSessionCard
          session={session}
          onOpen={() =>
            academyId &&
            openRoute(router, {
              pathname: '/partner-past-attendance',
              params: {
                academyId,
                batchId: session.batch_id,
                batchName: session.batch_name,
                sessionDate: session.session_date,
                sport: session.sport_type ?? '',
                startsAt: session.starts_at ?? '',
                endsAt: session.ends_at ?? '',
              },
            })
          }
        />
      )}
      loading={{ icon: 'timer-sand', title: 'Loading history', body: 'Fetching previous attendance sessions.' }}
      failure={{ title: 'Could not load history', retryLabel: 'Retry' }}
      empty={items.length === 0 ? noSessions : noneFound}
      more={`LOAD MORE (${remaining})`}
    >
      {top}
      {filters}
      <CountedTitle count={newestPage && `${total} recorded`}>Previous sessions</CountedTitle>
    </ListScreen>
  );
}

const noSessions = {
  icon: 'calendar-blank-outline',
  title: 'No previous sessions',
  body: 'Past sessions will appear here after attendance is recorded.',
} as const;
const noneFound = {
  icon: 'magnify',
  title: 'No sessions found',
  body: 'Try another batch name or sport filter.',
} as const;
