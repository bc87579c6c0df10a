import { type AttendanceStatus } from './attendance';
import { type EnrollmentStatus } from './enrollment';
import { type PaymentProvider, type PaymentStatus } from './payment';
import { type StaffRole } from './staff';
import { type TournamentRegistrationStatus } from './tournament';

/** What a player has done everywhere, or at one academy. */
export type PlayerHistory = {
  active_enrollments: EnrollmentSummary[];
  /** Those that are over, and purchases that are not paid for yet. */
  past_enrollments: EnrollmentSummary[];
  payments: PaymentSummary[];
  recent_attendance: AttendanceEntry[];
  tournaments: TournamentHistoryItem[];
};

/** The purchase of a plan, as the player sees it. The academy sees an `Enrollment`. */
export type EnrollmentSummary = {
  enrollment_id: string;
  academy_id: string;
  academy_name: string;
  /** All sports of the academy, for an enrollment without a `sport_type`. */
  academy_sport_type: string | null;
  plan_template_id: string;
  plan_name: string;
  sport_type: string | null;
  status: EnrollmentStatus;
  session_count: number;
  remaining_sessions: number;
  /** "YYYY-MM-DD" */
  start_date: string | null;
  /** "YYYY-MM-DD", the last valid day. */
  end_date: string | null;
  assigned_batch_id: string | null;
  assigned_batch_name: string | null;
  assigned_batch_schedule_summary: string | null;
};

export type PaymentSummary = {
  payment_transaction_id: string;
  enrollment_id: string | null;
  provider: PaymentProvider;
  status: PaymentStatus;
  gross_amount_minor: number;
  currency_code?: string | null;
};

export type AttendanceEntry = {
  attendance_record_id: string;
  enrollment_id: string;
  status: AttendanceStatus;
  batch_name: string;
  /** "YYYY-MM-DD" */
  session_date: string;
  /** "HH:MM" */
  starts_at: string | null;
  /** "HH:MM" */
  ends_at: string | null;
  marked_at: string;
  marked_by_role: StaffRole;
  marked_by_name: string;
  sport_type: string | null;
};

export type TournamentHistoryItem = {
  tournament_registration_id: string;
  tournament_name: string;
  sport_type: string;
  /** "YYYY-MM-DD" */
  start_date: string;
  /** "YYYY-MM-DD" */
  end_date: string;
  status: TournamentRegistrationStatus;
};
