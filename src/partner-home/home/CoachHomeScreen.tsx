import { useAuth } from '@/core/session/AuthProvider';
import { useHomeNotificationPermission } from '@/notifications/shared/useHomeNotificationPermission';
import { SignInCard } from '@/ui/loading/SignInCard';
import { AppScreen } from '@/ui/screen/AppScreen';

import { AcademyHome } from './AcademyHome';
import { IndependentCoachHome } from './IndependentCoachHome';

export function CoachHomeScreen() {
  const { session, login } = useAuth();
  useHomeNotificationPermission();
  if (!session) {
    return (
      <AppScreen>
        <SignInCard title="Coach login needed">
          Sign in with your coach or academy staff account to manage sessions.
        </SignInCard>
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
