import assert from 'node:assert/strict';
import { test } from 'node:test';

import { createOnce } from './createOnce';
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

test('one record is made, although answers get lost, and none that was there before is taken for it', async () => {
  type Batch = { id: string; name: string };
  const stored: Batch[] = [{ id: 'old', name: 'Sunrise' }];
  let answers = 'refused' as 'refused' | 'lost' | 'arrive';
  const answer = (batch: Batch) => {
    if (answers === 'lost') throw new Error('The answer was lost.');
    return batch;
  };
  const create = createOnce<{ name: string; level?: null }, Batch>();
  const records = {
    list: async () => [...stored],
    create: async ({ name }: { name: string }) => {
      if (answers === 'refused') throw new Error('Not now.');
      stored.push({ id: `new ${stored.length}`, name });
      return answer(stored.at(-1)!);
    },
    update: async (id: string, { name }: { name: string }) =>
      answer(
        Object.assign(
          stored.find((batch) => batch.id === id)!,
          { name },
        ),
      ),
  };
  const press = (name: string) => create({ name, level: null }, records);

  await assert.rejects(press('Sunrise'));
  answers = 'lost';
  await assert.rejects(press('Sunrise'));
  await assert.rejects(press('Sunrise, late'));
  answers = 'arrive';
  await press('Moonrise');
  assert.deepEqual(
    stored.map(({ name }) => name),
    ['Sunrise', 'Moonrise'],
  );
});
