import assert from 'node:assert/strict';
import { execFileSync } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { test } from 'node:test';

import { type AndroidManifest } from 'expo/config-plugins';

import { CHANNEL_ID } from '@/notifications/notificationAccess';

type Evaluated = { _internal: { modResults: { android: { manifest: AndroidManifest } } } };

const evaluated = execFileSync('node_modules/.bin/expo', ['config', '--type', 'introspect', '--json']);
const { manifest } = (JSON.parse(evaluated.toString()) as Evaluated)._internal.modResults.android.manifest;
const application = manifest.application![0]!;

test('the app asks a phone for no more than it needs', () => {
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
  // Without it Android hides the apps that could open a document.
  assert.match(JSON.stringify(manifest.queries), /"android:scheme":"content","android:mimeType":"\*\/\*"/);
});

test('neither a backup nor a new phone gets the photos and the secure store', () => {
  assert.equal(application.$['android:allowBackup'], 'false');
  // Without backups, the makers of phones still copy apps from phone to phone, unless such rules tell them not to.
  assert.equal(application.$['android:dataExtractionRules'], '@xml/secure_store_data_extraction_rules');
  const folder = 'node_modules/expo-secure-store/android/src/main/res/xml';
  const rules = readFileSync(`${folder}/secure_store_data_extraction_rules.xml`, 'utf8');
  const transfer = /<device-transfer>(.*)<\/device-transfer>/s.exec(rules)![1]!;
  assert.deepEqual(transfer.match(/<.*>/g), [
    '<include domain="sharedpref" path="."/>',
    '<exclude domain="sharedpref" path="SecureStore"/>',
  ]);
});

test('a push that names no channel arrives in the one that the app makes', () => {
  const name = 'com.google.firebase.messaging.default_notification_channel_id';
  const channel = application['meta-data']?.find(({ $ }) => $['android:name'] === name);
  assert.equal(channel?.$['android:value'], CHANNEL_ID);
});
