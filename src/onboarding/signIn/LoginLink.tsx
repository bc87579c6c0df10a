import { useRouter } from 'expo-router';

import { openRoute } from '@/core/navigation/routeHelpers';
import { TextLink } from '@/ui/button/TextLink';

import { useSignInRoute } from './useSignInRoute';

export function LoginLink({ lead = 'Already have an account?', children = 'Login here' }) {
  const router = useRouter();
  const signIn = useSignInRoute();
  return (
    <TextLink lead={lead} onPress={() => openRoute(router, signIn)}>
      {children}
    </TextLink>
  );
}
