import { lateMarks } from '@/attendance/shared/lateMarks';
import { ApiError } from '@/core/api/client';
import { operationsApi } from '@/core/api/operationsApi';
import { useLoad } from '@/core/data/useLoad';
import { type PageRequest, usePagedList } from '@/core/data/usePagedList';
import { useSettledText } from '@/core/data/useSettledText';
import { useAuth } from '@/core/session/AuthProvider';

import { type RosterPage, type RosterRow } from './rosterRules';

export type SessionIds = { academyId: string; batchId: string; sessionId: string };

type RosterOptions = NonNullable<Parameters<typeof operationsApi.listBatchAttendanceRoster>[4]>;

export async function loadRows(
  { academyId, batchId, sessionId }: SessionIds,
  accessToken: string,
  options: RosterOptions,
) {
  const roster = await operationsApi.listBatchAttendanceRoster(academyId, batchId, sessionId, accessToken, options);
  return { ...roster, data: roster.data.map((item): RosterRow => ({ ...item, id: item.enrollment_id })) };
}

async function loadRosterPage(
  { page }: PageRequest,
  academyId: string,
  batchId: string,
  sessionId: string,
  accessToken: string,
  { q }: { q: string; lateMarks: number },
): Promise<RosterPage> {
  const [roster, marks] = await Promise.all([
    loadRows({ academyId, batchId, sessionId }, accessToken, { page, page_size: 25, q }),
    operationsApi.listAttendancePage(academyId, accessToken, { session_id: sessionId, page_size: 1 }),
  ]);
  return { ...roster, presentCount: marks.meta?.total ?? marks.data.length };
}

/** A link can name a session of another batch, or call the batch by another name. */
async function loadSession(academyId: string, batchId: string, sessionId: string, accessToken: string) {
  const [sessions, batches] = await Promise.all([
    operationsApi.listSessions(academyId, accessToken, { batch_id: batchId }),
    operationsApi.listBatches(academyId, accessToken).catch(() => []),
  ]);
  const session = sessions.find(({ id, batch_id }) => id === sessionId && batch_id === batchId);
  if (session) return { session, batch: batches.find(({ id }) => id === batchId) };
  throw new ApiError(
    'This attendance session does not belong to the selected batch. Please reopen attendance from Batches.',
    409,
  );
}

/** The players of a session whom the search finds, page by page, and the session itself. */
export function useSessionRoster({ academyId, batchId, sessionId }: SessionIds, search: string) {
  const { accessToken } = useAuth().session ?? {};
  const wanted = { q: useSettledText(search), lateMarks: lateMarks.useCount() };
  const failure = 'Unable to load attendance.';
  const session = useLoad(loadSession, accessToken && [academyId, batchId, sessionId, accessToken], { failure });
  const roster = usePagedList(loadRosterPage, accessToken && [academyId, batchId, sessionId, accessToken, wanted], {
    failure,
    moreFailure: 'Unable to load more players.',
  });
  // By their names: as a part of what the hooks answer, it would be another one after each load, and draw all rows anew.
  const { reload: reloadSession } = session;
  const { reload: reloadRoster } = roster;
  return {
    ...roster,
    ...session.data,
    isLoading: session.isLoading || roster.isLoading,
    error: session.error ?? roster.error,
    reload: () => Promise.all([reloadSession(), reloadRoster()]),
  };
}
