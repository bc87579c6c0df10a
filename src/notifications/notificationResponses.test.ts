/*
 * Follows presses on notifications from the response to the route they open, with the backend
 * mocked and the handled responses kept in simulated storage. Each press passes through the same
 * entry point, so sharing, remembering, marking as read and answering invitations are tested
 * together. The order of requests is recorded in `calls`.
 */
import '@/platform/testing/browserStorage';
import assert from 'node:assert/strict';
import { beforeEach, mock, test } from 'node:test';

import { authApi } from '@/core/api/authApi';
import { notificationApi } from '@/core/api/notificationApi';
import { type Notification } from '@/core/api/records/notification';
import { type AuthSession } from '@/core/session/authSession';
import { useVirtualTime } from '@/core/testing/virtualTime';
import { type PushResponse, type PushService } from '@/platform/push';
import { readText, writeText } from '@/platform/secureStore';

import { hasHandledNotificationResponse, rememberHandledNotificationResponse } from './handledResponses';
import { consumeNotificationResponse } from './notificationResponses';

const session = { accessToken: 'token', primaryRole: 'player', playerId: 'p' } as AuthSession;
const push = { clearHeldResponse: async () => {} } as PushService;
const history = 'kevrando.player.handled-notification-responses';
const legacy = 'kevrando.player.last-handled-notification-response';

let calls: string[];
let notification: Partial<Notification> | undefined;
beforeEach(async () => {
  calls = [];
  // Without a copy to return, marking as read fails as if offline, though the attempt is still
  // recorded.
  notification = undefined;
  await writeText(history, '[]');
  mock.method(notificationApi, 'markRead', async (id: string) => {
    calls.push(`read ${id}`);
    if (!notification) throw new Error('offline');
    return notification;
  });
  mock.method(authApi, 'acceptStaffInviteFromNotification', async (id: string) => {
    calls.push(`accept ${id}`);
    if (id === 'expired') throw new Error('expired');
    return { academy_id: 'a/1' };
  });
  mock.method(authApi, 'getStaffInviteDetails', async () => ({ status: 'expired' }));
  mock.method(authApi, 'declineStaffInviteFromNotification', async (id: string) => void calls.push(`decline ${id}`));
});

const press = (data: PushResponse['data'], actionId = 'press', requestId?: string) =>
  consumeNotificationResponse({ data, actionId, requestId }, push, session);

test('a press is acted on once, however often the phone reports it', async () => {
  const data = { notificationId: 'n', notificationType: 'announcement', url: '/announcement/1' };
  // Both presses have the key 'n:press', so the second shares the promise of the first; the later
  // one finds the key remembered and opens nothing.
  assert.deepEqual(await Promise.all([press(data), press(data)]), ['/announcement/1', '/announcement/1']);
  assert.equal(await press(data), undefined);
  assert.deepEqual(calls, ['read n']);
  assert.equal(await press(data, 'other button'), '/announcement/1');
  // With neither a notification id nor a request id there is no key, so nothing is remembered and
  // the repeated press opens the screen again.
  for (const _time of [1, 2]) assert.equal(await press({ url: '/my-plan' }), '/my-plan');
  assert.equal(await press({ notificationType: 'x', url: '/my-plan' }, 'press', 'request'), '/my-plan');
  assert.equal(await press({ notificationType: 'x', url: '/my-plan' }, 'press', 'request'), undefined);
});

test("the backend's copy decides where a message leads that says too little", async () => {
  const data = { notificationId: 'n', url: '/my-plan' };
  // Without a type the backend is asked first; as that fails here, the message's own address is
  // used.
  assert.equal(await press(data), '/my-plan');
  notification = { notification_type: 'attendance_marked', enrollment_id: 'e' };
  // An address that isn't text is ignored. The enrollment comes from the backend's copy, the
  // player from the session.
  assert.equal(await press({ notificationId: 'm', url: 7 }), '/history?playerId=p&enrollmentId=e');
});

test('nobody waits for long until a press opens something', async (t) => {
  const { pass } = useVirtualTime(t);
  mock.method(notificationApi, 'markRead', () => new Promise(() => {}));
  const opened = press({ notificationId: 'slow', url: '/my-plan' });
  await pass(2000);
  // The press is listed first, so it wins if it has settled; otherwise 'nothing' does.
  assert.equal(await Promise.race([opened, Promise.resolve('nothing')]), '/my-plan');
});

test('an invitation to the staff is answered by its buttons', async () => {
  const invite = (relatedEntityId: string) => ({
    notificationId: relatedEntityId,
    relatedEntityType: 'staff_invitation',
    relatedEntityId,
  });
  // Marking as read fails here, yet the route still reports success: the answer counts without it.
  // The slash in 'a/1' has to be encoded.
  assert.equal(await press(invite('i'), 'acceptstaffinvite'), '/notifications?acceptedStaffAcademyId=a%2F1');
  assert.equal(await press(invite('j'), 'declinestaffinvite'), '/notifications?staffInviteDeclined=1');
  assert.equal(await press(invite('expired'), 'acceptstaffinvite'), '/notifications?staffInviteResponseError=1');
  // A button press that names no invitation is treated like a press on the notification itself.
  assert.equal(await press({ notificationId: 'k' }, 'acceptstaffinvite'), '/notifications');
  notification = {};
  mock.method(authApi, 'getStaffInviteDetails', async () => ({ status: 'accepted' }));
  // Accepting fails again, but the invitation's details now say 'accepted', so it counts as done,
  // with the academy taken from the message. A new notification id is needed because the key of
  // the earlier press is already remembered.
  const lost = { ...invite('expired'), notificationId: 'lost', academyId: 'b' };
  assert.equal(await press(lost, 'acceptstaffinvite'), '/notifications?acceptedStaffAcademyId=b');
  assert.deepEqual(calls.slice(0, 5), ['accept i', 'read i', 'decline j', 'read j', 'accept expired']);
});

test('the last 64 responses are remembered, and the one of an earlier version', async () => {
  await writeText(history, 'no list');
  await writeText(legacy, 'old');
  assert.ok(await hasHandledNotificationResponse('old'));
  // Started without waiting, so none of these writes may overwrite another. Together with 'old'
  // they make exactly 64.
  for (let count = 1; count <= 63; count += 1) void rememberHandledNotificationResponse(`${count}`);
  assert.ok(await hasHandledNotificationResponse('old'));
  assert.equal(await readText(legacy), undefined);
  await rememberHandledNotificationResponse('64');
  // The 65th entry pushes out the oldest, while '1' stays.
  assert.ok(!(await hasHandledNotificationResponse('old')));
  assert.ok(await hasHandledNotificationResponse('1'));
});
