/*
 * Checks which listeners a key calls, before and after one of them leaves.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { emitScrollToTop, subscribeScrollToTop } from './scrollToTop';

test('a tab reaches every view registered under its name, and no other', () => {
  const calls: string[] = [];
  const leave = subscribeScrollToTop('home', () => calls.push('first'));
  subscribeScrollToTop('home', () => calls.push('second'));
  subscribeScrollToTop('events', () => calls.push('events'));
  subscribeScrollToTop('', () => calls.push('none'));

  // Both 'home' listeners answer the first call; once `leave` has run, only the second one
  // answers.
  emitScrollToTop('home');
  leave();
  emitScrollToTop('home');
  emitScrollToTop('');
  emitScrollToTop('profile');
  assert.deepEqual(calls, ['first', 'second', 'second']);
});
