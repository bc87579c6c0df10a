import { existsSync } from 'node:fs';
import { join } from 'node:path';

import { serveStatic } from '@hono/node-server/serve-static';
import { type Context, Hono } from 'hono';

import { type AppVariant } from '@/core/buildConfig';

/** The browser build of an edition, or of the screen kit's gallery. An address that is no file belongs to the app, which routes it itself. */
export function browserBuild(edition: AppVariant | 'gallery') {
  const root = join(import.meta.dirname, '../../dist', edition);
  const build = new Hono();
  if (existsSync(root)) {
    build.get('*', serveStatic({ root, onFound: keepHashedFiles }));
    build.get('/_expo/*', (c) => c.notFound());
    build.get('/assets/*', (c) => c.notFound());
    build.get('*', serveStatic({ root, path: 'index.html', onFound: keepHashedFiles }));
  } else {
    build.get('*', (c) => c.text(`There is nothing in dist/${edition} yet: npm run build`, 503));
  }
  return build;
}

/** A file with a hash in its name never changes; the others are asked for each time. */
const keepHashedFiles = (file: string, c: Context) =>
  c.header('Cache-Control', /[-.][0-9a-f]{32}\./.test(file) ? 'public, max-age=31536000, immutable' : 'no-cache');
