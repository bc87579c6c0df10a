import { type ReactNode } from 'react';

import { StateCard } from '@/ui/loading/StateCard';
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
    <StateCard
      icon="lock-outline"
      title="Account access needed"
      body={reason}
      actionLabel="Sign in"
      actionIcon="login"
      actionHref="/sign-in"
    />
    {children}
  </AppScreen>
);
