import { type AcademyPermissionKey, type StaffRole } from '@/core/api/records/staff';
import { type AcademyRecord } from '@backend/records/academies';
import { type Login } from '@backend/records/logins';
import { type StaffRecord } from '@backend/records/staff';
import { Refusal } from '@backend/refusal';
import { itemsWith, type State } from '@backend/state';

/** What entitles a member of the staff: a role, or a permission of one's own. */
export type Right = StaffRole | AcademyPermissionKey;

type Belonging = { id: string; academy_id: string };

/** What belongs to an academy, by the name that a path, or a body, gives to its id. */
const belongings = ({
  announcements,
  attendance,
  attendanceCorrections,
  batches,
  closures,
  enrollments,
  ownershipRequests,
  payments,
  payoutAccounts,
  plans,
  sessions,
  staff,
  tournaments,
}: State): Record<string, Belonging[] | undefined> => ({
  announcementId: announcements,
  batchId: batches,
  closureId: closures,
  enrollmentId: enrollments,
  ownershipRequestId: ownershipRequests,
  paymentId: payments,
  payoutAccountId: payoutAccounts,
  planId: plans,
  refundId: payments.flatMap(({ academy_id, refunds }) => refunds.map(({ id }) => ({ id, academy_id }))),
  recordId: attendance,
  correctionId: attendanceCorrections,
  sessionId: sessions,
  staffId: staff,
  tournamentId: tournaments,
});

/** Where a body calls something by another name than a path. People belong to no academy. */
const namesInBodies: Partial<Record<string, string>> = {
  assignedEnrollmentId: 'enrollmentId',
  planTemplateId: 'planId',
  coachUserId: undefined,
  playerId: undefined,
};

/** The ids in a body, and in the lists and records in it, each by its name in a path. */
function idsIn(value: unknown, field = ''): [name: string, id: string][] {
  if (Array.isArray(value)) return value.flatMap((item) => idsIn(item, field));
  if (typeof value === 'object' && value) return Object.entries(value).flatMap(([key, inner]) => idsIn(inner, key));
  if (typeof value !== 'string' || !/_ids?$/.test(field)) return [];
  const own = field.replace(/s$/, '').replaceAll(/_(.)/g, (_, letter: string) => letter.toUpperCase());
  const name = own in namesInBodies ? namesInBodies[own] : own;
  return name ? [[name, value]] : [];
}

/** The academy that a request is about. All that its path and its body name must belong to it. */
export function academyConcerned(state: State, params: Record<string, string>, body?: unknown) {
  const lists = belongings(state);
  const inBody = idsIn(body);
  const unknown = inBody.find(([name]) => name !== 'academyId' && !lists[name]);
  if (unknown) throw new Refusal(422, `Nobody knows what a ${unknown[0]} is.`);
  const academyFirst = ([name]: [string, string]) => (name === 'academyId' ? 0 : 1);
  const named = [...Object.entries(params), ...inBody].sort((one, other) => academyFirst(one) - academyFirst(other));
  const owners = named.map(([name, id]) => {
    if (name === 'academyId') return id;
    const list = lists[name];
    if (!list) throw new Error(`'belongings' doesn't say yet where to find a ${name}.`);
    return itemsWith(list, 'id', id)[0]?.academy_id;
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
