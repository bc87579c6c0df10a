// Runs one test file after the other. Each finds the project's modules and the globals as a process of its own would have
// them, but for what keeps nothing that another file could notice, and takes long to load. A folder `lasting` holds what is
// passed on from one file to the next.
const { resolve, sep } = require('node:path');
const { test, mock } = require('node:test');

const lasting = /node_modules\/(?!react|@tanstack|expo)|\/backend\/(?!.*\.test\.)|\/e2e\/testing\/lasting/;

/** The next file that the parent process has, or nothing. */
const next = () =>
  new Promise((answer) => {
    process.channel.ref();
    process.once('message', (file) => {
      process.channel.unref();
      answer(file);
    });
    process.send({});
  });

function restore(things, before) {
  for (const name of Reflect.ownKeys(things)) if (!Object.hasOwn(before, name)) delete things[name];
  Object.defineProperties(things, before);
}

test('all', async (all) => {
  for (let file = await next(); file; file = await next()) {
    const [globals, settings] = [globalThis, process.env].map(Object.getOwnPropertyDescriptors);
    await all.test(file, async (whole) => {
      require(resolve(file));
      // Its tests run in order, so this one waits for all.
      await whole.test('end', { skip: true });
    });
    mock.reset();
    restore(globalThis, globals);
    restore(process.env, settings);
    for (const path of Object.keys(require.cache))
      if (!lasting.test(path.replaceAll(sep, '/'))) delete require.cache[path];
  }
});
