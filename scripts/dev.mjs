// Serves one edition with hot reload, and the backend behind it: `npm run dev`, or `npm run dev partner`.
import { spawn } from 'node:child_process';

import './install.mjs';

const [edition = 'player'] = process.argv.slice(2);
const env = { ...process.env, APP_VARIANT: edition, APP_ENVIRONMENT: 'development', EXPO_NO_TELEMETRY: '1' };
const shell = process.platform === 'win32';

const backend = spawn('tsx', ['watch', '--clear-screen=false', 'backend/main.ts'], {
  env,
  shell,
  stdio: ['ignore', 'inherit', 'inherit'],
});
const app = spawn('expo', ['start'], { env, shell, stdio: 'inherit' });
app.on('exit', () => backend.kill());
