import { type CoachProfile } from './coachProfile';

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
