/*
 * Lists, searches, adds, changes, invites and removes the staff of an academy. Each method is a
 * single apiRequest call with the caller's token, and no state is shared between them. The two
 * removal methods send the same DELETE to the same path and differ only in the result type they
 * declare, so this code does not check which state the member is in.
 */
import { apiRequest } from './client';
import { path, query } from './path';
import {
  type AcademyMembership,
  type NewStaffMember,
  type StaffAssignment,
  type StaffCandidate,
  type StaffInvite,
  type StaffMember,
} from './records/staff';

type CandidateSearch = { role?: StaffAssignment['staff_role']; q?: string };

export const staffApi = {
  listMyAcademies: (accessToken: string) => apiRequest<AcademyMembership[]>('/staff/me/academies', { accessToken }),
  listStaff: (academyId: string, accessToken: string) =>
    apiRequest<StaffMember[]>(path`/academies/${academyId}/staff`, { accessToken }),
  // The search text is trimmed, so ' asha ' is searched as 'asha', and a missing q stays
  // undefined. The search object is required, but {} is enough and looks for coaches.
  searchCandidates: (academyId: string, { role = 'coach', q }: CandidateSearch, accessToken: string) =>
    apiRequest<StaffCandidate[]>(path`/academies/${academyId}/staff/candidates` + query({ role, q: q?.trim() }), {
      accessToken,
    }),
  createStaff: (academyId: string, staff: NewStaffMember, accessToken: string) =>
    apiRequest<StaffMember>(path`/academies/${academyId}/staff`, { method: 'POST', body: staff, accessToken }),
  updateStaff: (academyId: string, staffId: string, changes: StaffAssignment, accessToken: string) =>
    apiRequest<StaffMember>(path`/academies/${academyId}/staff/${staffId}`, {
      method: 'PATCH',
      body: changes,
      accessToken,
    }),
  // The POST has no body: the path alone names the member, so a staff id is needed first.
  createInvite: (academyId: string, staffId: string, accessToken: string) =>
    apiRequest<StaffInvite>(path`/academies/${academyId}/staff/${staffId}/invites`, { method: 'POST', accessToken }),
  /** Withdraws a draft or an invited member. */
  removePendingStaff: (academyId: string, staffId: string, accessToken: string) =>
    apiRequest(path`/academies/${academyId}/staff/${staffId}`, { method: 'DELETE', accessToken }),
  /** Ends an active member's access. */
  removeStaff: (academyId: string, staffId: string, accessToken: string) =>
    apiRequest<{ message: string }>(path`/academies/${academyId}/staff/${staffId}`, { method: 'DELETE', accessToken }),
};
