/*
 * Stores a registration and reads it back, then puts JSON that breaks off under the same key:
 * reading must give undefined and remove the text. The key is spelled out, so `APP_VARIANT` has to
 * be `player` here.
 */
import '@/platform/testing/browserStorage';
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { readText, writeText } from '@/platform/secureStore';

import { readStoredPushToken, writeStoredPushToken } from './pushToken';

test('the registered push token is kept, and deleted where it can no longer be read', async () => {
  const registered = { token: 'token', platform: 'android', appVariant: 'player' } as const;
  await writeStoredPushToken(registered);
  assert.deepEqual(await readStoredPushToken(), registered);

  await writeText('kevrando.player.push-token', '{"token": "tok');
  assert.equal(await readStoredPushToken(), undefined);
  assert.equal(await readText('kevrando.player.push-token'), undefined);
});
