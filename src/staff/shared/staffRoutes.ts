import { type ImperativeRouter } from 'expo-router';

import { type StaffCandidate, type StaffMember } from '@/core/api/records/staff';
import { withoutDocuments } from '@/core/domain/withoutDocuments';
import { openRoute } from '@/core/navigation/routeHelpers';
import { type Route } from '@/core/navigation/routes';

/** Whoever stands on the screen, whatever their status. */
type Person = Omit<StaffMember, 'status' | 'assigned_sports'> & { assigned_sports: string[] };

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

export const openStaffProfile = (router: ImperativeRouter, member: StaffMember, staffFrom?: Route) =>
  openRoute(router, {
    pathname: '/partner-staff-profile',
    params: {
      ...memberParams(member, staffFrom),
      ...inviteParams(member),
      status: member.status,
      hasLogin: member.has_login,
    },
  });

export const openManageStaff = (router: ImperativeRouter, { id }: Person, staffFrom?: Route) =>
  openRoute(router, { pathname: '/partner-manage-staff', params: { staffId: id, staffFrom } });

export const openPublicStaffProfile = (router: ImperativeRouter, member: StaffMember, staffFrom?: Route) => {
  const { permissions: _permissions, ...params } = memberParams(member, staffFrom);
  openRoute(router, {
    pathname: '/partner-public-staff-profile',
    params: { ...params, ...inviteParams(member), status: member.status, hasLogin: member.has_login },
  });
};

/** The same for whom a search has found. */
export const openCandidate = (router: ImperativeRouter, candidate: StaffCandidate, staffFrom?: Route) =>
  openRoute(router, {
    pathname: '/partner-public-staff-profile',
    params: {
      ...personParams(candidate),
      ...inviteParams(candidate),
      staffId: candidate.academy_staff_id,
      staffRole: candidate.primary_role,
      status: candidate.staff_status ?? 'registered',
      hasLogin: true,
      staffFrom,
    },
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

const inviteParams = ({
  has_active_invite,
  active_invite_expires_at,
}: Pick<StaffMember, 'has_active_invite' | 'active_invite_expires_at'>) => ({
  hasActiveInvite: has_active_invite,
  activeInviteExpiresAt: active_invite_expires_at,
});

const personParams = (person: StaffCandidate | Person) => ({
  userId: person.user_id,
  fullName: person.full_name,
  email: person.email,
  phone: person.phone,
  profileImageUrl: person.profile_image_url,
  coachProfile: withoutDocuments(person.coach_profile),
  assignedSports: person.assigned_sports,
});

const memberParams = (person: Person, staffFrom?: Route) => ({
  ...personParams(person),
  staffId: person.id,
  staffRole: person.staff_role,
  permissions: person.permissions,
  from: getStaffListRoute(staffFrom),
  staffFrom,
});
