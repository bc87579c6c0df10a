import { type DocumentUpload } from './upload';

export type PrimaryRole =
  | 'player'
  | 'guardian'
  | 'coach'
  | 'academy_owner'
  | 'academy_admin'
  | 'employee'
  | 'platform_admin';

export type AuthTokens = {
  access_token: string;
  refresh_token: string;
  /** Seconds from receipt until the access token expires. */
  expires_in: number;
  primary_role: PrimaryRole;
  /** The login owned an academy and owns none now. */
  former_academy_owner?: boolean;
};

/** What a new login agrees to: the versions of the legal documents that were shown. */
export type LegalConsent = {
  terms_accepted: true;
  terms_version: string;
  privacy_notice_version: string;
};

export type RegistrationRequest = LegalConsent & {
  full_name: string;
  email: string;
  phone: string;
  password: string;
  primary_role: 'player' | 'coach' | 'academy_owner';
};

/** The signed-in login. */
export type Account = {
  user_id: string;
  full_name: string;
  email: string | null;
  email_verified: boolean;
  phone: string | null;
  profile_image_url: string | null;
  primary_role: PrimaryRole;
  /** Of a partner login. */
  coach_profile: CoachProfile | null;
};

export type CoachProfile = {
  city: string | null;
  languages: string[];
  title: string | null;
  /** Display name, like those of `sports`. */
  primary_sport: string | null;
  sports: string[];
  /** Stated directly; the dated `experiences` take precedence. */
  experience_years: number | null;
  age_groups: string[];
  skill_levels: string[];
  bio: string | null;
  philosophy: string | null;
  /** Names alone. */
  certifications: string[];
  certificates: CoachCertificate[];
  /** A single document, offered when `certificates` is empty. */
  certificate_document_name: string | null;
  certificate_document_url: string | null;
  education: string | null;
  first_aid_certified: boolean;
  experiences: CoachExperience[];
  previous_clubs: string | null;
  achievements: string | null;
};

/** The part of a coach's profile that the profile editor writes. */
export type CoachProfileChanges = Pick<
  CoachProfile,
  | 'city'
  | 'languages'
  | 'title'
  | 'primary_sport'
  | 'sports'
  | 'age_groups'
  | 'skill_levels'
  | 'bio'
  | 'philosophy'
  | 'certifications'
  | 'education'
  | 'first_aid_certified'
  | 'previous_clubs'
  | 'achievements'
>;

export type CoachCertificate = {
  id: string;
  name: string;
  issuer: string | null;
  /** A month, as "Jan 2024". */
  issued_at: string | null;
  skills: string[];
  document_name: string | null;
  document_url: string | null;
};

export type CoachCertificateDetails = Pick<CoachCertificate, 'name' | 'issuer' | 'issued_at'>;

export type CoachExperience = {
  id: string;
  experience_type: 'organization' | 'independent';
  title: string;
  /** An independent coach may have none. */
  organization: string | null;
  location: string | null;
  /** A month, as "Jan 2024". */
  start_date: string;
  /** A month too; null while it lasts. */
  end_date: string | null;
  is_current: boolean;
  description: string | null;
};

export type ContactChangeRequest = {
  request_id: string;
  /** Where the code was sent, masked. */
  masked_destination: string;
  /** The code itself; only a development backend gives it away. */
  dev_verification_code?: string;
};

export type DeletionPreview = {
  can_delete: boolean;
  deleted_data_categories: string[];
  retained_record_categories: string[];
  /** Why the account can't be deleted yet. */
  blockers: string[];
  managed_player_profile_count: number;
  /** By name. */
  owned_academies: string[];
};

export type AccountDeletion = {
  /** The players whose photos leave the device. */
  affected_player_ids: string[];
  message: string;
};

export type PasswordResetRequest = {
  message: string;
  /** The reset token itself; only a development backend gives it away. */
  dev_reset_token?: string;
};

/** Where the handover of a managed player profile to its grown-up player stands. */
export type AccountClaimStatus =
  | 'evidence_required'
  | 'under_review'
  | 'pending_acceptance'
  | 'completed'
  | 'rejected'
  | 'cancelled'
  | 'expired';

/** A handover as the guardian sees it. */
export type AccountClaim = {
  id: string;
  status: AccountClaimStatus;
  /** "guardian" when the guardian started it. */
  source: string;
  can_manage_account_claim: boolean;
  player_name: string;
  invited_email: string;
  invited_phone: string;
  email_verified: boolean;
  phone_verified: boolean;
  expires_at: string;
};

/** A handover as the invited player sees it. */
export type AccountClaimPreview = {
  status: AccountClaimStatus;
  player_name: string;
  expires_at: string;
  masked_email: string | null;
  masked_phone: string | null;
  email_verified: boolean;
  phone_verified: boolean;
  requires_evidence: boolean;
  evidence_uploaded: boolean;
  /** The invited contact has a login already. */
  has_existing_account: boolean;
};

export type AccountClaimPhoneCode = {
  masked_phone: string;
  /** The code itself; only a development backend gives it away. */
  dev_verification_code?: string;
};

export type AccountClaimEvidence = DocumentUpload & { token: string; privacy_notice_version: string };

export type AccountClaimAcceptance = LegalConsent & { token: string; password: string };

export type AcceptedAccountClaim = {
  /** Of the player's own login. */
  tokens: AuthTokens;
  player_id: string;
};
