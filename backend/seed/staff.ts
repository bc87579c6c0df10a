import { type AcademyPermissionKey, type StaffPermissions, type StaffRole } from '@/core/api/records/staff';
import { type Login } from '@backend/domain/logins';
import { type StaffRecord } from '@backend/domain/staff';
import { type State } from '@backend/state';

import { academyId, type AcademyKey } from './academies';
import { addLogin, cast } from './logins';
import { seedId } from './seedId';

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

const otherOwners: [AcademyKey, string][] = [
  ['deccan', 'Sunita Patil'],
  ['blueLane', 'Lakshmi Menon'],
  ['nightShuttle', 'Srinivas Reddy'],
  ['sillyPoint', 'Farokh Daruwala'],
  ['redClay', 'Nalini Shetty'],
  ['hoopyard', 'Gaurav Bisht'],
  ['sandline', 'George Kurian'],
];

export function seedStaff(state: State) {
  const { owner, admin, coach, ownerUnderReview, rejectedOwner, closingOwner } = cast;
  const sports = { assigned_sports: ['football'] } satisfies Partial<StaffRecord>;

  addMember(state, 'monsoon', owner.login, 'academy_owner');
  addMember(state, 'monsoon', admin.login, 'academy_admin', {
    ...sports,
    permissions: granted([...administration, 'view_revenue_payments', 'edit_academy_profile']),
  });
  addMember(state, 'monsoon', coach.login, 'coach', { ...sports, permissions: granted(coaching) });

  addMember(state, 'risingPalm', ownerUnderReview.login, 'academy_owner');
  addMember(state, 'lakeside', rejectedOwner.login, 'academy_owner');
  addMember(state, 'thirdBounce', closingOwner.login, 'academy_owner');

  for (const [academy, full_name] of otherOwners) {
    const login = addLogin(state, { full_name, primary_role: 'academy_owner' });
    addMember(state, academy, login, 'academy_owner');
  }
}

const granted = (keys: AcademyPermissionKey[]): StaffPermissions => Object.fromEntries(keys.map((key) => [key, true]));

const addMember = (
  state: State,
  academy: AcademyKey,
  login: Pick<Login, 'id'>,
  staff_role: StaffRole,
  details: Partial<StaffRecord> = {},
) =>
  state.staff.push({
    id: seedId(`staff ${academy} ${login.id}`),
    academy_id: academyId(academy),
    user_id: login.id,
    staff_role,
    status: 'active',
    assigned_sports: [],
    permissions: {},
    ...details,
  });
