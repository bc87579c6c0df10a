import { operationsApi } from '@/core/api/operationsApi';
import { useLoad } from '@/core/data/useLoad';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useAuth } from '@/core/session/AuthProvider';

import { lateMarks } from './lateMarks';
import { parseAcademySports, todayBatchRows } from './todayBatches';

const loadToday = async (
  academyId: string,
  accessToken: string,
  { session_date }: { session_date: string; lateMarks: number },
) => {
  const [batches, sessions, marks] = await Promise.all([
    operationsApi.listBatches(academyId, accessToken),
    operationsApi.listSessions(academyId, accessToken, { session_date }),
    operationsApi.listAllAttendance(academyId, accessToken, { session_date, status: 'present' }),
  ]);
  return { batches, sessions, marks };
};

/** The academy's batches, and who comes to them on this day: today. They load at each return to the screen. */
export function useTodayBatches(session_date: string, failure: string) {
  const { academyId, accessToken, academySportType } = useAuth().session ?? {};
  const wanted = { session_date, lateMarks: lateMarks.useCount() };
  const today = useLoad(loadToday, academyId && accessToken && [academyId, accessToken, wanted], {
    failure,
    when: useIsWanted(),
  });
  const academySports = parseAcademySports(academySportType);
  const { batches, sessions, marks } = today.data ?? { batches: [], sessions: [], marks: [] };
  return { ...today, academySports, rows: todayBatchRows(batches, sessions, marks, academySports) };
}
