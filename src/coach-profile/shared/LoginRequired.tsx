import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';

/** Who has signed out sees it until the screen has gone. */
export const LoginRequired = ({ children }: { children: string }) => (
  <AppScreen>
    <StateCard
      icon="lock-outline"
      title="Login required"
      body={children}
      actionLabel="Login"
      actionIcon="login"
      actionHref="/sign-in"
    />
  </AppScreen>
);
