/*
 * Takes the bell's count through three returns to the screen, the second of which fails to load.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { notificationApi } from '@/core/api/notificationApi';
import { type NotificationPage } from '@/core/api/records/notification';
import { renderHook } from '@/core/testing/renderHook';

import { useUnreadNotificationCount } from './useUnreadNotificationCount';

test('the bell counts anew at each return, and shows nothing where the count is unknown', async (t) => {
  const bell = await renderHook(useUnreadNotificationCount, undefined as string | undefined);
  // No access token means no request, and the count is 0.
  assert.equal(bell.current(), 0);

  const answers = [3, undefined, 2];
  t.mock.method(notificationApi, 'list', async () => {
    const unread_count = answers.shift();
    if (unread_count === undefined) throw new Error('No connection.');
    return { unread_count } as NotificationPage;
  });
  const counts: number[] = [];
  for (let visit = 0; visit < 3; visit += 1) {
    // Leaving and coming back is what makes the hook ask again; the token stays the same after the
    // first visit.
    bell.leave();
    await bell.set('token');
    bell.comeBack();
    await bell.set('token');
    await bell.settle();
    counts.push(bell.current());
  }
  // The failed visit gives 0 and not the 3 from before, and the next one recovers with 2.
  assert.deepEqual(counts, [3, 0, 2]);
});
