import { type NewTournamentEntry, type ParticipantStatus, type TournamentEntry } from '@/core/api/records/tournament';
import { joinTexts } from '@/core/format';
import { type Login } from '@backend/records/logins';
import { type Player } from '@backend/records/players';
import { type TournamentEntryRecord, type TournamentPlace } from '@backend/records/tournaments';
import { Refusal } from '@backend/refusal';
import { recordOf, type State } from '@backend/state';

import { tellPlayer, tellPlayers } from './notifications';
import { decisivePayment, paymentsFor, statusOf, voidPayments } from './payments';
import { actsFor, livePlayer, ownPlayer, profileFor, shareLogin } from './players';
import {
  cancelPlace,
  checkAnswers,
  checkEligible,
  checkMayGiveUp,
  closeInvitations,
  hasBegun,
  isFree,
  lacksPlayers,
  newPlace,
  obstacleTo,
  playersIn,
  statusOfPlace,
  welcomePlayers,
} from './tournamentPlaces';
import { tournamentFor } from './tournaments';

/**
 * A captain begins a team. A login leads one in a tournament: that of another captain ends, and the captain's own is
 * answered again. What another guardian of the captain has begun for somebody else stays, and comes first.
 */
export function createEntry(state: State, login: Login, tournamentId: string, entry: NewTournamentEntry) {
  const captain = ownPlayer(state, login, entry.captain_player_id);
  const earlier = liveEntriesIn(state, tournamentId).filter((other) =>
    shareLogin(state, captain, recordOf(state.players, other.captain_player_id)),
  );
  const same = earlier.find(({ captain_player_id }) => captain_player_id === captain.id);
  if (same) return entryFor(state, login, same);
  const tournament = tournamentFor(state, tournamentId);
  checkEligible(tournament, captain);
  checkAnswers(tournament, entry.entry_details_json ?? {});
  const place = newPlace(state, tournament);
  for (const other of earlier) checkMayEnd(state, login, other);
  checkIsFree(state, captain, tournamentId, earlier);
  for (const other of earlier) endTeam(state, other);
  const created: TournamentEntryRecord = {
    ...place,
    captain_player_id: captain.id,
    team_name: entry.team_name ?? null,
    details: entry.entry_details_json ?? {},
    participants: [{ id: state.newId(), player_id: captain.id, role: 'captain', status: 'accepted' }],
    entered_at: null,
  };
  state.tournamentEntries.push(created);
  enterIfFree(state, created);
  return entryFor(state, login, created);
}

/** A team that has no fee to pay is in as soon as enough players have accepted. To ask one more never costs its place. */
function enterIfFree(state: State, entry: TournamentEntryRecord) {
  const tournament = recordOf(state.tournaments, entry.tournament_id);
  if (entry.entered_at || !isFree(tournament) || lacksPlayers(tournament, entry)) return;
  entry.entered_at = state.clock.instant();
  welcomePlayers(state, entry);
}

/** Asks a player to join, also one who has declined. Who has yet to answer, or has accepted, isn't asked twice. */
export function inviteParticipant(state: State, login: Login, path: EntryPath, playerId: string) {
  const entry = ledEntry(state, login, path);
  const player = livePlayer(state, playerId);
  const tournament = recordOf(state.tournaments, entry.tournament_id);
  checkIsLive(entry);
  // Somebody may have left since, who has deleted the account.
  if (!lacksPlayers(tournament, entry)) checkIsUnpaid(state, entry);
  const known = entry.participants.find(({ player_id }) => player_id === player.id);
  if (known && isActive(known)) return entryFor(state, login, entry);

  checkHasRoom(state, entry);
  checkEligible(tournament, player, recordOf(state.players, entry.captain_player_id));
  const most = tournament.max_squad_size ?? tournament.max_players_per_entry;
  if (entry.participants.filter(isActive).length >= most) {
    throw new Refusal(409, `A team of this tournament has ${most} players at most.`);
  }
  checkIsFree(state, player, tournament.id, [entry]);
  const invitation = known ?? { id: state.newId(), player_id: player.id, role: 'player', status: 'pending' };
  if (!known) entry.participants.push(invitation);
  invitation.status = 'pending';
  const captain = recordOf(state.players, entry.captain_player_id).full_name.split(' ')[0];
  tellPlayer(state, player.id, {
    notification_type: 'tournament_invitation',
    // A guardian may act for several.
    title: `${captain} wants ${player.login_id ? 'you' : player.full_name} in the team`,
    body: joinTexts([entry.team_name, tournament.name]),
    related_entity_type: 'tournament_entry_invitation',
    related_entity_id: invitation.id,
    action_url: `/tournament/${tournament.id}?invitationId=${invitation.id}`,
  });
  return entryFor(state, login, entry);
}

/**
 * The captain takes back an invitation, or a player's place, which can cost the team its own. To hear it twice changes
 * nothing.
 */
export function withdrawParticipant(state: State, login: Login, path: EntryPath, playerId: string) {
  const entry = ledEntry(state, login, path);
  const participant = entry.participants.find(({ player_id, role }) => player_id === playerId && role !== 'captain');
  if (!participant) throw new Refusal(404, 'This player is not in the team.');
  checkIsLive(entry);
  if (participant.status !== 'accepted') {
    participant.status = 'cancelled';
    return entryFor(state, login, entry);
  }
  checkIsUnpaid(state, entry);
  const tournament = recordOf(state.tournaments, entry.tournament_id);
  if (hasBegun(state, tournament)) {
    throw new Refusal(409, `${tournament.name} has begun. Its teams can no longer change.`);
  }
  takeOut(state, entry, participant, [playerId]);
  if (entry.entered_at && lacksPlayers(tournament, entry)) {
    entry.entered_at = null;
    tellTeammates(state, entry, 'lacks players, and has lost its place');
  }
  return entryFor(state, login, entry);
}

type Participant = TournamentEntryRecord['participants'][number];

/** Who has accepted to play is out. Money that still arrives for the team as it was goes back. */
function takeOut(state: State, entry: TournamentEntryRecord, participant: Participant, told: string[]) {
  participant.status = 'cancelled';
  if (!isPaidFor(state, entry)) voidPayments(state, entry.id, 'The team has changed');
  const { full_name } = recordOf(state.players, participant.player_id);
  tellTeam(state, entry, told, `${full_name} is no longer in ${entry.team_name ?? 'the team'}`);
}

const tellTeam = (state: State, entry: TournamentEntryRecord, players: string[], title: string) =>
  tellPlayers(state, players, {
    notification_type: 'tournament_invitation_update',
    title,
    body: recordOf(state.tournaments, entry.tournament_id).name,
    action_url: `/tournament/${entry.tournament_id}`,
  });

/** Tells those who play with the captain what the captain has made of the team. */
function tellTeammates(state: State, entry: TournamentEntryRecord, news: string) {
  const teammates = playersIn(entry).filter((player) => player !== entry.captain_player_id);
  tellTeam(state, entry, teammates, `${entry.team_name ?? 'Your team'} ${news}`);
}

/** For a player whose profile is deleted, who leaves a team that is paid for, too. A captain's team ends. */
export function leaveTeam(state: State, entry: TournamentEntryRecord, playerId: string) {
  const participant = entry.participants.find(({ player_id }) => player_id === playerId);
  const isOther = (player: string) => player !== playerId;
  if (entry.captain_player_id === playerId) endTeam(state, entry);
  else if (participant?.status === 'accepted') takeOut(state, entry, participant, playersIn(entry).filter(isOther));
  else if (participant) {
    if (participant.status === 'pending') tellCaptain(state, entry, playerId, false);
    participant.status = 'cancelled';
  }
}

const isActive = ({ status }: Pick<Participant, 'status'>) => status === 'pending' || status === 'accepted';

const isLedBy = (state: State, login: Login, { captain_player_id }: TournamentEntryRecord) =>
  actsFor(login, recordOf(state.players, captain_player_id));

type EntryPath = { tournamentId: string; entryId: string };

/** A team, for the login that acts for its captain. */
function ledEntry(state: State, login: Login, { tournamentId, entryId }: EntryPath) {
  const entry = entriesIn(state, tournamentId).find(({ id }) => id === entryId);
  if (!entry) throw new Refusal(404, 'This team is not available.');
  ownPlayer(state, login, entry.captain_player_id);
  return entry;
}

/** A free team is in without a payment. Its players count on it until the captain gives it up. */
function checkMayEnd(state: State, login: Login, entry: TournamentEntryRecord) {
  const { full_name } = recordOf(state.players, entry.captain_player_id);
  if (!isLedBy(state, login, entry)) {
    throw new Refusal(409, `${full_name} leads a team already, which only another guardian can cancel.`);
  }
  checkIsUnpaid(state, entry);
  if (statusOfPlace(state, entry) !== 'registered') return;
  throw new Refusal(409, `${full_name} leads a registered team already. Cancel that team first.`);
}

function checkIsLive(entry: TournamentEntryRecord) {
  if (!isLive(entry)) throw new Refusal(409, 'This team has been given up.');
}

const isPaidFor = (state: State, entry: TournamentEntryRecord) =>
  paymentsFor(state, entry.id).some((payment) => ['captured', 'pending'].includes(statusOf(payment)));

/** Who plays is settled once the team is paid for, or waits for its cash to arrive. */
function checkIsUnpaid(state: State, entry: TournamentEntryRecord) {
  if (!isPaidFor(state, entry)) return;
  const name = entry.team_name ?? 'Your team';
  throw new Refusal(409, `${name} is paid for, or waits for its cash payment, and can no longer change.`);
}

/** Nobody joins a team that can't enter any more. */
function checkHasRoom(state: State, entry: TournamentEntryRecord) {
  const obstacle = obstacleTo(state, entry);
  if (obstacle) throw new Refusal(409, obstacle);
}

/** A player is in one team of a tournament at most. */
function checkIsFree(state: State, player: Player, tournamentId: string, except: TournamentEntryRecord[]) {
  const others = liveEntriesIn(state, tournamentId).filter((entry) => !except.includes(entry));
  const isTaken = others.some(({ participants }) =>
    participants.some(({ player_id, status }) => player_id === player.id && status === 'accepted'),
  );
  if (isTaken) throw new Refusal(409, `${player.full_name} is in another team of this tournament already.`);
}

/** Answers an invitation to a team, for the player whom it invites. */
export function answerInvitation(state: State, login: Login, invitationId: string, accept: boolean) {
  const entry = state.tournamentEntries.find(({ participants }) => participants.some(({ id }) => id === invitationId));
  const invitation = entry?.participants.find(({ id }) => id === invitationId);
  if (!entry || !invitation) throw new Refusal(404, 'This invitation is not available.');
  ownPlayer(state, login, invitation.player_id);
  if (invitation.status !== 'pending') throw new Refusal(409, 'This invitation has been answered or withdrawn.');
  const player = recordOf(state.players, invitation.player_id);
  const tournament = recordOf(state.tournaments, entry.tournament_id);
  if (accept) {
    checkHasRoom(state, entry);
    checkEligible(tournament, player, recordOf(state.players, entry.captain_player_id));
    checkIsFree(state, player, entry.tournament_id, [entry]);
  }
  invitation.status = accept ? 'accepted' : 'declined';
  tellCaptain(state, entry, player.id, accept);
  if (accept && statusOfPlace(state, entry) === 'registered') welcomePlayers(state, entry, [player.id]);
  enterIfFree(state, entry);
  // Who has left a team that is paid for is replaced, and no more.
  if (isPaidFor(state, entry) && !lacksPlayers(tournament, entry)) closeInvitations(entry);
  return entryFor(state, login, entry);
}

/** Whether a player whom the captain has asked joins the team. */
function tellCaptain(state: State, entry: TournamentEntryRecord, playerId: string, joins: boolean) {
  const { full_name } = recordOf(state.players, playerId);
  tellPlayer(state, entry.captain_player_id, {
    notification_type: 'tournament_invitation_update',
    title: joins ? `${full_name} is in your team` : `${full_name} can’t join your team`,
    body: joinTexts([entry.team_name, recordOf(state.tournaments, entry.tournament_id).name]),
    action_url: `/tournament/${entry.tournament_id}`,
  });
}

const isLive = ({ cancelled_at }: TournamentPlace) => cancelled_at === null;

const entriesIn = (state: State, tournamentId: string) =>
  state.tournamentEntries.filter(({ tournament_id }) => tournament_id === tournamentId);

const liveEntriesIn = (state: State, tournamentId: string) => entriesIn(state, tournamentId).filter(isLive);

/**
 * The team that the login is concerned with: that of its own captain, else one with a player of its own, which may be in
 * already, else one that waits for an answer, else the last one that has ended.
 */
export function myEntry(state: State, login: Login, tournamentId: string) {
  const isOwn = (playerId: string) => actsFor(login, recordOf(state.players, playerId));
  const isCaptain = (entry: TournamentEntryRecord) => isLedBy(state, login, entry);
  const has =
    (wanted: ParticipantStatus) =>
    ({ participants }: TournamentEntryRecord) =>
      participants.some(({ player_id, status }) => status === wanted && isOwn(player_id));
  const entries = entriesIn(state, tournamentId);
  const live = entries.filter(isLive);
  const entry =
    live.find(isCaptain) ??
    live.find((given) => has('accepted')(given) && statusOfPlace(state, given) === 'registered') ??
    live.find(has('accepted')) ??
    live.find(has('pending')) ??
    entries.findLast((given) => !isLive(given) && (isCaptain(given) || has('accepted')(given)));
  return entry ? entryFor(state, login, entry) : null;
}

/** Only the captain ends a team. */
export function cancelEntry(state: State, login: Login, path: EntryPath) {
  const entry = ledEntry(state, login, path);
  checkMayGiveUp(state, entry);
  endTeam(state, entry);
}

function endTeam(state: State, entry: TournamentEntryRecord) {
  if (!isLive(entry)) return;
  tellTeammates(state, entry, 'has ended');
  cancelPlace(state, entry);
}

const entryFor = (state: State, login: Login, entry: TournamentEntryRecord): TournamentEntry => ({
  id: entry.id,
  captain_player_id: entry.captain_player_id,
  team_name: entry.team_name,
  status: statusOfPlace(state, entry),
  payment_transaction_id: decisivePayment(state, entry.id)?.id ?? null,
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
