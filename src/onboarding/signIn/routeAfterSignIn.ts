import { errorText } from '@/core/api/errorText';
import { type AppVariant } from '@/core/buildConfig';
import { type Route, type RouteParams } from '@/core/navigation/routes';
import { type AuthSession } from '@/core/session/authSession';
import { isActive } from '@/core/session/buildSession';
import { type openAcademy as openAcademyOfLogin } from '@/core/session/openAcademy';
import { hasActiveAcademyMembership } from '@/core/session/roles';

type Means = {
  edition: AppVariant;
  openAcademy: typeof openAcademyOfLogin;
  /** Above whatever screen comes next: the login has begun by then. */
  tell: (title: string, message: string) => void;
};

/** Goes on with the flow that stopped for the login, or begins where the role says. */
export async function routeAfterSignIn(
  session: AuthSession,
  { returnTo, inviteToken: token, transferId, preferredAcademyId }: RouteParams<'/sign-in'>,
  { edition, openAcademy, tell }: Means,
): Promise<Route> {
  if (edition === 'player') {
    const isClaim = returnTo === 'adult-account-claim' && token;
    return isClaim ? { pathname: '/adult-account-claim', params: { token } } : '/(player)/home';
  }

  if (returnTo === 'ownership-transfer' && (transferId || token)) {
    return { pathname: '/ownership-transfer', params: transferId ? { transferId } : { token } };
  }
  if (preferredAcademyId) {
    const preferred = await openAcademy(preferredAcademyId, { isFit: isActive }).catch((failure: unknown) => {
      const reason = errorText(failure, 'Something went wrong on this phone.');
      tell('Your academy could not be opened', `${reason} You can switch to it under “More”.`);
    });
    if (preferred) return academyRoute(preferred.onboarding_status === 'approved');
  }
  if (returnTo === 'staff-activate' && token) return { pathname: '/staff-activate', params: { token } };
  if (session.academyId) {
    return academyRoute(hasActiveAcademyMembership(session) && session.academyOnboardingStatus === 'approved');
  }
  if (session.primaryRole === 'coach') return '/(coach)/home';
  return session.formerAcademyOwner ? '/account-settings' : '/register';
}

const academyRoute = (isOpen: boolean) => (isOpen ? '/(coach)/home' : '/academy-under-review');
