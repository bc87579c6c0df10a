import { type StaffAssignment } from '@/core/api/records/staff';
import { staffApi } from '@/core/api/staffApi';

import { accessToken, sends } from './expectedRequest';

const assignment: StaffAssignment = {
  staff_role: 'coach',
  assigned_sports: ['table-tennis'],
  permissions: { mark_attendance_assigned: true },
};
const person = { full_name: 'Ravi Shah', email: 'ravi@example.com', phone: null };

export const staffRequests = [
  sends(staffApi.listMyAcademies, [accessToken], 'GET /staff/me/academies'),
  sends(staffApi.listStaff, ['a/1', accessToken], 'GET /academies/a%2F1/staff'),
  sends(
    staffApi.searchCandidates,
    ['a/1', { q: '  ' }, accessToken],
    'GET /academies/a%2F1/staff/candidates?role=coach',
  ),
  sends(
    staffApi.searchCandidates,
    ['a/1', { role: 'academy_admin', q: ' ravi s ' }, accessToken],
    'GET /academies/a%2F1/staff/candidates?role=academy_admin&q=ravi+s',
  ),
  sends(staffApi.createStaff, ['a/1', { ...person, ...assignment }, accessToken], 'POST /academies/a%2F1/staff', {
    ...person,
    ...assignment,
  }),
  sends(
    staffApi.updateStaff,
    ['a/1', 's/1', assignment, accessToken],
    'PATCH /academies/a%2F1/staff/s%2F1',
    assignment,
  ),
  sends(staffApi.createInvite, ['a/1', 's/1', accessToken], 'POST /academies/a%2F1/staff/s%2F1/invites'),
  sends(staffApi.removePendingStaff, ['a/1', 's/1', accessToken], 'DELETE /academies/a%2F1/staff/s%2F1'),
  sends(staffApi.removeStaff, ['a/1', 's/1', accessToken], 'DELETE /academies/a%2F1/staff/s%2F1'),
];
