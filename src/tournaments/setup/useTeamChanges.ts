import { type PlayerProfile } from '@/core/api/records/player';
import { type EntryDetails, type Tournament, type TournamentEntry } from '@/core/api/records/tournament';
import { tournamentApi } from '@/core/api/tournamentApi';
import { useAction } from '@/core/data/useAction';
import { type Form } from '@/core/data/useFields';
import {
  areRegistrationFieldsComplete,
  compactRegistrationDetails,
  getRegistrationFields,
} from '@/core/domain/entryQuestions';
import { type AuthSession } from '@/core/session/authSession';
import { within } from '@/core/within';
import { isGivenUpForGood, isIn } from '@/tournaments/shared/closure';
import {
  clearPendingTournamentTeamSetup,
  teamSetupScope,
  writePendingTournamentTeamSetup,
} from '@/tournaments/shared/pendingTeamSetup';
import { giveUpPlace, settlePlace } from '@/tournaments/shared/places';
import { useQuestion } from '@/ui/overlay/useQuestion';
import { type useTopAlert } from '@/ui/overlay/useTopAlert';

import { type PlayerChange, type TeamChange, type Teammate, type TeammateCandidate, teammatesIn } from './teammates';
import { questionAbout } from './teamQuestions';
import { findTeamOf, type Team, type TeamSetup, toPendingTeamSetup } from './teamSetup';

/** What the user enters. */
export type EntryForm = { teamName: string; answers: EntryDetails; isConfirmed: boolean; search: string };

const failures: Record<TeamChange['kind'], string> = {
  send: 'Unable to send request. Please try again.',
  remove: 'Could not remove teammate. Please try again.',
  cancel_setup: 'Could not cancel team setup. Please try again.',
};

const news = {
  send: 'Request sent. The player can accept or reject it from notifications.',
  remove: 'Player removed. You can search and invite another player.',
};

/** Whether a team stands as the change wants it. */
function hasHappened({ kind, player }: PlayerChange, { participants }: TournamentEntry) {
  const teammate = teammatesIn(participants).find(({ id }) => id === player.id);
  return kind === 'remove' ? !teammate : teammate !== undefined && teammate.status !== 'rejected';
}

type TeamChangeOptions = {
  tournament: Tournament;
  captain: PlayerProfile;
  team: Team;
  now: Date;
  /** Takes up what has become of the setup. */
  put: (changes: Partial<TeamSetup>) => void;
  reload: () => Promise<void>;
  form: Pick<Form<EntryForm>, 'values' | 'change'>;
  session: AuthSession;
  alert: ReturnType<typeof useTopAlert>;
  onCancelled: () => void;
};

/** Changes a team, one thing at a time. The user confirms each. This device remembers a copy. */
export function useTeamChanges(options: TeamChangeOptions) {
  const { tournament, captain, team, now, put, reload, form, session, alert, onCancelled } = options;
  const { begun, teammates, standing } = team;
  const { accessToken } = session;
  const scope = teamSetupScope(session);

  const write = (teamName: string, latest: Teammate[]) => {
    const memorised = toPendingTeamSetup(captain, teamName, latest);
    return writePendingTournamentTeamSetup(tournament.id, scope, memorised).then(() => memorised);
  };

  const takeUp = async (latest: TournamentEntry) => {
    put({ entry: latest, remembered: undefined });
    // A team that is out leaves a place to others, and to itself.
    if (begun && isIn(begun) && !isIn(latest)) void reload();
    // No more than a copy: nothing has failed when it can't be written.
    await write(latest.team_name ?? '', teammatesIn(latest.participants)).catch(() => undefined);
  };

  const begin = () => {
    const { teamName, answers } = form.values();
    const details = compactRegistrationDetails(answers);
    const team_name = teamName.trim();
    const created = {
      captain_player_id: captain.id,
      team_name,
      entry_details_json: details,
      captain_details_json: details,
    };
    return tournamentApi.createEntry(tournament.id, created, accessToken);
  };

  const invite = async (player: TeammateCandidate) => {
    const entry = begun ?? (await findTeamOf(captain, tournament.id, accessToken)) ?? (await begin());
    // It stays, whatever becomes of its first invitation.
    if (!begun) await takeUp(entry);
    await takeUp(await tournamentApi.inviteParticipant(tournament.id, entry.id, { player_id: player.id }, accessToken));
    return news.send;
  };

  const remove = async ({ id }: Teammate) => {
    if (begun) {
      await takeUp(await tournamentApi.withdrawParticipant(tournament.id, begun.id, id, accessToken));
      return news.remove;
    }
    const others = teammates.filter((teammate) => teammate.id !== id);
    put({ remembered: await write(form.values().teamName, others) });
    return 'Team setup saved. You can leave this screen and return when approvals are complete.';
  };

  const end = async () => {
    if (begun) {
      await giveUpPlace(tournament.id, { tournament_entry_id: begun.id }, accessToken).catch(
        async (failure: unknown) => {
          // The answer alone may have got lost.
          if (await findTeamOf(captain, tournament.id, accessToken)) throw failure;
        },
      );
    }
    await clearPendingTournamentTeamSetup(tournament.id, scope);
    return undefined;
  };

  const perform = async (change: TeamChange) => {
    if (change.kind === 'cancel_setup') return end();
    // A team that is paid for no longer changes.
    if (begun) await settlePlace({ tournament_entry_id: begun.id }, accessToken);
    return change.kind === 'send' ? invite(change.player) : remove(change.player);
  };

  const complaintAbout = ({ kind }: TeamChange) => {
    if (kind !== 'send') return undefined;
    const { teamName, answers } = form.values();
    if (!begun && !teamName.trim()) return 'Enter a team name before sending teammate requests.';
    if (!begun && !areRegistrationFieldsComplete(getRegistrationFields(tournament), answers)) {
      return 'Complete the required entry details before inviting teammates.';
    }
    return standing.isFull
      ? 'Your roster already has the maximum active requests. Remove a player to search again.'
      : undefined;
  };

  const { run, isRunning } = useAction(
    async (change: TeamChange) => {
      try {
        return await perform(change);
      } catch (failure) {
        // It may have happened although nobody heard of it, or something else has happened to the team.
        const latest = await within(5000, findTeamOf(captain, tournament.id, accessToken)).catch(() => begun);
        if (latest) await takeUp(latest);
        else if (begun) {
          // Another phone has given the team up, and may have begun another.
          await clearPendingTournamentTeamSetup(tournament.id, scope);
          void reload();
        }
        if (latest && change.kind !== 'cancel_setup' && hasHappened(change, latest)) return news[change.kind];
        throw failure;
      }
    },
    {
      check: complaintAbout,
      failure: ({ kind }) => failures[kind],
      onFailure: alert.showError,
      onDone: (message) => {
        if (!message) {
          onCancelled();
          return;
        }
        form.change({ search: '' });
        alert.show(message);
      },
    },
  );

  return {
    isChanging: isRunning,
    question: useQuestion((change: TeamChange) => ({
      ...questionAbout(change, team, isGivenUpForGood(tournament, now)),
      onConfirm: () => run(change),
    })),
  };
}
