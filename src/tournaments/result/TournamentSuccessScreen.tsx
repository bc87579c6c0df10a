import { useRouter } from 'expo-router';
import { useState } from 'react';

import { useLoad } from '@/core/data/useLoad';
import { usePolling } from '@/core/data/usePolling';
import { popToRoute, showRoute } from '@/core/navigation/routeHelpers';
import { type RouteParams } from '@/core/navigation/routes';
import { useBackAction } from '@/core/navigation/useBackAction';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { playersOf } from '@/core/session/roles';
import { useReloadAfterPlanChanges } from '@/payments/planChanges';
import { newsOf, TakenPaymentNotice } from '@/payments/TakenPaymentNotice';
import { useTakenPayments } from '@/payments/useTakenPayments';
import { loadMyTournament, type MyTournament } from '@/tournaments/my-tournament/myTournament';
import { findTaken } from '@/tournaments/shared/places';
import { Button } from '@/ui/button/Button';
import { FailureCard } from '@/ui/loading/FailureCard';
import { StateCard } from '@/ui/loading/StateCard';
import { useReloadAlert } from '@/ui/overlay/useReloadAlert';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { CashPlaceResult } from './CashPlaceResult';
import { PlaceResult } from './PlaceResult';
import { handedOverStanding, loadPlaceStanding, outcomeOf, type PlaceStanding } from './placeStanding';

const PERIOD = 10_000;

/** A place that awaits its cash, as the player's event tells of it. Whether that has come since, the backend alone knows. */
function awaitedCashIn({ tournament, entry, registration }: MyTournament, placeId?: string): PlaceStanding | undefined {
  const place = entry ?? registration;
  return place?.id === placeId && place?.status === 'pending_cash_approval' ? { tournament, place } : undefined;
}

export function TournamentSuccessScreen() {
  const params = useRouteParams('/tournament-success');
  const { tournamentId, registrationId, paymentId } = params;
  return <TournamentResult key={[tournamentId, registrationId, paymentId].join(' ')} {...params} />;
}

/** What has become of an entry. It follows by itself what the academy decides. */
function TournamentResult({ tournamentId, registrationId, paymentId }: RouteParams<'/tournament-success'>) {
  const router = useRouter();
  const alert = useTopAlert();
  const { session } = useAuth();
  const [known] = useState(() => handedOverStanding(registrationId));
  const load = useLoad(
    loadPlaceStanding,
    tournamentId && session && [tournamentId, registrationId, paymentId, session.accessToken],
    { failure: 'Unable to refresh the payment status.', when: useIsWanted() },
  );
  // The player's event has led here.
  const mine = useLoad(loadMyTournament, tournamentId && session && [tournamentId, session.accessToken], {
    when: false,
    accepts: (event) => awaitedCashIn(event, registrationId) !== undefined,
  });
  const standing = load.data ?? known ?? (mine.data && awaitedCashIn(mine.data, registrationId));
  const payments = useTakenPayments();
  const taken = tournamentId ? findTaken(payments, playersOf(session), tournamentId, standing?.place) : undefined;
  useReloadAfterPlanChanges(load.reload, { loadsOnReturn: true });
  usePolling(load, PERIOD);
  useReloadAlert(standing && load.error, alert);

  /** The steps that led here are done: none of them lies below the player's entry. */
  const openEntry = () => {
    popToRoute(router, '/(player)/events');
    if (tournamentId) {
      showRoute(router, { pathname: '/my-tournament', params: { tournamentId, from: '/(player)/events' } });
    }
  };
  useBackAction(true, openEntry);

  return (
    <>
      <AppScreen>
        <ScreenHeader embedded title="PAYMENT STATUS" onBack={openEntry} />
        {!standing && load.isLoading && (
          <StateCard icon="timer-sand" title="Checking payment" body="Fetching the latest tournament payment status." />
        )}
        {!standing && load.error !== undefined && (
          <FailureCard title="Could not load payment status" reason={load.error} onRetry={load.reload} />
        )}
        {!tournamentId && (
          <StateCard
            icon="link-variant-off"
            title="Could not load payment status"
            body="Tournament details are missing. Open this tournament again from Events."
            actionLabel="View events"
            actionIcon="trophy-outline"
            onAction={openEntry}
          />
        )}
        {taken && (
          <>
            <TakenPaymentNotice
              taken={taken}
              from={{ pathname: '/my-tournament', params: { tournamentId } }}
              onConfirmed={(payment) => alert.show(newsOf(payment))}
            />
            <Button onPress={openEntry}>View my event</Button>
          </>
        )}
        {standing && !taken && outcomeOf(standing) === 'awaiting_cash' && (
          <CashPlaceResult {...standing} onStanding={load.put} openEntry={openEntry} />
        )}
        {standing && !taken && outcomeOf(standing) !== 'awaiting_cash' && (
          <PlaceResult {...standing} registrationId={registrationId} openEntry={openEntry} />
        )}
      </AppScreen>
      {alert.element}
    </>
  );
}
