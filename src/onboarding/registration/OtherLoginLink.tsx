import { useRouter } from 'expo-router';

import { useAction } from '@/core/data/useAction';
import { showRoute } from '@/core/navigation/routeHelpers';
import { useAuth } from '@/core/session/AuthProvider';
import { LoginLink } from '@/onboarding/signIn/LoginLink';
import { useSignInRoute } from '@/onboarding/signIn/useSignInRoute';
import { TextLink } from '@/ui/button/TextLink';
import { FormError } from '@/ui/form/FormError';

/** Leads from a registration to the sign-in, and out of the login that it has left half finished. */
export function OtherLoginLink() {
  const router = useRouter();
  const { session, signOut } = useAuth();
  const signIn = useSignInRoute();
  const leaving = useAction(signOut, {
    failure: 'Unable to log out. Please try again.',
    onDone: () => showRoute(router, signIn),
  });
  if (!session) return <LoginLink />;
  return (
    <>
      <TextLink lead="Already have another account?" onPress={leaving.run}>
        Login here
      </TextLink>
      <FormError>{leaving.error}</FormError>
    </>
  );
}
