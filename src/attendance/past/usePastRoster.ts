import { operationsApi } from '@/core/api/operationsApi';
import { useLoad } from '@/core/data/useLoad';
import { type PageRequest, usePagedList } from '@/core/data/usePagedList';
import { useSettledText } from '@/core/data/useSettledText';
import { sessionTimes } from '@/core/domain/weeklySchedule';

import { type PastRow } from './pastAttendanceRules';

async function loadPastRoster(
  { page }: PageRequest,
  academyId: string,
  batchId: string,
  day: string,
  accessToken: string,
  { q }: { q: string },
) {
  const options = { page, page_size: 100, q };
  const roster = await operationsApi.listPastAttendanceRoster(academyId, batchId, day, accessToken, options);
  return { ...roster, data: roster.data.map((item): PastRow => ({ ...item, id: item.enrollment_id })) };
}

type Wanted = { academyId: string; batchId: string; day: string; accessToken: string; search: string };

/** A batch, and who could have come to it on a past day. */
export function usePastRoster({ academyId, batchId, day, accessToken, search }: Wanted) {
  const batches = useLoad(operationsApi.listBatches, accessToken && [academyId, accessToken], {
    failure: 'Unable to load batches.',
  });
  const q = useSettledText(search);
  const isKnown = accessToken !== '' && batchId !== '' && day !== '';
  const roster = usePagedList(loadPastRoster, isKnown && [academyId, batchId, day, accessToken, { q }], {
    failure: 'Unable to load the historical roster.',
  });
  const batch = batches.data?.find(({ id }) => id === batchId);
  const schedule = sessionTimes(batch?.schedule_summary);
  return {
    batch,
    schedule,
    /** Nobody but the user knows when it trained. */
    needsTimes: batch !== undefined && !schedule.starts_at,
    roster,
    isLoading: batches.isLoading || roster.isLoading,
    error: batches.error ?? roster.error,
    reload: () => Promise.all([batches.reload(), roster.reload()]),
  };
}
