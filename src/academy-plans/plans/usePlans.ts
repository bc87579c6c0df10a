import { academyApi } from '@/core/api/academyApi';
import { type SportId } from '@/core/api/records/academy';
import { type ManageablePlan } from '@/core/api/records/plan';
import { staffApi } from '@/core/api/staffApi';
import { useLoad } from '@/core/data/useLoad';
import { toSportIds } from '@/core/domain/sports';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { type AuthSession } from '@/core/session/authSession';
import { isAcademyManager } from '@/core/session/roles';

/** They load anew when the session knows another role or other sports. */
async function loadPlans(
  academyId: string,
  accessToken: string,
  _known: Pick<AuthSession, 'staffRole' | 'academySportType'>,
) {
  const [plans, memberships] = await Promise.all([
    academyApi.listManageablePlans(academyId, accessToken),
    staffApi.listMyAcademies(accessToken),
  ]);
  return { plans, membership: memberships.find(({ academy_id }) => academy_id === academyId) };
}

export type AcademySession = AuthSession & { academyId: string };
export type Plans = ReturnType<typeof usePlans>;

/** The plans of the academy in which the user works, and what the user may do there by now. */
export function usePlans(session: AcademySession) {
  const { academyId, accessToken, staffRole, academySportType } = session;
  const { data, put, ...load } = useLoad(loadPlans, [academyId, accessToken, { staffRole, academySportType }], {
    failure: 'Unable to load plans.',
    when: useIsWanted(),
  });
  const { membership } = data ?? {};
  const sports = toSportIds(membership?.sport_type ?? academySportType);

  const edit = (change: (plans: ManageablePlan[]) => ManageablePlan[]) => {
    if (data) put((loaded) => loaded && { ...loaded, plans: change(loaded.plans) });
    else void load.reload();
  };
  return {
    ...load,
    academyId,
    plans: data?.plans,
    /** The navigator goes by the session, the backend by the membership. */
    isManager:
      isAcademyManager(session) && (!membership || isAcademyManager({ ...session, staffRole: membership.staff_role })),
    offeredSports: [...new Set<SportId>(sports.length > 0 ? sports : ['tennis'])],
    /** A new one stands first. */
    take: (plan: ManageablePlan) =>
      edit((plans) =>
        plans.some(({ id }) => id === plan.id)
          ? plans.map((known) => (known.id === plan.id ? plan : known))
          : [plan, ...plans],
      ),
    drop: (planId: string) => edit((plans) => plans.filter(({ id }) => id !== planId)),
  };
}
