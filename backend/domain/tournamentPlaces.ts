import { type TournamentEntryStatus } from '@/core/api/records/tournament';
import { Refusal } from '@backend/refusal';
import { recordOf, type State } from '@backend/state';

import { tellPlayer } from './notifications';
import { paymentsFor, unpaidStatus } from './payments';
import { type Purchase } from './purchases';
import { type TournamentEntryRecord } from './tournamentEntries';
import { type TournamentRegistrationRecord } from './tournamentRegistrations';
import { type TournamentRecord } from './tournaments';

/** What a player who takes part alone and a team have in common. */
export type TournamentPlace = {
  id: string;
  tournament_id: string;
  created_at: string;
  cancelled_at: string | null;
};

type Place = TournamentRegistrationRecord | TournamentEntryRecord;

const placesOf = ({ tournamentRegistrations, tournamentEntries }: State): Place[] => [
  ...tournamentRegistrations,
  ...tournamentEntries,
];

/** A team is complete before anybody pays. */
export function statusOfPlace(state: State, place: Place): TournamentEntryStatus {
  if (place.cancelled_at) return 'cancelled';
  const tournament = recordOf(state.tournaments, place.tournament_id);
  if ('participants' in place) {
    const accepted = place.participants.filter(({ status }) => status === 'accepted').length;
    if (accepted < tournament.min_players_per_entry) return 'pending_team_confirmation';
  }
  const payments = paymentsFor(state, place.id);
  const isPaid = tournament.registration_fee_minor === 0 || payments.some(({ captured_at }) => captured_at);
  return isPaid ? 'registered' : unpaidStatus(payments);
}

const statusesIn = (state: State, { id }: TournamentRecord) =>
  placesOf(state)
    .filter(({ tournament_id }) => tournament_id === id)
    .map((place) => statusOfPlace(state, place));

export const countEntries = (state: State, tournament: TournamentRecord) =>
  statusesIn(state, tournament).filter((status) => status !== 'cancelled').length;

/** Whether a player may still enter: in time, and while there is a place that nobody has paid for or will in cash. */
export function isOpen(state: State, tournament: TournamentRecord) {
  const { status, capacity, registration_opens_at: opens, registration_closes_at: closes } = tournament;
  const now = state.clock.now();
  const taken = statusesIn(state, tournament).filter((place) =>
    ['registered', 'pending_cash_approval'].includes(place),
  ).length;
  return (
    status === 'published' &&
    (opens === null || Date.parse(opens) <= now) &&
    (closes === null || Date.parse(closes) >= now) &&
    (capacity === null || taken < capacity)
  );
}

/** A new place, if there is one. */
export function newPlace(state: State, tournament: TournamentRecord): TournamentPlace {
  if (!isOpen(state, tournament)) throw new Refusal(409, 'Registration for this tournament is not open.');
  return {
    id: state.newId(),
    tournament_id: tournament.id,
    created_at: state.clock.instant(),
    cancelled_at: null,
  };
}

export function placePurchase(state: State, placeId: string): Purchase {
  const place = placesOf(state).find(({ id }) => id === placeId);
  if (!place) throw new Refusal(404, 'This registration is not available.');
  const tournament = recordOf(state.tournaments, place.tournament_id);
  const player_id = 'participants' in place ? place.captain_player_id : place.player_id;
  return {
    player_id,
    academy_id: tournament.academy_id,
    amount_minor: tournament.registration_fee_minor,
    label: tournament.name,
    status: statusOfPlace(state, place),
    whenPaid: () =>
      tellPlayer(state, player_id, {
        notification_type: 'tournament_registered',
        title: `See you at ${tournament.name}`,
        body: 'Your registration is complete.',
        academy_id: tournament.academy_id,
        action_url: `/tournament/${tournament.id}`,
      }),
    // The player may pay another way.
    whenCashRefused: () => {},
  };
}
