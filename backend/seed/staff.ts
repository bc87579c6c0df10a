/*
 * Gives academies their staff through the domain functions: the owner adds a person, and a
 * follow-up then sends an invitation and in some cases has it accepted too. seedStaff registers
 * each of these as one event, while the extra logins are made at once. The owner is looked up
 * within the event, so the academy must have one by that day.
 */
import { type SportId } from '@/core/api/records/academy';
import { type NewStaffMember, type StaffAssignment } from '@/core/api/records/staff';
import { membersWith } from '@backend/domain/rights';
import { acceptStaffInvitation, inviteToStaff } from '@backend/domain/staffInvitations';
import { addStaff } from '@backend/domain/staffMembers';
import { type Login } from '@backend/records/logins';
import { type StaffRecord } from '@backend/records/staff';
import { recordOf, type State } from '@backend/state';

import { academyId, type AcademyKey } from './academies';
import { addLogin, cast } from './logins';
import { type Past } from './past';

type Person = Pick<NewStaffMember, 'full_name' | 'email' | 'phone'>;

export function seedStaff(state: State, { happened }: Past) {
  const { admin, coach, independentCoach } = cast;

  // The person is a function because it is called twice: at once, for the name of the event, and
  // again when the event runs, so that the details are those in the state at that moment.
  const added = (
    daysAgo: number,
    academy: AcademyKey,
    person: () => Person,
    assignment: StaffAssignment,
    follow: (record: StaffRecord, ownerId: string) => void,
  ) =>
    happened(daysAgo, '12:00', `staff ${academy} ${person().email}`, () => {
      const [owner] = membersWith(state, academyId(academy), ['academy_owner']);
      const { full_name, email, phone } = person();
      const { id } = addStaff(state, owner!, { full_name, email, phone, ...assignment });
      follow(recordOf(state.staff, id), owner!.user_id!);
    });
  const asLogin =
    ({ id }: Pick<Login, 'id'>) =>
    () =>
      recordOf(state.logins, id);

  const invited = (record: StaffRecord, ownerId: string) => void inviteToStaff(state, record, ownerId);
  // Relies on the new invitation being the last in the list, and on a record with a user_id, so it
  // doesn't suit a person without a login.
  const joined = (record: StaffRecord, ownerId: string) => {
    inviteToStaff(state, record, ownerId);
    acceptStaffInvitation(state, recordOf(state.logins, record.user_id!), state.staffInvitations.at(-1)!.id);
  };

  added(
    270,
    'monsoon',
    asLogin(admin.login),
    {
      staff_role: 'academy_admin',
      assigned_sports: ['football'],
      permissions: { view_revenue_payments: true, edit_academy_profile: true },
    },
    joined,
  );
  added(269, 'monsoon', asLogin(coach.login), coaching('football'), joined);
  const former = addLogin(state, { full_name: 'Imran Sheikh', primary_role: 'coach' });
  // Joining comes first, so that an accepted invitation stands behind the inactive member.
  added(200, 'monsoon', asLogin(former), coaching('football'), (record, ownerId) => {
    joined(record, ownerId);
    record.status = 'inactive';
  });

  // Both get a token: nobody has verified the address of the first, and the second has no login.
  const unverified = addLogin(state, { full_name: 'Kavita Rao', primary_role: 'coach', email_verified: false });
  added(2, 'monsoon', asLogin(unverified), coaching('football'), invited);
  const newcomer = { full_name: 'Ravi Shah', email: 'ravi.shah@example.com', phone: '+919876501234' };
  // There is no login to look up, so the details are given as they are, and the person can be
  // invited but can't accept here.
  added(1, 'monsoon', () => newcomer, coaching('football'), invited);

  added(1, 'nightShuttle', asLogin(independentCoach.login), coaching('badminton'), invited);
}

/**
 * Makes new objects at each call, so that two coaches don't start out with the same permissions
 * object.
 */
const coaching = (sport: SportId): StaffAssignment => ({
  staff_role: 'coach',
  assigned_sports: [sport],
  permissions: {},
});
