import assert from 'node:assert/strict';
import { test } from 'node:test';

import { renderHook } from '@/core/testing/renderHook';

import { usePagedList } from './usePagedList';

/** Five players in pages of two, as long as nothing changes. */
async function openPlayers() {
  const backend = { players: ['a', 'b', 'c', 'd', 'e'], isDown: false, tellsTotal: true };
  const asked: number[] = [];
  const loadPage = async (page: number) => {
    asked.push(page);
    if (backend.isDown) throw new Error('down');
    const data = backend.players.slice(page * 2 - 2, page * 2).map((id) => ({ id }));
    return backend.tellsTotal ? { data, meta: { total: backend.players.length } } : { data };
  };
  const texts = { failure: 'Unable to load players.', moreFailure: 'Unable to load more players.' };
  const screen = await renderHook(() => usePagedList(loadPage, [], texts), undefined);
  await screen.settle();
  const shown = () => {
    const { items, remaining, error } = screen.current();
    return [items.map(({ id }) => id).join(''), remaining, error];
  };
  return { ...screen, backend, asked, shown };
}

test('pages follow each other, each item once, also when the list moves meanwhile', async () => {
  const { backend, shown, settle, current } = await openPlayers();
  assert.deepEqual(shown(), ['ab', 3, undefined]);
  backend.players.unshift('new');
  await settle(() => {
    void current().loadMore();
    void current().loadMore();
  });
  assert.deepEqual(shown(), ['abc', 2, undefined]);
  await settle(() => current().loadMore());
  assert.deepEqual(shown(), ['abcde', 0, undefined]);
});

test('a reload asks for the first page alone', async () => {
  const { asked, shown, settle, current } = await openPlayers();
  await settle(() => current().loadMore());
  await settle(() => current().reload());
  assert.deepEqual([asked, ...shown()], [[1, 2, 1], 'ab', 3, undefined]);
});

test('a failure keeps the list and says what failed', async () => {
  const { backend, shown, settle, current } = await openPlayers();
  backend.isDown = true;
  await settle(() => current().loadMore());
  assert.deepEqual(shown(), ['ab', 3, 'Unable to load more players.']);
  await settle(() => current().reload());
  assert.deepEqual(shown(), ['ab', 3, 'Unable to load players.']);
  backend.isDown = false;
  await settle(() => current().loadMore());
  assert.deepEqual(shown(), ['abcd', 1, undefined]);
});

test('a page without a total leaves the last one standing, or is all there is', async () => {
  const { backend, shown, settle, current } = await openPlayers();
  backend.tellsTotal = false;
  await settle(() => current().loadMore());
  assert.deepEqual([current().total, ...shown()], [5, 'abcd', 1, undefined]);
  await settle(() => current().reload());
  assert.deepEqual([current().total, ...shown()], [2, 'ab', 0, undefined]);
});
