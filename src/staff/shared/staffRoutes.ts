import { type ImperativeRouter } from 'expo-router';

import { type StaffMember } from '@/core/api/records/staff';
import { openRoute } from '@/core/navigation/routeHelpers';
import { type Route } from '@/core/navigation/routes';

/** The list of the staff, which goes on to lead back to where it was opened from. */
export const getStaffListRoute = (staffFrom?: Route): Route => ({
  pathname: '/partner-staff',
  params: { from: staffFrom },
});

export const openInviteSetup = (router: ImperativeRouter, member: StaffMember, staffFrom?: Route) =>
  openRoute(router, {
    pathname: '/partner-staff-invite',
    params: {
      staffId: member.id,
      staffName: member.full_name,
      staffRole: member.staff_role,
      staffContact: member.email ?? member.phone,
      staffEmail: member.email,
      staffPhone: member.phone,
      staffProfileImageUrl: member.profile_image_url,
      staffHasLogin: member.has_login,
      staffSports: member.assigned_sports,
      ...inviteParams(member),
      staffFrom,
    },
  });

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

export const openManageStaff = (router: ImperativeRouter, member: StaffMember, staffFrom?: Route) =>
  openRoute(router, { pathname: '/partner-manage-staff', params: memberParams(member, staffFrom) });

export const openPublicStaffProfile = (router: ImperativeRouter, member: StaffMember, staffFrom?: Route) => {
  const { permissions: _permissions, ...params } = memberParams(member, staffFrom);
  openRoute(router, {
    pathname: '/partner-public-staff-profile',
    params: { ...params, ...inviteParams(member), status: member.status, hasLogin: member.has_login },
  });
};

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

const inviteParams = ({ has_active_invite, active_invite_expires_at }: StaffMember) => ({
  hasActiveInvite: has_active_invite,
  activeInviteExpiresAt: active_invite_expires_at,
});

const memberParams = (member: StaffMember, staffFrom?: Route) => ({
  staffId: member.id,
  userId: member.user_id,
  fullName: member.full_name,
  email: member.email,
  phone: member.phone,
  profileImageUrl: member.profile_image_url,
  coachProfile: member.coach_profile,
  staffRole: member.staff_role,
  assignedSports: member.assigned_sports,
  permissions: member.permissions,
  from: getStaffListRoute(staffFrom),
  staffFrom,
});
