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

// It counts for a whole file too, on a machine that may be busy.
const patience = '--test-timeout=300000';
const node = `node --import tsx --test ${patience} --test-reporter=./scripts/testing/reporter.mjs`;

async function followedBy(first, line) {
  const result = await first;
  return result.succeeded ? run(line) : result;
}

let browser;
const unpackBrowser = () => (browser ??= run('node scripts/chromium.mjs'));
const inBrowser = (build, paths) => followedBy(followedBy(unpackBrowser(), build), `${node} ${paths.join(' ')}`);

const checks = {
  format: () => run('oxfmt --check'),
  lint: () => run('oxlint -c oxlint.config.mjs --type-aware --deny-warnings'),
  types: () => run('tsc'),
  rules: () => run(`${node} --import ./scripts/testing/browserModules.cjs ${tests.rules.join(' ')}`),
  flows: () => inBrowser('node scripts/build.mjs', tests.flows),
  gallery: () => inBrowser('node scripts/build.mjs gallery', gallery),
  phone: () => followedBy(run('node scripts/build.mjs phone'), `${node} ${phone.join(' ')}`),
};

async function check(name) {
  const start = Date.now();
  const { succeeded, output } = await checks[name]();
  const tally = /^\d+ passed, .*$/m.exec(output)?.[0];
  const isFine = succeeded && !tally?.startsWith('0 ');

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
