/*
 * Checks when the refresh indicator shows and hides, on a mocked clock. Each test records what
 * `createPullRefresh` reports through its callback or counts the handler's calls, while
 * `handleRefresh` plays the pull and `followScreen` the screen's own loading flag.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { createPullRefresh, type RefreshHandler } from './pullRefresh';

/**
 * Looks up `setTimeout` only when called, so inside a handler it runs on the mocked clock.
 */
const after = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));
/**
 * Does nothing itself: the load it stands for comes from the case's `loading` times.
 */
const startsALoad = () => {};
const fails = () => {
  throw new Error('offline');
};

type Case = {
  name: string;
  handler: RefreshHandler;
  /** When the screen's own flag turns on and off, in ms after the pull. */
  loading?: [on: number, off?: number];
  /**
   * Counted in ms from the pull, and a multiple of 100, the step of the clock below.
   */
  hidesAfter: number;
};

const cases: Case[] = [
  { name: 'a handler that starts nothing visible', handler: startsALoad, hidesAfter: 600 },
  { name: 'a load that ends after the grace', handler: startsALoad, loading: [200, 900], hidesAfter: 900 },
  { name: 'a load that ends within the grace', handler: startsALoad, loading: [200, 400], hidesAfter: 400 },
  { name: 'a load that does not end', handler: startsALoad, loading: [200], hidesAfter: 12_000 },
  { name: 'an operation', handler: () => after(2_000), hidesAfter: 2_000 },
  { name: 'an operation that outlasts its load', handler: () => after(2_000), loading: [0, 800], hidesAfter: 800 },
  { name: 'an operation that takes too long', handler: () => after(20_000), hidesAfter: 12_000 },
  { name: 'an operation that fails', handler: async () => fails(), hidesAfter: 0 },
  { name: 'a handler that throws', handler: fails, hidesAfter: 0 },
];

for (const { name, handler, loading: [on, off] = [], hidesAfter } of cases) {
  test(`${name}: the indicator hides after ${hidesAfter} ms`, async ({ mock }) => {
    mock.timers.enable({ apis: ['setTimeout'] });
    let now = 0;
    const changes: [boolean, number][] = [];
    const refresh = createPullRefresh((isRefreshing) => changes.push([isRefreshing, now]));
    refresh.handleRefresh(handler);
    // `now` moves on before the tick, so a timer due at 600 is recorded as 600. The run goes past
    // 12,000 to catch a late second change.
    for (; now <= 13_000; now += 100) {
      if (now > 0) mock.timers.tick(100);
      if (now === on || now === off) refresh.followScreen(now === on);
      // Lets a handler's settled promise be noticed while `now` still has its time.
      await Promise.resolve();
    }
    assert.deepEqual(changes, [
      [true, 0],
      [false, hidesAfter],
    ]);
  });
}

test('a pull is ignored while the indicator shows or the screen loads by itself', ({ mock }) => {
  mock.timers.enable({ apis: ['setTimeout'] });
  const handler = mock.fn();
  const refresh = createPullRefresh(() => {});

  refresh.followScreen(true);
  refresh.handleRefresh(handler);
  assert.equal(handler.mock.callCount(), 0);

  refresh.followScreen(false);
  refresh.handleRefresh(handler);
  refresh.handleRefresh(handler);
  assert.equal(handler.mock.callCount(), 1);
});

// The first pull is given up at 12,000 ms, and the second begins there. By 14,000 the first
// operation has ended, at 13,000, but the second runs until 17,000, so no second `false` may
// appear.
test('an operation of an earlier pull does not end the refresh of a later one', async ({ mock }) => {
  mock.timers.enable({ apis: ['setTimeout'] });
  const changes: boolean[] = [];
  const refresh = createPullRefresh((isRefreshing) => changes.push(isRefreshing));
  refresh.handleRefresh(() => after(13_000));
  mock.timers.tick(12_000);
  refresh.handleRefresh(() => after(5_000));
  mock.timers.tick(2_000);
  await Promise.resolve();
  assert.deepEqual(changes, [true, false, true]);
});
