import { useAuth } from '@/core/session/AuthProvider';
import { useHomeNotificationPermission } from '@/notifications/shared/useHomeNotificationPermission';
import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';

import { AcademyHome } from './AcademyHome';
import { IndependentCoachHome } from './IndependentCoachHome';

export function CoachHomeScreen() {
  const { session, login } = useAuth();
  useHomeNotificationPermission();
  if (!session) {
    return (
      <AppScreen>
        <StateCard
          icon="lock-outline"
          title="Coach login needed"
          body="Sign in with your coach or academy staff account to manage sessions."
          actionLabel="Login"
          actionHref="/sign-in"
        />
      </AppScreen>
    );
  }
  const { academyId, accessToken } = session;
  return academyId ? (
    <AcademyHome key={login} session={session} academyId={academyId} />
  ) : (
    <IndependentCoachHome key={login} accessToken={accessToken} />
  );
}
