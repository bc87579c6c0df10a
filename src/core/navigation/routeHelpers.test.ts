import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type ImperativeRouter } from 'expo-router';

import { navigateBack, popRoute } from './routeHelpers';

/** A router that notes what it was asked for, with or without a screen to go back to. */
function routerWith({ previous }: { previous: boolean }) {
  const calls: unknown[][] = [];
  const note = (name: string) => (route?: unknown) => calls.push([name, route]);
  const router = {
    canGoBack: () => previous,
    back: () => calls.push(['back']),
    dismissTo: note('dismissTo'),
    replace: note('replace'),
    // Not recorded, because popToRoute calls it right after dismissTo and each case expects a
    // single call.
    navigate: () => undefined,
  };
  return { calls, router: router as unknown as ImperativeRouter };
}

test('leaving a screen goes back, else to where it was opened from, else to its fallback', () => {
  const academy = { pathname: '/academy/[id]', params: { id: '42' } } as const;
  // A `from` goes through dismissTo, the fallback through replace. '/partner-staff' needs approved
  // access, so its destination changes to '/welcome' but the method stays.
  for (const [previous, from, expected] of [
    [true, academy, ['back']],
    [false, academy, ['dismissTo', '/academy/42']],
    [false, '/partner-staff', ['dismissTo', '/welcome']],
    [false, undefined, ['replace', '/academy-reviews']],
  ] as const) {
    const { router, calls } = routerWith({ previous });
    navigateBack(router, from, '/academy-reviews');
    assert.deepEqual(calls, [expected]);
  }
});

test('a fallback that is closed to the user gives way to the start route', () => {
  const { router, calls } = routerWith({ previous: false });
  navigateBack(router, undefined, '/(player)/home');
  assert.deepEqual(calls, [['replace', '/welcome']]);
});

// popRoute asks canGoBack first, so the false comes without any call to the router.
test('going back at the bottom of the stack does nothing, and says so', () => {
  const { router, calls } = routerWith({ previous: false });
  assert.equal(popRoute(router), false);
  assert.deepEqual(calls, []);
});
