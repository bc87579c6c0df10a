import { type StaffRole } from '@/core/api/records/staff';
import { academyLabel } from '@/core/domain/academyViews';
import { formatPhone } from '@/core/domain/contacts';
import { formatRoleLabel } from '@/core/domain/staffRoles';
import { joinTexts } from '@/core/format';
import { appSession } from '@/core/session/appSession';

const HOUR = 3_600_000;

export function formatInviteExpiry(expiresAt: string | null | undefined, now: Date) {
  if (!expiresAt) return 'Expiry unavailable';
  const left = Date.parse(expiresAt) - now.getTime();
  if (Number.isNaN(left)) return 'Expires soon';
  if (left <= 0) return 'Expired';
  const hours = Math.max(1, Math.round(left / HOUR));
  return hours >= 24 ? `Expires in ${Math.round(hours / 24)}d` : `Expires in ${hours}h`;
}

/** For whom nobody has named: "Coach Invite ravi", from the address. */
export function getPlaceholderName(role: StaffRole, contact: string) {
  const name = contact.includes('@') ? contact.split('@')[0] : contact.slice(-4);
  return `${formatRoleLabel(role)} Invite ${name}`.trim();
}

export const formatContactDisplay = (email?: string | null, phone?: string | null) =>
  joinTexts([email, formatPhone(phone)], '\n') || 'Invite contact pending';

export const getInviteErrorTitle = (reason: string) =>
  /email|mobile|phone|contact/i.test(reason) ? 'Check contact details' : 'Could not complete action';

/** For who has left the form before the answer came, perhaps for another academy, but not for good. */
export const inviteNews = (academyName?: string | null) =>
  appSession.getState().session &&
  `The invite is ready. You find it on the staff list of ${academyLabel(academyName)}.`;

/** The words for an invitation that waits in the inbox of a login, and for a token that the academy shares. */
export const inviteWords = {
  request: {
    draft: 'This staff record is saved as a draft. Send the invite when you are ready.',
    invite: 'Send invite',
    state: ['Delivery status', 'SENT IN KEVRANDO'],
    note: 'This existing Kevrando account can review, accept, or reject the invite directly.',
    contact: 'Notified account',
    question: {
      title: 'Withdraw invite?',
      body: 'This will withdraw the pending request from the coach. You can send a fresh invite later if needed.',
      confirmLabel: 'Withdraw',
    },
  },
  token: {
    draft: 'This staff record is saved, but no token has been created. Generate one when you are ready.',
    invite: 'Generate invite',
    state: ['Token status', 'GENERATED · HIDDEN'],
    note: 'The full token is shown only when generated. Share it privately with the staff member.',
    contact: 'Share with',
    question: {
      title: 'Revoke invite?',
      body: 'This will invalidate the current token and remove this pending staff invite from your roster. You can create a fresh invite again if needed.',
      confirmLabel: 'Revoke',
    },
  },
} as const;
