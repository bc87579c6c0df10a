import assert from 'node:assert/strict';
import { execFileSync } from 'node:child_process';
import { mkdirSync, readdirSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { test } from 'node:test';

import { startServer } from '@backend/server';

import { startAndroidApp } from './androidApp';
import { releaseSettings } from './releaseSettings';
import { signIn } from './tour';

/**
 * Checks both editions as people install them, which takes a while: `.ci/run` does it, and so does
 * `node --require tsx/cjs e2e/phone/release.ts`.
 */

const { API_URL: backend } = releaseSettings;
const pushProject = resolve('dist/google-services.json');
Object.assign(process.env, releaseSettings, {
  GOOGLE_SERVICES_FILE: pushProject,
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
});
execFileSync('node', ['scripts/build.mjs', 'release'], { stdio: 'inherit' });
writeFileSync(pushProject, '{}');

const system = { linux: 'linux64', darwin: 'osx', win32: 'win64' }[process.platform as 'linux'];
const compiler = `node_modules/hermes-compiler/hermesc/${system}-bin/hermesc`;

const editions = {
  player: { who: 'guardian', home: 'Choose Your Sport', name: 'Kevrando', id: 'com.kevrando.player' },
  partner: { who: 'admin', home: 'Dashboard', name: 'Kevrando Partner', id: 'com.kevrando.partner' },
} as const;

for (const edition of ['player', 'partner'] as const) {
  const { who, home, name, id } = editions[edition];

  test(`the ${edition} edition signs somebody in and shows the home`, async (t) => {
    const server = await startServer();
    t.after(server.close);
    const { fetch } = globalThis;
    t.mock.method(globalThis, 'fetch', (address: string, request: RequestInit) =>
      fetch(address.replace(backend, server.addresses.api), request),
    );
    const app = await startAndroidApp({ edition, build: 'release' });
    t.after(app.stop);
    await app.quiet();
    await signIn(app, who);
    await app.sees(home);
    assert.deepEqual(app.complaints, []);
  });

  test(`the engine of a phone takes the script of the ${edition} edition`, () => {
    const folder = `dist/release-${edition}/_expo/static/js/android`;
    const script = `${folder}/${readdirSync(folder)[0]}`;
    execFileSync(compiler, ['-w', '-O0', '-emit-binary', '-out', `dist/release-${edition}.hbc`, script]);
  });

  test(`the native project of the ${edition} edition is generated`, () => {
    // A folder of its own, as each edition's would replace the other's.
    const project = `dist/native-${edition}`;
    rmSync(project, { recursive: true, force: true });
    mkdirSync(project, { recursive: true });
    for (const file of readdirSync('.')) {
      if (!['android', 'dist', '.git'].includes(file)) symlinkSync(resolve(file), `${project}/${file}`);
    }
    const env = { ...process.env, APP_VARIANT: edition };
    const command = ['node_modules/expo/bin/cli', 'prebuild', project, '--platform', 'android', '--no-install'];
    execFileSync('node', command, { env });

    const [build, texts] = ['build.gradle', 'src/main/res/values/strings.xml'].map((file) =>
      readFileSync(`${project}/android/app/${file}`, 'utf8'),
    );
    assert.match(build!, new RegExp(`applicationId '${id}'\\n.*versionCode 7\\n`, 's'));
    assert.match(texts!, new RegExp(`<string name="app_name">${name}</string>`));

    const code = `${project}/android/app/src/main/java/${id.replaceAll('.', '/')}/MainActivity.kt`;
    const calls = readFileSync(code, 'utf8').match(/(setIntent|moveTaskToBack|super\.\w+)\((\w*|Intent\(\))\)/g);
    // The app reads the intent in what `super` calls.
    assert.deepEqual(calls, [
      'setIntent(Intent())',
      'super.onCreate(null)',
      'setIntent(intent)',
      'super.onNewIntent(intent)',
      'moveTaskToBack(false)',
      'super.invokeDefaultOnBackPressed()',
    ]);
  });
}
