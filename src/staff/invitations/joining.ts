import { ApiError } from '@/core/api/client';
import { staffApi } from '@/core/api/staffApi';
import { unlessDone } from '@/core/data/unlessDone';
import { isActive } from '@/core/session/buildSession';

export async function worksAt(academyId: string, accessToken: string) {
  const memberships = await staffApi.listMyAcademies(accessToken);
  return memberships.some((membership) => membership.academy_id === academyId && isActive(membership));
}

/** An invitation can be accepted once: what refuses another time may have taken the first. */
export const isTakenAlready = (failure: unknown) =>
  failure instanceof ApiError && (failure.status === 409 || failure.status === 410);

/** Accepts an invitation, or goes on from an earlier try whose answer was lost. */
export const joinOnce = (accept: Promise<unknown>, academyId: string, accessToken: string) =>
  unlessDone(accept, async () => (await worksAt(academyId, accessToken)) || undefined);
