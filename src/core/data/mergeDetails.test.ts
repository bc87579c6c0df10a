import assert from 'node:assert/strict';
import { test } from 'node:test';

import { createListMerge, createMerge } from './mergeDetails';

test('a save changes what the user has changed, and leaves the rest as others have made it', () => {
  const merge = createMerge();
  const shown = { name: 'Weekend 8', price: 2400, benefits: ['Own ground'] };
  const newest = { name: 'Weekend 8', price: 2600, benefits: ['Own ground', 'Shuttles'] };
  const entered = { name: 'Sunday 8', price: 2400, benefits: ['Own ground'] };
  const saved = merge(newest, shown, entered);
  assert.deepEqual(saved, { ...newest, name: 'Sunday 8' });
  // The answer was lost, and the user has thought better of it.
  assert.deepEqual(merge(saved, shown, shown), newest);

  // What the form has taken up since is nobody's own: others may change it once more.
  const latest = { ...newest, price: 2800 };
  assert.deepEqual(merge(latest, newest, newest), latest);
});

test('of a list, what each of two people has added or taken away counts', () => {
  const merge = createListMerge();
  const shown = ['Own ground', 'Shuttles'];
  const newest = ['New turf', 'Own ground'];
  assert.deepEqual(merge(newest, shown, shown), newest);
  const saved = merge(newest, shown, ['Shuttles', 'Own ground', 'Two coaches']);
  assert.deepEqual(saved, ['Own ground', 'Two coaches', 'New turf']);
  // The answer was lost, and the user has thought better of it.
  assert.deepEqual(merge(saved, shown, shown), ['Own ground', 'New turf']);
});
