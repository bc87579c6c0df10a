import { type PaymentProvider, type PaymentStatus } from './payment';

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

export type NewEnrollment = { academy_id: string; player_id: string; plan_template_id: string };
