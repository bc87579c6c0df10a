import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type AppVariant } from '@/core/buildConfig';
import { academyId } from '@backend/seed/academies';
import { type cast } from '@backend/seed/logins';
import { startServer } from '@backend/server';
import { listsIn } from '@e2e/attendance/screens';

import { startAndroidApp } from './androidApp';
import { goTo, signIn } from './tour';

/** Takes the names away from the second record of each list that arrives. */
function loseNames(value: unknown) {
  if (typeof value !== 'object' || !value) return;
  const second = Array.isArray(value) && (value[1] as unknown);
  if (typeof second === 'object' && second) {
    for (const key of Object.keys(second)) if (/(^|_)name$/.test(key)) Object.assign(second, { [key]: null });
  }
  Object.values(value).forEach(loseNames);
}

const academy = `/academy/${academyId('monsoon')}`;

/** After each screen, what stands there although one record is broken. */
const screensOf: [AppVariant, keyof typeof cast, (today: string) => [screen: string, sight: string][]][] = [
  [
    'player',
    'guardian',
    () => [
      ['/home', 'Recommended Academies'],
      ['/search', 'Trending Now'],
      ['/search?query=football', 'Search Results'],
      [academy, 'VIEW ALL REVIEWS'],
      [`/academy-reviews?academyId=${academyId('monsoon')}`, 'REVIEWS'],
    ],
  ],
  [
    'partner',
    'coach',
    (today) => [
      ['/home', 'Next session'],
      ['/players', 'View history'],
      [today, 'This entry can’t be shown.'],
      ['/partner-batches', 'BATCHES'],
    ],
  ],
];

for (const [edition, who, screensOn] of screensOf) {
  test(`a record without a name takes nothing along: ${edition}`, async (t) => {
    const server = await startServer();
    const app = await startAndroidApp({ edition, api: server.addresses.api });
    t.after(server.close);
    t.after(app.stop);
    await app.quiet();
    await signIn(app, who);

    const { fetch } = globalThis;
    t.mock.method(globalThis, 'fetch', async (address: string, request: RequestInit) => {
      const answer = await fetch(address, request);
      if (!answer.headers.get('Content-Type')?.includes('json')) return answer;
      const body: unknown = await answer.json();
      loseNames(body);
      return Response.json(body, { status: answer.status });
    });
    for (const [screen, sight] of screensOn(listsIn(server.state).today)) {
      await goTo(app, screen);
      await app.sees(sight);
      assert.ok(!app.texts().includes('Could not show this screen'), screen);
    }
  });
}
