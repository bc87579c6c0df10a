import { type SportId } from '@/core/api/records/academy';
import { type TournamentCatalog } from '@/core/api/records/tournament';
import { toApiSportType } from '@/tournaments/shared/tournamentTexts';

/** The sports of the catalogue that an academy offers; else the first of its own that is there; else the very first. */
export function offeredCatalogSports({ sports }: TournamentCatalog, offered: SportId[], own: SportId | undefined) {
  const matching = (ids: (SportId | undefined)[]) => sports.filter(({ id }) => ids.map(toApiSportType).includes(id));
  const found = [matching(offered), matching([own]), sports.slice(0, 1)];
  return found.find(({ length }) => length > 0) ?? [];
}
