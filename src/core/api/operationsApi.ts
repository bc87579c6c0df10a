import { loadAllPages } from './allPages';
import { apiRequest, apiRequestWithMeta } from './client';
import { type PageOptions, path, query } from './path';
import {
  type AttendanceCorrectionRequest,
  type AttendanceMarking,
  type AttendanceRecord,
  type AttendanceRosterItem,
  type AttendanceStatus,
  type CorrectionStatus,
  type NewTrainingSession,
  type PastAttendanceAdjustment,
  type PastAttendanceRosterItem,
  type PastAttendanceSession,
  type SessionStatus,
  type TrainingSession,
} from './records/attendance';
import { type Batch, type BatchChanges, type BatchMembership, type NewBatch } from './records/batch';
import {
  type BulkValidityAdjustment,
  type Enrollment,
  type EnrollmentStatus,
  type ValidityAdjustment,
} from './records/enrollment';
import { type Page } from './records/page';

type SessionFilters = { batch_id?: string; session_date?: string; status?: SessionStatus };
type AttendanceFilters = PageOptions & {
  batch_id?: string;
  session_id?: string;
  session_date?: string;
  player_id?: string;
  status?: AttendanceStatus;
};
type PastSessionFilters = Omit<PageOptions, 'q'> & {
  date_from?: string;
  date_to?: string;
  batch_id?: string;
  sport_type?: string;
};
type EnrollmentFilters = PageOptions & {
  status?: EnrollmentStatus;
  plan_template_id?: string;
  /** The batch to which the players are assigned. */
  assignment_batch_id?: string;
};

const listAttendancePage = (
  academyId: string,
  accessToken: string,
  { page = 1, page_size = 50, ...filters }: AttendanceFilters = {},
) =>
  apiRequestWithMeta<Page<AttendanceRecord>>(
    path`/academies/${academyId}/attendance` + query({ ...filters, page, page_size }),
    { accessToken },
  );

/** The marks of all pages; those of some pages alone would be taken for absences. */
const listAllAttendance = (academyId: string, accessToken: string, filters?: AttendanceFilters) =>
  loadAllPages(
    (page) => listAttendancePage(academyId, accessToken, { ...filters, page, page_size: 100 }),
    100,
    // An answer that gives no total has no further page.
    ({ data, meta }, loaded) => data.length === 0 || loaded >= (meta?.total ?? 0),
  );

const listEnrollmentsPage = (
  academyId: string,
  accessToken: string,
  { page = 1, page_size = 100, ...filters }: EnrollmentFilters = {},
) =>
  apiRequestWithMeta<Page<Enrollment>>(
    path`/academies/${academyId}/enrollments` + query({ ...filters, page, page_size }),
    { accessToken },
  );

export const operationsApi = {
  // Players' requests to correct attendance
  listAttendanceCorrections: (academyId: string, accessToken: string, { status }: { status?: CorrectionStatus } = {}) =>
    apiRequest<AttendanceCorrectionRequest[]>(
      path`/attendance-corrections/academy/${academyId}` + query({ request_status: status }),
      { accessToken },
    ),
  getAttendanceCorrection: (academyId: string, requestId: string, accessToken: string) =>
    apiRequest<AttendanceCorrectionRequest>(path`/attendance-corrections/academy/${academyId}/${requestId}`, {
      accessToken,
    }),
  approveAttendanceCorrection: (academyId: string, requestId: string, notes: string | null, accessToken: string) =>
    apiRequest<AttendanceCorrectionRequest>(path`/attendance-corrections/academy/${academyId}/${requestId}/approve`, {
      method: 'POST',
      body: { resolution_notes: notes },
      accessToken,
    }),
  rejectAttendanceCorrection: (academyId: string, requestId: string, notes: string, accessToken: string) =>
    apiRequest<AttendanceCorrectionRequest>(path`/attendance-corrections/academy/${academyId}/${requestId}/reject`, {
      method: 'POST',
      body: { resolution_notes: notes },
      accessToken,
    }),

  // Batches
  listBatches: (academyId: string, accessToken: string) =>
    apiRequest<Batch[]>(path`/academies/${academyId}/batches`, { accessToken }),
  createBatch: (academyId: string, batch: NewBatch, accessToken: string) =>
    apiRequest<Batch>(path`/academies/${academyId}/batches`, { method: 'POST', body: batch, accessToken }),
  updateBatch: (academyId: string, batchId: string, changes: BatchChanges, accessToken: string) =>
    apiRequest<Batch>(path`/academies/${academyId}/batches/${batchId}`, {
      method: 'PATCH',
      body: changes,
      accessToken,
    }),
  deleteBatch: (academyId: string, batchId: string, accessToken: string) =>
    apiRequest(path`/academies/${academyId}/batches/${batchId}`, { method: 'DELETE', accessToken }),
  listBatchRoster: (academyId: string, batchId: string, accessToken: string) =>
    apiRequest<BatchMembership[]>(path`/academies/${academyId}/batches/${batchId}/memberships`, { accessToken }),

  // Sessions and attendance
  listSessions: (academyId: string, accessToken: string, filters: SessionFilters = {}) =>
    apiRequest<TrainingSession[]>(path`/academies/${academyId}/sessions` + query(filters), { accessToken }),
  createSession: (academyId: string, session: NewTrainingSession, accessToken: string) =>
    apiRequest<TrainingSession>(path`/academies/${academyId}/sessions`, { method: 'POST', body: session, accessToken }),
  markAttendance: (marking: AttendanceMarking, accessToken: string) =>
    apiRequest<AttendanceRecord[]>('/attendance', { method: 'POST', body: marking, accessToken }),
  undoAttendance: (recordId: string, accessToken: string) =>
    apiRequest(path`/attendance/${recordId}`, { method: 'DELETE', accessToken }),
  listBatchAttendanceRoster: (
    academyId: string,
    batchId: string,
    sessionId: string,
    accessToken: string,
    { page = 1, page_size = 25, q }: PageOptions = {},
  ) =>
    apiRequestWithMeta<Page<AttendanceRosterItem>>(
      path`/academies/${academyId}/batches/${batchId}/attendance-roster?session_id=${sessionId}` +
        query({ page, page_size, q }, '&'),
      { accessToken },
    ),
  listAttendancePage,
  listAllAttendance,
  listPastAttendanceSessions: (
    academyId: string,
    accessToken: string,
    { page = 1, page_size = 20, ...filters }: PastSessionFilters = {},
  ) =>
    apiRequestWithMeta<Page<PastAttendanceSession>>(
      path`/academies/${academyId}/attendance-sessions` + query({ ...filters, page, page_size }),
      { accessToken },
    ),
  listPastAttendanceRoster: (
    academyId: string,
    batchId: string,
    sessionDate: string,
    accessToken: string,
    { page = 1, page_size = 50, q }: PageOptions = {},
  ) =>
    apiRequestWithMeta<Page<PastAttendanceRosterItem>>(
      path`/academies/${academyId}/batches/${batchId}/past-attendance-roster` +
        query({ session_date: sessionDate, page, page_size, q }),
      { accessToken },
    ),
  adjustPastAttendance: (
    academyId: string,
    batchId: string,
    adjustment: PastAttendanceAdjustment,
    accessToken: string,
  ) =>
    apiRequest<{ added_count: number; removed_count: number }>(
      path`/academies/${academyId}/batches/${batchId}/past-attendance`,
      { method: 'POST', body: adjustment, accessToken },
    ),

  // Enrollments
  listEnrollmentsPage,
  listEnrollments: async (...args: Parameters<typeof listEnrollmentsPage>) => (await listEnrollmentsPage(...args)).data,
  getEnrollment: (enrollmentId: string, accessToken: string) =>
    apiRequest<Enrollment>(path`/enrollments/${enrollmentId}`, { accessToken }),
  adjustEnrollmentValidity: (
    academyId: string,
    enrollmentId: string,
    adjustment: ValidityAdjustment,
    accessToken: string,
  ) =>
    apiRequest(path`/academies/${academyId}/enrollments/${enrollmentId}/validity`, {
      method: 'PATCH',
      body: adjustment,
      accessToken,
    }),
  /** Answers the enrollments that changed. */
  bulkAdjustEnrollmentValidity: (academyId: string, adjustment: BulkValidityAdjustment, accessToken: string) =>
    apiRequest<Enrollment[]>(path`/academies/${academyId}/enrollments/validity`, {
      method: 'PATCH',
      body: adjustment,
      accessToken,
    }),
};
