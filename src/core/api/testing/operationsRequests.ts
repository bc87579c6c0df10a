/*
 * Lists the requests expected from operationsApi for the daily running of an academy: attendance
 * corrections, batches, sessions, attendance and enrollments. Each row holds a call that runs only
 * when asked, next to the request it must produce. List operations usually get one row without
 * options, which fixes the defaults, and one with options, which fixes names, order and encoding.
 * Page sizes differ by list, so a default must not be copied from one to another: 25 for the
 * attendance roster of a session, 50 for attendance, 20 for past sessions and 100 for enrollments.
 */
import { operationsApi } from '@/core/api/operationsApi';
import { type AttendanceMarking, type PastAttendanceAdjustment } from '@/core/api/records/attendance';
import { type NewBatch } from '@/core/api/records/batch';
import { type BulkValidityAdjustment } from '@/core/api/records/enrollment';

import { accessToken, sends } from './expectedRequest';

/**
 * Sent whole on creation and on update. A second updateBatch row passes only
 * assigned_enrollment_ids with an empty list, which must reach the body as [] and not be dropped
 * for being empty.
 */
const batch: NewBatch = {
  name: 'Evening',
  sport_type: 'Table Tennis',
  level: 'Beginner',
  schedule_summary: 'Monday, Friday • 17:00 - 18:30',
  is_active: true,
  attendance_mode: 'assigned',
};
/**
 * The date and the two times are separate strings without a time zone, and they go out exactly as
 * written.
 */
const session = { batch_id: 'b-1', session_date: '2026-05-04', starts_at: '17:00', ends_at: '18:30' };
/**
 * Names the academy and batch in the body because the path, /attendance, holds neither. The
 * records form a list, so one request can mark several enrollments.
 */
const marking: AttendanceMarking = {
  academy_id: 'a-1',
  batch_id: 'b-1',
  records: [{ session_id: 's-1', enrollment_id: 'e-1', status: 'present' }],
};
/**
 * Needs no academy or batch id, as both stand in the path. It identifies the day by session_date,
 * and each change gives an action, unlike the status used when marking attendance.
 */
const pastAttendance: PastAttendanceAdjustment = {
  session_date: '2026-05-04',
  reason: 'Came late',
  changes: [{ enrollment_id: 'e-1', action: 'mark_present' }],
};
/**
 * A number of days to shift by, not a new end date. The row for a single enrollment sends it as it
 * is, with the enrollment named in the path.
 */
const extension = { days_delta: 7, reason: 'Rain' };
/**
 * The bulk path names no enrollment, so the body has to say which ones are meant: here those of
 * plan 'p-1', each with the same 7 days and reason.
 */
const planExtension: BulkValidityAdjustment = { ...extension, scope: 'plan', plan_template_id: 'p-1' };

/**
 * Some rows expect more than a plain copy of the arguments. The status filter for corrections is
 * renamed, so 'pending' goes out as request_status=pending. Approving without a note still sends
 * resolution_notes as null. listAllAttendance ignores the caller's paging: page 3 with size 5
 * becomes page=1&page_size=100, while the date and status filters are kept. An empty q is left out
 * of the attendance roster URL, and 'asha r' becomes asha+r.
 */
export const operationsRequests = [
  sends(operationsApi.listAttendanceCorrections, ['a/1', accessToken], 'GET /attendance-corrections/academy/a%2F1'),
  sends(
    operationsApi.listAttendanceCorrections,
    ['a/1', accessToken, { status: 'pending' }],
    'GET /attendance-corrections/academy/a%2F1?request_status=pending',
  ),
  sends(
    operationsApi.getAttendanceCorrection,
    ['a/1', 'r/1', accessToken],
    'GET /attendance-corrections/academy/a%2F1/r%2F1',
  ),
  sends(
    operationsApi.approveAttendanceCorrection,
    ['a/1', 'r/1', null, accessToken],
    'POST /attendance-corrections/academy/a%2F1/r%2F1/approve',
    { resolution_notes: null },
  ),
  sends(
    operationsApi.rejectAttendanceCorrection,
    ['a/1', 'r/1', 'Not on the list', accessToken],
    'POST /attendance-corrections/academy/a%2F1/r%2F1/reject',
    { resolution_notes: 'Not on the list' },
  ),

  sends(operationsApi.listBatches, ['a/1', accessToken], 'GET /academies/a%2F1/batches'),
  sends(operationsApi.createBatch, ['a/1', batch, accessToken], 'POST /academies/a%2F1/batches', batch),
  sends(operationsApi.updateBatch, ['a/1', 'b/1', batch, accessToken], 'PATCH /academies/a%2F1/batches/b%2F1', batch),
  sends(
    operationsApi.updateBatch,
    ['a/1', 'b/1', { assigned_enrollment_ids: [] }, accessToken],
    'PATCH /academies/a%2F1/batches/b%2F1',
    { assigned_enrollment_ids: [] },
  ),
  sends(operationsApi.deleteBatch, ['a/1', 'b/1', accessToken], 'DELETE /academies/a%2F1/batches/b%2F1'),
  sends(operationsApi.listBatchRoster, ['a/1', 'b/1', accessToken], 'GET /academies/a%2F1/batches/b%2F1/memberships'),

  sends(operationsApi.listSessions, ['a/1', accessToken], 'GET /academies/a%2F1/sessions'),
  sends(
    operationsApi.listSessions,
    ['a/1', accessToken, { batch_id: 'b&1', session_date: '2026-05-04', status: 'scheduled' }],
    'GET /academies/a%2F1/sessions?batch_id=b%261&session_date=2026-05-04&status=scheduled',
  ),
  sends(operationsApi.createSession, ['a/1', session, accessToken], 'POST /academies/a%2F1/sessions', session),
  sends(operationsApi.markAttendance, [marking, accessToken], 'POST /attendance', marking),
  sends(operationsApi.undoAttendance, ['m/1', accessToken], 'DELETE /attendance/m%2F1'),
  sends(
    operationsApi.listBatchAttendanceRoster,
    ['a/1', 'b/1', 's&1', accessToken, { q: '' }],
    'GET /academies/a%2F1/batches/b%2F1/attendance-roster?session_id=s%261&page=1&page_size=25',
  ),
  sends(
    operationsApi.listBatchAttendanceRoster,
    ['a/1', 'b/1', 's&1', accessToken, { q: 'asha r', page: 2, page_size: 10 }],
    'GET /academies/a%2F1/batches/b%2F1/attendance-roster?session_id=s%261&page=2&page_size=10&q=asha+r',
  ),
  sends(operationsApi.listAttendancePage, ['a/1', accessToken], 'GET /academies/a%2F1/attendance?page=1&page_size=50'),
  sends(
    operationsApi.listAttendancePage,
    ['a/1', accessToken, { batch_id: 'b-1', session_id: 's-1', player_id: 'p-1', q: 'asha', page: 2, page_size: 5 }],
    'GET /academies/a%2F1/attendance?batch_id=b-1&session_id=s-1&player_id=p-1&q=asha&page=2&page_size=5',
  ),
  sends(
    operationsApi.listAllAttendance,
    ['a/1', accessToken, { session_date: '2026-05-04', status: 'present', page: 3, page_size: 5 }],
    'GET /academies/a%2F1/attendance?session_date=2026-05-04&status=present&page=1&page_size=100',
  ),
  sends(
    operationsApi.listPastAttendanceSessions,
    ['a/1', accessToken],
    'GET /academies/a%2F1/attendance-sessions?page=1&page_size=20',
  ),
  sends(
    operationsApi.listPastAttendanceSessions,
    ['a/1', accessToken, { date_from: '2026-05-01', date_to: '2026-05-31', batch_id: 'b-1', sport_type: 'Football' }],
    'GET /academies/a%2F1/attendance-sessions?date_from=2026-05-01&date_to=2026-05-31&batch_id=b-1&sport_type=Football&page=1&page_size=20',
  ),
  sends(
    operationsApi.listPastAttendanceRoster,
    ['a/1', 'b/1', '2026-05-04', accessToken, { q: 'asha' }],
    'GET /academies/a%2F1/batches/b%2F1/past-attendance-roster?session_date=2026-05-04&page=1&page_size=50&q=asha',
  ),
  sends(
    operationsApi.adjustPastAttendance,
    ['a/1', 'b/1', pastAttendance, accessToken],
    'POST /academies/a%2F1/batches/b%2F1/past-attendance',
    pastAttendance,
  ),

  sends(
    operationsApi.listEnrollmentsPage,
    ['a/1', accessToken],
    'GET /academies/a%2F1/enrollments?page=1&page_size=100',
  ),
  sends(
    operationsApi.listEnrollments,
    ['a/1', accessToken, { status: 'active', plan_template_id: 'p-1', assignment_batch_id: 'b-1', q: 'a', page: 2 }],
    'GET /academies/a%2F1/enrollments?status=active&plan_template_id=p-1&assignment_batch_id=b-1&q=a&page=2&page_size=100',
  ),
  sends(operationsApi.getEnrollment, ['e/1', accessToken], 'GET /enrollments/e%2F1'),
  sends(
    operationsApi.adjustEnrollmentValidity,
    ['a/1', 'e/1', extension, accessToken],
    'PATCH /academies/a%2F1/enrollments/e%2F1/validity',
    extension,
  ),
  sends(
    operationsApi.bulkAdjustEnrollmentValidity,
    ['a/1', planExtension, accessToken],
    'PATCH /academies/a%2F1/enrollments/validity',
    planExtension,
  ),
];
