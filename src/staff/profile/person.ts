import { type CoachProfile } from '@/core/api/records/coachProfile';
import { type StaffMember } from '@/core/api/records/staff';
import { type RouteParams } from '@/core/navigation/routes';
import { type StaffProfileStatus } from '@/staff/shared/standing';

import { readCoachProfile } from './readCoachProfile';

/** A member of an academy's staff, or who could become one. */
export type Person = Omit<StaffMember, 'status' | 'assigned_sports' | 'coach_profile'> & {
  status: StaffProfileStatus;
  assigned_sports: string[];
  coach_profile: CoachProfile;
};

type PersonParams = RouteParams<'/partner-staff-profile'> | RouteParams<'/partner-public-staff-profile'>;

/** As the address of a screen names somebody; `unnamed` holds for what it leaves out. */
export const personOf = (
  params: PersonParams,
  unnamed: Pick<Person, 'full_name' | 'status' | 'has_login'>,
): Person => ({
  id: params.staffId ?? '',
  user_id: params.userId || null,
  full_name: params.fullName || unnamed.full_name,
  email: params.email || null,
  phone: params.phone || null,
  profile_image_url: params.profileImageUrl || null,
  staff_role: params.staffRole ?? 'coach',
  status: params.status ?? unnamed.status,
  has_login: params.hasLogin ?? unnamed.has_login,
  has_active_invite: params.hasActiveInvite ?? false,
  active_invite_expires_at: params.activeInviteExpiresAt || null,
  assigned_sports: params.assignedSports ?? [],
  permissions: {},
  coach_profile: readCoachProfile(params.coachProfile),
});

/** What the coach names, else what the academy has assigned. */
export const sportsOf = ({ coach_profile, assigned_sports }: Person) =>
  coach_profile.sports.length > 0 ? coach_profile.sports : assigned_sports;
