import { useRouter } from 'expo-router';
import { type ComponentProps, useState } from 'react';

import { useLoad } from '@/core/data/useLoad';
import { useTime } from '@/core/data/useTime';
import { isUuid } from '@/core/domain/isUuid';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { type Route } from '@/core/navigation/routes';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { type AuthSession } from '@/core/session/authSession';
import { useReloadAfterPlanChanges } from '@/payments/planChanges';
import { academyClosureCard } from '@/tournaments/shared/academyClosureCard';
import { getClosure } from '@/tournaments/shared/closure';
import { teamSetupScope } from '@/tournaments/shared/pendingTeamSetup';
import { isSettled, squadLimitsOf } from '@/tournaments/shared/roster';
import { Notice } from '@/ui/form/Notice';
import { FailureCard } from '@/ui/loading/FailureCard';
import { StateCard } from '@/ui/loading/StateCard';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { EntrySetup } from './EntrySetup';
import { captainOf, loadTeamSetup, type TeamSetup } from './teamSetup';

/** The first step into a tournament: who enters, and with whom. */
export function TournamentPlayerScreen() {
  const router = useRouter();
  const { tournamentId, from } = useRouteParams('/tournament-player');
  const { session, login } = useAuth();
  if (session && tournamentId && isUuid(tournamentId)) {
    return <PlayerSetup key={`${login} ${tournamentId}`} {...{ tournamentId, from, session }} />;
  }
  return (
    <AppScreen>
      <ScreenHeader embedded title="PLAYER SETUP" onBack={() => navigateBack(router, from, '/(player)/events')} />
      {session ? (
        <FailureCard
          title="Could not load tournament"
          reason="This tournament link is invalid. Return to events and choose an available tournament."
        />
      ) : (
        <StateCard
          icon="lock-outline"
          title="Login needed"
          body="Sign in as a player or guardian to register for tournaments."
          actionLabel="Login"
          actionIcon="login"
          actionHref="/sign-in"
        />
      )}
    </AppScreen>
  );
}

type PlayerSetupProps = { tournamentId: string; from?: Route; session: AuthSession };

function PlayerSetup({ tournamentId, from, session }: PlayerSetupProps) {
  const router = useRouter();
  const alert = useTopAlert();
  // Who comes back from the payment must not change the team as if nothing had happened.
  const load = useLoad(loadTeamSetup, [tournamentId, session.accessToken, { scope: teamSetupScope(session) }], {
    failure: 'Unable to prepare tournament registration.',
    when: useIsWanted(),
  });
  const { data: setup, error, isLoading, put, reload } = load;
  useReloadAfterPlanChanges(reload, { loadsOnReturn: true });
  const isTeam = setup && squadLimitsOf(setup.tournament).most > 1;
  const now = useTime();
  const obstacle = setup && obstacleTo(setup, now);
  const closure = setup && getClosure(setup.tournament, now, setup);

  const [chosenId, chooseCaptain] = useState<string>();
  const captain = setup && captainOf(setup, chosenId, session.playerId);
  // Whoever enters or becomes the active player elsewhere meanwhile: what is filled in here is for the one who is shown.
  if (captain && captain.id !== chosenId) chooseCaptain(captain.id);

  return (
    <>
      <AppScreen onRefresh={reload} refreshing={isLoading}>
        <ScreenHeader
          embedded
          title={isTeam ? 'TEAM SETUP' : 'PLAYER SETUP'}
          onBack={() => navigateBack(router, from, '/(player)/events')}
        />
        {error !== undefined && (
          <FailureCard title="Could not load registration" reason={error} retryLabel="Retry" onRetry={reload} />
        )}
        {closure !== undefined && closure !== setup?.academyClosure && <Notice tone="danger">{closure}</Notice>}
        {!setup && isLoading && <StateCard title="Loading profiles" />}
        {obstacle && <StateCard {...obstacle} />}
        {captain && !obstacle && (
          <EntrySetup
            {...{ setup, reload, captain, session, from, alert }}
            onChooseCaptain={chooseCaptain}
            put={(changes) => put((loaded) => loaded && { ...loaded, ...changes })}
          />
        )}
      </AppScreen>
      {alert.element}
    </>
  );
}

/** Why there is nothing to set up. */
function obstacleTo(setup: TeamSetup, now: Date): ComponentProps<typeof StateCard> | undefined {
  const { profiles, entry, tournament, academyClosure } = setup;
  if (academyClosure !== undefined && getClosure(tournament, now, setup) === academyClosure) {
    return academyClosureCard(tournament.id, academyClosure);
  }
  if (profiles.length === 0) {
    return {
      icon: 'account-plus-outline',
      title: 'No player profiles',
      body: 'Create your player profile before registering.',
      actionLabel: 'Add player',
      actionIcon: 'plus',
      actionHref: '/add-player',
    };
  }
  const myEvent = {
    actionLabel: 'View my event',
    actionIcon: 'arrow-right',
    actionHref: { pathname: '/my-tournament', params: { tournamentId: tournament.id } },
  } as const;
  if (entry && !profiles.some(({ id }) => id === entry.captain_player_id)) {
    return {
      ...myEvent,
      icon: 'account-group-outline',
      title: 'Your captain sets up the team',
      body: 'Only the captain can ask players to join and complete the registration.',
    };
  }
  if (entry && isSettled(tournament, entry, now)) {
    return {
      ...myEvent,
      icon: 'account-check-outline',
      title: entry.status === 'registered' ? 'Your team is registered' : 'Your team awaits its cash approval',
      body: 'Its players can no longer change.',
    };
  }
  return undefined;
}
