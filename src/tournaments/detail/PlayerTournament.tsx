import { useRouter } from 'expo-router';

import { type EntryParticipant } from '@/core/api/records/tournament';
import { tournamentApi } from '@/core/api/tournamentApi';
import { useAction } from '@/core/data/useAction';
import { useLoad } from '@/core/data/useLoad';
import { useTime } from '@/core/data/useTime';
import { openRoute } from '@/core/navigation/routeHelpers';
import { type Route } from '@/core/navigation/routes';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useAuth } from '@/core/session/AuthProvider';
import { playersOf } from '@/core/session/roles';
import { useReloadAfterPlanChanges } from '@/payments/planChanges';
import { useTakenPayments } from '@/payments/useTakenPayments';
import { getTournamentRegistrationBlock } from '@/tournaments/shared/closure';
import { clearPendingTournamentTeamSetup, teamSetupScope } from '@/tournaments/shared/pendingTeamSetup';
import { findTaken, giveUpPlace } from '@/tournaments/shared/places';
import { TextButton } from '@/ui/button/TextButton';
import { Notice } from '@/ui/form/Notice';
import { useTopAlert } from '@/ui/overlay/useTopAlert';

import { getLinkedProfileEligibilityMessage, getNextAction, type NextAction, noParticipation } from './nextAction';
import { NextActionBar } from './NextActionBar';
import { answerInvitation, loadParticipation } from './participation';
import { TournamentPage } from './TournamentPage';

type PlayerTournamentProps = { id: string; from?: Route; invitationId?: string };

/** A tournament for who may enter it, with the one step that fits what they hold there already. */
export function PlayerTournament({ id, from, invitationId }: PlayerTournamentProps) {
  const router = useRouter();
  const alert = useTopAlert();
  const { session } = useAuth();
  const accessToken = session?.accessToken ?? '';
  const scope = teamSetupScope(session);
  const when = useIsWanted();
  const tournament = useLoad(tournamentApi.get, [id], { failure: 'Unable to load tournament.', when });
  const participation = useLoad(loadParticipation, accessToken && [id, scope, accessToken], {
    failure: 'Unable to verify your existing tournament participation.',
    when,
  });
  const reload = () => Promise.all([tournament.reload(), participation.reload()]);
  useReloadAfterPlanChanges(reload, { loadsOnReturn: true });

  const payments = useTakenPayments();
  const held = participation.data ?? noParticipation;
  const { academyClosure } = held;
  // Who has entered must not read first that nobody can.
  const isKnown = participation.data !== undefined || participation.error !== undefined;
  const visit = {
    playerId: session?.playerId,
    invitationId,
    hasPaid: findTaken(payments, playersOf(session), id, held.activeEntry ?? held.activeRegistration) !== undefined,
    openedFromMyEvent: from === '/my-tournament',
  };
  const now = useTime();
  const next = tournament.data && isKnown ? getNextAction(tournament.data, held, visit, now) : undefined;

  const check = useAction(
    async (destination: Route) => {
      const fresh = await tournamentApi.get(id);
      tournament.put(fresh);
      const places = { entry: held.activeEntry, registration: held.activeRegistration, academyClosure };
      const complaint =
        getTournamentRegistrationBlock(fresh, new Date(), places)?.message ??
        getLinkedProfileEligibilityMessage(held.linkedProfiles, fresh);
      return { destination, complaint };
    },
    {
      failure: 'Unable to verify tournament status. Please try again.',
      failsQuietly: true,
      onFailure: alert.showError,
      onDone: ({ destination, complaint }) => (complaint ? alert.showError(complaint) : openRoute(router, destination)),
    },
  );

  const cancel = useAction(
    async ({ isEntryCaptain, canWithdrawEntry }: NextAction) => {
      const { activeEntry, activeRegistration } = held;
      if (activeEntry && isEntryCaptain) await giveUpPlace(id, { tournament_entry_id: activeEntry.id }, accessToken);
      else if (activeRegistration) {
        await giveUpPlace(id, { tournament_registration_id: activeRegistration.id }, accessToken);
      }
      await clearPendingTournamentTeamSetup(id, scope);
      return canWithdrawEntry;
    },
    {
      failure: `Could not cancel ${held.activeEntry ? 'participation' : 'registration'}. Please try again.`,
      onFailure: alert.showError,
      onDone: (isWithdrawn) => {
        participation.put({ ...noParticipation, linkedProfiles: held.linkedProfiles, academyClosure });
        alert.show(
          isWithdrawn
            ? 'Participation withdrawn. You can register again while registration is open.'
            : 'Registration setup cancelled.',
        );
        void reload();
      },
    },
  );

  const respond = useAction(
    async (invitation: EntryParticipant, accept: boolean) => ({
      accept,
      activeEntry: await answerInvitation(id, invitation, accept, accessToken),
    }),
    {
      failure: 'Unable to respond to tournament request.',
      onFailure: (error) => {
        alert.showError(error);
        // The captain may have withdrawn it.
        void participation.reload();
      },
      onDone: ({ accept, activeEntry }) => {
        participation.put({ ...held, activeEntry, isRegistrationInProgress: accept });
        const standing =
          activeEntry?.status === 'registered'
            ? 'Your team is registered.'
            : 'The captain can continue the registration.';
        alert.show(accept ? `Tournament request accepted. ${standing}` : 'Tournament request rejected.');
        // Another team may wait for an answer too.
        if (!accept) void participation.reload();
      },
    },
  );

  return (
    <>
      <TournamentPage
        load={{ ...tournament, isLoading: tournament.isLoading || participation.isLoading }}
        reload={reload}
        from={from}
        notices={
          <>
            {next?.registrationBlock && !next.canOpenMyEvent && (
              <Notice tone="danger">{next.registrationBlock.message}</Notice>
            )}
            {next?.invitationText && <Notice icon="account-plus-outline">{next.invitationText}</Notice>}
            {participation.data && next?.isInvitationOver && (
              <Notice tone="neutral" icon="account-cancel-outline">
                This team request is no longer open.
              </Notice>
            )}
            {next?.isInvitedElsewhere && (
              <Notice icon="account-plus-outline" action={<TextButton href="/notifications">OPEN</TextButton>}>
                This request is from another team. Find it in your notifications.
              </Notice>
            )}
            {participation.error !== undefined && (
              <Notice tone="danger">{`${participation.error} Refresh before continuing.`}</Notice>
            )}
            {next?.eligibilityMessage && (
              <Notice tone="warning" title="Registration unavailable">
                {next.eligibilityMessage}
              </Notice>
            )}
          </>
        }
        bar={
          <NextActionBar
            next={next}
            hasFailed={participation.error !== undefined}
            running={{ check: check.isRunning, cancel: cancel.isRunning, respond: respond.isRunning }}
            onGoOn={({ canOpenMyEvent, destination }) =>
              canOpenMyEvent ? openRoute(router, destination) : check.run(destination)
            }
            onCancel={cancel.run}
            onAnswer={respond.run}
          />
        }
      />
      {alert.element}
    </>
  );
}
