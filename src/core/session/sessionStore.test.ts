/*
 * Feeds stored texts to the session store of the player edition and checks what `readAuthSession`
 * answers and what then lies in the map.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { createSessionStore } from './sessionStore';
import { sessionOf } from './testing/sessions';

const own = 'kevrando.player.auth.session';
const legacy = 'kevrando.auth.session';
const player = JSON.stringify({ ...sessionOf('player'), extra: 'kept' });
const coach = JSON.stringify(sessionOf('coach'));

/**
 * A text under the edition's own key decides alone: if it is unusable, both keys are cleared, even
 * where the legacy one holds a fitting session.
 */
const cases: [name: string, before: Record<string, string>, after: Record<string, string>][] = [
  ['of this edition', { [own]: player, [legacy]: coach }, { [own]: player }],
  ['of the other edition', { [own]: coach, [legacy]: player }, {}],
  ['that is no JSON', { [own]: '{', [legacy]: player }, {}],
  ['without an end', { [own]: JSON.stringify({ ...sessionOf('player'), expiresAt: '900' }) }, {}],
  ['with a blank token', { [own]: JSON.stringify({ ...sessionOf('player'), accessToken: ' ' }) }, {}],
  ['of an earlier version', { [legacy]: player }, { [own]: player }],
  ['of an earlier version and the other edition', { [legacy]: coach }, {}],
];

for (const [name, before, after] of cases) {
  test(`what becomes of a stored session ${name}`, async () => {
    const texts = new Map(Object.entries(before));
    const store = createSessionStore(
      {
        readText: async (key) => texts.get(key),
        writeText: async (key, text) => void texts.set(key, text),
        deleteText: async (key) => void texts.delete(key),
      },
      'player',
    );
    // Repairs run at once here. The read doesn't wait for the legacy key's deletion, but the map
    // loses it before the answer comes.
    const session = await store.readAuthSession((change) => change());
    assert.deepEqual(Object.fromEntries(texts), after);
    assert.equal(session && JSON.stringify(session), after[own]);
  });
}
