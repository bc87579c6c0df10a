import { relative } from 'node:path';
import { inspect } from 'node:util';

/** Tells how many tests passed and failed, and for each failure why, and what its file had printed until then. */
export default async function* reporter(events) {
  const printed = {};
  let passed = 0;
  let failed = 0;

  for await (const { type, data } of events) {
    const { file, name, details } = data;
    // Node takes a file without a test for a test that passed.
    const isEmptyFile = type === 'test:pass' && name === file;

    if (type === 'test:stdout' || type === 'test:stderr') {
      printed[file] = (printed[file] ?? '') + data.message;
    } else if (isEmptyFile || (type === 'test:fail' && details.error.failureType !== 'subtestsFailed')) {
      failed += 1;
      process.exitCode = 1;
      const reason = isEmptyFile ? 'There is no test in this file.' : inspect(details.error.cause);
      yield `\n✗ ${relative('', file)}: ${name === file ? 'the file' : name}\n${printed[file] ?? ''}${reason}\n`;
      delete printed[file];
    } else if (type === 'test:pass' && details.type !== 'suite' && !data.skip && !data.todo) {
      passed += 1;
    }
  }
  yield `\n${passed} passed, ${failed} failed\n`;
}
