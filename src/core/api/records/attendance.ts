import { type EnrollmentStatus } from './enrollment';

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
