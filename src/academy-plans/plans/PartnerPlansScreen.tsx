/*
 * Chooses what a visitor sees by session: a card to sign in, a card to join an academy, or the
 * academy's plans. With an academy at hand, the plans are loaded once here and passed either to
 * the manager's view or to a plain catalogue with a notice.
 */
import { useAuth } from '@/core/session/AuthProvider';
import { Notice } from '@/ui/form/Notice';
import { SignInCard } from '@/ui/loading/SignInCard';
import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';

import { ManagedPlans } from './ManagedPlans';
import { PlanCatalogue } from './PlanCatalogue';
import { type AcademySession, usePlans } from './usePlans';

/** What an academy sells. Its managers change the plans here; its coaches see them. */
export function PartnerPlansScreen() {
  const { session } = useAuth();
  const { academyId } = session ?? {};
  // The key gives each academy its own component, so state such as the chosen filter or an open
  // form does not carry over to another. Spreading academyId in again gives the type a value that
  // is known to be set.
  if (session && academyId) return <AcademyPlans key={academyId} session={{ ...session, academyId }} />;
  return (
    <AppScreen>
      {session ? (
        <StateCard
          icon="office-building-outline"
          title="Join an academy to access plans"
          body="Academy plans become available after your account is linked to an academy."
          actionLabel="Activate invite"
          actionHref="/staff-activate"
        />
      ) : (
        <SignInCard title="Academy login needed">
          Log in with an academy owner or admin account to manage plans.
        </SignInCard>
      )}
    </AppScreen>
  );
}

function AcademyPlans({ session }: { session: AcademySession }) {
  const catalogue = usePlans(session);
  // The plain catalogue gets no manage prop, and that absence is what hides the manager's buttons
  // further down.
  if (catalogue.isManager) return <ManagedPlans session={session} catalogue={catalogue} />;
  return (
    <PlanCatalogue catalogue={catalogue}>
      <Notice icon="eye-outline" title="View only">
        Plan management is controlled by the academy owner or admin.
      </Notice>
    </PlanCatalogue>
  );
}
