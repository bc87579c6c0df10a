/*
 * Drives the Events and My Events lists through signed-in pages, with a new app from testApp for
 * each test. Where a test needs other tournaments, it changes the state before signing in, so that
 * the first load already meets them. Answers are held back or made to fail between presses, to
 * show what the lists do while a request is late or broken.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { testApp } from '@e2e/testing/testApp';

test('a player finds one of hundreds of tournaments, and comes back to the same place', async (t) => {
  const { signIn, state } = await testApp(t);
  const pattern = state.tournaments.find(({ name }) => name === 'Spin City')!;
  // The copies need ids of their own, since the spread would repeat the pattern's id 230 times.
  for (let count = 1; count <= 230; count += 1) {
    state.tournaments.push({ ...pattern, id: state.newId(), name: `Spin City ${count}`, venue: `Hall ${count}` });
  }
  const { page, sees, seesNo, press, fill, scrollTo } = await signIn('player', '/events');
  await sees('Clay before Breakfast');
  await scrollTo('Spin City 60');
  await page.getByText('Spin City 60', { exact: true }).click();
  await page.waitForURL('/tournament/**');
  // Nothing scrolls after the return, so the list itself must still hold the row it was left at.
  await page.goBack();
  await page.waitForURL('/events');
  await sees('Spin City 60');

  await page.getByRole('tab', { name: 'Events' }).last().click();
  await press(/^Cricket$/i);
  await sees(/^Maidan Sixes/);
  await seesNo('Clay before Breakfast');
  // The second press lifts the sport again, as the copies looked for next are not cricket.
  await press(/^Cricket$/i);
  // The words are matched loosely: "230" stands in the name and "Hall 230" in the venue, while
  // order, capitals and extra spaces differ.
  await fill('Find academies or tournaments', ' 230  hall');
  await sees('Spin City 230');
  await seesNo('Clay before Breakfast');
  await press('Clear search');
  await page.getByRole('tab', { name: 'My Events' }).click();
  await seesNo('Clay before Breakfast');
  await sees('Loop and Chop');
  await page.getByRole('button', { name: 'REVIEW ENTRY', exact: true }).click();
  await page.waitForURL('/my-tournament**');
});

test('the tournaments shown are those of the sport that was chosen last', async (t) => {
  const { signIn, hang, fail } = await testApp(t);
  const { page, sees, seesNo, press, goTo } = await signIn('guardian', '/events?sport=Table-Tennis');
  await sees('Spin City');
  // Held before Padel is pressed, the answer is still due when Football is chosen. Once let go, it
  // must not put Padel's doubles among the football cups.
  const answer = hang('GET /tournaments');
  await press(/^Padel$/i);
  await seesNo('Spin City');
  await press(/^Football$/i);
  answer();
  await sees('Baner Night Cup');
  await seesNo('Glass Box Doubles');

  const recover = fail('GET /tournaments/mine', 503, 'The referee is late.');
  await press(/^Padel$/i);
  await sees('The referee is late.');
  await seesNo('Baner Night Cup');
  recover();
  await press('Retry');
  await sees('Glass Box Doubles');
  // The sport in the address replaces Padel, which was pressed before.
  await goTo('/events?sport=cricket');
  await sees(/^Maidan Sixes/);
  assert.equal(await page.getByRole('button', { name: 'Cricket', exact: true }).getAttribute('aria-selected'), 'true');
});

test('without any tournaments both lists say so', async (t) => {
  const { signIn, state } = await testApp(t);
  state.tournaments = [];
  const { page, sees } = await signIn('newcomer', '/events');
  await sees('No tournaments found');
  await page.getByRole('tab', { name: 'My Events' }).click();
  await sees('No joined tournaments');
});

test('the tournaments show whether or not the backend can list the login’s players', async (t) => {
  const { signInAtHome, fail } = await testApp(t);
  const { page, goTo, sees, awaitAnswers } = await signInAtHome('player', '/account-settings');
  await awaitAnswers();
  fail('GET /players/me', 503, 'The players are away.');
  await goTo('/events');
  await sees('Clay before Breakfast');
  await page.getByRole('tab', { name: 'My Events' }).click();
  await sees('Loop and Chop');
});
