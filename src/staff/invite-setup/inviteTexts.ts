import { type StaffRole } from '@/core/api/records/staff';
import { formatPhone } from '@/core/domain/contacts';
import { formatRoleLabel } from '@/core/domain/staffRoles';
import { joinTexts } from '@/core/format';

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

/** For who has left before the answer came. */
export const INVITE_READY = 'The invite is ready. You find it on the staff list.';
