import { type AcademyPermissionKey } from '@/core/api/records/staff';
import { type Route } from '@/core/navigation/routes';
import { type AuthSession } from '@/core/session/authSession';
import { hasAcademyPermission, hasApprovedAcademyAccess, isAcademyManager } from '@/core/session/roles';
import { type MenuEntry } from '@/ui/card/MenuPanel';

type Rule = (session: AuthSession) => boolean;

type Way = {
  session: AuthSession;
  /** Back to the section. */
  from: Route;
  /** Where the login gets its messages. */
  identifier?: string;
};

type SectionEntry = Omit<MenuEntry, 'href'> & {
  /** Without it, everyone who sees the section has the entry. */
  isFor?: Rule;
  /** A path alone gets the way back. */
  href: PlainPath | ((way: Way) => Route);
};

type PlainPath =
  | '/academy-closure'
  | '/account-settings'
  | '/help-support'
  | '/partner-announcements'
  | '/partner-batches'
  | '/partner-payments'
  | '/partner-payout-account'
  | '/partner-reviews'
  | '/partner-staff'
  | '/partner-tournaments'
  | '/privacy-policy'
  | '/terms-and-conditions';

type MenuSection = {
  title: string;
  /** The name of the academy takes its place in a section about the academy. */
  subtitle: string;
  isOfAcademy: boolean;
  isFor: Rule;
  /** To everyone else. */
  refusal: string;
  entries: SectionEntry[];
};

const isApproved: Rule = hasApprovedAcademyAccess;
const isOwner: Rule = ({ staffRole }) => staffRole === 'academy_owner';
const managesApproved: Rule = (session) => isAcademyManager(session) && isApproved(session);
const isClosing: Rule = ({ academyOperationalStatus }) => academyOperationalStatus === 'closing';
const may =
  (key: AcademyPermissionKey): Rule =>
  (session) =>
    hasAcademyPermission(session, key);
const seesPayments = may('view_revenue_payments');
const managesPayouts = may('manage_payout_account');

const closure = {
  icon: 'office-building-remove-outline',
  isFor: isApproved,
  href: '/academy-closure',
} as const;

export type SectionName = 'academy' | 'activities' | 'finance' | 'governance' | 'account';

export const menuSections: Record<SectionName, MenuSection> = {
  academy: {
    title: 'ACADEMY',
    subtitle: 'Profile, people and schedules',
    isOfAcademy: true,
    isFor: managesApproved,
    refusal: 'Academy management is available to approved academy owners and administrators.',
    entries: [
      {
        icon: 'office-building-cog-outline',
        title: 'Academy Profile',
        subtitle: 'Details, visuals, license, and sports',
        isFor: may('edit_academy_profile'),
        href: ({ from }) => ({ pathname: '/register', params: { mode: 'edit', step: 1, from } }),
      },
      {
        icon: 'account-group-outline',
        title: 'Staff',
        subtitle: 'Invites, assignments, and permissions',
        isFor: may('manage_staff_invites'),
        href: '/partner-staff',
      },
      {
        icon: 'star-outline',
        title: 'Reviews',
        subtitle: 'Player ratings and academy feedback',
        href: '/partner-reviews',
      },
      {
        icon: 'calendar-clock-outline',
        title: 'Batches',
        subtitle: 'Recurring attendance times and sports',
        href: '/partner-batches',
      },
    ],
  },
  activities: {
    title: 'ACTIVITIES',
    subtitle: 'Updates and competitions',
    isOfAcademy: true,
    isFor: managesApproved,
    refusal: 'Activity management is available to approved academy owners and administrators.',
    entries: [
      {
        icon: 'bullhorn-outline',
        title: 'Announcements',
        subtitle: 'Draft and publish academy updates',
        href: '/partner-announcements',
      },
      {
        icon: 'trophy-outline',
        title: 'Tournaments',
        subtitle: 'Draft, publish, and manage events',
        href: '/partner-tournaments',
      },
    ],
  },
  finance: {
    title: 'FINANCE',
    subtitle: 'Payments and payout setup',
    isOfAcademy: true,
    isFor: (session) => isApproved(session) && (seesPayments(session) || managesPayouts(session)),
    refusal: 'You do not have finance permissions for this academy.',
    entries: [
      {
        icon: 'cash-multiple',
        title: 'Payments & Settlements',
        subtitle: 'Transactions, commission, and payouts',
        isFor: seesPayments,
        href: '/partner-payments',
      },
      {
        icon: 'bank-outline',
        title: 'Payout Account',
        subtitle: 'Bank details and verification status',
        isFor: managesPayouts,
        href: '/partner-payout-account',
      },
    ],
  },
  governance: {
    title: 'GOVERNANCE',
    subtitle: 'Ownership and academy status',
    isOfAcademy: true,
    isFor: isOwner,
    refusal: 'Only the academy owner can manage ownership and permanent closure.',
    entries: [
      {
        icon: 'account-switch-outline',
        title: 'Ownership & Transfer',
        subtitle: 'Request a transfer and review ownership history',
        href: ({ from, session: { academyId } }) => ({ pathname: '/academy-ownership', params: { academyId, from } }),
      },
      {
        ...closure,
        title: 'Academy Status & Closure',
        subtitle: 'Permanently close this academy without deleting your account',
        isFor: (session) => isApproved(session) && !isClosing(session),
      },
      {
        ...closure,
        title: 'Closure in Progress',
        subtitle: 'Review wind-down blockers and closure status',
        isFor: (session) => isApproved(session) && isClosing(session),
      },
    ],
  },
  account: {
    title: 'ACCOUNT',
    subtitle: 'Settings, support and legal',
    isOfAcademy: false,
    isFor: () => true,
    refusal: '',
    entries: [
      {
        icon: 'account-cog-outline',
        title: 'Account Settings',
        subtitle: 'Profile, contact details and security',
        href: '/account-settings',
      },
      {
        icon: 'lock-reset',
        title: 'Reset Password',
        subtitle: 'Send a reset token to your registered contact',
        href: ({ from, identifier }) => ({ pathname: '/forgot-password', params: { identifier, from } }),
      },
      {
        icon: 'headphones',
        title: 'Help & Support',
        subtitle: 'Create and track support tickets',
        href: '/help-support',
      },
      {
        icon: 'file-document-outline',
        title: 'Terms & Conditions',
        subtitle: 'Rules for using Kevrando',
        href: '/terms-and-conditions',
      },
      {
        icon: 'shield-lock-outline',
        title: 'Privacy Notice',
        subtitle: 'How Kevrando handles personal data',
        href: '/privacy-policy',
      },
    ],
  },
};

/** What this login sees of a section; none where the section isn't for it. */
export function entriesOf({ isFor, entries }: MenuSection, way: Way): MenuEntry[] | undefined {
  const { session, from } = way;
  if (!isFor(session)) return undefined;
  return entries
    .filter((entry) => !entry.isFor || entry.isFor(session))
    .map(({ icon, title, subtitle, href }) => ({
      icon,
      title,
      subtitle,
      href: typeof href === 'function' ? href(way) : { pathname: href, params: { from } },
    }));
}
