import { type MyTournamentItem, type Tournament, type TournamentCatalog } from '@/core/api/records/tournament';

import { type Participation } from './cardTexts';

/** Of the catalogue, as the address of another screen may spell it. */
export const getSportRouteParam = (sport = '') => sport.trim().toLowerCase().replaceAll('-', '_') || undefined;

type SportChip = { value: string | undefined; label: string };

const first = ['tennis', 'football', 'cricket', 'basketball', 'badminton'];
const rank = ({ id }: { id: string }) => (first.includes(id) ? first.indexOf(id) : first.length);

const withoutCatalog = [
  { id: 'tennis', name: 'Tennis' },
  { id: 'padel', name: 'Padel' },
  { id: 'squash', name: 'Squash' },
];

/** The best known sports come first, the others in the order of the catalogue. */
export function sportChips(catalog?: TournamentCatalog): SportChip[] {
  const sports = [...(catalog?.sports ?? [])].sort((a, b) => rank(a) - rank(b));
  return [
    { value: undefined, label: 'All Sports' },
    ...(sports.length > 0 ? sports : withoutCatalog).map(({ id, name }) => ({ value: id, label: name })),
  ];
}

type EventFilters = { sport?: string; search: string };

/** Each word of a search has to be there, in whatever order. */
export function matchesTournamentFilters(tournament: Tournament, { sport, search }: EventFilters) {
  const { name, venue, sport_type, tournament_type } = tournament;
  const text = [name, venue, sport_type, tournament_type].join(' ').toLowerCase();
  const words = search.toLowerCase().split(/\s+/);
  return (!sport || sport_type === sport) && words.every((word) => text.includes(word));
}

/** A tournament, and how the login's players take part in it, if they do. */
export type EventItem = { tournament: Tournament; participation?: Participation };

type Loaded = {
  tournaments: Tournament[];
  mine: MyTournamentItem[];
  /** Tournaments in which a player may have no place any more, but money. */
  paidFor?: Tournament[];
};

type Shown = EventFilters & {
  /** Whether money was taken for a tournament that the backend has yet to hear of. */
  isPaidFor?: (tournamentId: string) => boolean;
};

/** What the two tabs list, in the order of the backend. */
export function eventsIn(
  { tournaments, mine, paidFor = [] }: Loaded,
  tab: 'discover' | 'my_events',
  { isPaidFor, ...filters }: Shown,
) {
  const own = new Map(mine.map((item) => [item.tournament.id, item]));
  const events: EventItem[] =
    tab === 'my_events'
      ? [
          ...paidFor.filter(({ id }) => !own.has(id)).map((tournament) => ({ tournament })),
          ...[...own.values()].map(({ tournament, participation_state: participation }) => ({
            tournament,
            participation,
          })),
        ]
      : tournaments.map((tournament) => ({ tournament, participation: own.get(tournament.id)?.participation_state }));
  return events
    .filter(({ tournament }) => matchesTournamentFilters(tournament, filters))
    .map((event): EventItem =>
      isPaidFor?.(event.tournament.id) ? { ...event, participation: 'payment_taken' } : event,
    );
}
