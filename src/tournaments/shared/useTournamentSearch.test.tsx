import assert from 'node:assert/strict';
import { mock, test } from 'node:test';

import { type PageOptions } from '@/core/api/path';
import { type Tournament } from '@/core/api/records/tournament';
import { tournamentApi } from '@/core/api/tournamentApi';
import { renderHook } from '@/core/testing/renderHook';

import { useTournamentSearch } from './useTournamentSearch';

type Answer = (failure?: Error) => void;

/** Four hundred cups, of which the backend finds all for any text. Its answers come when the test lets them. */
async function openCups() {
  const cups = Array.from({ length: 400 }, (_, index) => ({ id: `${index + 1}`, name: `Cup ${index + 1}` }));
  const answers: Answer[] = [];
  const asked: unknown[] = [];
  mock.method(tournamentApi, 'listPage', ({ q, page = 1 }: PageOptions = {}) => {
    asked.push([q, page]);
    const data = cups.slice((page - 1) * 100, page * 100) as Tournament[];
    return new Promise((resolve, reject) =>
      answers.push((failure) => (failure ? reject(failure) : resolve({ data, meta: { total: cups.length } }))),
    );
  });
  const isHit = ({ name }: Tournament, text: string) => name.endsWith(text.trim());
  const search = (text: string, q = text.trim()) => ({ since: 'end_from' as const, text, q, isHit });
  const screen = await renderHook(
    (input: ReturnType<typeof search>) => useTournamentSearch(input, { failure: 'Unable to load.' }),
    search(''),
  );
  const answer = (failure?: Error) => screen.settle(() => answers.shift()!(failure));
  await answer();
  const shown = () => {
    const { items, isLoading, isLoadingMore, hasMore, error, moreError } = screen.current();
    const state = isLoading ? 'loading' : isLoadingMore ? 'loading more' : hasMore ? 'more' : 'all';
    return [items.map(({ id }) => id).join(), error ?? moreError ?? state];
  };
  return { ...screen, asked, answer, shown, type: (text: string, q?: string) => screen.set(search(text, q)) };
}

test('hits that are loaded show at once, and the others as soon as a page has one', async () => {
  const { asked, answer, shown, type, settle, current } = await openCups();
  await type('99 ', '');
  assert.deepEqual(shown(), ['99', 'loading more']);
  await type('99 ');
  await answer();
  assert.deepEqual(shown(), ['99', 'more']);
  await settle(() => void current().loadMore());
  await answer();
  assert.deepEqual(shown(), ['99,199', 'more']);

  // The first two pages have none.
  await type('301');
  assert.deepEqual(shown(), ['', 'loading']);
  for (const page of [1, 2, 3]) {
    assert.deepEqual(asked.at(-1), ['301', page]);
    await answer();
  }
  assert.deepEqual(shown(), ['', 'loading']);
  await answer();
  assert.deepEqual(shown(), ['301', 'all']);
});

test('a text that has changed meanwhile gets none of the old hits, and a failure on the third page keeps the others', async () => {
  const { asked, answer, shown, type, settle, current } = await openCups();
  await type('250');
  await type('50');
  await answer();
  assert.equal(asked.length, 3);
  assert.deepEqual(shown(), ['50', 'loading more']);
  await answer();
  await settle(() => void current().loadMore());
  await answer();
  await settle(() => void current().loadMore());
  await answer(new Error('down'));
  assert.deepEqual(shown(), ['50,150', 'Unable to load.']);
  await settle(() => void current().loadMore());
  await answer();
  assert.deepEqual(shown(), ['50,150,250', 'more']);
  await type('');
  assert.deepEqual([current().items.length, shown()[1]], [100, 'more']);
});

test('what is nowhere is said only once the backend knows', async () => {
  const { answer, shown, type, settle, current } = await openCups();
  await type('none');
  assert.deepEqual(shown(), ['', 'loading']);
  await answer(new Error('down'));
  assert.deepEqual(shown(), ['', 'Unable to load.']);
  await settle(() => void current().loadMore());
  for (let page = 1; page <= 4; page += 1) {
    assert.deepEqual(shown(), ['', 'loading']);
    await answer();
  }
  assert.deepEqual(shown(), ['', 'all']);
});
