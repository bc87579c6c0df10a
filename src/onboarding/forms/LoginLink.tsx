/*
 * Offers the way to the sign-in screen to somebody who has an account already, as a TextLink with
 * a lead.
 */
import { useRouter } from 'expo-router';

import { openRoute } from '@/core/navigation/routeHelpers';

import { TextLink } from './TextLink';

export function LoginLink() {
  const router = useRouter();
  return (
    <TextLink lead="Already have an account?" onPress={() => openRoute(router, '/sign-in')}>
      Login here
    </TextLink>
  );
}
