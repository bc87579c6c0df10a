import { fork } from 'node:child_process';
import { statSync } from 'node:fs';
import { setPriority } from 'node:os';

/** For a file, on a machine that may be busy. */
const MINUTES = 10;

/**
 * Runs test files in as many processes side by side as there are lanes, each of which takes the next file when it has
 * ended one. Answers as `run` does, with a tally and the files in which something failed.
 */
export async function runTests(files, { lanes, setup = [], priority = 0 }) {
  // The longest first: nobody should have to wait for it at the end.
  const left = files.toSorted((one, other) => statSync(other).size - statSync(one).size);
  const failedFiles = new Set();
  let output = '';
  let passed = 0;
  let failed = 0;

  const runLane = () =>
    new Promise((end) => {
      const lane = fork('scripts/testing/lane.cjs', {
        execArgv: [
          '--disable-warning=ExperimentalWarning',
          ...['tsx/cjs', ...setup].flatMap((module) => ['--require', module]),
          '--test-reporter=./scripts/testing/reporter.mjs',
        ],
        stdio: ['ignore', 'pipe', 'pipe', 'ipc'],
      });
      setPriority(lane.pid, priority);

      let printed = '';
      for (const stream of [lane.stdout, lane.stderr]) stream.on('data', (text) => (printed += text));
      const fail = (file, name, reason) => {
        failed += 1;
        failedFiles.add(file);
        output += `\n✗ ${file}: ${name}\n${printed}${reason}\n`;
        printed = '';
      };

      let file;
      let limit;
      const giveNext = () => {
        clearTimeout(limit);
        limit = setTimeout(() => lane.kill('SIGKILL'), MINUTES * 60_000);
        file = left.shift();
        lane.send(file ?? '');
      };
      lane.on('message', (news) => {
        if (news.failed) fail(news.file, news.failed, news.reason);
        else if (news.passed) passed += 1;
        else giveNext();
      });
      lane.on('close', (code, signal) => {
        clearTimeout(limit);
        // It ends by itself once nothing is left to do.
        if (file || signal) fail(file ?? 'after all files', 'the process', `It ended with ${signal ?? code}.`);
        end();
      });
    });

  await Promise.all(Array.from({ length: Math.min(lanes, files.length) }, runLane));
  return {
    succeeded: failed === 0,
    output,
    failedFiles: [...failedFiles],
    tally: `${passed} passed, ${failed} failed`,
  };
}
