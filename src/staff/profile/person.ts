import { type Account } from '@/core/api/records/account';
import { type CoachProfile } from '@/core/api/records/coachProfile';
import { type AcademyMembership, type StaffCandidate, type StaffMember } from '@/core/api/records/staff';
import { givenRoleOf } from '@/core/domain/staffRoles';
import { type StaffProfileStatus } from '@/staff/shared/standing';

import { readCoachProfile } from './readCoachProfile';

type Login = Pick<StaffMember, 'full_name' | 'email' | 'phone' | 'profile_image_url'>;

/** A member of an academy's staff, or who could become one. */
export type Person = Login &
  Pick<StaffMember, 'staff_role' | 'has_login' | 'has_active_invite'> & {
    /** Of the record at the academy; empty without one. */
    id: string;
    status: StaffProfileStatus;
    assigned_sports: string[];
    coach_profile: CoachProfile;
  };

export const personOfMember = (member: StaffMember): Person => ({
  ...member,
  assigned_sports: member.assigned_sports ?? [],
  coach_profile: readCoachProfile(member.coach_profile),
});

export const personOfCandidate = (candidate: StaffCandidate): Person => ({
  ...candidate,
  id: candidate.academy_staff_id ?? '',
  staff_role: givenRoleOf(candidate.primary_role),
  status: candidate.staff_status ?? 'registered',
  has_login: true,
  assigned_sports: candidate.assigned_sports ?? [],
  coach_profile: readCoachProfile(candidate.coach_profile),
});

export const personOfAccount = (account: Account, workspace?: AcademyMembership): Person => ({
  ...account,
  id: '',
  staff_role: workspace?.staff_role ?? 'coach',
  status: workspace?.staff_status ?? 'registered',
  has_login: true,
  has_active_invite: false,
  assigned_sports: workspace?.assigned_sports ?? [],
  coach_profile: readCoachProfile(account.coach_profile),
});

/** What the coach names, else what the academy has assigned. */
export const sportsOf = ({ coach_profile, assigned_sports }: Person) =>
  coach_profile.sports.length > 0 ? coach_profile.sports : assigned_sports;
