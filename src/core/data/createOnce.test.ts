import assert from 'node:assert/strict';
import { test } from 'node:test';

import { createOnce } from './createOnce';

type Batch = { id: string; name: string };

/** A backend that has one batch already. */
function startBackend() {
  const stored: Batch[] = [{ id: 'old', name: 'Evening' }];
  const add = ({ name }: { name: string }) => {
    const made = { id: `new ${stored.length}`, name };
    stored.push(made);
    return made;
  };
  const create = createOnce<{ name: string }, Batch>();
  const make = (name: string, send: (details: { name: string }) => Promise<Batch>) =>
    create(
      { name },
      {
        list: async () => structuredClone(stored),
        isMade: (batch, sent) => batch.name === sent.name,
        create: () => send({ name }),
        change: async ({ id }) =>
          Object.assign(
            stored.find((one) => one.id === id)!,
            { name },
          ),
      },
    );
  return { stored, add, make };
}

const lose = () => Promise.reject(new Error('Nobody answers.'));

test('a record whose answer was lost is found at once', async () => {
  const { stored, add, make } = startBackend();
  const made = await make('Evening', (details) => {
    add(details);
    return lose();
  });
  assert.deepEqual(made, stored[1]);
});

test('whichever of several tries arrives, and however late, makes the only one', async () => {
  const { stored, add, make } = startBackend();
  await assert.rejects(make('Evening', lose));
  await assert.rejects(make('Morning', lose));
  add({ name: 'Evening' });
  await make('Sunrise', async (details) => add(details));
  await make('Sunset', async (details) => add(details));
  assert.deepEqual(
    stored.map(({ name }) => name),
    ['Evening', 'Sunset'],
  );
});
