import { type EntryParticipant, type ParticipantStatus, type TournamentEntry } from '@/core/api/records/tournament';
import { joinTexts } from '@/core/format';
import { Refusal } from '@backend/refusal';
import { recordOf, type State } from '@backend/state';

import { type Login } from './logins';
import { tellPlayer } from './notifications';
import { paymentsFor } from './payments';
import { actsFor, ownPlayer, type Player, profileFor } from './players';
import { cancelPlace, newPlace, statusOfPlace, type TournamentPlace } from './tournamentPlaces';
import { type TournamentRecord } from './tournaments';

/** A team. */
export type TournamentEntryRecord = TournamentPlace &
  Pick<TournamentEntry, 'captain_player_id' | 'team_name'> & {
    participants: Pick<EntryParticipant, 'id' | 'player_id' | 'role' | 'status'>[];
  };

/** A captain begins a team. */
export function createEntry(state: State, tournament: TournamentRecord, captain: Player, team_name: string | null) {
  const entry: TournamentEntryRecord = {
    ...newPlace(state, tournament),
    captain_player_id: captain.id,
    team_name,
    participants: [{ id: state.newId(), player_id: captain.id, role: 'captain', status: 'accepted' }],
  };
  state.tournamentEntries.push(entry);
  return entry;
}

export function inviteParticipant(state: State, entry: TournamentEntryRecord, player: Player) {
  const invitation = { id: state.newId(), player_id: player.id, role: 'player', status: 'pending' as const };
  entry.participants.push(invitation);
  const tournament = recordOf(state.tournaments, entry.tournament_id);
  const captain = recordOf(state.players, entry.captain_player_id).full_name.split(' ')[0];
  tellPlayer(state, player.id, {
    notification_type: 'tournament_invitation',
    title: `${captain} wants you in the team`,
    body: joinTexts([entry.team_name, tournament.name]),
    related_entity_type: 'tournament_entry_invitation',
    related_entity_id: invitation.id,
    action_url: `/tournament/${tournament.id}?invitationId=${invitation.id}`,
  });
  return invitation;
}

/** Answers an invitation to a team, for the player whom it invites. */
export function answerInvitation(state: State, login: Login, invitationId: string, accept: boolean) {
  const entry = state.tournamentEntries.find(({ participants }) => participants.some(({ id }) => id === invitationId));
  const invitation = entry?.participants.find(({ id }) => id === invitationId);
  if (!entry || !invitation) throw new Refusal(404, 'This invitation is not available.');
  ownPlayer(state, login, invitation.player_id);
  if (invitation.status !== 'pending') throw new Refusal(409, 'This invitation has been answered or withdrawn.');
  const { id, full_name } = recordOf(state.players, invitation.player_id);
  if (accept && isInTeam(state, entry.tournament_id, id)) {
    throw new Refusal(409, `${full_name} is in another team of this tournament already.`);
  }
  invitation.status = accept ? 'accepted' : 'declined';
  const { name } = recordOf(state.tournaments, entry.tournament_id);
  tellPlayer(state, entry.captain_player_id, {
    notification_type: 'tournament_invitation_update',
    title: accept ? `${full_name} is in your team` : `${full_name} can’t join your team`,
    body: joinTexts([entry.team_name, name]),
    action_url: `/tournament/${entry.tournament_id}`,
  });
  return entryFor(state, login, entry);
}

const isLive = ({ cancelled_at }: TournamentPlace) => cancelled_at === null;

const entriesIn = (state: State, tournamentId: string) =>
  state.tournamentEntries.filter(({ tournament_id }) => tournament_id === tournamentId);

const isInTeam = (state: State, tournamentId: string, playerId: string) =>
  entriesIn(state, tournamentId)
    .filter(isLive)
    .some(({ participants }) =>
      participants.some(({ player_id, status }) => player_id === playerId && status === 'accepted'),
    );

/**
 * The team that the login is concerned with: that of its own captain, else one with a player of its own, else one that
 * waits for an answer, else what its captain gave up last.
 */
export function myEntry(state: State, login: Login, tournamentId: string) {
  const isOwn = (playerId: string) => actsFor(login, recordOf(state.players, playerId));
  const isCaptain = ({ captain_player_id }: TournamentEntryRecord) => isOwn(captain_player_id);
  const has =
    (wanted: ParticipantStatus) =>
    ({ participants }: TournamentEntryRecord) =>
      participants.some(({ player_id, status }) => status === wanted && isOwn(player_id));
  const entries = entriesIn(state, tournamentId);
  const live = entries.filter(isLive);
  const entry =
    live.find(isCaptain) ??
    live.find(has('accepted')) ??
    live.find(has('pending')) ??
    entries.findLast((given) => !isLive(given) && isCaptain(given));
  return entry ? entryFor(state, login, entry) : null;
}

/** Only the captain ends a team. */
export function cancelEntry(state: State, login: Login, tournamentId: string, entryId: string) {
  const entry = entriesIn(state, tournamentId).find(({ id }) => id === entryId);
  if (!entry) throw new Refusal(404, 'This team is not available.');
  ownPlayer(state, login, entry.captain_player_id);
  cancelPlace(state, entry);
}

const entryFor = (state: State, login: Login, entry: TournamentEntryRecord): TournamentEntry => ({
  id: entry.id,
  captain_player_id: entry.captain_player_id,
  team_name: entry.team_name,
  status: statusOfPlace(state, entry),
  payment_transaction_id: paymentsFor(state, entry.id).at(-1)?.id ?? null,
  participants: entry.participants.map((participant) => {
    const player = profileFor(state, login, recordOf(state.players, participant.player_id));
    return {
      ...participant,
      player_name: player.full_name,
      player_gender: player.gender,
      player_is_minor: player.is_minor,
      player_date_of_birth: player.date_of_birth,
      player_profile_image_url: player.profile_image_url,
    };
  }),
});
