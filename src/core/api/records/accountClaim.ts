import { type AuthTokens, type LegalConsent } from './account';
import { type DocumentUpload } from './upload';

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
