/** "Table Tennis", "table_tennis" and "table-tennis" are one sport. */
export const sportKey = (sport: string) =>
  sport
    .trim()
    .toLowerCase()
    .replaceAll(/[\s_-]+/g, '-');

/** Those of an academy, which names them in one text. */
export const sportsIn = (sports: string) => sports.split(',').map(sportKey).filter(Boolean);

export const sportName = (sport: string) =>
  sportKey(sport)
    .split('-')
    .map((word) => word.slice(0, 1).toUpperCase() + word.slice(1))
    .join(' ');
