// Writes the browser builds of both editions to `dist`, unless they are there and nothing in them has changed.
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { join, relative, sep } from 'node:path';

import './install.mjs';
import { run } from './command.mjs';

const { getConfig } = await import('expo/config/index.js');

// Who serves a build also answers its requests.
Object.assign(process.env, {
  APP_ENVIRONMENT: 'development',
  API_URL: '/',
  MAP_TILE_URL: '/map',
  PUSH_PROJECT_ID: 'development',
});

const filesIn = (folder) =>
  readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile() && !/\.test\.tsx?$/.test(entry.name))
    .map((entry) => join(entry.parentPath, entry.name));

function describeContent() {
  const content = createHash('sha256').update(JSON.stringify(getConfig('.').exp));
  const files = [
    'package-lock.json',
    'babel.config.js',
    'metro.config.js',
    ...['public', 'assets', 'src'].flatMap(filesIn),
  ];
  for (const file of files) content.update(file).update(readFileSync(file));
  return content.digest('hex');
}

async function build(edition) {
  const written = `dist/${edition}.new`;
  const { succeeded, output } = await run(`expo export --platform web --output-dir ${written}`, {
    APP_VARIANT: edition,
  });
  if (!succeeded) {
    console.error(output);
    process.exit(1);
  }
  // The app draws nothing before its texts have their faces, so these load beside its code, not after it.
  const page = `${written}/index.html`;
  const faces = filesIn(`${written}/assets`).filter((file) => file.includes('Geist'));
  const address = (file) => relative(written, file).replaceAll(sep, '/');
  const links = faces.map((file) => `<link rel="preload" as="font" crossorigin href="/${address(file)}" />`);
  writeFileSync(page, readFileSync(page, 'utf8').replace('</title>', `</title>${links.join('')}`));
  // A running server has the old build until the new one is whole.
  rmSync(`dist/${edition}`, { recursive: true, force: true });
  renameSync(written, `dist/${edition}`);
}

const stamp = 'dist/content';
const content = describeContent();
if (!existsSync(stamp) || readFileSync(stamp, 'utf8') !== content) {
  console.log('Building both editions…');
  rmSync(stamp, { force: true });
  await Promise.all([build('player'), build('partner')]);
  writeFileSync(stamp, content);
}
