import assert from 'node:assert/strict';
import { spawnSync } from 'node:child_process';
import { test } from 'node:test';

import { releaseSettings } from '@e2e/phone/releaseSettings';

test('nothing is built for people that would show no screen, or could not prove who has built it', () => {
  for (const [settings, refusal] of [
    [{}, undefined],
    [{ API_URL: '', SIGNING_KEY_FILE: '' }, 'Builds for production require API_URL, SIGNING_KEY_FILE.'],
    [{ MAP_TILE_URL: 'http://tiles.example.com' }, 'Builds for production require https in MAP_TILE_URL.'],
    [{ APP_ENVIRONMENT: 'preview', API_URL: '' }, 'Builds for preview require API_URL.'],
  ] as const) {
    const env = { ...process.env, ...releaseSettings, ...settings };
    const { status, stderr } = spawnSync('node', ['node_modules/expo/bin/cli', 'config'], { env, encoding: 'utf8' });
    assert.deepEqual([status === 0, stderr.includes(refusal ?? '')], [!refusal, true], stderr);
  }
});
