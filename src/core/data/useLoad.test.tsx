import assert from 'node:assert/strict';
import { mock, test } from 'node:test';

import { ApiError } from '@/core/api/client';
import { appSession } from '@/core/session/appSession';
import { type AuthSession } from '@/core/session/authSession';
import { renderHook } from '@/core/testing/renderHook';

import { useLoad } from './useLoad';

/** An operation whose answers the test gives when it wants to. */
function slowly() {
  const calls: { args: unknown[]; answer: (text: string) => void; fail: (reason: unknown) => void }[] = [];
  const operation = (...args: unknown[]) =>
    new Promise<string>((answer, fail) => {
      calls.push({ args, answer, fail });
    });
  return { calls, operation };
}

let auth = appSession.getState();
mock.method(appSession, 'getState', () => auth);
const signIn = (login: number, accessToken: string) => {
  auth = { login, isLoading: false, session: { accessToken } as AuthSession };
};

type Input = { args: unknown[]; when?: boolean; accepts?: (known: string) => boolean };

async function open(input: Input, { calls, operation } = slowly()) {
  const screen = await renderHook(
    ({ args, ...options }: Input) => useLoad(operation, args, { ...options, failure: 'Unable to load.' }),
    input,
  );
  const shown = () => {
    const { data, isLoading, error } = screen.current();
    return [isLoading ? 'loading' : 'ready', data, error];
  };
  return { ...screen, calls, shown };
}

test('an id brings data of its own, options keep the old until the new is there', async () => {
  const { calls, shown, set, settle, answers } = await open({ args: ['a', { q: '' }] });
  assert.equal(answers[0]!.isLoading, true);
  await settle(() => calls[0]!.answer('all of a'));
  assert.deepEqual(shown(), ['ready', 'all of a', undefined]);

  await set({ args: ['a', { q: 'x' }] });
  assert.deepEqual(shown(), ['loading', 'all of a', undefined]);
  await settle(() => calls[1]!.fail(new ApiError('Too many requests.', 429)));
  assert.deepEqual(shown(), ['ready', 'all of a', 'Too many requests.']);

  await set({ args: ['b', { q: 'x' }] });
  assert.deepEqual(shown(), ['loading', undefined, undefined]);
  await settle(() => calls[2]!.fail(new TypeError('no sentence for people')));
  assert.deepEqual(shown(), ['ready', undefined, 'Unable to load.']);
});

test('a renewed token reloads nothing; another login starts with nothing', async () => {
  signIn(1, 'token-1');
  const { calls, shown, set, settle, current } = await open({ args: ['token-1'] });
  await settle(() => calls[0]!.answer('mine'));

  signIn(1, 'token-2');
  await set({ args: ['token-2'] });
  assert.deepEqual([calls.length, ...shown()], [1, 'ready', 'mine', undefined]);
  void current().reload();
  await settle(() => calls[1]!.answer('still mine'));
  assert.deepEqual(calls[1]!.args, ['token-2']);

  signIn(2, 'token-3');
  await set({ args: ['token-3'] });
  assert.deepEqual(shown(), ['loading', undefined, undefined]);
});

test('an answer that was overtaken changes nothing', async () => {
  const { calls, shown, settle, current } = await open({ args: ['a'] });
  await settle(() => void current().reload());
  await settle(() => calls[1]!.answer('new'));
  await settle(() => calls[0]!.answer('old'));
  assert.deepEqual(shown(), ['ready', 'new', undefined]);

  await settle(() => void current().reload());
  await settle(() => current().put('saved'));
  await settle(() => calls[2]!.answer('before saving'));
  assert.deepEqual(shown(), ['loading', 'saved', undefined]);
  await settle(() => calls[3]!.answer('after saving'));
  assert.deepEqual(shown(), ['ready', 'after saving', undefined]);
});

test('a screen that is returned to loads again and shows what it had', async () => {
  const { calls, shown, set, settle } = await open({ args: ['a'], when: false });
  assert.deepEqual([calls.length, ...shown()], [0, 'ready', undefined, undefined]);
  await set({ args: ['a'], when: true });
  await settle(() => calls[0]!.answer('first'));
  await set({ args: ['a'], when: false });
  await set({ args: ['a'], when: true });
  assert.deepEqual([calls.length, ...shown()], [2, 'loading', 'first', undefined]);
});

test('who comes back gets what is true by now, not an answer that was asked for before', async () => {
  const { calls, shown, set, settle } = await open({ args: ['a'], when: true });
  await set({ args: ['a'], when: false });
  await set({ args: ['a'], when: true });
  await settle(() => calls[0]!.answer('of the first visit'));
  assert.deepEqual(shown(), ['loading', undefined, undefined]);
  await settle(() => calls[1]!.answer('of the second'));
  assert.deepEqual(shown(), ['ready', 'of the second', undefined]);
});

test('a screen begins with what another one knows of the same, if that will do', async () => {
  const shared = slowly();
  const list = await open({ args: ['a'] }, shared);
  await list.settle(() => shared.calls[0]!.answer('all of a'));
  const beginning = async (args: string[], accepts?: Input['accepts']) =>
    (await open({ args, accepts }, shared)).shown();
  assert.deepEqual(await beginning(['a']), ['loading', undefined, undefined]);
  assert.deepEqual(await beginning(['a'], (known) => known.includes('b')), ['loading', undefined, undefined]);
  assert.deepEqual(await beginning(['b'], () => true), ['loading', undefined, undefined]);

  const { shown, settle, set } = await open({ args: ['a'], accepts: () => true }, shared);
  assert.deepEqual(shown(), ['loading', 'all of a', undefined]);
  await settle(() => shared.calls.at(-1)!.fail(new ApiError('Too many requests.', 429)));
  assert.deepEqual(shown(), ['ready', 'all of a', 'Too many requests.']);
  await set({ args: ['b'], accepts: () => true });
  assert.deepEqual(shown(), ['loading', undefined, undefined]);
});
