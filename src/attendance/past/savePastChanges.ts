import { loadAllPages } from '@/core/api/allPages';
import { operationsApi } from '@/core/api/operationsApi';
import { type PastAttendanceAdjustment } from '@/core/api/records/attendance';
import { unlessDone } from '@/core/data/unlessDone';

/** Changes the marks of a past day: all of them or none. */
export const savePastChanges = (
  academyId: string,
  batchId: string,
  adjustment: PastAttendanceAdjustment,
  accessToken: string,
) =>
  unlessDone(operationsApi.adjustPastAttendance(academyId, batchId, adjustment, accessToken), async () => {
    const { session_date: day, changes } = adjustment;
    const players = await loadAllPages(
      (page) => operationsApi.listPastAttendanceRoster(academyId, batchId, day, accessToken, { page, page_size: 100 }),
      100,
      ({ data, meta }, loaded) => data.length === 0 || loaded >= (meta?.total ?? 0),
    );
    const present = new Set(
      players
        .filter(({ attendance_status }) => attendance_status === 'present')
        .map(({ enrollment_id }) => enrollment_id),
    );
    const added = changes.filter(({ action }) => action === 'mark_present');
    const isDone = changes.every((change) => present.has(change.enrollment_id) === added.includes(change));
    return isDone && { added_count: added.length, removed_count: changes.length - added.length };
  });
