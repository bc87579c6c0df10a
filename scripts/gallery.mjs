// Serves the screen kit's gallery with hot reload: every component in every state, on one page.
import { spawn } from 'node:child_process';

import './install.mjs';

const env = {
  ...process.env,
  GALLERY: '1',
  APP_ENVIRONMENT: 'development',
  EXPO_NO_TELEMETRY: '1',
  EXPO_OFFLINE: '1',
  EXPO_NO_TYPESCRIPT_SETUP: '1',
};
spawn('expo', ['start', '--web', ...process.argv.slice(2)], {
  env,
  shell: process.platform === 'win32',
  stdio: 'inherit',
});
