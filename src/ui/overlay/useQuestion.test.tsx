/*
 * Answers a question in several ways and looks at the props of the dialog that it draws. askAbout
 * opens it for one player, and each confirmation that gets through leaves an entry in a list, with
 * the function that settles its promise. So a test can look at the dialog before, during and after
 * the work.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { renderHook } from '@/core/testing/renderHook';

import { type Question, useQuestion } from './useQuestion';

/** Asks about one player after another; what is done ends when the test says so. */
async function askAbout(player: string, options?: Partial<Question>) {
  const done: { player: string; end: (isDone: boolean) => void }[] = [];
  const remove = (name: string) => new Promise((end) => done.push({ player: name, end }));
  const { current, settle } = await renderHook(
    () =>
      useQuestion((name: string) => ({
        title: `Remove ${name}?`,
        confirmLabel: 'Remove',
        onConfirm: () => remove(name),
        ...options,
      })),
    undefined,
  );
  await settle(() => current().ask(player));
  // Read anew each time, because the handlers of an earlier render still hold the isRunning of
  // that render.
  const dialog = () => current().element!.props;
  const confirm = () => settle(() => dialog().onConfirm());
  return { settle, dialog, confirm, done };
}

test('a question closes before something is done about what it was asked about', async () => {
  const { dialog, confirm, done } = await askAbout('Zoya');
  assert.deepEqual([dialog().visible, dialog().title], [true, 'Remove Zoya?']);
  await confirm();
  assert.deepEqual([dialog().visible, done.map(({ player }) => player)], [false, ['Zoya']]);
});

test('with words for it, a question stays while something is done, and takes no other answer', async () => {
  const { settle, dialog, confirm, done } = await askAbout('Zoya', { runningLabel: 'Removing' });
  await confirm();
  await confirm();
  await settle(() => dialog().onCancel());
  // The second confirm and the cancel both met isRunning, so a single removal was started.
  assert.deepEqual([dialog().visible, dialog().confirmLabel, done.length], [true, 'Removing', 1]);
  // Without staysOnFailure, even an answer of false closes the question.
  await settle(() => done[0]!.end(false));
  assert.equal(dialog().visible, false);
});

test('a question that is there for another try closes after a success alone', async () => {
  const { settle, dialog, confirm, done } = await askAbout('Zoya', { runningLabel: 'Removing', staysOnFailure: true });
  await confirm();
  await settle(() => done[0]!.end(false));
  assert.deepEqual([dialog().visible, dialog().confirmLabel], [true, 'Remove']);
  // isRunning is off again, so this starts a second removal.
  await confirm();
  await settle(() => done[1]!.end(true));
  assert.equal(dialog().visible, false);
});
