import { type ReactNode } from 'react';

import { SignInCard } from '@/ui/loading/SignInCard';
import { AppScreen } from '@/ui/screen/AppScreen';

type SignInFirstProps = {
  /** What needs a login. */
  reason: string;
  /** What can be done without one. */
  children?: ReactNode;
};

/** In the place of a screen that needs a login. */
export const SignInFirst = ({ reason, children }: SignInFirstProps) => (
  <AppScreen>
    <SignInCard title="Account access needed" action="Sign in">
      {reason}
    </SignInCard>
    {children}
  </AppScreen>
);
