/*
 * Decides who gets to the academy's tournaments. A session with an academy and a manager's role
 * gets the list; others get a card with the next step: back to the profile for members without
 * that role, or the login when there is no academy in the session.
 */
import { useAuth } from '@/core/session/AuthProvider';
import { isAcademyManager } from '@/core/session/roles';
import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';

import { AcademyTournaments } from './AcademyTournaments';

export function PartnerTournamentsScreen() {
  const { session } = useAuth();
  // The key starts the list afresh when the session moves to another academy, so search text and
  // filters don't carry over.
  if (session?.academyId && isAcademyManager(session)) {
    return <AcademyTournaments key={session.academyId} academyId={session.academyId} session={session} />;
  }
  return (
    <AppScreen>
      {session?.academyId ? (
        <StateCard
          icon="shield-lock-outline"
          title="Admin access needed"
          body="Only academy owners and Academy Admin + Coach members can create tournaments."
          actionLabel="Back to profile"
          actionIcon="arrow-left"
          actionHref="/(coach)/profile"
        />
      ) : (
        <StateCard
          icon="lock-outline"
          title="Partner access needed"
          body="Sign in with an academy owner/admin account to manage tournaments."
          actionLabel="Login"
          actionHref="/sign-in"
        />
      )}
    </AppScreen>
  );
}
