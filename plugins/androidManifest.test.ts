import assert from 'node:assert/strict';
import { execFileSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { test } from 'node:test';

import { AndroidConfig, type AndroidManifest } from 'expo/config-plugins';

import { CHANNEL_ID } from '@/notifications/notificationAccess';

type Evaluated = { _internal: { modResults: { android: { manifest: AndroidManifest } } } };
type Library = { sourceDir: string };
type Linked = { modules: { projects: Library[] }[]; dependencies: Record<string, { platforms: { android: Library } }> };

const answerOf = (program: string, ...args: string[]) =>
  JSON.parse(execFileSync('node', [`node_modules/expo/bin/${program}`, ...args, '--json']).toString()) as unknown;

process.env.LINK_HOST = 'links.example.com';
const evaluated = answerOf('cli', 'config', '--type', 'introspect') as Evaluated;
const { manifest } = evaluated._internal.modResults.android.manifest;
const application = manifest.application![0]!;

/** Android adds what the libraries ask for, unless the app's own manifest removes it. */
async function readLibraries() {
  const linked = (command: string) => answerOf('autolinking', command, '-p', 'android') as Linked;
  const libraries = [
    ...linked('resolve').modules.flatMap(({ projects }) => projects),
    ...Object.values(linked('react-native-config').dependencies).map(({ platforms }) => platforms.android),
  ];
  const files = libraries.map(({ sourceDir }) => `${sourceDir}/src/main/AndroidManifest.xml`).filter(existsSync);
  return Promise.all(files.map(AndroidConfig.Manifest.readAndroidManifestAsync));
}

test('the app and its libraries ask a phone for no more than it needs', async () => {
  const all = [manifest, ...(await readLibraries()).map((library) => library.manifest)];
  const asked = all.flatMap((one) => one['uses-permission'] ?? []).map(({ $ }) => $);
  const removed = asked.filter((one) => one['tools:node'] === 'remove').map((one) => one['android:name']);
  const permissions = new Set(asked.map((one) => one['android:name']).filter((name) => !removed.includes(name)));
  assert.deepEqual([...permissions].map((name) => name.replace('android.permission.', '')).toSorted(), [
    'ACCESS_COARSE_LOCATION',
    'ACCESS_FINE_LOCATION',
    'ACCESS_NETWORK_STATE',
    'CAMERA',
    'INTERNET',
    'POST_NOTIFICATIONS',
    'READ_EXTERNAL_STORAGE',
    'VIBRATE',
    'WRITE_EXTERNAL_STORAGE',
  ]);
  // The store would hide the app from phones that lack what these imply.
  const hardware = all
    .flatMap((one) => one['uses-feature'] ?? [])
    .map(({ $ }) => [$['android:name'], $['android:required']]);
  assert.deepEqual(Object.fromEntries(hardware), {
    'android.hardware.camera': 'false',
    'android.hardware.camera.autofocus': 'false',
    'android.hardware.location': 'false',
    'android.hardware.location.gps': 'false',
    'android.hardware.location.network': 'false',
    'android.hardware.screen.portrait': 'false',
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

test('the icon starts an activity of its own, which ends no payment, and all links still reach the app', () => {
  const started = application.activity!.map(({ $, 'intent-filter': filters = [] }) => [
    $['android:name'],
    filters.flatMap(({ action = [] }) => action.map((one) => one.$['android:name'])),
  ]);
  assert.deepEqual(started, [
    ['.MainActivity', ['android.intent.action.VIEW', 'android.intent.action.VIEW']],
    ['.BrowserLauncherActivity', ['android.intent.action.MAIN']],
  ]);
});
