import { useAuth } from '@/core/session/AuthProvider';
import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';

import { AcademyApplication } from './AcademyApplication';

/** Where a partner waits until the academy opens, or opens again. */
export function AcademyUnderReviewScreen() {
  const { session } = useAuth();
  if (!session) {
    return (
      <AppScreen>
        <StateCard
          icon="lock-outline"
          title="Partner login needed"
          body="Sign in with your academy owner account to view review status."
          actionLabel="Login"
          actionIcon="login"
          actionHref="/sign-in"
        />
      </AppScreen>
    );
  }
  if (!session.academyId) {
    return (
      <AppScreen>
        <StateCard
          icon="office-building-plus-outline"
          title="No academy submitted yet"
          body="Register your academy first. Once submitted, Kevrando admin will review the details."
          actionLabel="Register academy"
          actionIcon="arrow-right"
          actionHref="/register"
        />
      </AppScreen>
    );
  }
  return <AcademyApplication key={session.academyId} session={session} academyId={session.academyId} />;
}
