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
  /** Missing for one that is active. */
  operational_status?: AcademyOperationalStatus;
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
  /** Strangers don't get to know a child's. */
  player_id: string | null;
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

/** An academy in numbers, on one date. */
export type AcademyDashboardStats = {
  plans: number;
  staff: number;
  tournaments: number;
  announcements: number;
  present_today: number;
  pending_corrections: number;
  expiring_plans: number;
  tournament_entries: number;
  open_tournaments: number;
  pending_invites: number;
};
