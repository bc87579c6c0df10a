import { lateMarks } from '@/attendance/shared/lateMarks';
import { ApiError } from '@/core/api/client';
import { operationsApi } from '@/core/api/operationsApi';
import { useLoad } from '@/core/data/useLoad';
import { type PageRequest, usePagedList } from '@/core/data/usePagedList';
import { useSettledText } from '@/core/data/useSettledText';
import { useAuth } from '@/core/session/AuthProvider';

import { isMarked, type RosterRow, withRow } from './rosterRules';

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

const loadRosterPage = (
  { page }: PageRequest,
  academyId: string,
  batchId: string,
  sessionId: string,
  accessToken: string,
  { q }: { q: string; lateMarks: number },
) => loadRows({ academyId, batchId, sessionId }, accessToken, { page, page_size: 25, q });

/** Whose plans are marked in the whole session, whatever is searched for. */
async function loadMarked(academyId: string, session_id: string, accessToken: string, _since: { lateMarks: number }) {
  const marks = await operationsApi.listAllAttendance(academyId, accessToken, { session_id });
  return marks.map(({ enrollment_id }) => enrollment_id);
}

/** A link can name a session of another batch. */
async function loadSession(academyId: string, batch_id: string, sessionId: string, accessToken: string) {
  const sessions = await operationsApi.listSessions(academyId, accessToken, { batch_id });
  const session = sessions.find((one) => one.id === sessionId && one.batch_id === batch_id);
  if (session) return session;
  throw new ApiError(
    'This attendance session does not belong to the selected batch. Please reopen attendance from Batches.',
    409,
  );
}

/**
 * The players of a session whom the search finds, page by page, and the session itself. They wait neither for the name of
 * the batch nor for the number of marks.
 */
export function useSessionRoster({ academyId, batchId, sessionId }: SessionIds, search: string) {
  const { accessToken } = useAuth().session ?? {};
  const since = { lateMarks: lateMarks.useCount() };
  const wanted = { q: useSettledText(search), ...since };
  const failure = 'Unable to load attendance.';
  const session = useLoad(loadSession, accessToken && [academyId, batchId, sessionId, accessToken], { failure });
  const roster = usePagedList(loadRosterPage, accessToken && [academyId, batchId, sessionId, accessToken, wanted], {
    failure,
    moreFailure: 'Unable to load more players.',
  });
  const marked = useLoad(loadMarked, accessToken && [academyId, sessionId, accessToken, since]);
  const batches = useLoad(operationsApi.listBatches, accessToken && [academyId, accessToken]);
  // By their names: as a part of what the hooks answer, it would be another one after each load, and draw all rows anew.
  const { reload: reloadSession } = session;
  const { reload: reloadRoster, edit } = roster;
  const { reload: reloadMarked, put: putMarked } = marked;
  const { reload: reloadBatches } = batches;
  return {
    ...roster,
    session: session.data,
    /** None while nobody knows it: a link may call the batch by another one. */
    batchName: batches.data?.find(({ id }) => id === batchId)?.name,
    presentCount: marked.data?.length,
    isLoading: session.isLoading || roster.isLoading,
    error: session.error ?? roster.error,
    reload: () => {
      void reloadMarked();
      void reloadBatches();
      return Promise.all([reloadSession(), reloadRoster()]);
    },
    /** Puts a player's new state in place, in that of the plan that was pressed if it is about another one. */
    put: (changed: RosterRow, pressedId?: string) => {
      edit((pages) => withRow(pages, changed, pressedId));
      if (!marked.data) void reloadMarked();
      putMarked((ids) => ids && [...ids.filter((id) => id !== changed.id), ...(isMarked(changed) ? [changed.id] : [])]);
    },
  };
}
