import assert from 'node:assert/strict';
import { mock, test } from 'node:test';

import { appSession } from '@/core/session/appSession';
import { sessionOf } from '@/core/session/testing/sessions';
import { renderHook } from '@/core/testing/renderHook';

import { useOtherLogin } from './FreshForm';

let auth = appSession.getState();
mock.method(appSession, 'getState', () => auth);
/** Login 0 is a visitor. */
const signIn = (login: number) => {
  auth = { login, isLoading: false, session: login ? sessionOf('coach') : undefined };
};

test('what was entered stays for the login that its registration begins, and for no other', async () => {
  for (const [isRegistering, from, to, isForgotten] of [
    [false, 0, 1, true],
    [false, 1, 0, true],
    [false, 1, 1, false],
    [true, 0, 1, false],
    [true, 1, 2, false],
    // Who signs out meanwhile may hand the phone on.
    [true, 1, 0, true],
  ] as const) {
    let forgotten = 0;
    signIn(from);
    const { set } = await renderHook(() => useOtherLogin(isRegistering, () => (forgotten += 1)), 'before');
    signIn(to);
    await set('after');
    assert.equal(forgotten, Number(isForgotten), `${from} to ${to}, ${isRegistering ? 'registering' : 'at rest'}`);
  }
});
