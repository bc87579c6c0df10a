import { useNavigation, useRouter } from 'expo-router';

import { navigateBack, openRoute, popRoute } from '@/core/navigation/routeHelpers';
import { type Route, type RouteParams } from '@/core/navigation/routes';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { TakenPaymentNotice } from '@/payments/TakenPaymentNotice';
import { academyClosureCard } from '@/tournaments/shared/academyClosureCard';
import { Button } from '@/ui/button/Button';
import { Notice } from '@/ui/form/Notice';
import { FailureCard } from '@/ui/loading/FailureCard';
import { SignInCard } from '@/ui/loading/SignInCard';
import { StateCard } from '@/ui/loading/StateCard';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { EntryPayment } from './EntryPayment';
import { EntrySummary } from './EntrySummary';
import { useEntrance } from './useEntrance';

export function TournamentReviewScreen() {
  const router = useRouter();
  const { session } = useAuth();
  const params = useRouteParams('/tournament-review');
  const { tournamentId, playerIds, playerId } = params;
  // Another tournament or player is another entry.
  if (session && tournamentId) {
    return <Review key={[tournamentId, playerId, playerIds].join(' ')} {...params} tournamentId={tournamentId} />;
  }
  return (
    <AppScreen>
      <ScreenHeader embedded title="REVIEW ENTRY" onBack={() => navigateBack(router, undefined, '/(player)/events')} />
      {session ? <StateCard {...invalidLink} /> : <SignInCard>Sign in to register for tournaments.</SignInCard>}
    </AppScreen>
  );
}

const invalidLink = {
  icon: 'link-variant-off',
  title: 'Could not load tournament',
  body: 'This tournament link is invalid. Return to events and choose an available tournament.',
  actionLabel: 'View events',
  actionIcon: 'trophy-outline',
  actionHref: '/(player)/events',
} as const;

/** The last look at an entry before it is paid for. */
function Review(params: RouteParams<'/tournament-review'> & { tournamentId: string }) {
  const { tournamentId, registrationDetails } = params;
  const router = useRouter();
  const stack = useNavigation();
  const alert = useTopAlert();
  const entrance = useEntrance(params, alert);
  const { load, taken, settled, warning } = entrance;
  const academyClosure = !taken && warning === load.data?.academyClosure ? warning : undefined;
  const here: Route = { pathname: '/tournament-review', params };

  const edit = () => {
    // Where the answers stand as they were given.
    const { routes = [], index = 0 } = stack.getState() ?? {};
    if (routes[index - 1]?.name === 'tournament-player') popRoute(router);
    else openRoute(router, { pathname: '/tournament-player', params: { tournamentId, from: here } });
  };

  return (
    <>
      <AppScreen onRefresh={entrance.reload} refreshing={load.isLoading}>
        <ScreenHeader
          embedded
          title="REVIEW ENTRY"
          onBack={() => navigateBack(router, undefined, { pathname: '/tournament-player', params: { tournamentId } })}
        />
        {load.error !== undefined && (
          <FailureCard title="Could not load tournament" reason={load.error} onRetry={entrance.reload} />
        )}
        {!load.data && load.isLoading && <StateCard title="Loading tournament" />}
        {load.data && (
          <>
            {academyClosure !== undefined && <StateCard {...academyClosureCard(tournamentId, academyClosure)} />}
            <EntrySummary
              {...load.data}
              roster={entrance.roster}
              teamName={entrance.teamName}
              details={registrationDetails}
              onEdit={edit}
            />
            {taken && (
              <TakenPaymentNotice
                taken={taken}
                isPaying={entrance.isPaying}
                from={here}
                onConfirmed={entrance.openResult}
              />
            )}
            {!taken && settled && (
              <>
                <Notice {...settled} />
                <Button icon="arrow-right" href={{ pathname: '/my-tournament', params: { tournamentId } }}>
                  VIEW MY EVENT
                </Button>
              </>
            )}
            {!taken && !settled && academyClosure === undefined && (
              <EntryPayment {...entrance} tournament={load.data.tournament} />
            )}
          </>
        )}
      </AppScreen>
      {alert.element}
    </>
  );
}
