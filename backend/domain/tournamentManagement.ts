import { type Notification } from '@/core/api/records/notification';
import { type ManagedEntry, type TournamentCancelResult, type TournamentDetails } from '@/core/api/records/tournament';
import { type ImageUpload } from '@/core/api/records/upload';
import { formatDate } from '@/core/calendar';
import { joinTexts } from '@/core/format';
import { type AcademyRecord } from '@backend/records/academies';
import { type TournamentRecord } from '@backend/records/tournaments';
import { Refusal } from '@backend/refusal';
import { recordOf, type State } from '@backend/state';

import { checkTakesNew } from './academyStatus';
import { discardFile, keepFile } from './files';
import { tellPlayers } from './notifications';
import { keptAmount, paymentsFor } from './payments';
import { leavePlaces } from './playerDeletion';
import { isDeleted, photoOf } from './players';
import { gameFormat } from './tournamentCatalog';
import { cancelPlace, countTaken, findMisfit, hasBegun, placesIn, statusOfPlace } from './tournamentPlaces';
import { manageableTournament } from './tournaments';

type Place = ReturnType<typeof placesIn>[number];

/** All of an academy's, the newest first. */
export const academyTournaments = (state: State, academy: AcademyRecord) =>
  state.tournaments
    .filter(({ academy_id }) => academy_id === academy.id)
    .map(({ id }) => manageableTournament(state, id))
    .toReversed();

export function createTournament(state: State, academy: AcademyRecord, details: TournamentDetails) {
  checkTakesNew(academy);
  checkStatus('draft', details.status);
  const tournament: TournamentRecord = {
    id: state.newId(),
    academy_id: academy.id,
    ...storedDetails(state, details),
    currency_code: 'INR',
    scoring_rules_json: null,
    cover_image_url: null,
    published_at: null,
  };
  checkFormat(tournament);
  checkPublished(state, tournament);
  checkCanBeEntered(state, tournament);
  state.tournaments.push(tournament);
  return manageableTournament(state, tournament.id);
}

function changeableStatus(state: State, tournamentId: string) {
  const { status } = manageableTournament(state, tournamentId);
  if (status === 'completed' || status === 'cancelled') {
    throw new Refusal(409, 'This tournament can no longer be changed.');
  }
  return status;
}

/** A save publishes a draft. It takes nothing back, and neither closes registration nor opens it again. */
function checkStatus(stored: TournamentDetails['status'], sent: TournamentDetails['status']) {
  if (sent === stored || (stored === 'draft' && sent === 'published')) return;
  if (sent !== 'draft') throw new Refusal(409, 'Registration was closed or opened again meanwhile.');
  throw new Refusal(
    409,
    stored === 'published'
      ? 'This tournament is published. Unpublish it first to make it a draft again.'
      : 'Registration for this tournament has closed. It can’t be a draft again.',
  );
}

/** What is left out is cleared, but for what no organiser enters. */
export function updateTournament(state: State, tournamentId: string, details: TournamentDetails) {
  const status = changeableStatus(state, tournamentId);
  checkStatus(status, details.status);
  const stored = recordOf(state.tournaments, tournamentId);
  const changed: TournamentRecord = { ...stored, ...storedDetails(state, details, stored) };
  const isAnotherGame = changed.sport_type !== stored.sport_type || changed.tournament_type !== stored.tournament_type;
  if (isAnotherGame) checkFormat(changed);
  const places = placesIn(state, stored);
  if (isAnotherGame && places.length > 0) {
    throw new Refusal(409, 'Players have entered, so the sport and the game format have to stay.');
  }
  // Who is in for free would be out until they pay, and money that is on its way would be for nothing.
  const wasFree = stored.registration_fee_minor === 0;
  if (wasFree !== (changed.registration_fee_minor === 0) && places.some(({ cancelled_at }) => cancelled_at === null)) {
    throw new Refusal(
      409,
      wasFree
        ? 'Players have entered for free, so the tournament has to stay free.'
        : 'Players have entered for a fee, so the tournament can’t become free.',
    );
  }
  checkPublished(state, changed);
  checkPlaces(state, stored, changed);
  if (changed.status !== stored.status) {
    checkCanBeEntered(state, changed);
    checkTakesNew(recordOf(state.academies, stored.academy_id));
    changed.published_at = state.clock.instant();
  }
  const hasMoved = status !== 'draft' && whenAndWhere(changed) !== whenAndWhere(stored);
  const isPutOff = hasBegun(state, stored) && !hasBegun(state, changed);
  Object.assign(stored, changed);
  // Whoever has deleted the account since it began won't come.
  if (isPutOff) for (const player of state.players.filter(isDeleted)) leavePlaces(state, player);
  if (hasMoved) {
    tellEntered(state, stored, {
      notification_type: 'tournament_schedule_updated',
      title: `${stored.name} has changed`,
      body: whenAndWhere(stored),
    });
  }
  return manageableTournament(state, tournamentId);
}

/** "4 Mar - 5 Mar, Court 2, 14 Sus Road" */
function whenAndWhere({ start_date, end_date, venue, venue_details_json }: TournamentRecord) {
  const days = [...new Set([start_date, end_date])].map((day) => formatDate(day, 'D MMM'));
  return joinTexts([joinTexts(days, ' - '), venue, venue_details_json?.full_address]);
}

/** Tells all who are to play, also those who have yet to answer their captain. */
function tellEntered(
  state: State,
  tournament: TournamentRecord,
  news: Pick<Notification, 'notification_type' | 'title' | 'body'>,
) {
  const live = placesIn(state, tournament).filter(({ cancelled_at }) => cancelled_at === null);
  const { id, academy_id } = tournament;
  tellPlayers(state, live.flatMap(playersIn), { ...news, academy_id, action_url: `/tournament/${id}` });
}

/**
 * The questions to the players follow the format. Registration lasts from the first moment of its first day in India to
 * the last one of its last.
 */
function storedDetails({ clock }: State, details: TournamentDetails, stored?: TournamentRecord) {
  const rules = details.eligibility_rules_json;
  /** A day that stays keeps its hour. */
  const instantOf = (sent: string | undefined, known: string | null | undefined, time: string) => {
    if (!sent) return null;
    if (known && clock.dayOf(known) === sent) return known;
    return new Date(sent.includes('T') ? sent : `${sent}T${time}+05:30`).toISOString();
  };
  return {
    ...details,
    description: details.description ?? null,
    min_squad_size: details.min_squad_size ?? null,
    max_squad_size: details.max_squad_size ?? null,
    registration_opens_at: instantOf(details.registration_opens_at, stored?.registration_opens_at, '00:00:00'),
    registration_closes_at: instantOf(details.registration_closes_at, stored?.registration_closes_at, '23:59:59'),
    capacity: details.capacity ?? null,
    eligibility_rules_json: {
      ...rules,
      summary: rules?.summary ?? stored?.eligibility_rules_json?.summary,
      registration_fields: undefined,
    },
    scoring_rules_json: details.scoring_rules_json ?? stored?.scoring_rules_json ?? null,
    venue_details_json: details.venue_details_json ?? null,
  };
}

function checkFormat({ sport_type, tournament_type }: TournamentRecord) {
  if (!gameFormat(sport_type, tournament_type)) throw new Refusal(422, 'This game format is not offered.');
}

function checkPublished(state: State, tournament: TournamentRecord) {
  if (tournament.status === 'draft') return;
  const { cover_image_url, gender_category, start_date, end_date, registration_opens_at, registration_closes_at } =
    tournament;
  if (!cover_image_url) throw new Refusal(422, 'Add a cover image before publishing this tournament.');
  if (!gender_category) throw new Refusal(422, 'Choose the division players will register under.');
  if (!start_date || !end_date || !registration_opens_at || !registration_closes_at) {
    throw new Refusal(422, 'Set all dates before publishing this tournament.');
  }
  if (end_date < start_date || end_date < state.clock.date()) {
    throw new Refusal(422, 'This tournament would be over already. Set new dates before publishing it.');
  }
}

/** What is published already may be corrected at any time. */
function checkCanBeEntered({ clock }: State, tournament: TournamentRecord) {
  if (tournament.status !== 'published') return;
  const { registration_opens_at: opens, registration_closes_at: closes, start_date } = tournament;
  if (start_date <= clock.date() || Date.parse(closes!) <= Math.max(clock.now(), Date.parse(opens!))) {
    throw new Refusal(422, 'Nobody could enter this tournament any more. Set new dates before publishing it.');
  }
  if (clock.dayOf(closes!) > start_date) {
    throw new Refusal(422, 'Registration would go on after play has begun. Set new dates before publishing it.');
  }
}

/** Who has a place keeps it, and fits as before. */
function checkPlaces(state: State, stored: TournamentRecord, changed: TournamentRecord) {
  const taken = countTaken(state, stored);
  if (changed.capacity !== null && changed.capacity < Math.min(taken, stored.capacity ?? Infinity)) {
    throw new Refusal(409, `The maximum can’t go below ${taken}: that many are in already.`);
  }
  const { age_category, gender_category } = changed;
  const rules = { ...stored, age_category, gender_category };
  for (const place of placesIn(state, stored).filter(({ cancelled_at }) => cancelled_at === null)) {
    const misfit = findMisfit(state, rules, place);
    if (misfit && !findMisfit(state, stored, place)) throw new Refusal(409, `Players have entered already. ${misfit}`);
  }
}

export function replaceCover(state: State, tournamentId: string, image: Omit<ImageUpload, 'file_name'>) {
  changeableStatus(state, tournamentId);
  const tournament = recordOf(state.tournaments, tournamentId);
  const before = tournament.cover_image_url;
  tournament.cover_image_url = keepFile(state, { ...image, file_name: 'cover' });
  discardFile(state, before);
  return manageableTournament(state, tournamentId);
}

/** It disappears for players, as long as none of them has entered. */
export function unpublishTournament(state: State, tournamentId: string) {
  const { status, ...entered } = manageableTournament(state, tournamentId);
  if (status !== 'published') throw new Refusal(409, 'This tournament is not published.');
  if (entered.active_entry_count + entered.captured_payment_count + entered.pending_payment_count > 0) {
    throw new Refusal(409, 'Players have entered this tournament. It can only be cancelled.');
  }
  Object.assign(recordOf(state.tournaments, tournamentId), { status: 'draft', published_at: null });
  return manageableTournament(state, tournamentId);
}

export function deleteDraft(state: State, tournamentId: string) {
  const tournament = recordOf(state.tournaments, tournamentId);
  if (tournament.status !== 'draft') throw new Refusal(409, 'Only a draft can be deleted.');
  if (placesIn(state, tournament).length > 0) {
    throw new Refusal(409, 'Players once entered this tournament, so it has to be kept.');
  }
  state.tournaments.splice(state.tournaments.indexOf(tournament), 1);
  discardFile(state, tournament.cover_image_url);
}

/** Calls a tournament off: ends every entry, gives back what was paid, and tells all who were to play. */
export function cancelTournament(state: State, tournamentId: string, reason: string): TournamentCancelResult {
  if (!['published', 'closed'].includes(manageableTournament(state, tournamentId).status)) {
    throw new Refusal(409, 'This tournament can no longer be cancelled.');
  }
  const tournament = recordOf(state.tournaments, tournamentId);
  tournament.status = 'cancelled';
  tellEntered(state, tournament, {
    notification_type: 'tournament_cancelled',
    title: `${tournament.name} is off`,
    body: reason,
  });
  const refunds = placesIn(state, tournament).map((place) =>
    cancelPlace(state, place, `Tournament cancelled: ${reason}`),
  );
  return {
    tournament: manageableTournament(state, tournamentId),
    refunded_amount_minor: refunds.reduce((sum, amount) => sum + amount, 0),
  };
}

/** Teams and single players alike, the oldest first. */
export const managedEntries = (state: State, tournamentId: string) =>
  placesIn(state, recordOf(state.tournaments, tournamentId))
    .toSorted((a, b) => (a.created_at < b.created_at ? -1 : 1))
    .map((place) => managedEntry(state, place));

function managedEntry(state: State, place: Place): ManagedEntry {
  const players = playersIn(place).map((id) => recordOf(state.players, id));
  const names = players.map(({ full_name }) => full_name);
  const isTeam = 'participants' in place;
  return {
    id: place.id,
    entry_type: isTeam ? 'team' : 'individual',
    display_name: (isTeam && place.team_name) || names.slice(0, 1).join(),
    status: statusOfPlace(state, place),
    payment_status: paymentStatus(state, place),
    participant_count: players.length,
    participants: players.map((player) => ({
      player_id: player.id,
      player_name: player.full_name,
      profile_image_url: photoOf(state, player),
    })),
    participant_names: names,
  };
}

/** The captain first, without those who have declined or were withdrawn. */
const playersIn = (place: Place) =>
  'participants' in place
    ? place.participants
        .filter(({ status }) => status === 'accepted' || status === 'pending')
        .map(({ player_id }) => player_id)
    : [place.player_id];

function paymentStatus(state: State, place: Place) {
  const captured = paymentsFor(state, place.id).filter(({ captured_at }) => captured_at);
  if (captured.length > 0) return captured.some((payment) => keptAmount(payment) > 0) ? 'captured' : 'refunded';
  const isFree = recordOf(state.tournaments, place.tournament_id).registration_fee_minor === 0;
  return isFree || place.cancelled_at ? 'not_required' : 'pending';
}
