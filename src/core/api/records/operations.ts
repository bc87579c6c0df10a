import { type PaymentProvider, type PaymentStatus } from './payment';
import { type BatchAttendanceMode, type BatchLevel } from './publicBatch';

/** A group that trains every week, as the academy's staff see it. */
export type Batch = {
  id: string;
  name: string;
  /** The sport's display name. */
  sport_type: string | null;
  /** None is the same as "All levels". */
  level: BatchLevel | null;
  /** "Monday, Friday • 17:00 - 18:30" */
  schedule_summary: string | null;
  is_active: boolean;
  attendance_mode: BatchAttendanceMode;
  coach_user_id: string | null;
  assigned_player_count: number;
  can_delete: boolean;
  /** Why it can't be deleted. */
  delete_blocker: string | null;
};

export type NewBatch = Pick<
  Batch,
  'name' | 'sport_type' | 'level' | 'schedule_summary' | 'is_active' | 'attendance_mode'
>;

/** New details; or the whole list of assigned players, whether the batch runs, or its coach, each alone. */
export type BatchChanges =
  | NewBatch
  | { assigned_enrollment_ids: string[] }
  | Pick<Batch, 'is_active'>
  | Pick<Batch, 'coach_user_id'>;

/** A player whom the academy assigned to a batch. */
export type BatchMembership = {
  enrollment_id: string;
  player_id: string;
  player_name: string;
  plan_name: string;
  remaining_sessions: number;
};

export type SessionStatus = 'scheduled' | 'completed' | 'cancelled';

/** A batch on one date. */
export type TrainingSession = {
  id: string;
  batch_id: string;
  /** "YYYY-MM-DD" */
  session_date: string;
  /** "HH:MM", perhaps with seconds. */
  starts_at: string | null;
  /** "HH:MM", perhaps with seconds. */
  ends_at: string | null;
  status: SessionStatus;
};

export type NewTrainingSession = {
  batch_id: string;
  /** "YYYY-MM-DD" */
  session_date: string;
  starts_at?: string;
  ends_at?: string;
};

export type AttendanceStatus = 'present' | 'excused' | 'absent';

/** The mark of one enrollment in one session. */
export type AttendanceRecord = {
  id: string;
  academy_id: string;
  session_id: string;
  enrollment_id: string;
  status: AttendanceStatus;
  notes: string | null;
  created_at: string;
};

export type AttendanceMarking = {
  academy_id: string;
  batch_id: string;
  records: { session_id: string; enrollment_id: string; status: 'present' }[];
};

/** An enrollment that may attend a session, with its mark if it has one. */
export type AttendanceRosterItem = {
  enrollment_id: string;
  player_id: string;
  player_name: string;
  player_is_minor: boolean;
  player_profile_image_url: string | null;
  player_email: string | null;
  player_phone: string | null;
  plan_name: string;
  sport_type: string | null;
  remaining_sessions: number;
  enrollment_status: EnrollmentStatus;
  /** "YYYY-MM-DD", the last valid day. */
  end_date: string | null;
  attendance_record_id: string | null;
  attendance_status: AttendanceStatus | null;
  attendance_notes: string | null;
  attendance_created_at: string | null;
};

export type PastAttendanceSession = {
  id: string;
  batch_id: string;
  batch_name: string;
  /** "YYYY-MM-DD" */
  session_date: string;
  /** The sport's display name. */
  sport_type: string | null;
  /** "HH:MM", perhaps with seconds. */
  starts_at: string | null;
  /** "HH:MM", perhaps with seconds. */
  ends_at: string | null;
  present_count: number;
  pending_correction_count: number;
  /** The signed-in member of the staff may still change its marks. */
  can_correct: boolean;
};

/** An enrollment of a batch on a past date. */
export type PastAttendanceRosterItem = {
  enrollment_id: string;
  player_id: string;
  player_name: string;
  player_profile_image_url: string | null;
  plan_name: string;
  attendance_status: AttendanceStatus | null;
  can_change: boolean;
  /** Why the mark can't change. */
  ineligibility_reason: string | null;
  /** The player's own request to correct the mark, which awaits review. */
  pending_correction_id: string | null;
};

export type PastAttendanceAction = 'mark_present' | 'remove_present';

export type PastAttendanceAdjustment = {
  /** "YYYY-MM-DD" */
  session_date: string;
  starts_at?: string;
  ends_at?: string;
  reason: string;
  changes: { enrollment_id: string; action: PastAttendanceAction }[];
};

export type CorrectionIssueCategory = 'marked_incorrect_attendance' | 'attendance_not_marked';

/** A request that the player withdrew is "cancelled". */
export type CorrectionStatus = 'pending' | 'approved' | 'rejected' | 'cancelled';

/** A player's request to correct the attendance of one date. */
export type AttendanceCorrectionRequest = {
  id: string;
  player_id: string;
  player_name: string;
  player_profile_image_url: string | null;
  player_is_minor: boolean;
  academy_name: string;
  enrollment_id: string;
  plan_name: string;
  batch_id: string;
  batch_name: string;
  /** "YYYY-MM-DD" */
  session_date: string;
  issue_category: CorrectionIssueCategory;
  description: string;
  status: CorrectionStatus;
  created_at: string;
  reviewed_at: string | null;
  reviewed_by_name: string | null;
  resolution_notes: string | null;
  /** Of the enrollment. */
  remaining_sessions: number;
};

export type NewAttendanceCorrection = Pick<
  AttendanceCorrectionRequest,
  'player_id' | 'enrollment_id' | 'batch_id' | 'session_date' | 'issue_category' | 'description'
>;

export type EnrollmentStatus =
  | 'pending_payment'
  | 'pending_cash_approval'
  | 'active'
  | 'completed'
  | 'expired'
  | 'cancelled';

/** Whether the player bought the plan alone or with the academy's help. */
export type EnrollmentSource = 'self_service' | 'assisted';

/** The purchase of a plan, as the academy sees it. The player sees an `EnrollmentSummary`. */
export type Enrollment = {
  id: string;
  academy_id: string;
  player_id: string;
  player_name: string;
  player_is_minor: boolean;
  player_profile_image_url: string | null;
  player_email: string | null;
  player_phone: string | null;
  plan_template_id: string;
  plan_name: string;
  sport_type: string;
  plan_session_count: number;
  status: EnrollmentStatus;
  remaining_sessions: number;
  /** "YYYY-MM-DD" */
  start_date: string | null;
  /** "YYYY-MM-DD", the last valid day; null when it never runs out by date. */
  end_date: string | null;
  enrollment_source: EnrollmentSource;
  latest_payment_status: PaymentStatus | null;
  latest_payment_id: string | null;
  latest_payment_provider: PaymentProvider | null;
  assigned_batch_id: string | null;
  assigned_batch_name: string | null;
};

export type ValidityAdjustment = {
  /** Added to the end date; negative to shorten. */
  days_delta: number;
  reason: string;
};

/** For all active enrollments, of one plan or of the academy. */
export type BulkValidityAdjustment = ValidityAdjustment &
  ({ scope: 'plan'; plan_template_id: string } | { scope: 'all_active' });
