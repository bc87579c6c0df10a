import assert from 'node:assert/strict';
import { spawnSync } from 'node:child_process';
import { test } from 'node:test';

test('nothing is built for people without the key that proves who has built it', () => {
  const settings = {
    SUPPORT_EMAIL: 'a@b.example',
    LEGAL_OPERATOR: 'A',
    LEGAL_CONTACT: 'a@b.example',
    VERSION_CODE: '7',
  };
  const env = { ...process.env, ...settings, APP_ENVIRONMENT: 'production', SIGNING_KEY_FILE: '' };
  const { status, stderr } = spawnSync('node_modules/.bin/expo', ['config'], { env, encoding: 'utf8' });
  assert.notEqual(status, 0);
  assert.match(stderr, /Production builds require SIGNING_KEY_FILE/);
});
