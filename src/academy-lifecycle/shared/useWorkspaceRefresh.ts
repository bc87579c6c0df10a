import { staffApi } from '@/core/api/staffApi';
import { useAuth } from '@/core/session/AuthProvider';

/**
 * Takes up in the session how an academy stands by now: what it was before an action, it may not be any more. Answers the
 * login's membership there, if there still is one.
 */
export function useWorkspaceRefresh() {
  const { setActiveAcademy } = useAuth();
  return async (academyId: string, accessToken: string) => {
    const memberships = await staffApi.listMyAcademies(accessToken);
    const membership = memberships.find(({ academy_id }) => academy_id === academyId);
    if (membership) await setActiveAcademy(membership, accessToken);
    return { membership, memberships };
  };
}
