import { type SportId } from '@/core/api/records/academy';
import { titleCase } from '@/core/format';

/** In the order of every list and picker. */
export const sports = [
  { id: 'football', name: 'Football', icon: 'soccer' },
  { id: 'cricket', name: 'Cricket', icon: 'cricket' },
  { id: 'tennis', name: 'Tennis', icon: 'tennis' },
  { id: 'basketball', name: 'Basketball', icon: 'basketball' },
  { id: 'badminton', name: 'Badminton', icon: 'badminton' },
  { id: 'swimming', name: 'Swimming', icon: 'swim' },
  { id: 'table-tennis', name: 'Table Tennis', icon: 'table-tennis' },
  { id: 'volleyball', name: 'Volleyball', icon: 'volleyball' },
  { id: 'athletics', name: 'Athletics', icon: 'run-fast' },
  { id: 'boxing', name: 'Boxing', icon: 'boxing-glove' },
  { id: 'hockey', name: 'Hockey', icon: 'hockey-sticks' },
  { id: 'martial-arts', name: 'Martial Arts', icon: 'karate' },
] as const satisfies { id: SportId; name: string; icon: string }[];

/** What "table-tennis", "table_tennis" and "Table  Tennis" have in common. */
export const sportKey = (sport: string | null | undefined) =>
  (sport ?? '')
    .toLowerCase()
    .replaceAll(/[\s_-]+/g, ' ')
    .trim();

/** One text may name several sports, separated by commas. */
export const splitSports = (text: string | null | undefined) =>
  (text ?? '')
    .split(',')
    .map((sport) => sport.trim())
    .filter(Boolean);

/** Of a text that writes sports by their names or their ids. What is no sport stays out. */
export const toSportIds = (text: string | null | undefined): SportId[] =>
  splitSports(text).flatMap((written) => sports.find(({ id }) => sportKey(id) === sportKey(written))?.id ?? []);

/** The sports that the texts name, each once, as it is written first. */
export function uniqueSports(texts: (string | null | undefined)[]) {
  const found = new Map<string, string>();
  for (const sport of texts.flatMap(splitSports)) if (!found.has(sportKey(sport))) found.set(sportKey(sport), sport);
  return [...found.values()];
}

/** Whether the two texts have a sport in common. */
export function sportsMatch(first: string | null | undefined, second: string | null | undefined) {
  const keys = splitSports(second).map(sportKey);
  return splitSports(first).some((sport) => keys.includes(sportKey(sport)));
}

/** "martial_arts" as a sport's name: "Martial Arts". */
export const sportName = (sport: string) => titleCase(sport.replaceAll('-', ' '));

/** "table-tennis, FOOTBALL" as people write it: "Table Tennis, Football". */
export const sportLabel = (text: string | null | undefined) =>
  [...new Set(splitSports(text).map(sportKey))].filter(Boolean).map(titleCase).join(', ');
