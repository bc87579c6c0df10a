// Serves one edition with hot reload, and the backend behind it: `npm run dev`, or `npm run dev partner`. With "phone"
// before it, builds the edition and starts it on the phone that is connected: `npm run phone`, or `npm run phone partner`.
import { spawnSync } from 'node:child_process';
import { join } from 'node:path';

import './install.mjs';
import { run, start } from './command.mjs';

const words = process.argv.slice(2);
const edition = words.includes('partner') ? 'partner' : 'player';
const settings = {
  APP_VARIANT: edition,
  APP_ENVIRONMENT: 'development',
  MAP_TILE_URL: 'http://localhost:8000/map',
  ALL_ICONS: '1',
  // It would be for a general app, which lacks what this one needs.
  EXPO_NO_QR_CODE: '1',
};
const isForPhone = words.includes('phone');

if (isForPhone) await preparePhone();
const backend = start('tsx watch --clear-screen=false backend/main.ts', { ...settings, HOT_RELOAD: edition }, [
  'ignore',
  'inherit',
  'inherit',
]);
const app = start(isForPhone ? 'expo run:android' : 'expo start', settings);
app.on('exit', () => backend.kill());

async function preparePhone() {
  const { ANDROID_HOME } = process.env;
  const adb = ANDROID_HOME ? join(ANDROID_HOME, 'platform-tools', 'adb') : 'adb';
  // Over the cable, a phone asks itself for the backend, as it does for the app's code.
  const { status } = spawnSync(adb, ['reverse', 'tcp:8000', 'tcp:8000'], { stdio: 'inherit' });
  if (status !== 0) {
    console.error(
      'This needs the Android SDK, whose folder ANDROID_HOME names, and one phone or emulator that is connected.',
    );
    process.exit(1);
  }
  // Anew each time: the last project may be that of the other edition.
  const { succeeded, output } = await run('expo prebuild --platform android --no-install', settings);
  if (succeeded) return;
  console.error(output);
  process.exit(1);
}
