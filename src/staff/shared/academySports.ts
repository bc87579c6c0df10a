import { type SportId } from '@/core/api/records/academy';
import { parseAcademyDescription } from '@/core/domain/academyDescription';
import { sports, toSportIds } from '@/core/domain/sports';

/** An academy may write "Football & Cricket/Table Tennis", too. */
export const parseAcademySportIds = (text: string | null | undefined) => [
  ...new Set(toSportIds((text ?? '').replaceAll(/[&/]/g, ','))),
];

/** What its description names comes first. */
export function parseOfferedSportIds(description: string | null, sportType: string | null | undefined): SportId[] {
  const named = parseAcademyDescription(description, '').sportIds;
  const offered = [...new Set([...named, ...parseAcademySportIds(sportType)])];
  return offered.length > 0 ? offered : ['tennis'];
}

/** As choices, in the order in which they come. */
export const sportChoices = (ids: SportId[]) =>
  ids.flatMap((id) => {
    const sport = sports.find((one) => one.id === id);
    return sport ? [{ value: sport.id, label: sport.name }] : [];
  });
