import { useRouter } from 'expo-router';

import { useLoad } from '@/core/data/useLoad';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { playersOf } from '@/core/session/roles';
import { useReloadAfterPlanChanges } from '@/payments/planChanges';
import { newsOf } from '@/payments/TakenPaymentNotice';
import { useTakenPayments } from '@/payments/useTakenPayments';
import { findTaken } from '@/tournaments/shared/places';
import { FailureCard } from '@/ui/loading/FailureCard';
import { StateCard } from '@/ui/loading/StateCard';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { loadMyTournament } from './myTournament';
import { MyTournamentContent } from './MyTournamentContent';

/** How the login's player, or the player's team, takes part in one tournament. */
export function MyTournamentScreen() {
  const router = useRouter();
  const { tournamentId, from } = useRouteParams('/my-tournament');
  const { session } = useAuth();
  const mine = useLoad(loadMyTournament, tournamentId && session && [tournamentId, session.accessToken], {
    failure: 'Unable to load your tournament.',
    when: useIsWanted(),
  });
  useReloadAfterPlanChanges(mine.reload, { loadsOnReturn: true });
  const payments = useTakenPayments();
  const alert = useTopAlert();
  const reload = () => Promise.all([mine.reload(), payments.reload()]);

  return (
    <>
      <AppScreen onRefresh={reload} refreshing={mine.isLoading}>
        <ScreenHeader embedded title="MY EVENT" onBack={() => navigateBack(router, from, '/(player)/events')} />
        {mine.error !== undefined && (
          <FailureCard title="Could not load event" reason={mine.error} retryLabel="Retry" onRetry={mine.reload} />
        )}
        {!mine.data && mine.isLoading && <StateCard title="Loading event" />}
        {!mine.data && !mine.isLoading && mine.error === undefined && (
          <StateCard icon="trophy-broken" title="Event not found" body="This tournament may no longer be available." />
        )}
        {mine.data && (
          <MyTournamentContent
            {...mine.data}
            taken={findTaken(
              payments,
              playersOf(session),
              mine.data.tournament.id,
              mine.data.entry ?? mine.data.registration,
            )}
            onConfirmed={(payment) => alert.show(newsOf(payment))}
          />
        )}
      </AppScreen>
      {alert.element}
    </>
  );
}
