import { type TestContext } from 'node:test';

type Timer = { at: number; run: () => void };

/** In ms. JavaScript ends timers that are set to more at once. */
const LONGEST = 2 ** 31 - 1;

/** Lets everything happen that waits for no timer. */
const settle = () => new Promise((resolve) => setImmediate(resolve));

/** Timers and the time of a test, which only move when the test says so. */
export function useVirtualTime(test: TestContext) {
  const real = { setTimeout, clearTimeout };
  const { timers: clock } = test.mock;
  clock.enable({ apis: ['Date'], now: 1_800_000_000_000 });
  const timers = new Set<Timer>();

  const start = (run: () => void, ms = 0) => {
    const timer = { at: Date.now() + (ms > LONGEST ? 1 : Math.max(0, ms)), run };
    timers.add(timer);
    return timer;
  };
  const stop = (timer?: unknown) => {
    // A connection that an earlier test has opened may end only now, and has a real one.
    if (!timers.delete(timer as Timer)) real.clearTimeout(timer as number);
  };
  Object.assign(globalThis, { setTimeout: start, clearTimeout: stop });
  test.after(() => void Object.assign(globalThis, real));

  return {
    wait: (ms: number) => new Promise<void>((resolve) => start(resolve, ms)),

    pass: async (ms: number) => {
      const end = Date.now() + ms;
      await settle();
      for (;;) {
        let next: Timer | undefined;
        for (const timer of timers) if (timer.at <= end && (!next || timer.at < next.at)) next = timer;
        if (!next) break;
        timers.delete(next);
        clock.setTime(Math.max(Date.now(), next.at));
        next.run();
        await settle();
      }
      clock.setTime(end);
    },

    /** The app was ended: nothing that it has planned will happen. */
    forget: () => timers.clear(),
  };
}
