import { type AcademyMembership } from '@/core/api/records/staff';
import { type AppVariant } from '@/core/buildConfig';
import { type Route, type RouteParams } from '@/core/navigation/routes';
import { type AuthSession } from '@/core/session/authSession';
import { hasActiveAcademyMembership } from '@/core/session/roles';

type Means = {
  edition: AppVariant;
  listMyAcademies: (accessToken: string) => Promise<AcademyMembership[]>;
  setActiveAcademy: (membership: AcademyMembership, accessToken: string) => Promise<void>;
};

/** Goes on with the flow that stopped for the login, or begins where the role says. */
export async function routeAfterSignIn(
  session: AuthSession,
  { returnTo, inviteToken: token, transferId, preferredAcademyId }: RouteParams<'/sign-in'>,
  { edition, listMyAcademies, setActiveAcademy }: Means,
): Promise<Route> {
  if (edition === 'player') {
    const isClaim = returnTo === 'adult-account-claim' && token;
    return isClaim ? { pathname: '/adult-account-claim', params: { token } } : '/(player)/home';
  }

  if (returnTo === 'ownership-transfer' && (transferId || token)) {
    return { pathname: '/ownership-transfer', params: transferId ? { transferId } : { token } };
  }
  if (preferredAcademyId) {
    const preferred = (await listMyAcademies(session.accessToken)).find(
      ({ academy_id, staff_status }) => academy_id === preferredAcademyId && staff_status === 'active',
    );
    if (preferred) {
      await setActiveAcademy(preferred, session.accessToken);
      return academyRoute(preferred.onboarding_status === 'approved');
    }
  }
  if (returnTo === 'staff-activate' && token) return { pathname: '/staff-activate', params: { token } };
  if (session.academyId) {
    return academyRoute(hasActiveAcademyMembership(session) && session.academyOnboardingStatus === 'approved');
  }
  if (session.primaryRole === 'coach') return '/(coach)/home';
  return session.formerAcademyOwner ? '/account-settings' : '/register';
}

const academyRoute = (isOpen: boolean) => (isOpen ? '/(coach)/home' : '/academy-under-review');
