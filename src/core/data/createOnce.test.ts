import assert from 'node:assert/strict';
import { test } from 'node:test';

import { ApiError } from '@/core/api/client';

import { createOnce } from './createOnce';

type Details = { name: string; level?: string };
type Batch = Details & { id: string };

/** A backend that has one batch already. */
function startBackend() {
  const stored: Batch[] = [{ id: 'old', name: 'Evening' }];
  const add = (details: Details) => {
    const made = { id: `new ${stored.length}`, ...details };
    stored.push(made);
    return made;
  };
  const create = createOnce<Details, Batch>();
  const make = (details: Details, send: (details: Details) => Promise<Batch>) =>
    create(details, {
      list: async () => structuredClone(stored),
      isMade: (batch, sent) => batch.name === sent.name,
      create: () => send(details),
      change: async ({ id }) =>
        Object.assign(
          stored.find((one) => one.id === id)!,
          details,
        ),
    });
  return { stored, add, make };
}

const fail = (status: number) => () => Promise.reject(new ApiError('It came to nothing.', status));
const lose = fail(0);

test('a record whose answer was lost is found at once', async () => {
  const { stored, add, make } = startBackend();
  const made = await make({ name: 'Evening' }, (details) => {
    add(details);
    return lose();
  });
  assert.deepEqual(made, stored[1]);
});

test('whichever of several tries arrives, and however late, makes the only one', async () => {
  const { stored, add, make } = startBackend();
  await assert.rejects(make({ name: 'Evening' }, lose));
  await assert.rejects(make({ name: 'Morning' }, lose));
  add({ name: 'Evening' });
  await make({ name: 'Sunrise' }, async (details) => add(details));
  await make({ name: 'Sunset' }, async (details) => add(details));
  assert.deepEqual(
    stored.map(({ name }) => name),
    ['Evening', 'Sunset'],
  );
});

test('what was entered since the try that has arrived is saved, whatever became of the tries between', async () => {
  for (const last of [lose, fail(409)]) {
    const { stored, add, make } = startBackend();
    await assert.rejects(make({ name: 'Evening', level: 'Beginner' }, lose));
    await make({ name: 'Evening', level: 'Advanced' }, () => {
      add({ name: 'Evening', level: 'Beginner' });
      return last();
    });
    assert.deepEqual(
      stored.slice(1).map(({ level }) => level),
      ['Advanced'],
    );
  }
});

test("a colleague's record of the same name isn't taken for one that was refused", async () => {
  const { stored, add, make } = startBackend();
  await assert.rejects(make({ name: 'Evening' }, fail(422)));
  add({ name: 'Evening', level: 'Advanced' });
  await make({ name: 'Evening', level: 'Beginner' }, async (details) => add(details));
  assert.deepEqual(
    stored.slice(1).map(({ level }) => level),
    ['Advanced', 'Beginner'],
  );
});
