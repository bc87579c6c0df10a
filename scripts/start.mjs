// Serves the backend and both editions, built anew if anything in them has changed.
import './install.mjs';

await import('./build.mjs');
await import('tsx');
await import('../backend/main.ts');
