// Serves one edition with hot reload, and the backend behind it: `npm run dev`, or `npm run dev partner`.
import './install.mjs';
import { start } from './command.mjs';

const [edition = 'player'] = process.argv.slice(2);
const settings = { APP_VARIANT: edition, APP_ENVIRONMENT: 'development' };

const backend = start('tsx watch --clear-screen=false backend/main.ts', settings, ['ignore', 'inherit', 'inherit']);
const app = start('expo start', { ...settings, ALL_ICONS: '1' });
app.on('exit', () => backend.kill());
