import { type Tournament } from '@/core/api/records/tournament';
import { type TournamentFilters } from '@/core/api/tournamentApi';
import { type PageAsked } from '@backend/page';
import { type State } from '@backend/state';
import { contains } from '@backend/texts';

export type TournamentRecord = Tournament;

type Search = Omit<TournamentFilters, keyof PageAsked>;

const equals = (wanted: string | undefined, value: string) => !wanted || wanted === value;

/** Published ones, the next first. */
export function searchTournaments(state: State, { home_eligible, ...search }: Search) {
  const now = state.clock.now();
  const isOpen = ({ capacity, active_entry_count, registration_closes_at }: TournamentRecord) =>
    (capacity === null || active_entry_count < capacity) &&
    (registration_closes_at === null || Date.parse(registration_closes_at) >= now);

  return state.tournaments
    .filter(({ status }) => status === 'published')
    .filter((tournament) => !home_eligible || isOpen(tournament))
    .filter(
      (tournament) =>
        equals(search.academy_id, tournament.academy_id) &&
        equals(search.sport_type, tournament.sport_type) &&
        equals(search.tournament_type, tournament.tournament_type) &&
        equals(search.age_category, tournament.age_category) &&
        equals(search.gender_category, tournament.gender_category) &&
        contains(tournament.name, search.q ?? '') &&
        tournament.start_date >= (search.start_from ?? '') &&
        tournament.end_date >= (search.end_from ?? '') &&
        tournament.start_date <= (search.start_to ?? '9999'),
    )
    .toSorted((a, b) => (a.start_date < b.start_date ? -1 : 1));
}
