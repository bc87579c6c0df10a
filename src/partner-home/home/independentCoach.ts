import { authApi } from '@/core/api/authApi';
import { staffApi } from '@/core/api/staffApi';
import { appSession } from '@/core/session/appSession';

/** Answers the account. A coach who has joined an academy since goes on in it. */
export async function loadIndependentCoach(accessToken: string) {
  const [account, [academy]] = await Promise.all([
    authApi.me(accessToken),
    staffApi.listMyAcademies(accessToken).catch(() => []),
  ]);
  // The inbox may have opened one meanwhile.
  if (academy && !appSession.getState().session?.academyId) {
    await appSession.operations.setActiveAcademy(academy, accessToken);
  }
  return account;
}
