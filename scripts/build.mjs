// Writes builds of both editions to `dist`, unless they are there and nothing in them has changed: those for a browser,
// or with the word "phone" after it those for the tests' phone. With "gallery", the screen kit's gallery; with "release",
// the scripts that people install, with the settings in the environment.
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { join, relative, sep } from 'node:path';

import './install.mjs';
import { run } from './command.mjs';

const { getConfig } = await import('expo/config/index.js');
const { transform } = await import('esbuild');

const [wanted = 'browser'] = process.argv.slice(2);

// Who serves a build also answers its requests.
const development = {
  APP_ENVIRONMENT: 'development',
  API_URL: '/',
  MAP_TILE_URL: '/map',
  PUSH_PROJECT_ID: 'development',
};
if (wanted !== 'release') Object.assign(process.env, development);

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
    'scripts/build.mjs',
    'scripts/icons.cjs',
    ...['public', 'assets', 'src'].flatMap(filesIn),
  ];
  for (const file of files) content.update(file).update(readFileSync(file));
  return content.digest('hex');
}

/** Folders of `dist`, and with which settings each is built. */
const editions = (prefix = '') =>
  Object.fromEntries(['player', 'partner'].map((edition) => [prefix + edition, { APP_VARIANT: edition }]));

const kinds = {
  browser: { folders: editions(), options: '--platform web --no-minify', finish: finishPages },
  phone: {
    folders: editions('phone-'),
    options: '--platform android --dev --no-bytecode --no-minify',
    finish: writeConfig,
  },
  // The script of which a native build makes the engine's own code. It isn't minified there either.
  release: {
    folders: editions('release-'),
    options: '--platform android --no-bytecode --no-minify',
    finish: writeConfig,
  },
  // React complains of more while it develops.
  gallery: { folders: { gallery: { GALLERY: '1' } }, options: '--platform web --dev --no-minify' },
};

async function build([folder, settings], { options, finish }) {
  const place = `dist/${folder}`;
  const written = `${place}.new`;
  await runWith(settings, `expo export ${options} --output-dir ${written}`);
  await finish?.(written, settings);
  // A running server has the old build until the new one is whole.
  rmSync(place, { recursive: true, force: true });
  renameSync(written, place);
}

async function runWith(settings, line) {
  const { succeeded, output } = await run(line, settings);
  if (!succeeded) {
    console.error(output);
    process.exit(1);
  }
  return output;
}

async function finishPages(written) {
  await minify(written);
  preloadFaces(written);
}

/** Once, at the end, this takes a tenth of the time that it takes the bundler for each module. */
async function minify(written) {
  for (const file of filesIn(`${written}/_expo`).filter((name) => name.endsWith('.js'))) {
    const { code } = await transform(readFileSync(file, 'utf8'), { minify: true, legalComments: 'none' });
    writeFileSync(file, code);
  }
}

/** The app draws nothing before its texts and icons have their faces, so these load beside its code, not after it. */
function preloadFaces(written) {
  const page = `${written}/index.html`;
  const faces = filesIn(`${written}/assets`).filter((file) => file.endsWith('.ttf'));
  const address = (file) => relative(written, file).replaceAll(sep, '/');
  const links = faces.map((file) => `<link rel="preload" as="font" crossorigin href="/${address(file)}" />`);
  writeFileSync(page, readFileSync(page, 'utf8').replace('</title>', `</title>${links.join('')}`));
}

/** A phone has it beside the script, not in it. */
async function writeConfig(written, settings) {
  writeFileSync(`${written}/config.json`, await runWith(settings, 'expo config --type public --json'));
}

const kind = kinds[wanted];
const stamp = `dist/${wanted}-content`;
const content = describeContent();
if (!existsSync(stamp) || readFileSync(stamp, 'utf8') !== content) {
  console.log(`Building ${Object.keys(kind.folders).join(' and ')}…`);
  rmSync(stamp, { force: true });
  // One after the other: the second finds most of its modules compiled.
  for (const folder of Object.entries(kind.folders)) await build(folder, kind);
  writeFileSync(stamp, content);
}
