import { type AcademyPermissionKey, type StaffRole } from '@/core/api/records/staff';
import { type AcademyRecord } from '@backend/records/academies';
import { type Login } from '@backend/records/logins';
import { type StaffRecord } from '@backend/records/staff';
import { Refusal } from '@backend/refusal';
import { type State } from '@backend/state';

/** What entitles a member of the staff: a role, or a permission of one's own. */
export type Right = StaffRole | AcademyPermissionKey;

type Belonging = { id: string; academy_id: string };

/** What belongs to an academy, by the parameter of a path that names it. */
const belongings = ({
  announcements,
  attendance,
  attendanceCorrections,
  batches,
  closures,
  enrollments,
  ownershipRequests,
  payments,
  plans,
  staff,
  tournaments,
}: State): Record<string, Belonging[] | undefined> => ({
  announcementId: announcements,
  batchId: batches,
  closureId: closures,
  enrollmentId: enrollments,
  ownershipRequestId: ownershipRequests,
  paymentId: payments,
  planId: plans,
  refundId: payments.flatMap(({ academy_id, refunds }) => refunds.map(({ id }) => ({ id, academy_id }))),
  recordId: attendance,
  correctionId: attendanceCorrections,
  staffId: staff,
  tournamentId: tournaments,
});

/** The academy that a request is about. All that its path names must belong to it. */
export function academyConcerned(state: State, params: Record<string, string>) {
  const owners = Object.entries(params).map(([param, id]) => {
    if (param === 'academyId') return id;
    const list = belongings(state)[param];
    if (!list) throw new Error(`'belongings' doesn't say yet where to find a ${param}.`);
    return list.find((record) => record.id === id)?.academy_id;
  });
  const academy = state.academies.find(({ id }) => id === owners[0]);
  if (!academy || owners.some((owner) => owner !== academy.id)) throw new Refusal(404, 'This is no longer available.');
  return academy;
}

const hasRight = ({ staff_role, permissions }: StaffRecord, right: Right) =>
  staff_role === right || Object.entries(permissions).some(([key, isGranted]) => key === right && isGranted);

/** Those of an academy's staff who have one of these rights. An owner has them all; none given means all of the staff. */
export const membersWith = (state: State, academyId: string, rights: Right[]) =>
  state.staff.filter(
    (member) =>
      member.academy_id === academyId &&
      member.status === 'active' &&
      (member.staff_role === 'academy_owner' || rights.length === 0 || rights.some((right) => hasRight(member, right))),
  );

/** The one of them that a login is. */
export const memberWith = (state: State, login: Login, academy: AcademyRecord, rights: Right[]) =>
  membersWith(state, academy.id, rights).find(({ user_id }) => user_id === login.id);
