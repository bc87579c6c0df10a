import { fork } from 'node:child_process';
import { statSync } from 'node:fs';
import { setPriority } from 'node:os';

/** In ms: for a file on a machine that may be busy, and for what goes on after the last one. */
const PATIENCE = 600_000;
const AFTERLIFE = 20_000;

/**
 * Runs test files in as many processes side by side as there are lanes, each of which takes the next file when it has
 * ended one. Answers as `run` does, with the files in which something failed, and how many tests of each file passed.
 */
export async function runTests(files, { lanes, priority = 0 }) {
  // The longest first: nobody should have to wait for it at the end. The few lines of a tour visit every screen.
  const length = (file) => (file.includes('tours') ? 1e9 : statSync(file).size);
  const left = files.toSorted((one, other) => length(other) - length(one));
  const failedFiles = new Set();
  const passed = Object.fromEntries(files.map((file) => [file, 0]));
  let output = '';
  let failed = 0;

  const startLane = () =>
    new Promise((end) => {
      const lane = fork('scripts/testing/lane.cjs', {
        execArgv: [
          '--disable-warning=ExperimentalWarning',
          '--require=tsx/cjs',
          '--require=./scripts/testing/browserModules.cjs',
          '--test-reporter=./scripts/testing/reporter.mjs',
        ],
        // The academies' own, on every machine.
        env: { ...process.env, TZ: 'Asia/Kolkata' },
        stdio: ['ignore', 'pipe', 'pipe', 'ipc'],
      });
      setPriority(lane.pid, priority);

      let printed = '';
      for (const stream of [lane.stdout, lane.stderr]) stream.on('data', (text) => (printed += text));
      let hasFailed = false;
      const fail = (file, name, reason, suspects = [file]) => {
        failed += 1;
        hasFailed = true;
        for (const suspect of suspects) failedFiles.add(suspect);
        output += `\n✗ ${file}: ${name}\n${printed}${reason}\n`;
        printed = '';
      };

      const ended = [];
      let file;
      let limit;
      const giveNext = () => {
        clearTimeout(limit);
        if (file) ended.push(file);
        file = left.shift();
        limit = setTimeout(() => lane.kill('SIGKILL'), file ? PATIENCE : AFTERLIFE);
        lane.send(file ?? '');
      };
      lane.on('message', (news) => {
        // What fails late in the backend is put down to the first test that has asked it, whichever has caused it.
        if (news.failed) fail(news.file, news.failed, news.reason, news.isLate && ended);
        else if (news.passed) passed[news.file] += 1;
        else giveNext();
      });
      lane.on('close', (code, signal) => {
        clearTimeout(limit);
        // One that couldn't even begin would leave all files to others, which can't either.
        const broken = file ?? (ended.length === 0 && left.shift());
        if (broken) fail(broken, 'the process', lane.killed ? 'It took too long.' : `It ended with ${signal ?? code}.`);
        else if ((signal ?? code) && !hasFailed) {
          for (const one of ended)
            fail(one, 'the process', 'This test, or one before or after it, left something behind.');
        }
        end();
      });
    });

  const runLane = async () => {
    // Another takes the place of one that has broken down.
    while (left.length > 0) await startLane();
  };
  await Promise.all(Array.from({ length: Math.min(lanes, files.length) }, runLane));
  return { succeeded: failed === 0, output, failedFiles: [...failedFiles], passed, failed };
}
