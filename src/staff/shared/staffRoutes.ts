import { type ImperativeRouter } from 'expo-router';

import { type StaffMember } from '@/core/api/records/staff';
import { openRoute } from '@/core/navigation/routeHelpers';
import { type Route } from '@/core/navigation/routes';

/** Whoever stands on the screen. An address names nobody: anybody can write one. */
type Person = Pick<StaffMember, 'id' | 'email'>;

/** The list of the staff, which goes on to lead back to where it was opened from. */
export const getStaffListRoute = (staffFrom?: Route): Route => ({
  pathname: '/partner-staff',
  params: { from: staffFrom },
});

export const openInviteSetup = (router: ImperativeRouter, { id }: Person, staffFrom?: Route) =>
  openRoute(router, { pathname: '/partner-staff-invite', params: { staffId: id, staffFrom } });

/** For somebody with a login, but no place on the list. */
export const openCandidateInvite = (router: ImperativeRouter, { email }: Person, staffFrom?: Route) =>
  openRoute(router, { pathname: '/partner-staff-invite', params: { candidateEmail: email, staffFrom } });

export const openStaffProfile = (router: ImperativeRouter, { id }: Person, staffFrom?: Route) =>
  openRoute(router, {
    pathname: '/partner-staff-profile',
    params: { staffId: id, from: getStaffListRoute(staffFrom), staffFrom },
  });

export const openManageStaff = (router: ImperativeRouter, { id }: Person, staffFrom?: Route) =>
  openRoute(router, { pathname: '/partner-manage-staff', params: { staffId: id, staffFrom } });

const openPublicStaffProfile = (router: ImperativeRouter, { id }: Person, staffFrom?: Route) =>
  openRoute(router, {
    pathname: '/partner-public-staff-profile',
    params: { staffId: id, from: getStaffListRoute(staffFrom), staffFrom },
  });

/** Only a login has a profile. */
export function openRosterProfile(
  router: ImperativeRouter,
  member: StaffMember,
  complain: (message: string) => void,
  staffFrom?: Route,
) {
  if (!member.user_id) {
    complain('Profile does not exist yet. The staff member needs to activate their invite first.');
  } else if (member.status === 'active') openStaffProfile(router, member, staffFrom);
  else openPublicStaffProfile(router, member, staffFrom);
}
