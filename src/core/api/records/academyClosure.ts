export type ClosureStatus = 'requested' | 'winding_down' | 'ready' | 'rejected' | 'cancelled' | 'completed';

/** Whether an academy may ask to be closed for good. */
export type ClosurePreview = {
  academy_name: string;
  can_request: boolean;
  request_blockers: string[];
  /** Open items by kind. */
  blocker_counts: Record<string, number>;
};

export type ClosureRequest = {
  id: string;
  academy_name: string;
  status: ClosureStatus;
  reason: string;
  /** "YYYY-MM-DD" */
  last_service_date: string;
  requested_at: string;
  requested_by_name: string;
  blockers: string[];
  /** Open items by kind. */
  blocker_counts: Record<string, number>;
  financial_balance_minor: number;
  ready_to_finalize: boolean;
  outcome_reason: string | null;
  outcome_at: string | null;
  completed_by_name: string | null;
  cancelled_by_name: string | null;
  reviewed_by_name: string | null;
};

export type NewClosureRequest = {
  current_password: string;
  /** The academy's name, as the owner typed it. */
  confirmation_name: string;
  reason: string;
  /** "YYYY-MM-DD" */
  last_service_date: string;
};

export type ClosureCancellation = { current_password: string; reason: string };
