import { staffApi } from '@/core/api/staffApi';

import { appSession } from './appSession';

/**
 * Lets the signed-in login work in this academy. Answers false when it belongs to none of that id, or when that isn't
 * wanted any more.
 */
export async function openAcademy(academyId: string, isWanted = () => true) {
  const { session, login } = appSession.getState();
  if (!session) return false;
  const memberships = await staffApi.listMyAcademies(session.accessToken);
  const membership = memberships.find(({ academy_id }) => academy_id === academyId);
  // Somebody else may have signed in meanwhile.
  if (!membership || !isWanted() || appSession.getState().login !== login) return false;
  await appSession.operations.setActiveAcademy(membership, session.accessToken);
  return true;
}

/** Takes up how the academy has changed, if the login still works in it. */
export async function refreshAcademy(academyId: string) {
  if (appSession.getState().session?.academyId === academyId) await openAcademy(academyId);
}
