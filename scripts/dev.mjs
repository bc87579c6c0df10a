// Serves one edition with hot reload, and the backend behind it: `npm run dev`, or `npm run dev partner`. With "phone"
// before it, builds the edition and starts it on the phone that is connected: `npm run phone`, or `npm run phone partner`.
import { spawnSync } from 'node:child_process';
import { createServer } from 'node:net';
import { join } from 'node:path';

import './install.mjs';
import { end, run, serve, start } from './command.mjs';

const words = process.argv.slice(2);
const edition = words.includes('partner') ? 'partner' : 'player';
const { API_PORT } = process.env;
const port = API_PORT || '8000';
const settings = {
  APP_VARIANT: edition,
  APP_ENVIRONMENT: 'development',
  // By itself, the app asks the machine that serves its code, at the usual port.
  ...(API_PORT && { API_URL: `http://localhost:${port}` }),
  MAP_TILE_URL: `http://localhost:${port}/map`,
  ALL_ICONS: '1',
  // It would be for a general app, which lacks what this one needs.
  EXPO_NO_QR_CODE: '1',
};
const isForPhone = words.includes('phone');

// The backend's watcher would go on without it, and the app talk to whoever is there.
if (!(await isFree(port))) {
  console.error(`Port ${port} is taken. End what uses it, or choose another with API_PORT.`);
  process.exit(1);
}
if (isForPhone) await preparePhone();
const backend = start('tsx watch --clear-screen=false backend/main.ts', { ...settings, HOT_RELOAD: edition }, [
  'ignore',
  'pipe',
  'pipe',
]);
// With the terminal itself, each restart would end the mode in which the app's server reads single keys.
backend.stdout.pipe(process.stdout);
backend.stderr.pipe(process.stderr);
// Port 0 stands for the first free one from 8081 on.
const app = serve(isForPhone ? 'expo run:android' : 'expo start --port 0', settings);
app.on('exit', (code) => {
  end(backend);
  process.exitCode = code ?? 1;
});

function isFree(wanted) {
  return new Promise((answer) => {
    const server = createServer().on('error', () => answer(false));
    server.listen(Number(wanted), () => server.close(() => answer(true)));
  });
}

async function preparePhone() {
  const { ANDROID_HOME } = process.env;
  const adb = ANDROID_HOME ? join(ANDROID_HOME, 'platform-tools', 'adb') : 'adb';
  // Over the cable, a phone asks itself for the backend, as it does for the app's code.
  const { status } = spawnSync(adb, ['reverse', `tcp:${port}`, `tcp:${port}`], { stdio: 'inherit' });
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
