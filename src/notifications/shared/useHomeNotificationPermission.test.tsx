/*
 * Counts the permission questions that the simulated phone records while a home screen is
 * disabled, enabled, disabled and enabled again. Each count renders the hook anew, so the memory
 * of having asked starts afresh, while the phone keeps its permission from one count to the next.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { renderHook } from '@/core/testing/renderHook';
import { phone } from '@/platform/simulatedPhone';

import { useHomeNotificationPermission } from './useHomeNotificationPermission';

/** How often the phone asks its user while a home screen waits for its turn, gets it, and is used on. */
async function countQuestions() {
  phone.questions = [];
  const home = await renderHook<boolean, void>(useHomeNotificationPermission, false);
  assert.deepEqual(phone.questions, []);
  // The second `true` runs the effect again on the same screen, where the question must not be
  // repeated.
  for (const isEnabled of [true, false, true]) {
    await home.set(isEnabled);
    await home.settle();
  }
  return phone.questions.length;
}

test('each home screen asks for notifications once, where they can still be allowed', async () => {
  phone.notificationPermission = 'refused on request';
  assert.equal(await countQuestions(), 0, 'not on an emulator');
  phone.isPhysicalDevice = true;
  assert.equal(await countQuestions(), 1);
  assert.equal(await countQuestions(), 1, 'again on a new screen, as it was refused');
  // The question asked in the next count changes the permission, which is why the count after it
  // is 0.
  phone.notificationPermission = 'granted on request';
  assert.equal(await countQuestions(), 1);
  assert.equal(await countQuestions(), 0, 'no more once it is granted');
  phone.notificationPermission = 'refused';
  assert.equal(await countQuestions(), 0, 'nor when it was refused for good');
});
