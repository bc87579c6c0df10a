import { apiRequest } from './client';
import {
  type AcceptedAccountClaim,
  type AccountClaimAcceptance,
  type AccountClaimEvidence,
  type AccountClaimPhoneCode,
  type AccountClaimPreview,
} from './records/accountClaim';

const claims = '/auth/player-account-claims';

/** How a grown-up player takes over a profile that a guardian managed, by the secure token of the invitation. */
export const playerAccountClaimApi = {
  preview: (handoverToken: string) =>
    apiRequest<AccountClaimPreview>(`${claims}/preview`, { method: 'POST', body: { token: handoverToken } }),
  verifyEmail: (handoverToken: string) =>
    apiRequest<AccountClaimPreview>(`${claims}/verify-email`, { method: 'POST', body: { token: handoverToken } }),
  requestPhoneCode: (handoverToken: string) =>
    apiRequest<AccountClaimPhoneCode>(`${claims}/phone/request`, { method: 'POST', body: { token: handoverToken } }),
  confirmPhoneCode: (handoverToken: string, code: string) =>
    apiRequest<AccountClaimPreview>(`${claims}/phone/confirm`, {
      method: 'POST',
      body: { token: handoverToken, code },
    }),
  uploadEvidence: (evidence: AccountClaimEvidence) =>
    apiRequest<AccountClaimPreview>(`${claims}/evidence`, {
      method: 'POST',
      body: { ...evidence, document_type: 'government_id' },
      timeoutMs: 60_000,
    }),
  decline: (handoverToken: string) =>
    apiRequest<AccountClaimPreview>(`${claims}/decline`, { method: 'POST', body: { token: handoverToken } }),
  /** With the access token of the login that shall own the profile, where the player has one already. */
  accept: (acceptance: AccountClaimAcceptance, accessToken?: string) =>
    apiRequest<AcceptedAccountClaim>(`${claims}/accept`, {
      method: 'POST',
      body: { ...acceptance, adult_identity_confirmed: true },
      accessToken,
    }),
};
