import assert from 'node:assert/strict';
import { test } from 'node:test';

import { academyId } from '@backend/seed/academies';
import { testApp } from '@e2e/testing/testApp';

const reviewsOf = (academy: Parameters<typeof academyId>[0], more = '') =>
  `/academy-reviews?academyId=${academyId(academy)}${more}`;

test('a visitor reads what players say of an academy', async (t) => {
  const { open, requests } = await testApp(t, { startsAt: '2026-03-05T10:00:00+05:30' });
  const visitor = await open('player', reviewsOf('nightShuttle'));
  for (const text of [
    'Night Shuttle Badminton',
    '4.3',
    '3 reviews',
    'Sneha Gowda',
    '03 Mar 2026',
    'No comment added.',
  ]) {
    await visitor.sees(text);
  }
  const asked = requests.map(({ path, query, login }) => [path.split('/').at(-1), query, login]);
  // Both leave at once.
  assert.deepEqual(
    new Set(asked),
    new Set([
      [academyId('nightShuttle'), {}, undefined],
      ['ratings', { limit: '100' }, undefined],
    ]),
  );
});

test('reviews that are slow, out of reach or absent say so, and a pull brings the newest', async (t) => {
  const { open, fail, hang, state } = await testApp(t);
  const answer = hang('GET /academies/*/ratings');
  const visitor = await open('player', reviewsOf('monsoon', '&academyName=Monsoon'));
  await visitor.page.getByRole('progressbar', { name: 'Loading content' }).waitFor();
  await visitor.sees('0 reviews');
  answer();
  await visitor.sees('24 reviews');

  const recover = fail('GET /academies/*/ratings', 503, 'The reviews are being counted.');
  await visitor.pullToRefresh();
  await visitor.sees('The reviews are being counted.');
  await visitor.sees('24 reviews');
  recover();
  state.ratings = [];
  await visitor.press('Try again');
  await visitor.sees('No reviews yet');
});

test('a player who may rate gets to the rating and back', async (t) => {
  const { signIn, tolerate } = await testApp(t);
  tolerate('status of 404');
  const player = await signIn(
    'player',
    reviewsOf('monsoon', '&canRate=true&enrollmentId=e1&playerId=p1&planName=Gold'),
  );
  await player.press(/Rate this academy/);
  await player.page.waitForURL(/\/academy-rating\?.*enrollmentId=e1.*planName=Gold/);
  await player.press('Go back');
  await player.sees('24 reviews');
  await player.press('Go back');
  await player.page.waitForURL('/home');
});

test('without an academy there is nothing to ask for', async (t) => {
  const { open, requests } = await testApp(t);
  const visitor = await open('player', '/academy-reviews');
  await visitor.sees('Missing academy');
  assert.deepEqual(requests, []);
});

test('who may not rate after all is led on, not left with a dead button', async (t) => {
  const { open } = await testApp(t);
  const visitor = await open('player', reviewsOf('monsoon', '&canRate=true&enrollmentId=e1&playerId=p1'));
  await visitor.press(/Rate this academy/);
  await visitor.page.waitForURL('/welcome');
});
