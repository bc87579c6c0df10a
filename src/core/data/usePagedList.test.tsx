import assert from 'node:assert/strict';
import { test } from 'node:test';

import { renderHook } from '@/core/testing/renderHook';

import { type PageRequest, usePagedList } from './usePagedList';

/** Five players in pages of two, as long as nothing changes. */
async function openPlayers() {
  const backend = { players: ['a', 'b', 'c', 'd', 'e'], isDown: false, tellsTotal: true };
  const asked: number[] = [];
  const loadPage = async ({ page }: PageRequest) => {
    asked.push(page);
    if (backend.isDown) throw new Error('down');
    const data = backend.players.slice(page * 2 - 2, page * 2).map((id) => ({ id }));
    return { data, meta: backend.tellsTotal ? { total: backend.players.length } : {} };
  };
  const texts = { failure: 'Unable to load players.', moreFailure: 'Unable to load more players.' };
  const screen = await renderHook(({ when }) => usePagedList(loadPage, [], { ...texts, when }), { when: true });
  await screen.settle();
  const shown = () => {
    const { items, remaining, error, moreError } = screen.current();
    return [items.map(({ id }) => id).join(''), remaining, error ?? moreError];
  };
  return { ...screen, backend, asked, shown };
}

test('pages follow each other, and nobody is missing who has come to the list meanwhile', async () => {
  const { backend, shown, settle, current } = await openPlayers();
  assert.deepEqual(shown(), ['ab', 3, undefined]);
  backend.players.unshift('N');
  await settle(() => {
    void current().loadMore();
    void current().loadMore();
  });
  assert.deepEqual(shown(), ['Nabc', 2, undefined]);
  await settle(() => current().loadMore());
  assert.deepEqual(shown(), ['Nabcde', 0, undefined]);
});

test('a reload asks for the first page alone', async () => {
  const { asked, shown, settle, current } = await openPlayers();
  await settle(() => current().loadMore());
  await settle(() => current().reload());
  assert.deepEqual([asked, ...shown()], [[1, 2, 1], 'ab', 3, undefined]);
});

test('who comes back finds as many pages as before', async () => {
  const { backend, asked, shown, settle, current, set } = await openPlayers();
  await settle(() => current().loadMore());
  await set({ when: false });
  backend.players.splice(1, 1);
  await set({ when: true });
  assert.deepEqual([asked, ...shown()], [[1, 2, 1, 2], 'acde', 0, undefined]);
});

test('nobody is skipped when somebody else leaves the list between two pages', async () => {
  const { backend, shown, settle, current } = await openPlayers();
  backend.players.shift();
  await settle(() => current().loadMore());
  assert.deepEqual(shown(), ['bcde', 0, undefined]);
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

test('an item that is removed from numbered pages takes none of the others along', async () => {
  const { backend, shown, settle, current } = await openPlayers();
  await settle(() => current().loadMore());
  backend.players = ['a', 'b', 'd', 'e'];
  await settle(() => current().remove('c'));
  await settle(() => current().loadMore());
  assert.deepEqual(shown(), ['abde', 0, undefined]);
  await settle(() => {
    current().remove('e');
    current().remove('e');
  });
  assert.deepEqual([current().total, ...shown()], [3, 'abd', 0, undefined]);
});

/** An inbox that goes on by cursors. Its answers come when the test lets them. */
async function openInbox() {
  const answers: (() => void)[] = [];
  const messages = ['a', 'b', 'c', 'd'].map((id) => ({ id, isRead: false }));
  const loadPage = async ({ cursor = 'a' }: PageRequest) => {
    const start = messages.findIndex(({ id }) => id === cursor);
    const data = messages.slice(start, start + 2).map((message) => ({ ...message }));
    const next_cursor = messages[start + 2]?.id ?? null;
    const unread = messages.filter(({ isRead }) => !isRead).length;
    await new Promise<void>((answer) => answers.push(answer));
    return { data, next_cursor, has_more: next_cursor != null, unread };
  };
  const screen = await renderHook(() => usePagedList(loadPage, []), undefined);
  const shown = () => {
    const { items, newestPage, hasMore } = screen.current();
    return [items.map(({ id, isRead }) => (isRead ? id.toUpperCase() : id)).join(''), newestPage?.unread, hasMore];
  };
  const read = (id: string) => {
    messages.find((message) => message.id === id)!.isRead = true;
    screen.current().change(id, { isRead: true });
  };
  return { ...screen, answers, shown, read };
}

test('a list by cursor ends where the backend says so', async () => {
  const { answers, shown, settle, current } = await openInbox();
  await settle(() => answers.shift()!());
  assert.deepEqual(shown(), ['ab', 4, true]);
  await settle(() => void current().loadMore());
  await settle(() => answers.shift()!());
  assert.deepEqual(shown(), ['abcd', 4, false]);
  await settle(() => current().remove('b'));
  assert.deepEqual([answers.length, ...shown()], [0, 'acd', 4, false]);
});

test('what was asked for before a change brings nothing of the old state back', async () => {
  const { answers, shown, settle, current, read } = await openInbox();
  await settle(() => read('a'));
  await settle(() => answers.splice(0).forEach((answer) => answer()));
  assert.deepEqual(shown(), ['Ab', 3, true]);

  await settle(() => void current().loadMore());
  await settle(() => read('c'));
  await settle(() => read('b'));
  await settle(() => answers.splice(0).forEach((answer) => answer()));
  assert.deepEqual([current().isLoadingMore, ...shown()], [false, 'ABCd', 1, false]);

  await settle(() => void current().reload());
  await settle(() => read('d'));
  await settle(() => answers.splice(0).forEach((answer) => answer()));
  await settle(() => answers.splice(0).forEach((answer) => answer()));
  assert.deepEqual([current().isLoading, ...shown()], [false, 'ABCD', 0, false]);
});
