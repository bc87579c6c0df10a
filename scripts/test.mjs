// Runs all checks of the project. With words after it, as in `npm test reviews`, only the tests with one in their path.
import { readdirSync } from 'node:fs';
import { join } from 'node:path';

import './install.mjs';
import { run } from './command.mjs';
import { runTests } from './testing/runTests.mjs';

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

/** One after the other, as each keeps all processors busy. */
let lastMade = Promise.resolve();
const make = (line) => (lastMade = lastMade.then(() => run(`node scripts/${line}`)));

async function testBuild(kind, files, options) {
  const made = await Promise.all([make('chromium.mjs'), make(`build.mjs ${kind}`)]);
  const failed = made.find(({ succeeded }) => !succeeded);
  return failed ?? runTests(files, options);
}

const checks = {
  format: () => run('oxfmt --check'),
  lint: () => run('oxlint -c oxlint.config.mjs --type-aware --deny-warnings'),
  types: () => run('tsc'),
  // Tours of the phone take longest. Browsers wait half of their time, and short files fill what is left.
  rules: () => runTests(tests.rules, { lanes: 4, priority: 10 }),
  flows: () => testBuild('browser', tests.flows, { lanes: 12, priority: 5 }),
  phone: () => testBuild('phone', phone, { lanes: 6 }),
  gallery: () => testBuild('gallery', gallery, { lanes: 1 }),
};

/** Browsers that share a busy machine starve at times. A few flows that fail then are tried again when it is idle. */
const FEW = 4;
let starved = [];

async function check(name, again = false) {
  const start = Date.now();
  const { succeeded, output, tally, failedFiles = [] } = await checks[name]();
  const isStarved = name === 'flows' && !again && !succeeded && failedFiles.length <= FEW;
  const mark = succeeded ? '✓' : isStarved ? '…' : '✗';
  console.log(`${mark} ${name}, ${((Date.now() - start) / 1000).toFixed(1)} s`);
  if (!succeeded) console.log(output);
  if (tally && !isStarved) console.log(tally);
  if (isStarved) starved = failedFiles;
  else if (!succeeded) process.exitCode = 1;
}

const wanted = Object.keys(checks).filter((name) => words.length === 0 || tests[name]?.length > 0);
if (wanted.length === 0) {
  console.error(`No test has ${words.join(' or ')} in its path.`);
  process.exitCode = 1;
}
await Promise.all(wanted.map((name) => check(name)));
if (starved.length > 0) {
  tests.flows = starved;
  await check('flows', true);
}
