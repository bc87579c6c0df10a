// Runs all checks of the project. With words after it, as in `npm test reviews`, only the tests with one in their path.
import { readdirSync } from 'node:fs';
import { availableParallelism, totalmem } from 'node:os';
import { join } from 'node:path';

import './install.mjs';
import { run } from './command.mjs';
import { runTests } from './testing/runTests.mjs';

const words = process.argv.slice(2);
/** On Windows paths have backslashes, and people may write slashes. */
const plain = (text) => text.toLowerCase().replaceAll('\\', '/');
const isWanted = (path) => words.length === 0 || words.some((word) => plain(path).includes(plain(word)));

const testsIn = (...folders) =>
  folders
    .flatMap((folder) => readdirSync(folder, { recursive: true }).map((name) => join(folder, name)))
    .filter((path) => /\.test\.tsx?$/.test(path))
    .filter(isWanted);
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

/** Runs tests for which these scripts have to make something. */
async function runWith(lines, files, options) {
  const made = await Promise.all(lines.map(make));
  return made.find(({ succeeded }) => !succeeded) ?? runTests(files, options);
}

/** A container may have less than its machine. */
const gigabytes = Math.min(totalmem(), process.constrainedMemory() || Infinity) / 2 ** 30;
/** How many of what eight processors and 14 GB can bear this machine's can. */
const bearable = (lanes) => Math.max(1, Math.floor(lanes * Math.min(availableParallelism() / 8, gigabytes / 14)));

const checks = {
  format: () => run('oxfmt --check'),
  lint: () => run('oxlint -c oxlint.config.mjs --type-aware --deny-warnings'),
  types: () => run('tsc'),
  // Tours of the phone take longest. Browsers wait half of their time, and short files fill what is left.
  rules: () => runTests(tests.rules, { lanes: bearable(4), priority: 10 }),
  flows: () => runWith(['chromium.mjs', 'build.mjs browser'], tests.flows, { lanes: bearable(12), priority: 5 }),
  phone: () => runWith(['build.mjs phone'], phone, { lanes: bearable(6) }),
  gallery: () => runWith(['chromium.mjs', 'build.mjs gallery'], gallery, { lanes: 1 }),
};

const sum = (counts) => Object.values(counts).reduce((all, count) => all + count, 0);

/**
 * Runs one, and answers with its result where it deserves another try: browsers that share a busy machine starve at
 * times. Whoever names tests wants to see how they fail.
 */
async function check(name, earlier) {
  const start = Date.now();
  const { succeeded, output, failedFiles = [], failed, ...result } = await checks[name]();
  const passed = result.passed && { ...earlier?.passed, ...result.passed };
  const areFew = failedFiles.length > 0 && failedFiles.length <= 4;
  const isStarved = name === 'flows' && words.length === 0 && !earlier && areFew;
  const mark = succeeded ? '✓' : isStarved ? '…' : '✗';
  console.log(`${mark} ${name}, ${((Date.now() - start) / 1000).toFixed(1)} s`);
  if (!succeeded) console.log(output);
  if (isStarved) return { failedFiles, passed };
  if (passed) console.log(`${sum(passed)} passed, ${failed} failed`);
  if (!succeeded) process.exitCode = 1;
  return undefined;
}

const wanted = Object.keys(checks).filter((name) => words.length === 0 || tests[name]?.length > 0);
if (wanted.length === 0) {
  console.error(`No test has ${words.join(' or ')} in its path.`);
  process.exitCode = 1;
}
const [starved] = (await Promise.all(wanted.map((name) => check(name)))).filter(Boolean);
if (starved) {
  tests.flows = starved.failedFiles;
  await check('flows', starved);
}
