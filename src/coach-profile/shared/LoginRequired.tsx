import { SignInCard } from '@/ui/loading/SignInCard';
import { AppScreen } from '@/ui/screen/AppScreen';

/** Who has signed out sees it until the screen has gone. */
export const LoginRequired = ({ children }: { children: string }) => (
  <AppScreen>
    <SignInCard title="Login required">{children}</SignInCard>
  </AppScreen>
);
