import assert from 'node:assert/strict';
import { test } from 'node:test';

import { OvertakenError } from '@/core/session/OvertakenError';
import { renderHook } from '@/core/testing/renderHook';

import { useAction } from './useAction';

/** A save that ends when the test says so. */
async function openForm(failsQuietly?: boolean) {
  const saves: { succeed: (id: string) => void; fail: (reason?: Error) => void }[] = [];
  const save = () =>
    new Promise<string>((succeed, fail) => {
      saves.push({ succeed, fail: (reason = new Error('no sentence for people')) => fail(reason) });
    });
  const done: string[] = [];
  const screen = await renderHook(
    () => useAction(save, { failure: 'Unable to save.', failsQuietly, onDone: (id) => done.push(id) }),
    undefined,
  );
  return { ...screen, saves, done };
}

test('a second press does nothing until the first has ended', async () => {
  const { current, settle, saves, done } = await openForm();
  await settle(() => {
    void current().run();
    void current().run();
  });
  assert.deepEqual([saves.length, current().isRunning], [1, true]);
  await settle(() => saves[0]!.fail());
  assert.deepEqual([current().isRunning, current().error], [false, 'Unable to save.']);

  await settle(() => void current().run());
  assert.equal(current().error, undefined);
  await settle(() => saves[1]!.succeed('a'));
  assert.deepEqual(done, ['a']);
});

test('a failure that matters on its own screen alone is told nowhere else', async () => {
  const { current, settle, saves, leave } = await openForm(true);
  await settle(() => void current().run());
  leave();
  await settle(() => saves[0]!.fail());
  assert.equal(document.querySelector('[role=alertdialog]'), null);
});

test('whoever has left the screen is not moved on, but hears of a failure', async () => {
  const { current, settle, saves, done, leave } = await openForm();
  await settle(() => void current().run());
  leave();
  await settle(() => saves[0]!.succeed('a'));
  assert.deepEqual(done, []);

  // Nobody waits for a sign-in any more when somebody else has asked for another.
  await settle(() => void current().run());
  await settle(() => saves[1]!.fail(new OvertakenError()));
  assert.equal(document.querySelector('[role=alertdialog]'), null);

  await settle(() => void current().run());
  await settle(() => saves[2]!.fail());
  assert.equal(document.querySelector('[role=alertdialog]')?.getAttribute('aria-label'), 'Unable to save.');
});
