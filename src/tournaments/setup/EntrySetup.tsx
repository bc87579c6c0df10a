import { useRouter } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { type PlayerProfile } from '@/core/api/records/player';
import { useEditor } from '@/core/data/useEditor';
import { useEntered } from '@/core/data/useFields';
import { useTime } from '@/core/data/useTime';
import {
  areRegistrationFieldsComplete,
  compactRegistrationDetails,
  getRegistrationFields,
} from '@/core/domain/entryQuestions';
import { getTournamentEligibilityIssue } from '@/core/domain/tournamentEligibility';
import { addressOf } from '@/core/navigation/address';
import { popToRoute, showRoute } from '@/core/navigation/routeHelpers';
import { type Route } from '@/core/navigation/routes';
import { useAuth } from '@/core/session/AuthProvider';
import { type AuthSession } from '@/core/session/authSession';
import { showAlert } from '@/platform/alertDialog';
import { getClosure, isGivenUpForGood, isIn } from '@/tournaments/shared/closure';
import { clearPendingTournamentTeamSetup, teamSetupScope } from '@/tournaments/shared/pendingTeamSetup';
import { lacksPlayers } from '@/tournaments/shared/roster';
import { Button } from '@/ui/button/Button';
import { FormField } from '@/ui/form/FormField';
import { Notice } from '@/ui/form/Notice';
import { type useTopAlert } from '@/ui/overlay/useTopAlert';

import { CaptainChoice } from './CaptainChoice';
import { EntryDetailFields } from './EntryDetailFields';
import { getContinueLabel } from './entryRules';
import { RulesConfirmation } from './RulesConfirmation';
import { SetupHeading } from './SetupHeading';
import { TeamRoster } from './TeamRoster';
import { getWarning, teamOf, type TeamSetup } from './teamSetup';
import { type EntryForm, useTeamChanges } from './useTeamChanges';

type EntrySetupProps = {
  setup: TeamSetup;
  /** Takes up what has changed about it. */
  put: (changes: Partial<TeamSetup>) => void;
  reload: () => Promise<void>;
  captain: PlayerProfile;
  onChooseCaptain: (playerId: string) => void;
  session: AuthSession;
  from?: Route;
  alert: ReturnType<typeof useTopAlert>;
};

/** Who enters a tournament: one of the login's players, alone or as the captain of a team. */
export function EntrySetup({ setup, put, reload, captain, onChooseCaptain, session, from, alert }: EntrySetupProps) {
  const router = useRouter();
  const { setActivePlayer } = useAuth();
  const { tournament, profiles, entry, registration, remembered } = setup;
  const { id: tournamentId } = tournament;
  const issue = getTournamentEligibilityIssue(captain, tournament);
  const team = teamOf(setup, captain);
  const { begun, teammates, limits, standing } = team;
  const isTeam = limits.most > 1;
  /** Somebody has left a team that is in: nothing is left to do but to ask others. */
  const hasGap = begun !== undefined && isIn(begun) && lacksPlayers(tournament, begun);
  const now = useTime();
  const warning = getWarning(setup, captain, team, now);
  // What a team was begun with, or a player was registered with, the academy has.
  const asked = begun ? [] : getRegistrationFields(tournament);
  const hasAnswered = registration?.player_id === captain.id;
  const questions = hasAnswered ? [] : asked;

  const initial: EntryForm = {
    teamName: entry?.team_name ?? remembered?.teamName ?? '',
    answers: {},
    isConfirmed: false,
    search: '',
  };
  const editor = useEditor(initial, {
    sent: ({ teamName, answers }) => !begun && [teamName.trim(), compactRegistrationDetails(answers)],
    save: async ({ teamName, answers }) => {
      await setActivePlayer(captain, session.accessToken);
      await clearPendingTournamentTeamSetup(tournamentId, teamSetupScope(session));
      return {
        tournamentId,
        playerIds: [captain, ...teammates].map(({ id }) => id),
        playerName: captain.full_name,
        teamName: isTeam ? (begun?.team_name || teamName).trim() : '',
        registrationDetails: compactRegistrationDetails(answers),
      };
    },
    failure: 'Unable to continue. Please try again.',
    onFailure: alert.showError,
    onDone: (params) => showRoute(router, { pathname: '/tournament-review', params }),
  });

  const { isChanging, question } = useTeamChanges({
    tournament,
    captain,
    team,
    now,
    put,
    reload,
    form: editor,
    session,
    alert,
    onCancelled: () => {
      popToRoute(router, {
        pathname: '/tournament/[id]',
        params: { id: tournamentId, from: wayBackFromDetails(from) },
      });
      const wayBack = isGivenUpForGood(tournament, new Date())
        ? ''
        : ' You can start this tournament registration again.';
      showAlert(`Team setup cancelled.${wayBack}`);
    },
  });

  const tellRestored = useEffectEvent(() => {
    if (begun && !hasGap) {
      alert.show('Existing team setup restored. Continue once teammate approvals are complete.');
    }
  });
  useEffect(() => tellRestored(), []);

  const { fields, save, isSaving } = editor;
  const isFilledIn = useEntered(
    editor,
    ({ teamName, answers, isConfirmed }) =>
      isConfirmed &&
      (!isTeam || (begun?.team_name || teamName).trim() !== '') &&
      areRegistrationFieldsComplete(questions, answers),
  );
  const isEligible = issue === '';
  const isHeldBack = (warning ?? getClosure(tournament, now, setup)) !== undefined;
  const canContinue = isEligible && isFilledIn && !isHeldBack && (!isTeam || (begun !== undefined && standing.isReady));

  return (
    <>
      <SetupHeading tournament={tournament} captain={captain} />
      <CaptainChoice {...{ captain, profiles }} disabled={isChanging || isSaving} onChoose={onChooseCaptain} />
      {isEligible ? (
        <>
          {warning && <Notice tone="warning">{warning}</Notice>}
          {isTeam &&
            (begun?.team_name ? (
              <FormField label="TEAM NAME" editable={false} value={begun.team_name} />
            ) : (
              <FormField label="TEAM NAME" placeholder="Enter Your Team Name" field={fields.teamName} />
            ))}
          {questions.length > 0 && <EntryDetailFields questions={questions} answers={fields.answers} />}
          {hasAnswered && asked.length > 0 && (
            <Notice icon="clipboard-check-outline">
              The organizer has your answers. To change them, cancel your registration on the tournament’s page and
              register again.
            </Notice>
          )}
          {isTeam && (
            <TeamRoster
              {...{ team, captain, profiles, tournament, isChanging }}
              search={fields.search}
              accessToken={session.accessToken}
              onAsk={question.ask}
            />
          )}
          {!hasGap && (
            <RulesConfirmation
              field={fields.isConfirmed}
              who={isTeam ? 'teammate' : 'player'}
              from={{ pathname: '/tournament-player', params: { tournamentId, from } }}
            />
          )}
        </>
      ) : (
        <Notice tone="danger" icon="account-cancel-outline">
          {profiles.length > 1 ? `${issue} Change captain to an eligible linked profile to continue.` : issue}
        </Notice>
      )}
      {hasGap ? (
        <Button icon="arrow-right" href={{ pathname: '/my-tournament', params: { tournamentId } }}>
          VIEW MY EVENT
        </Button>
      ) : (
        <Button disabled={!canContinue || isChanging} loading={isSaving} onPress={() => void save()}>
          {getContinueLabel(isEligible, isTeam ? standing : undefined)}
        </Button>
      )}
      {(begun !== undefined || teammates.length > 0) && (
        <Button tone="danger" disabled={isChanging} onPress={() => question.ask({ kind: 'cancel_setup' })}>
          CANCEL TEAM SETUP
        </Button>
      )}
      {question.element}
    </>
  );
}

/** A tournament's screen doesn't lead back to itself. */
const wayBackFromDetails = (from: Route | undefined): Route =>
  from && !addressOf(from).startsWith('/tournament/') ? from : '/(player)/events';
