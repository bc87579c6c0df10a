/*
 * Checks what becomes of a registration when the session changes while the request is on its way.
 * The session state is a variable that the mocked request itself replaces, so the change falls
 * exactly between sending and the check that follows.
 */
import '@/core/testing/renderHook';
import assert from 'node:assert/strict';
import { mock, test } from 'node:test';

import { notificationApi } from '@/core/api/notificationApi';
import { appSession } from '@/core/session/appSession';
import { sessionOf } from '@/core/session/testing/sessions';
import { phone } from '@/platform/simulatedPhone';

import { keepDeviceRegistered } from './keepDeviceRegistered';

test('a device that is registered while its user signs out is taken back, and while a player is chosen it stays', async () => {
  Object.assign(phone, { isPhysicalDevice: true, notificationPermission: 'granted' });
  const session = sessionOf('player');
  for (const [accessToken, after, expected] of [
    ['first', { session: undefined, login: 1 }, ['register first', 'unregister first']],
    ['second', { session, login: 2 }, ['register second', 'unregister second']],
    ['third', { session: { ...session, playerId: 'chosen' }, login: 1 }, ['register third']],
  ] as const) {
    // The access tokens differ from case to case, so a registration remembered from one case can't
    // suppress the next.
    const sent: string[] = [];
    let state = { session, login: 1, isLoading: false } as ReturnType<typeof appSession.getState>;
    mock.method(appSession, 'getState', () => state);
    mock.method(notificationApi, 'unregisterDevice', async (_device: string, token: string) => {
      sent.push(`unregister ${token}`);
    });
    const registered = new Promise<void>((resolve) => {
      mock.method(notificationApi, 'registerDevice', async (_device: object, token: string) => {
        sent.push(`register ${token}`);
        state = { ...state, ...after };
        // `stop` is assigned by now, as the permission is awaited before a device is registered.
        stop();
        resolve();
      });
    });
    const stop = keepDeviceRegistered(accessToken);
    await registered;
    // `registered` resolves inside the request, before the code after it has run; this turn of the
    // event loop gives an unregistration time to be recorded.
    await new Promise(setImmediate);
    assert.deepEqual(sent, expected);
  }
});
