import assert from 'node:assert/strict';
import { execFileSync } from 'node:child_process';
import { test } from 'node:test';

import { type AndroidManifest } from 'expo/config-plugins';

type Evaluated = { _internal: { modResults: { android: { manifest: AndroidManifest } } } };

test('the app asks a phone for no more than it needs, and keeps its data out of backups', () => {
  const evaluated = execFileSync('node_modules/.bin/expo', ['config', '--type', 'introspect', '--json']);
  const { manifest } = (JSON.parse(evaluated.toString()) as Evaluated)._internal.modResults.android.manifest;

  const permissions = manifest['uses-permission']?.map(({ $ }) => [$['android:name'], $['tools:node'] ?? 'ask']);
  assert.deepEqual(Object.fromEntries(permissions ?? []), {
    'android.permission.ACCESS_COARSE_LOCATION': 'ask',
    'android.permission.ACCESS_FINE_LOCATION': 'ask',
    'android.permission.INTERNET': 'ask',
    'android.permission.READ_EXTERNAL_STORAGE': 'ask',
    'android.permission.RECORD_AUDIO': 'remove',
    'android.permission.SYSTEM_ALERT_WINDOW': 'remove',
    'android.permission.VIBRATE': 'ask',
    'android.permission.WRITE_EXTERNAL_STORAGE': 'ask',
  });
  assert.equal(manifest.application?.[0]?.$['android:allowBackup'], 'false');
  // Without it Android hides the apps that could open a document.
  assert.match(JSON.stringify(manifest.queries), /"android:scheme":"content","android:mimeType":"\*\/\*"/);
});
