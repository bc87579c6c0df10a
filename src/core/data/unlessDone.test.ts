import assert from 'node:assert/strict';
import { test } from 'node:test';

import { useVirtualTime } from '@/core/testing/virtualTime';

import { unlessDone } from './unlessDone';

const lost = new Error('Nobody answers.');
const never = () => new Promise<never>(() => {});
const cases = [
  { name: 'an answer is enough', request: async () => 'done', find: () => assert.fail('nobody asks'), end: 'done' },
  { name: 'what is there has been done', request: () => Promise.reject(lost), find: async () => 'found', end: 'found' },
  { name: 'what is not there has failed', request: () => Promise.reject(lost), find: async () => null },
  { name: 'a no is no answer', request: () => Promise.reject(lost), find: async () => false as const },
  { name: 'a second failure tells of the first', request: () => Promise.reject(lost), find: () => Promise.reject('x') },
  { name: 'nobody waits without end', request: () => Promise.reject(lost), find: never },
];

for (const { name, request, find, end } of cases) {
  test(`after a request: ${name}`, async (t) => {
    const { pass } = useVirtualTime(t);
    const answer = unlessDone<string>(request(), find).catch((reason: unknown) => reason);
    await pass(10_000);
    assert.equal(await answer, end ?? lost);
  });
}
