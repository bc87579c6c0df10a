/*
 * Turns stored tournament records into what players, organisers and searches get to see. One view
 * builds on another: the public view derives the status and the counts, the players' view may then
 * close it, and the lookup and the search hand out that result. The organisers' view starts from
 * the public one and adds payments. Each view is a new object, so a derived status is never
 * written back to the state.
 */
import { type ManageableTournament, type Tournament } from '@/core/api/records/tournament';
import { type TournamentFilters } from '@/core/api/tournamentApi';
import { lookUp } from '@/core/lookUp';
import { type PageAsked } from '@backend/page';
import { type TournamentRecord } from '@backend/records/tournaments';
import { Refusal } from '@backend/refusal';
import { recordOf, type State } from '@backend/state';
import { haveWords } from '@backend/texts';

import { isOpenToPlayers } from './academyStatus';
import { keptAmount, paymentsFor } from './payments';
import { registrationFields } from './tournamentCatalog';
import { countEntries, countTaken, isOpen, placesIn, statusOfPlace } from './tournamentPlaces';

/** It is completed on the day after its end, and its format decides what it asks the players. */
export function publicTournament(state: State, tournament: TournamentRecord): Tournament {
  // Dates are compared as text, and the end day itself still counts as running: an end of
  // 2025-03-09 is over once the clock says 2025-03-10. Other statuses, such as draft, stay
  // whatever the date.
  const isOver = ['published', 'closed'].includes(tournament.status) && tournament.end_date < state.clock.date();
  // A type without an entry leaves the eligibility rules as stored; otherwise the fields found
  // here replace any stored under the same key.
  const registration_fields = lookUp(registrationFields, tournament.tournament_type);
  return {
    ...tournament,
    status: isOver ? 'completed' : tournament.status,
    active_entry_count: countTaken(state, tournament),
    eligibility_rules_json: registration_fields
      ? { ...tournament.eligibility_rules_json, registration_fields }
      : tournament.eligibility_rules_json,
  };
}

/** As players see it: an academy that closes, or is suspended, lets nobody else in, whatever the deadline was. */
export function tournamentForPlayers(state: State, tournament: TournamentRecord): Tournament {
  const shown = publicTournament(state, tournament);
  const takesEntries = isOpenToPlayers(recordOf(state.academies, tournament.academy_id));
  // Only a published tournament is turned into a closed one, so a completed one keeps its status.
  return shown.status === 'published' && !takesEntries
    ? { ...shown, status: 'closed', registration_closes_at: null }
    : shown;
}

export function tournamentFor(state: State, tournamentId: string) {
  const tournament = state.tournaments.find(({ id }) => id === tournamentId);
  // A draft gets the same answer as an unknown id, so a player can't tell that it exists.
  if (!tournament || tournament.status === 'draft') throw new Refusal(404, 'This tournament is not available.');
  return tournamentForPlayers(state, tournament);
}

/** As its organisers see it, with the money. */
export function manageableTournament(state: State, tournamentId: string): ManageableTournament {
  // This reads the record directly and not through tournamentFor, so organisers reach their drafts
  // too.
  const tournament = recordOf(state.tournaments, tournamentId);
  const places = placesIn(state, tournament);
  // Payments of which nothing is kept drop out before counting. Kept amounts of 500, 0 and 300
  // give a count of 2 and a refundable sum of 800.
  const kept = places
    .flatMap(({ id }) => paymentsFor(state, id))
    .map(keptAmount)
    .filter((amount) => amount > 0);
  // The order matters: the spread brings the count of places taken, and the line after it
  // overwrites that with the count of entries.
  return {
    ...publicTournament(state, tournament),
    active_entry_count: countEntries(state, tournament),
    captured_payment_count: kept.length,
    pending_payment_count: places.filter((place) => !['registered', 'cancelled'].includes(statusOfPlace(state, place)))
      .length,
    refundable_amount_minor: kept.reduce((sum, amount) => sum + amount, 0),
  };
}

type Search = Omit<TournamentFilters, keyof PageAsked>;

/**
 * A filter that isn't set lets every tournament through.
 */
const equals = (wanted: string | undefined, value: string) => !wanted || wanted === value;

/**
 * The free-text search looks for its words in these fields, so a sport or a category can be typed
 * as well as picked.
 */
const searchedTexts = (tournament: TournamentRecord) => [
  tournament.name,
  tournament.venue,
  tournament.sport_type,
  tournament.tournament_type,
  tournament.format,
  tournament.age_category,
  tournament.gender_category,
];

/** Published ones, also when their registration has closed; the next first. */
export const searchTournaments = (state: State, { home_eligible, ...search }: Search) =>
  state.tournaments
    .filter(
      (tournament) =>
        equals(search.academy_id, tournament.academy_id) &&
        equals(search.sport_type, tournament.sport_type) &&
        equals(search.tournament_type, tournament.tournament_type) &&
        equals(search.age_category, tournament.age_category) &&
        equals(search.gender_category, tournament.gender_category) &&
        haveWords(searchedTexts(tournament), search.q ?? '') &&
        tournament.start_date >= (search.start_from ?? '') &&
        tournament.end_date >= (search.end_from ?? '') &&
        tournament.start_date <= (search.start_to ?? '9999'),
    )
    .filter((tournament) => !home_eligible || isOpen(state, tournament))
    .map((tournament) => tournamentForPlayers(state, tournament))
    .filter(({ status }) => ['published', 'closed'].includes(status))
    .toSorted((a, b) => (a.start_date < b.start_date ? -1 : 1));
