import { type State } from '@backend/state';

import { seedId } from './seedId';

export type Past = ReturnType<typeof createPast>;

/**
 * The past of a new state. Each thing happens again by the backend's own operations, at its time and after all that was
 * before it, so that it can't contradict another.
 */
export function createPast(state: State) {
  const events: { instant: string; name: string; act: () => unknown }[] = [];

  return {
    /** What the act creates first gets the id that `seedId` makes of the name. */
    happened: (daysAgo: number, time: string, name: string, act: () => unknown) => {
      events.push({ instant: state.clock.at(-daysAgo, time), name, act });
    },

    relive: () => {
      const { newId } = state;
      for (const { instant, name, act } of events.toSorted((a, b) => (a.instant < b.instant ? -1 : 1))) {
        let count = 0;
        state.newId = () => seedId(name, count++);
        state.clock.during(instant, act);
      }
      state.newId = newId;
    },
  };
}
