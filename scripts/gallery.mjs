// Serves the screen kit's gallery with hot reload: every component in every state, on one page.
import './install.mjs';
import { serve } from './command.mjs';

serve(['expo start --port 0', ...process.argv.slice(2)].join(' '), {
  GALLERY: '1',
  APP_ENVIRONMENT: 'development',
  EXPO_OFFLINE: '1',
  EXPO_NO_TYPESCRIPT_SETUP: '1',
  EXPO_NO_QR_CODE: '1',
}).on('exit', (code) => process.exit(code ?? 1));
