import { inspect } from 'node:util';

/** Where the test stands that is a file: in the one that is the process, around those of the file. */
const FILE = 1;

/** What is said at the end of a test that failed after its own. */
const LATE = /^Error: Test (hook )?"(?<name>.*)" at (?<file>\S+):\d+:\d+ generated asynchronous activity/;

/** Tells the parent process how each test has ended. */
export default async function* reporter(events) {
  let file;
  let tests = 0;
  for await (const { type, data } of events) {
    const { name, nesting, details } = data;
    const isFile = nesting === FILE;
    const late = type === 'test:diagnostic' && LATE.exec(data.message)?.groups;

    if (late) {
      process.send({ file: late.file, failed: late.name, reason: data.message, isLate: true });
    } else if (type === 'test:start' && isFile) {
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
