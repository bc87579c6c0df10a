import { type AccountClaimPreview } from '@/core/api/records/accountClaim';

/** Whether nothing can be done about an invitation any more. */
export const hasEnded = ({ status }: AccountClaimPreview) =>
  ['completed', 'rejected', 'cancelled', 'expired'].includes(status);

export const hasVerifiedContacts = ({ email_verified, phone_verified }: AccountClaimPreview) =>
  email_verified && phone_verified;

/** Nobody asks who the player is, or the support knows it by now. */
export const isIdentityClear = ({ requires_evidence, status }: AccountClaimPreview) =>
  !requires_evidence || status === 'pending_acceptance' || status === 'completed';

export type Access = { password: string; confirmation: string; isAdult: boolean; hasConsented: boolean };

export const hasPassword = ({ password, confirmation }: Access) => password.length >= 8 && password === confirmation;

/** Whoever has an account already accepts with it. */
export const canAccept = (preview: AccountClaimPreview, access: Access, isSignedIn: boolean) =>
  preview.status === 'pending_acceptance' &&
  hasVerifiedContacts(preview) &&
  hasPassword(access) &&
  (isSignedIn || !preview.has_existing_account) &&
  access.isAdult &&
  access.hasConsented;
