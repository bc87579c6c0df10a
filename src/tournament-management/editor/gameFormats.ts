import { type SportId } from '@/core/api/records/academy';
import {
  type CatalogSport,
  type ManageableTournament,
  type TournamentCatalog,
  type TournamentGenderCategory,
  type TournamentType,
} from '@/core/api/records/tournament';
import { sportName } from '@/core/domain/sports';
import { countText, titleCase } from '@/core/format';
import { offeredCatalogSports } from '@/tournament-management/shared/offeredCatalogSports';

/** What an academy's tournaments are chosen from. */
export type Offer = { catalog: TournamentCatalog; offered: SportId[]; own: SportId | undefined };

/**
 * The sports that may be chosen. What a stored tournament is played in is among them, also when the academy or the
 * catalogue has it no longer: else it would become something else with its next change.
 */
export function sportsFor({ catalog, offered, own }: Offer, stored?: ManageableTournament): CatalogSport[] {
  const sports = offeredCatalogSports(catalog, offered, own);
  if (!stored) return sports;
  const { sport_type: id, tournament_type } = stored;
  const known = catalog.sports.find((sport) => sport.id === id) ?? { id, name: sportName(id), tournament_types: [] };
  const isOffered = known.tournament_types.some((type) => type.id === tournament_type);
  const played = isOffered ? known : { ...known, tournament_types: [...known.tournament_types, formatOf(stored)] };
  const others = sports.filter((sport) => sport.id !== id);
  return others.length < sports.length
    ? sports.map((sport) => (sport.id === id ? played : sport))
    : [played, ...others];
}

/** The format of a tournament, as far as the tournament itself tells it. */
const formatOf = ({ tournament_type: id, ...stored }: ManageableTournament): TournamentType => ({
  id,
  name: titleCase(id),
  registration_unit: '',
  min_players_per_entry: stored.min_players_per_entry,
  max_players_per_entry: stored.max_players_per_entry,
  min_squad_size: stored.min_squad_size,
  max_squad_size: stored.max_squad_size,
  substitute_limit: stored.substitute_limit,
  gender_category: stored.gender_category || 'open',
});

/** The chosen sport and format, or the first ones. */
export function gameOf(sports: CatalogSport[], chosen: { sport: string; type: string }) {
  const sport = sports.find(({ id }) => id === chosen.sport) ?? sports[0];
  const types = sport?.tournament_types ?? [];
  return { sport, type: types.find(({ id }) => id === chosen.type) ?? types[0] };
}

export const allowedDivisions = ({ allowed_gender_categories: allowed, gender_category }: TournamentType) =>
  allowed?.length ? allowed : [gender_category];

/** The chosen division where the format allows it; the only one that it allows. */
export function divisionOf(type: TournamentType | undefined, chosen: TournamentGenderCategory | '') {
  const allowed = type ? allowedDivisions(type) : [];
  return (allowed.length === 1 ? allowed[0] : allowed.find((division) => division === chosen)) ?? '';
}

export const genderCategoryLabel = (division: string) =>
  ({ male: "Men's", female: "Women's" })[division] ?? titleCase(division);

const ownDivision = { open: 'Open gender eligibility', mixed: 'Mixed-team eligibility' };

/** What the format asks of an entry, in a sentence. */
export function automaticEligibilityText(type: TournamentType | undefined, division: string) {
  if (!type) return 'Select a game format to apply its participant and team rules.';
  const { name, gender_category: own, min_players_per_entry: min, max_players_per_entry: max } = type;
  const choice = division ? `${genderCategoryLabel(division)} division selected` : 'Select a gender division above';
  const fixed = own === 'open' || own === 'mixed' ? ownDivision[own] : `${titleCase(own)} participants only`;
  const size = min === max ? countText(min, 'player') : `${min}-${max} players`;
  return `${allowedDivisions(type).length > 1 ? choice : fixed} and ${size} per entry are enforced from ${name}.`;
}
