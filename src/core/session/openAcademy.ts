import { type AcademyMembership } from '@/core/api/records/staff';
import { staffApi } from '@/core/api/staffApi';

import { appSession } from './appSession';

type Conditions = {
  /** Which memberships will do. */
  isFit?: (membership: AcademyMembership) => boolean;
  /** Whether the user still waits for it when the answer comes. */
  isWanted?: () => boolean;
};

/**
 * Lets the signed-in login work in this academy, as it stands by now. Answers its membership there; nothing when there is
 * none that will do, or when that isn't wanted any more.
 */
export async function openAcademy(academyId: string, { isFit, isWanted }: Conditions = {}) {
  const { session, login } = appSession.getState();
  if (!session) return undefined;
  const memberships = await staffApi.listMyAcademies(session.accessToken);
  const membership = memberships.find((one) => one.academy_id === academyId && (!isFit || isFit(one)));
  // Somebody else may have signed in meanwhile.
  if (!membership || isWanted?.() === false || appSession.getState().login !== login) return undefined;
  await appSession.operations.setActiveAcademy(membership, session.accessToken);
  return membership;
}

/** Takes up how the academy has changed, if the login still works in it. */
export async function refreshAcademy(academyId: string) {
  if (appSession.getState().session?.academyId === academyId) await openAcademy(academyId);
}
