const DAY = 86_400_000;
/** India has one time zone, and no summer time. */
const AHEAD_OF_UTC = 5.5 * 3_600_000;

export type Clock = ReturnType<typeof createClock>;

type Duration = { days?: number; minutes?: number; seconds?: number };

const milliseconds = ({ days = 0, minutes = 0, seconds = 0 }: Duration) =>
  days * DAY + minutes * 60_000 + seconds * 1000;

/** The backend's own time. It runs like any other, until a test moves it. */
export function createClock(start = Date.now()) {
  let moved = start - Date.now();
  const now = () => Date.now() + moved;
  const date = (days = 0) => new Date(now() + AHEAD_OF_UTC + days * DAY).toISOString().slice(0, 10);

  return {
    /** In milliseconds. */
    now,
    /** Now, or that long ago, as records write it. */
    instant: (ago: Duration = {}) => new Date(now() - milliseconds(ago)).toISOString(),
    /** Today in India as "YYYY-MM-DD", or that many days later. */
    date,
    /** The instant of a time of day, "HH:MM" in India, that many days after today. */
    at: (days: number, time: string) => new Date(`${date(days)}T${time}:00+05:30`).toISOString(),
    advance: (by: Duration) => {
      moved += milliseconds(by);
    },
  };
}
