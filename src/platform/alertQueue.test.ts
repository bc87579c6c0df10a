/*
 * Checks the order in which `createAlerts` opens alerts, with an `open` that notes each title and
 * keeps its resolver, so that the test itself decides when a button is pressed.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { setImmediate as settle } from 'node:timers/promises';

import { type AlertButton, createAlerts } from './alertQueue';

test('alerts wait for each other, and those that an action shows for all before', async () => {
  const shown: string[] = [];
  const presses: ((button: AlertButton) => void)[] = [];
  const showAlert = createAlerts(({ title }) => {
    shown.push(title);
    return new Promise((press) => presses.push(press));
  });

  const more = { text: 'More', onPress: () => showAlert('Third') };
  showAlert('First', undefined, [more]);
  showAlert('Second');
  await settle();
  assert.deepEqual(shown, ['First']);
  presses[0]!(more);
  // A promise resolves only once, so this second press neither runs the action again nor asks for
  // another "Third".
  presses[0]!(more);
  await settle();
  assert.deepEqual(shown, ['First', 'Second']);
  presses[1]!({ text: 'OK' });
  await settle();
  assert.deepEqual(shown, ['First', 'Second', 'Third']);
});
