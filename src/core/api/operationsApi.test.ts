import assert from 'node:assert/strict';
import { afterEach, mock, test } from 'node:test';

import { operationsApi } from './operationsApi';

afterEach(() => mock.reset());

const marks = (count: number) => Array.from({ length: count }, (_, index) => ({ id: `mark-${index + 1}` }));

/** Lets the backend answer with a page of these marks. */
const answerWith = (stored: object[], meta?: { total: number }) =>
  mock.method(globalThis, 'fetch', async (address: string) => {
    const options = new URL(address).searchParams;
    const [page, size] = [Number(options.get('page')), Number(options.get('page_size'))];
    return Response.json({ data: stored.slice((page - 1) * size, page * size), meta });
  });

const cases = [
  { name: 'no marks', stored: 0, meta: { total: 0 }, requests: 1, found: 0 },
  { name: 'a full last page', stored: 200, meta: { total: 200 }, requests: 2, found: 200 },
  { name: 'three pages', stored: 250, meta: { total: 250 }, requests: 3, found: 250 },
  { name: 'marks removed since they were counted', stored: 100, meta: { total: 250 }, requests: 3, found: 100 },
  { name: 'no total', stored: 250, meta: undefined, requests: 1, found: 100 },
];

for (const { name, stored, meta, requests, found } of cases) {
  test(`all attendance, in order: ${name}`, async () => {
    const fetch = answerWith(marks(stored), meta);
    assert.deepEqual(await operationsApi.listAllAttendance('a-1', 'token'), marks(found));
    assert.equal(fetch.mock.callCount(), requests);
  });
}

test('all attendance fails when one page does', async () => {
  const fetch = answerWith(marks(250), { total: 250 });
  fetch.mock.mockImplementationOnce(async () => Response.json({ detail: 'Try later.' }, { status: 503 }), 1);
  await assert.rejects(operationsApi.listAllAttendance('a-1', 'token'), { message: 'Try later.' });
});
