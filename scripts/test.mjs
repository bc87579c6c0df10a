// Runs all checks of the project. With words after it, as in `npm test reviews`, only the tests with one in their path.
import { readdirSync } from 'node:fs';
import { join } from 'node:path';

import './install.mjs';
import { run } from './command.mjs';

const words = process.argv.slice(2);

const testsIn = (...folders) =>
  folders
    .flatMap((folder) => readdirSync(folder, { recursive: true }).map((name) => join(folder, name)))
    .filter((path) => /\.test\.tsx?$/.test(path))
    .filter((path) => words.length === 0 || words.some((word) => path.includes(word)));
const phone = testsIn(join('e2e', 'phone'));
const gallery = testsIn(join('e2e', 'gallery'));
const tests = {
  rules: testsIn('src', 'backend', 'plugins', 'scripts'),
  flows: testsIn('e2e').filter((path) => ![...phone, ...gallery].includes(path)),
  phone,
  gallery,
};

// It counts for a whole file too, on a machine that may be busy. More files at once would only wait for each other.
const limits = '--test-timeout=600000 --test-concurrency=6';
const node = `node --require tsx/cjs --test ${limits} --test-reporter=./scripts/testing/reporter.mjs`;

/** One after the other, as each keeps all processors busy. */
let lastMade = Promise.resolve();
const make = (line) => (lastMade = lastMade.then(() => run(`node scripts/${line}`)));

async function testBuild(kind, paths) {
  const made = await Promise.all([make('chromium.mjs'), make(`build.mjs ${kind}`)]);
  return made.find(({ succeeded }) => !succeeded) ?? run(`${node} ${paths.join(' ')}`);
}

const checks = {
  format: () => run('oxfmt --check'),
  lint: () => run('oxlint -c oxlint.config.mjs --type-aware --deny-warnings'),
  types: () => run('tsc'),
  rules: () => run(`${node} --require ./scripts/testing/browserModules.cjs ${tests.rules.join(' ')}`),
  flows: () => testBuild('browser', tests.flows),
  phone: () => testBuild('phone', phone),
  gallery: () => testBuild('gallery', gallery),
};

/** Browsers that share a busy machine starve at times. A few flows that fail then are tried again when it is idle. */
const FEW = 4;
let starved = [];
const failedIn = (output) => [...new Set([...output.matchAll(/^✗ (\S+\.test\.ts): /gm)].map(([, path]) => path))];

async function check(name) {
  const start = Date.now();
  const { succeeded, output } = await checks[name]();
  const tally = /^\d+ passed, .*$/m.exec(output)?.[0];
  const isFine = succeeded && !tally?.startsWith('0 ');

  const failed = name === 'flows' && !isFine ? failedIn(output) : [];
  if (failed.length > 0 && failed.length <= FEW) {
    starved = failed;
    console.log(
      `… ${name}, ${((Date.now() - start) / 1000).toFixed(1)} s: ${failed.join(' and ')} once more\n${output}`,
    );
    return;
  }
  console.log(`${isFine ? '✓' : '✗'} ${name}, ${((Date.now() - start) / 1000).toFixed(1)} s`);
  if (!isFine) process.exitCode = 1;
  if (!isFine || tally) console.log(isFine ? tally : output);
}

const wanted = Object.keys(checks).filter((name) => words.length === 0 || tests[name]?.length > 0);
if (wanted.length === 0) {
  console.error(`No test has ${words.join(' or ')} in its path.`);
  process.exitCode = 1;
}
await Promise.all(wanted.map(check));
if (starved.length > 0) {
  const { succeeded, output } = await run(`${node.replace(/concurrency=\d+/, 'concurrency=1')} ${starved.join(' ')}`);
  console.log(`${succeeded ? '✓' : '✗'} flows once more\n${output}`);
  if (!succeeded) process.exitCode = 1;
}
