/*
 * Turns the session, the account and the partner record into rows for the panels of the More
 * screen. The builders fetch and keep nothing, so a row changes only when its caller builds the
 * list again with newer input. Which rows appear rests mostly on flags that `describePartner` has
 * worked out. Several rows share one path and differ only in a parameter.
 */
import { type Account } from '@/core/api/records/account';
import { countText } from '@/core/format';
import { type Route } from '@/core/navigation/routes';
import { type AuthSession } from '@/core/session/authSession';
import { type MenuEntry } from '@/ui/card/MenuPanel';

import { type Partner } from './partner';

/** The entries of the More screen, as this partner sees them. */

type Section = 'academy' | 'activities' | 'finance' | 'governance' | 'account' | 'workspaces';

const section = (name: Section, identifier?: string | null): Route => ({
  pathname: '/partner-more-section',
  params: { section: name, identifier },
});

/**
 * Both rows are there from the start: until the account arrives, the preview has no `href`.
 */
export const coachProfileMenu = (session: AuthSession, account?: Account): MenuEntry[] => [
  {
    icon: 'clipboard-edit-outline',
    title: 'Edit Coach Profile',
    subtitle: 'Sports, experience, credentials, and public bio',
    // A coach without an academy has a tab for it.
    href: session.academyId ? '/coach-profile-edit' : '/(coach)/coach-profile',
  },
  {
    icon: 'account-box-outline',
    title: 'Preview Public Profile',
    subtitle: account ? 'See the profile academies can view' : 'Loading your public profile',
    href: account && { pathname: '/partner-public-staff-profile', params: { from: '/(coach)/profile' } },
  },
];

/**
 * `count` serves the wording and the check for a first load, while `otherWorkspaces` decides about
 * the switch. One loaded academy that isn't the session's gives 1 - 0 = 1 and shows the row; if it
 * is the open one, 1 - 1 = 0 hides it.
 */
export function workspaceMenu(partner: Partner, count: number, isLoading: boolean) {
  const entries: MenuEntry[] = [];
  // Also the one way into an academy that the login has joined since it signed in.
  if (partner.otherWorkspaces > 0) {
    entries.push({
      icon: 'swap-horizontal',
      title: 'Switch Academy',
      subtitle: `${countText(count, 'workspace')} available`,
      href: section('workspaces'),
    });
  }
  // The title hangs on `hasWorkspace`, which may still turn true when the first academies arrive,
  // so the row waits for them. A reload with a count above zero doesn't hide it.
  if (partner.hasCoachProfile && !(isLoading && count === 0)) {
    entries.push({
      icon: 'key-outline',
      title: partner.hasWorkspace ? 'Join Another Academy' : 'Activate Academy Invite',
      subtitle: 'Use an academy invite token to add another workspace',
      href: '/staff-activate',
    });
  }
  return entries;
}

export function optionsMenu({ isOwner, isManager, isApproved, seesFinance, contact }: Partner) {
  const options: (MenuEntry & { isOffered: boolean })[] = [
    {
      icon: 'office-building-cog-outline',
      title: 'Academy',
      subtitle: 'Profile, staff, reviews, and batches',
      isOffered: isManager && isApproved,
      href: section('academy'),
    },
    {
      icon: 'calendar-star-outline',
      title: 'Activities',
      subtitle: 'Announcements and tournaments',
      isOffered: isManager && isApproved,
      href: section('activities'),
    },
    {
      icon: 'cash-multiple',
      title: 'Finance',
      subtitle: 'Payments, settlements, and payout account',
      isOffered: isApproved && seesFinance,
      href: section('finance'),
    },
    {
      icon: 'shield-account-outline',
      title: 'Governance',
      subtitle: 'Ownership transfer and academy closure',
      isOffered: isOwner,
      href: section('governance'),
    },
    {
      icon: 'account-cog-outline',
      title: 'Account',
      subtitle: 'Settings, security, support, and legal',
      isOffered: true,
      href: section('account', contact),
    },
  ];
  // Account is offered to everybody, so the list is never empty. An owner whose academy isn't
  // approved gets Governance and Account.
  return options.filter(({ isOffered }) => isOffered);
}
