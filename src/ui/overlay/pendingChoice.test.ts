/*
 * Takes a choice on mocked timers through its three ends: the layer's signal, the 500 ms wait, and
 * being dropped.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { createPendingChoice } from './pendingChoice';

test('a choice runs once, when its layer has gone or after half a second', (t) => {
  t.mock.timers.enable({ apis: ['setTimeout'] });
  const choice = createPendingChoice();
  const run: string[] = [];
  const make = (name: string) =>
    choice.make(
      () => run.push(name),
      () => undefined,
    );

  make('take');
  make('delete');
  t.mock.timers.tick(100);
  // Clears the timer of 'take' too, so the next 1000 ms add nothing.
  choice.run();
  t.mock.timers.tick(1000);
  assert.deepEqual(run, ['take']);

  choice.reset();
  make('choose');
  t.mock.timers.tick(500);
  // The timer has already taken the action, so this finds nothing to run.
  choice.run();
  assert.deepEqual(run, ['take', 'choose']);

  choice.reset();
  make('delete');
  choice.drop();
  t.mock.timers.tick(1000);
  assert.deepEqual(run, ['take', 'choose']);
});
