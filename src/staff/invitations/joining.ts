import { ApiError } from '@/core/api/client';
import { isUncertain } from '@/core/api/isUncertain';
import { type StaffInvitePreview } from '@/core/api/records/staff';
import { staffApi } from '@/core/api/staffApi';
import { unlessDone } from '@/core/data/unlessDone';
import { isActive } from '@/core/session/buildSession';

/** Whether the login works at the academy as it was invited to. */
export async function worksAsInvited({ academy_id, staff_role }: StaffInvitePreview, accessToken: string) {
  const memberships = await staffApi.listMyAcademies(accessToken);
  return memberships.some((one) => one.academy_id === academy_id && one.staff_role === staff_role && isActive(one));
}

/** An invitation can be accepted once: what refuses another time may have taken the first. */
export const isTakenAlready = (failure: unknown) =>
  failure instanceof ApiError && (failure.status === 409 || failure.status === 410);

/**
 * Accepts an invitation, or goes on from an earlier try whose answer was lost. Any other refusal counts, also for who works
 * there already.
 */
export const joinOnce = (accept: Promise<unknown>, invitation: StaffInvitePreview, accessToken: string) =>
  unlessDone(
    accept.then(() => true),
    async (failure) => (isUncertain(failure) || isTakenAlready(failure)) && worksAsInvited(invitation, accessToken),
  );
