import assert from 'node:assert/strict';
import { test } from 'node:test';

import { testApp } from '@e2e/testing/testApp';

import { academyGrows } from './academyGrows';

test('a coach finds one of several hundred players, whichever page holds them', async (t) => {
  const { signIn, state, fail, requests } = await testApp(t);
  academyGrows(state, 400);
  const { page, press, sees, fill, scrollTo } = await signIn('coach', '/players');
  // The newest page, in order of the names.
  await sees('Runner 376');

  await fill('Search players', 'runner 007');
  await sees('Runner 007');
  assert.equal(await page.getByRole('button', { name: /^View .* academy history$/ }).count(), 1);
  assert.equal(requests.filter(({ query }) => query.q === 'runner 007').length, 1);
  await fill('Search players', 'nobody at all');
  await sees('No players yet');
  await press('Clear player search');
  await sees('Runner 376');

  await press('Minors');
  await sees('No matching players');
  await press('All types');
  await scrollTo('Runner 400');
  const more = page.getByRole('button', { name: /^LOAD MORE/ });
  const left = Number(/\d+/.exec((await more.textContent()) ?? ''));
  const recover = fail('GET /academies/*/enrollments', 503, 'The server rests.');
  await more.click();
  await sees('The server rests.');
  recover();
  await more.click();
  await sees(`LOAD MORE (${left - 25})`);
});
