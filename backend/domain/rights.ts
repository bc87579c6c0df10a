import { type AcademyPermissionKey } from '@/core/api/records/staff';
import { Refusal } from '@backend/refusal';
import { type State } from '@backend/state';

import { type AcademyRecord } from './academies';
import { type Login } from './logins';

/** The academy of what a path's parameter names. */
const holders: Record<string, (state: State, id: string) => string | undefined> = {
  academyId: (_state, id) => id,
  tournamentId: (state, id) => state.tournaments.find((tournament) => tournament.id === id)?.academy_id,
};

/** The academy that a path is about, which it names itself or by something that belongs to it. */
export function academyConcerned(state: State, params: Record<string, string>) {
  const [name, id] = Object.entries(params).find(([param]) => param in holders) ?? [];
  const academyId = name && id && holders[name]?.(state, id);
  const academy = state.academies.find((candidate) => candidate.id === academyId);
  if (!academy) throw new Refusal(404, 'This is no longer available.');
  return academy;
}

/** An owner may do everything, and others what they were allowed to. Without permissions, all of the staff are meant. */
const findMember = (state: State, login: Login, academy: AcademyRecord, permissions: AcademyPermissionKey[]) =>
  state.staff.find(
    ({ academy_id, user_id, status, staff_role, permissions: own }) =>
      academy_id === academy.id &&
      user_id === login.id &&
      status === 'active' &&
      (staff_role === 'academy_owner' || permissions.length === 0 || permissions.some((key) => own[key])),
  );

export const isMemberWith = (...args: Parameters<typeof findMember>) => findMember(...args) !== undefined;

/** The member of an academy's staff that a login is, with one of these permissions. */
export function memberWith(...args: Parameters<typeof findMember>) {
  const member = findMember(...args);
  if (!member) throw new Refusal(403, 'You may not do this at this academy.');
  return member;
}
