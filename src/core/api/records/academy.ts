export type SportId =
  | 'football'
  | 'cricket'
  | 'tennis'
  | 'basketball'
  | 'badminton'
  | 'swimming'
  | 'table-tennis'
  | 'volleyball'
  | 'athletics'
  | 'boxing'
  | 'hockey'
  | 'martial-arts';

/** Where the application of an academy stands. Only "approved" opens the workspace. */
export type AcademyOnboardingStatus = 'draft' | 'pending_review' | 'approved' | 'rejected' | 'suspended';

export type AcademyOperationalStatus = 'active' | 'closing' | 'closed';

/** An academy as everyone sees it. */
export type Academy = {
  id: string;
  name: string;
  /** Sport ids, separated by commas. */
  sport_type: string;
  description: string | null;
  onboarding_status: AcademyOnboardingStatus;
  profile_image_url: string | null;
  background_image_url: string | null;
  average_rating: number | null;
  review_count: number;
  /** Players may ask to pay in cash. */
  cash_payments_enabled: boolean;
  primary_branch: PublicBranch | null;
};

export type PublicBranch = Pick<Branch, 'name' | 'city' | 'state' | 'postal_code' | 'latitude' | 'longitude'>;

export type Branch = {
  id: string;
  name: string;
  address_line_1: string;
  address_line_2: string | null;
  city: string;
  state: string | null;
  postal_code: string | null;
  latitude: number | null;
  longitude: number | null;
  location_source: LocationSource | null;
  location_confirmed_at: string | null;
  is_active: boolean;
};

/** Whether a position was looked up by its address or measured on the spot. */
export type LocationSource = 'nominatim' | 'device_gps';

/** A position that may be the one of an address. */
export type LocationCandidate = {
  display_name: string;
  latitude: number;
  longitude: number;
};

export type AddressToLocate = {
  address_line_1: string;
  city: string;
  state: string;
  postal_code: string;
};

/** An academy as its owner and staff see it. */
export type ManageableAcademy = {
  id: string;
  name: string;
  description: string | null;
  /** Sport ids, separated by commas. */
  sport_type: string;
  owner: { full_name: string | null; email: string | null; phone: string | null } | null;
  branch_count: number;
  branches: Branch[];
  license_registration_number: string | null;
  license_issuing_authority: string | null;
  license_document_name: string | null;
  license_document_url: string | null;
  background_image_url: string | null;
  onboarding_status: AcademyOnboardingStatus;
  approved_at: string | null;
  updated_at: string;
  /** What the reviewer tells the academy. */
  kyc_notes: string | null;
  /** There while a change of the profile awaits review. */
  pending_profile_revision: object | null;
};

/** An academy as its owner applies with it. */
export type AcademyApplication = {
  name: string;
  /** Sport ids, the primary one first, separated by commas. */
  sport_type: string;
  license_registration_number: string;
  owner_declaration_accepted: boolean;
  /** False keeps a draft. */
  submit_for_review: boolean;
};

export type NewAcademy = AcademyApplication & {
  description?: string;
  license_issuing_authority?: string;
  branches: [BranchEntry];
};

export type AcademyChanges = AcademyApplication & {
  description: string | null;
  license_issuing_authority: string | null;
  primary_branch?: BranchEntry;
  background_image_url?: string | null;
};

export type BranchEntry = {
  name: string;
  address_line_1: string;
  city: string;
  state?: string;
  postal_code?: string;
} & (
  | { location_confirmed: false }
  | { location_confirmed: true; latitude: number; longitude: number; location_source: LocationSource }
);

export type CreatedAcademy = {
  academy_id: string;
  onboarding_status: AcademyOnboardingStatus;
  operational_status: AcademyOperationalStatus;
  review_submission_version: number;
};

export type PaymentSettings = { cash_payments_enabled: boolean };

/** A player's rating of an academy. */
export type AcademyRating = {
  id: string;
  player_id: string;
  player_name: string;
  player_profile_image_url: string | null;
  plan_name: string | null;
  /** 1 to 5. */
  rating: number;
  comment: string | null;
  updated_at: string;
};

export type NewAcademyRating = {
  player_id: string;
  /** The enrollment that entitles to rate. */
  enrollment_id: string;
  rating: number;
  comment: string | null;
};

export type PlanTier = 'standard' | 'pro' | 'elite' | 'monthly' | 'custom';

/** Training sessions in one sport, sold together. Other records call its id `plan_template_id`. */
export type Plan = {
  id: string;
  academy_id: string;
  name: string;
  sport_type: SportId;
  plan_tier: PlanTier | null;
  session_count: number;
  validity_days: number;
  price_minor: number;
  currency_code: string;
  benefits: string[];
  /** On sale. */
  is_active: boolean;
  /** An active batch covers the plan. */
  has_batch_coverage: boolean;
};

/** A plan as the academy's staff see it. */
export type ManageablePlan = Plan & {
  /** The number of sessions and the validity may still change. */
  can_edit_entitlements: boolean;
  can_delete: boolean;
  enrollment_count: number;
  active_enrollment_count: number;
};

type PlanDetails = Pick<Plan, 'name' | 'sport_type' | 'price_minor' | 'plan_tier' | 'benefits'>;
type PlanEntitlements = Pick<Plan, 'session_count' | 'validity_days'>;

export type NewPlan = PlanDetails & PlanEntitlements;

/** New details, with the entitlements while these may change; or whether the plan is on sale, alone. */
export type PlanChanges = (PlanDetails & Partial<PlanEntitlements>) | Pick<Plan, 'is_active'>;

export type BatchLevel = 'All levels' | 'Beginner' | 'Intermediate' | 'Advanced';

/** Open to every player with a plan of its sport, or to those whom the academy assigns. */
export type BatchAttendanceMode = 'open' | 'assigned';

/** A batch as players see it. */
export type PublicBatch = {
  id: string;
  academy_id: string;
  name: string;
  /** The sport's display name. */
  sport_type: string | null;
  level: BatchLevel | null;
  attendance_mode: BatchAttendanceMode;
  /** "HH:MM" */
  starts_at: string | null;
  /** "HH:MM" */
  ends_at: string | null;
  /** Names of days. */
  recurring_days: string[];
  venue: (PublicBranch & Pick<Branch, 'address_line_1' | 'address_line_2'>) | null;
  coach: { full_name: string; profile_image_url: string | null } | null;
};

export type PublicBatchPage = {
  data: {
    items: PublicBatch[];
    /** Of all the academy's public batches. */
    available_sports: string[];
  };
  meta: { total: number };
};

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

/** What becomes of the owner who gives an academy away. */
export type PreviousOwnerAction = 'remove' | 'academy_admin';

/** Whether the owner may ask support to transfer the academy. */
export type OwnershipTransferReadiness = {
  academy_name: string;
  can_request: boolean;
  has_pending_request: boolean;
  blockers: string[];
  warnings: string[];
  /** The transfer leaves them untouched. */
  other_owned_academies: { academy_id: string; academy_name: string }[];
};

export type OwnershipTransferRequestStatus =
  | 'requested'
  | 'approved'
  | 'completed'
  | 'rejected'
  | 'declined'
  | 'cancelled'
  | 'expired';

/** An owner's request to support; support answers it with an `OwnershipTransfer`. */
export type OwnershipTransferRequest = {
  id: string;
  academy_name: string;
  recipient_full_name: string;
  recipient_email: string;
  recipient_phone: string;
  previous_owner_action: PreviousOwnerAction;
  reason: string;
  status: OwnershipTransferRequestStatus;
  requested_at: string;
  created_at: string;
  outcome_reason: string | null;
};

export type NewOwnershipTransferRequest = Pick<
  OwnershipTransferRequest,
  'recipient_full_name' | 'recipient_email' | 'recipient_phone' | 'previous_owner_action' | 'reason'
>;

export type OwnershipTransferStatus = 'pending' | 'completed' | 'declined' | 'cancelled' | 'expired';

/** What the backend recommends to the signed-in user next. */
export type OwnershipRecommendedAction = 'review_invitation' | 'open_academy' | 'open_workspace' | 'account_options';

/** An invitation to own an academy, as its recipient or the previous owner sees it. */
export type OwnershipTransfer = {
  id: string;
  academy_name: string;
  display_status: OwnershipTransferStatus;
  previous_owner_name: string;
  invited_name: string;
  invited_email: string | null;
  invited_phone: string | null;
  previous_owner_action: PreviousOwnerAction;
  reason: string | null;
  outcome_reason: string | null;
  created_at: string;
  completed_at: string | null;
  /** Also the time of a decline. */
  cancelled_at: string | null;
  expires_at: string;
  recommended_action: OwnershipRecommendedAction | null;
  recommended_academy_id: string | null;
  recommended_academy_name: string | null;
};

export type RecipientAccountType = 'new_user' | 'coach' | 'academy_admin' | 'academy_owner' | 'ineligible';

/** The invitation before it is answered. */
export type OwnershipTransferPreview = {
  academy_name: string;
  previous_owner_name: string;
  invited_name: string;
  invited_email: string | null;
  invited_phone: string | null;
  recipient_account_type: RecipientAccountType;
  /** The invited contact has a login already. */
  has_account: boolean;
  previous_owner_action: PreviousOwnerAction;
  expires_at: string;
  requires_payout_reverification: boolean;
};

export type OwnershipTransferResult = {
  /** None after a decline. */
  academy_id?: string;
  message: string;
};
