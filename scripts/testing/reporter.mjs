import { inspect } from 'node:util';

/** Where the test stands that is a file: in the one that is the process, around those of the file. */
const FILE = 1;

/** Tells the parent process how each test has ended. */
export default async function* reporter(events) {
  let file;
  let tests = 0;
  for await (const { type, data } of events) {
    const { name, nesting, details } = data;
    const isFile = nesting === FILE;

    if (type === 'test:start' && isFile) {
      file = name;
      tests = 0;
    } else if (type === 'test:fail' && details.error.failureType !== 'subtestsFailed') {
      process.send({ file, failed: isFile ? 'the file' : name, reason: inspect(details.error.cause) });
    } else if (type === 'test:pass' && isFile && tests === 0) {
      process.send({ file, failed: 'the file', reason: 'There is no test in it.' });
    } else if (type === 'test:pass' && nesting > FILE && details.type !== 'suite' && !data.skip && !data.todo) {
      tests += 1;
      process.send({ file, passed: name });
    }
  }
  yield '';
}
