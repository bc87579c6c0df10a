import { TextLink } from '@/ui/button/TextLink';

import { useSignInRoute } from './useSignInRoute';

export function LoginLink({ lead = 'Already have an account?', children = 'Login here' }) {
  const signIn = useSignInRoute();
  return (
    <TextLink lead={lead} href={signIn}>
      {children}
    </TextLink>
  );
}
