import { ApiError } from '@/core/api/client';
import { operationsApi } from '@/core/api/operationsApi';
import { unlessDone } from '@/core/data/unlessDone';

import { isMarked, marked, type RosterRow } from './rosterRules';
import { loadRows, type SessionIds } from './useSessionRoster';

/**
 * The mark that a player has in a session by now, whichever plan it was made for. An answer can get lost, and another
 * phone be faster: what counts after a mark, and after its removal, is what is found here.
 */
async function findMark(session: SessionIds, { player_id, player_name }: RosterRow, accessToken: string) {
  const { data } = await loadRows(session, accessToken, { q: player_name, page: 1, page_size: 100 });
  return data.find((row) => row.player_id === player_id && isMarked(row));
}

/** A player is marked once: who may have other plans can have got the mark for one of those, here or on another phone. */
export async function makeMark(session: SessionIds, row: RosterRow, accessToken: string, hasOtherPlans: boolean) {
  const { academyId: academy_id, batchId: batch_id, sessionId: session_id } = session;
  const earlier = hasOtherPlans && (await findMark(session, row, accessToken));
  if (earlier) return earlier;
  const records = [{ session_id, enrollment_id: row.id, status: 'present' as const }];
  const send = async () => {
    const [mark] = await operationsApi.markAttendance({ academy_id, batch_id, records }, accessToken);
    if (mark?.session_id === session_id) return marked(row, mark);
    throw new ApiError('Attendance was returned for a different batch session. Please try again.', 409);
  };
  return unlessDone(send(), () => findMark(session, row, accessToken));
}

/** Answers whether somebody has made a newer mark since. */
export function removeMark(session: SessionIds, row: RosterRow, accessToken: string) {
  const send = async () => {
    await operationsApi.undoAttendance(row.attendance_record_id!, accessToken);
    return { isMarkedAgain: false };
  };
  return unlessDone(send(), async () => {
    const now = await findMark(session, row, accessToken);
    return now?.attendance_record_id !== row.attendance_record_id && { isMarkedAgain: now !== undefined };
  });
}
