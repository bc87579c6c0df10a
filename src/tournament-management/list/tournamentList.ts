import { type SportId } from '@/core/api/records/academy';
import { type ManageableTournament, type TournamentCatalog } from '@/core/api/records/tournament';
import { containsText } from '@/core/domain/recordTexts';
import { sports } from '@/core/domain/sports';
import { titleCase } from '@/core/format';
import { offeredCatalogSports } from '@/tournament-management/shared/offeredCatalogSports';
import { toApiSportType } from '@/tournaments/shared/tournamentTexts';

import { getTournamentUiStatus } from './managementStatus';

export const statusFilters = [
  { value: 'all', label: 'All' },
  { value: 'draft', label: 'Drafts' },
  { value: 'published', label: 'Published' },
  { value: 'registration_open', label: 'Registration Open' },
  { value: 'registration_closed', label: 'Registration Closed' },
] as const;

export type StatusFilter = (typeof statusFilters)[number]['value'];

/** The tournament's own status counts, and how it stands for its organiser. */
const hasStatus = (tournament: ManageableTournament, wanted: string, now: Date) =>
  wanted === 'all' || tournament.status === wanted || getTournamentUiStatus(tournament, now).id === wanted;

const figures = [
  { label: 'Total', status: 'all' },
  { label: 'Drafts', status: 'draft' },
  { label: 'Published', status: 'published', color: 'lime' },
  { label: 'Open', status: 'registration_open', color: 'lime' },
  { label: 'Closed', status: 'registration_closed' },
  { label: 'Completed', status: 'completed' },
] as const;

/** Without a count as long as nobody knows the tournaments. */
export const countTournaments = (tournaments: ManageableTournament[] | undefined, now: Date) =>
  figures.map(({ status, ...figure }) => ({
    ...figure,
    value: tournaments?.filter((tournament) => hasStatus(tournament, status, now)).length,
  }));

/** Of the catalogue as far as it is known, else the app's own. */
export function sportFilters(catalog: TournamentCatalog | undefined, offered: SportId[], own: SportId | undefined) {
  const known = catalog ? offeredCatalogSports(catalog, offered, own) : [];
  return [
    { value: undefined, label: 'All Sports' },
    ...(known.length > 0
      ? known.map(({ id, name }) => ({ value: id, label: name }))
      : sports
          .filter(({ id }) => offered.includes(id))
          .map(({ id, name }) => ({ value: toApiSportType(id), label: name }))),
  ];
}

type TournamentFilter = { search: string; sport?: string; status: StatusFilter };

export function isFound(tournament: ManageableTournament, { search, sport, status }: TournamentFilter, now: Date) {
  const { name, venue, sport_type, tournament_type } = tournament;
  return (
    (!sport || sport_type === sport) &&
    hasStatus(tournament, status, now) &&
    containsText([name, venue, titleCase(sport_type), titleCase(tournament_type)], search)
  );
}
