import { ApiError } from '@/core/api/client';
import { isUncertain } from '@/core/api/isUncertain';
import { type NewStaffMember, type StaffInvite, type StaffMember } from '@/core/api/records/staff';
import { staffApi } from '@/core/api/staffApi';

type World = Pick<typeof staffApi, 'listStaff' | 'createStaff' | 'removePendingStaff' | 'createInvite'>;

const isForbidden = (failure: unknown) => failure instanceof ApiError && failure.status === 403;
const isConflict = (failure: unknown) => failure instanceof ApiError && failure.status === 409;

const ONLY_OWNER =
  'The answer to an earlier try got lost, and with it the token. Ask the academy’s owner to revoke that invite, then send a new one.';

/**
 * Adds one person to the staff of an academy, and invites that person: each once, however often it is tried. A conflict
 * after an answer that was lost tells that the earlier try has arrived.
 */
export function createInviting(academyId: string, known?: StaffMember, api: World = staffApi) {
  let member = known;
  /** The record that an earlier try has made. */
  let ownId: string | undefined;
  let wasLost = false;

  /** Answers nothing when an earlier try has done it already. */
  async function once<Answer>(send: () => Promise<Answer>) {
    const mayBeDone = wasLost;
    try {
      const answer = await send();
      wasLost = false;
      return answer;
    } catch (failure) {
      if (mayBeDone && isConflict(failure)) return undefined;
      wasLost ||= isUncertain(failure);
      throw failure;
    }
  }

  const remove = (id: string, accessToken: string) =>
    api.removePendingStaff(academyId, id, accessToken).catch((failure: unknown) => {
      throw isForbidden(failure) ? new ApiError(ONLY_OWNER, 403) : failure;
    });

  /** In place of what an earlier try has left. Whom somebody else has invited meanwhile stays invited. */
  async function addAnew(details: NewStaffMember, accessToken: string) {
    ownId = member?.id ?? ownId;
    const staff = await api.listStaff(academyId, accessToken);
    // Two drafts without an address, or without a number, are two people.
    const isSame = (one?: string | null, other?: string | null) => Boolean(one) && one === other;
    const isLeft = ({ id, has_active_invite, email, phone }: StaffMember) =>
      id === ownId || (!has_active_invite && (isSame(email, details.email) || isSame(phone, details.phone)));
    const left = staff.find((one) => one.status === 'pending' && isLeft(one));
    // The next try begins here, should the removal's answer get lost.
    member = undefined;
    if (left) await remove(left.id, accessToken);
    member = await api.createStaff(academyId, details, accessToken);
    wasLost = false;
    return member;
  }

  const add = async (details: NewStaffMember, accessToken: string) => {
    member ??= await once(() => api.createStaff(academyId, details, accessToken));
    return member ?? addAnew(details, accessToken);
  };

  /** A token is told once. One that got lost on its way helps nobody. */
  async function inviteAnew({ id, has_login }: StaffMember, details: NewStaffMember, accessToken: string) {
    if (!has_login) return api.createInvite(academyId, (await addAnew(details, accessToken)).id, accessToken);
    const newest = (await api.listStaff(academyId, accessToken)).find((one) => one.id === id);
    wasLost = false;
    const expires_at = newest?.active_invite_expires_at ?? '';
    return { invite_token: null, expires_at, delivery_method: 'notification' } satisfies StaffInvite;
  }

  return {
    add,
    invite: async (details: NewStaffMember, accessToken: string) => {
      const added = await add(details, accessToken);
      return (
        (await once(() => api.createInvite(academyId, added.id, accessToken))) ??
        (await inviteAnew(added, details, accessToken))
      );
    },
  };
}
