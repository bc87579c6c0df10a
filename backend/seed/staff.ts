import { type AcademyPermissionKey, type StaffPermissions } from '@/core/api/records/staff';
import { type Login } from '@backend/domain/logins';
import { membersWith } from '@backend/domain/rights';
import { type StaffRecord } from '@backend/domain/staff';
import { acceptStaffInvitation, inviteToStaff } from '@backend/domain/staffInvitations';
import { recordOf, type State } from '@backend/state';

import { academyId, type AcademyKey } from './academies';
import { cast } from './logins';
import { type Past } from './past';

const coaching: AcademyPermissionKey[] = [
  'mark_attendance_assigned',
  'correct_past_attendance',
  'view_assigned_roster',
  'view_assigned_history',
  'view_session_schedule',
];
const administration: AcademyPermissionKey[] = [
  'manage_plans',
  'manage_sessions_batches',
  'manage_tournaments',
  'send_announcements',
  'view_players_attendance',
  ...coaching,
];

type Member = Pick<StaffRecord, 'staff_role' | 'assigned_sports' | 'permissions'>;

export function seedStaff(state: State, { happened }: Past) {
  const { admin, coach, independentCoach } = cast;

  const invited = (daysAgo: number, academy: AcademyKey, { id }: Pick<Login, 'id'>, member: Member, accepts = true) =>
    happened(daysAgo, '12:00', `staff ${academy} ${id}`, () => {
      const record: StaffRecord = {
        id: state.newId(),
        academy_id: academyId(academy),
        user_id: id,
        status: 'pending',
        ...member,
      };
      const [owner] = membersWith(state, record.academy_id, ['academy_owner']);
      state.staff.push(record);
      const invitation = inviteToStaff(state, record, owner!.user_id!);
      if (accepts) acceptStaffInvitation(state, recordOf(state.logins, id), invitation.id);
    });

  invited(270, 'monsoon', admin.login, {
    staff_role: 'academy_admin',
    assigned_sports: ['football'],
    permissions: granted([...administration, 'view_revenue_payments', 'edit_academy_profile']),
  });
  invited(269, 'monsoon', coach.login, {
    staff_role: 'coach',
    assigned_sports: ['football'],
    permissions: granted(coaching),
  });
  const offer: Member = { staff_role: 'coach', assigned_sports: ['badminton'], permissions: granted(coaching) };
  invited(1, 'nightShuttle', independentCoach.login, offer, false);
}

const granted = (keys: AcademyPermissionKey[]): StaffPermissions => Object.fromEntries(keys.map((key) => [key, true]));
