const DAY = 86_400_000;
/** India has one time zone, and no summer time. */
const AHEAD_OF_UTC = 5.5 * 3_600_000;

export type Clock = ReturnType<typeof createClock>;

type Duration = { days?: number; minutes?: number; seconds?: number };

const milliseconds = ({ days = 0, minutes = 0, seconds = 0 }: Duration) =>
  days * DAY + minutes * 60_000 + seconds * 1000;

/** Counts the days of India. */
const dayNumber = (instant: number) => Math.floor((instant + AHEAD_OF_UTC) / DAY);
const nameOf = (day: number) => new Date(day * DAY).toISOString().slice(0, 10);

/** The backend's own time. It runs like any other, until a test moves it. */
export function createClock(start = Date.now()) {
  let moved = start - Date.now();
  let held: number | undefined;
  const now = () => held ?? Date.now() + moved;

  return {
    /** In milliseconds. */
    now,
    /** Now, or that long ago, as records write it. */
    instant: (ago: Duration = {}) => new Date(now() - milliseconds(ago)).toISOString(),
    /** Today in India as "YYYY-MM-DD", or that many days later. */
    date: (days = 0) => nameOf(dayNumber(now()) + days),
    /** The day of an instant, or that many days later. */
    dayOf: (instant: string, days = 0) => nameOf(dayNumber(Date.parse(instant)) + days),
    /** How many days ago the day of an instant was. */
    daysSince: (instant: string) => dayNumber(now()) - dayNumber(Date.parse(instant)),
    /** The instant of a time of day, "HH:MM" in India, that many days after today. */
    at: (days: number, time: string) => {
      const [hours = 0, minutes = 0] = time.split(':').map(Number);
      const midnight = (dayNumber(now()) + days) * DAY - AHEAD_OF_UTC;
      return new Date(midnight + (hours * 60 + minutes) * 60_000).toISOString();
    },
    advance: (by: Duration) => {
      moved += milliseconds(by);
    },
    /** Lets something happen in the moment of that instant. */
    during: (instant: string, act: () => unknown) => {
      held = Date.parse(instant);
      try {
        act();
      } finally {
        held = undefined;
      }
    },
  };
}
