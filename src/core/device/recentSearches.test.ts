/*
 * Checks the order, the limit and the separation of the stored search lists, and how damaged text
 * is read. The steps of the first test build on each other.
 */
import '@/platform/testing/browserStorage';
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { readText, writeText } from '@/platform/secureStore';

import { clearRecentSearches, readRecentSearches, removeRecentSearch, saveRecentSearch } from './recentSearches';

test('the last six searches are kept, each once, apart from those of another screen', async () => {
  for (const term of ['football', 'tennis', 'Pune', 'yoga', 'swim', 'judo']) await saveRecentSearch(term);
  // Case and outer spaces don't count in the comparison: `football` gives way to `Football`, which
  // moves to the front.
  assert.deepEqual(await saveRecentSearch(' Football '), ['Football', 'judo', 'swim', 'yoga', 'Pune', 'tennis']);
  assert.deepEqual(await saveRecentSearch('run'), ['run', 'Football', 'judo', 'swim', 'yoga', 'Pune']);
  assert.deepEqual(await removeRecentSearch('YOGA '), ['run', 'Football', 'judo', 'swim', 'Pune']);
  assert.deepEqual(await readRecentSearches('partner_staff'), []);

  // Not awaited on purpose: the clearing queues behind this save, and so must delete what it
  // wrote.
  void saveRecentSearch('Meera', 'partner_staff');
  await clearRecentSearches();
  assert.deepEqual([await readRecentSearches(), await readRecentSearches('partner_staff')], [[], []]);
});

test('what was stored badly counts as nothing, and is left alone', async () => {
  for (const [stored, read] of [
    ['["a", 7, "b"]', ['a', 'b']] as const,
    ['{"a": 1}', []] as const,
    ['no list', []] as const,
  ]) {
    // Entries that aren't strings are skipped in the answer, while the stored text stays
    // unchanged.
    await writeText('kevrando_recent_searches.partner_staff', stored);
    assert.deepEqual(await readRecentSearches('partner_staff'), read);
    assert.equal(await readText('kevrando_recent_searches.partner_staff'), stored);
  }
});
