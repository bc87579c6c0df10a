import { capitalize } from '@/core/format';
import { lookUp } from '@/core/lookUp';

const tournament = { id: 'tournament', label: 'Tournament', icon: 'trophy-outline' } as const;
const technical = { id: 'technical', label: 'Technical Problem', icon: 'cellphone-cog' } as const;
const other = { id: 'other', label: 'Something Else', icon: 'help-circle-outline' } as const;

/** What a ticket can be about. */
export const PLAYER_SUPPORT_CATEGORIES = [
  { id: 'account_access', label: 'Account & Login', icon: 'account-lock-outline' },
  { id: 'enrollment', label: 'Enrollment & Plan', icon: 'clipboard-text-outline' },
  { id: 'payment_refund', label: 'Payment & Refund', icon: 'cash-refund' },
  { id: 'attendance', label: 'Attendance', icon: 'calendar-check-outline' },
  tournament,
  { id: 'academy_coach', label: 'Academy or Coach', icon: 'office-building-outline' },
  { id: 'safety_privacy', label: 'Safety & Privacy', icon: 'shield-alert-outline' },
  technical,
  other,
] as const;

export const PARTNER_SUPPORT_CATEGORIES = [
  { id: 'onboarding', label: 'Onboarding', icon: 'clipboard-check-outline' },
  { id: 'academy_profile', label: 'Academy Profile', icon: 'office-building-cog-outline' },
  { id: 'plans_batches', label: 'Plans & Batches', icon: 'calendar-multiple-check' },
  { id: 'staff_access', label: 'Staff Access', icon: 'account-key-outline' },
  { id: 'player_attendance', label: 'Players & Attendance', icon: 'account-check-outline' },
  tournament,
  { id: 'payout_bank', label: 'Payout & Bank', icon: 'bank-outline' },
  { id: 'ownership_permissions', label: 'Ownership & Permissions', icon: 'shield-account-outline' },
  { id: 'safety_fraud', label: 'Safety or Fraud', icon: 'shield-alert-outline' },
  technical,
  other,
] as const;

export type SupportCategory = (typeof PLAYER_SUPPORT_CATEGORIES | typeof PARTNER_SUPPORT_CATEGORIES)[number];

export const supportCategoryLabel = (id: string) =>
  [...PLAYER_SUPPORT_CATEGORIES, ...PARTNER_SUPPORT_CATEGORIES].find((category) => category.id === id)?.label ??
  id.replaceAll('_', ' ');

const statusLabels: Partial<Record<string, string>> = {
  waiting_for_user: 'Waiting for you',
  in_progress: 'In progress',
};

export const supportStatusLabel = (status: string) => lookUp(statusLabels, status) ?? capitalize(status);
