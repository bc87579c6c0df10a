import { type AttendanceStatus, type EnrollmentStatus } from './operations';
import { type PaymentProvider, type PaymentStatus } from './payment';
import { type StaffRole } from './staff';
import { type TournamentRegistrationStatus } from './tournament';

export type PlayerGender = 'male' | 'female' | 'other' | 'prefer_not_to_say';

/** Who manages a profile. While a claim is pending, its grown-up player has been invited to take it over. */
export type PlayerManagementStatus =
  | 'guardian_managed_minor'
  | 'guardian_managed_adult'
  | 'claim_pending'
  | 'self_managed';

/** A player for whom the signed-in login may act. */
export type PlayerProfile = {
  id: string;
  full_name: string;
  /** The login's own profile. */
  is_self: boolean;
  /** The player signs in too. */
  has_login: boolean;
  is_minor: boolean;
  /** "YYYY-MM-DD" */
  date_of_birth: string | null;
  gender: PlayerGender | null;
  email: string | null;
  phone: string | null;
  profile_image_url: string | null;
  management_status?: PlayerManagementStatus;
  /** The login may hand the profile over to its grown-up player. */
  can_start_account_claim: boolean;
};

export type NewPlayer = {
  full_name: string;
  /** "YYYY-MM-DD" */
  date_of_birth: string;
  gender: PlayerGender;
};

/** Only a player with a login has contacts of their own. */
export type PlayerChanges = Pick<NewPlayer, 'full_name' | 'gender'> & Partial<Pick<PlayerProfile, 'email' | 'phone'>>;

/** Any player, as a captain who looks for teammates finds them. */
export type FoundPlayer = PlayerProfile & {
  /** In years. */
  age?: number;
  /** A short line, shown under the name. */
  rating?: string;
};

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
  currency_code: string;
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
