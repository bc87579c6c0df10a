import assert from 'node:assert/strict';
import { test } from 'node:test';

import { academyId } from '@backend/seed/academies';
import { testApp } from '@e2e/testing/testApp';

const baner = { latitude: 18.56, longitude: 73.79 };
const cards = /^(?!View|Select|Show|Search|Clear).*(VERIFIED)/;

test('the home shows what is near, sport by sport, and each part fails alone', async (t) => {
  const { signIn, fail, requests } = await testApp(t, { phone: { position: baner }, omitsNulls: true });
  const player = await signIn('guardian');
  await player.sees('350 m away');
  await player.sees('Baner Night Cup');
  await player.sees('Friday starts at six');
  const home = requests.filter(({ path }) => path === '/academies/home').map(({ query }) => query.latitude);
  assert.deepEqual(home, ['18.56']);

  const recover = fail('GET /tournaments', 500, 'No tournaments today.');
  await player.press('Select Badminton');
  await player.sees('Recommended Badminton Academies');
  await player.sees('498 km away');
  await player.sees('No tournaments today.');
  recover();
  await player.press('Try again');
  await player.sees('Midnight Doubles');
  await player.press('Select Hockey');
  await player.sees('No Hockey academies live yet');
  await player.press('Clear Hockey filter');
  await player.page.getByRole('button', { name: cards }).first().click();
  await player.page.waitForURL(`/academy/${academyId('monsoon')}**`);
});

test('without a position the home says why, and takes it up when the user returns from the settings', async (t) => {
  const { signIn, requests } = await testApp(t, { phone: { position: baner, locationPermission: 'refused' } });
  const player = await signIn('player');
  await player.sees('Location permission is blocked');
  await player.sees('Monsoon Football Academy');
  await player.seesNo('350 m away');
  await player.press('Open Kevrando location settings');
  assert.deepEqual(await player.page.evaluate('phone.openedLinks'), ['app-settings:']);
  await player.page.evaluate(`
    phone.locationPermission = 'granted';
    phone.position = new Promise((resolve) => { phone.arrive = resolve; });
    phone.returnToForeground();
  `);
  await player.sees('Finding your location...');
  // It holds its place until there is something new to say, so that the page doesn't jump.
  await player.sees('Location permission is blocked');
  await player.page.evaluate(`phone.arrive(${JSON.stringify(baner)})`);
  await player.sees('350 m away');
  await player.seesNo('Location permission is blocked');
  assert.ok(requests.some(({ query }) => query.latitude === '18.56'));
});

test('a sport chosen while the phone looks for its place is loading, not without academies', async (t) => {
  const { signIn } = await testApp(t, { phone: { position: baner } });
  const player = await signIn('player');
  await player.sees('350 m away');
  await player.page.evaluate(`
    phone.lastPosition = undefined;
    phone.position = new Promise((resolve) => { phone.arrive = resolve; });
    phone.returnToForeground();
  `);
  await player.press('Select Badminton');
  await player.sees('Midnight Doubles');
  await player.page.getByRole('progressbar').waitFor();
  await player.page.evaluate(`phone.arrive(${JSON.stringify(baner)})`);
  await player.sees('498 km away');
});

test('the search finds academies and tournaments, also when the server answers out of order', async (t) => {
  const { signIn, delay, requests } = await testApp(t, { phone: { position: baner } });
  const player = await signIn('player', '/search');
  await player.sees('Trending Now');
  const field = 'Search academies or tournaments';
  const recover = delay('GET /academies', 900);
  await player.fill(field, 'swim');
  await player.page.waitForTimeout(400);
  recover();
  await player.fill(field, 'Badminton ');
  await player.sees('Search Results');
  await player.sees('Midnight Doubles');
  await player.page.waitForTimeout(700);
  await player.seesNo('Blue Lane Swim School');
  await player.page.keyboard.press('Enter');
  await player.page.getByRole('tab', { name: 'ACADEMIES' }).click();
  await player.seesNo('Midnight Doubles');
  await player.fill(field, 'curling');
  await player.sees('No results found');
  assert.ok(requests.some(({ query }) => query.q === 'curling'));
  await player.press('Clear search text');
  await player.page.getByRole('button', { name: 'Badminton', exact: true }).click();
  await player.sees('Night Shuttle Badminton');
});

test('the search goes through hundreds of tournaments, and on where a page was missing', async (t) => {
  const { signIn, state, fail } = await testApp(t);
  const pattern = state.tournaments.find(({ name }) => name === 'Spin City')!;
  for (let count = 1; count <= 230; count += 1) {
    state.tournaments.push({ ...pattern, id: state.newId(), name: `Cup ${count}` });
  }
  const { page, sees, press, fill, scrollTo } = await signIn('player', '/search?tab=tournaments');
  await sees('Clay before Breakfast');
  const recover = fail('GET /tournaments', 503, 'The referee is late.');
  await scrollTo('The referee is late.');
  recover();
  await press('Try again');
  await scrollTo('Cup 105');
  await page.mouse.wheel(0, -90_000);
  await fill('Search academies or tournaments', ' cup 230');
  await sees('Cup 230');
  // A hundred others share a word with it.
  fail('GET /tournaments', 503, 'The referee is late.');
  await fill('Search academies or tournaments', 'cup 229');
  await sees('The referee is late.');
});

test('a search that lacks the tournaments says so, until the next word brings them', async (t) => {
  const { signIn, fail } = await testApp(t);
  const player = await signIn('player');
  const recover = fail('GET /tournaments', 500, 'No tournaments today.');
  await player.goTo('/search?query=cup');
  await player.page.getByRole('alert').getByText('Could not load search').waitFor();
  await player.page.getByLabel('Search academies or tournaments').press('Enter');
  await player.page.waitForTimeout(300);
  await player.sees('Could not load search');
  recover();
  await player.fill('Search academies or tournaments', 'night');
  await player.sees('Baner Night Cup');
  await player.press('Clear search text');
  await player.page.getByRole('button', { name: 'cup', exact: true }).waitFor();
});

test('a rating is given, changed and taken back, and the mean follows', async (t) => {
  const { signIn, state, fail } = await testApp(t, { phone: { position: baner } });
  const monsoon = academyId('monsoon');
  const before = state.ratings.length;
  const player = await signIn('guardian', `/academy/${monsoon}`);
  await player.sees('4.3 (24)');
  await player.press('Open academy actions');
  await player.page.getByRole('dialog').waitFor();
  await player.page.evaluate('phone.goBack()');
  await player.page.getByRole('dialog').waitFor({ state: 'detached' });
  await player.press('Open academy actions');
  await player.press('Rate academy');
  await player.press('2 stars');
  await player.fill('Review comment', '  Wet, but fun.  ');
  const recover = fail('PUT *');
  await player.press('SUBMIT REVIEW');
  await player.sees('The server could not do that.');
  recover();
  await player.press('SUBMIT REVIEW');
  await player.sees('Review submitted');
  await player.page.waitForURL(`/academy/${monsoon}`);
  assert.equal(state.ratings.at(-1)?.comment, 'Wet, but fun.');

  await player.pullToRefresh();
  await player.sees('4.2 (25)');
  await player.press('Open academy actions');
  await player.press('Rate academy');
  await player.sees('UPDATE REVIEW');
  await player.press('REMOVE REVIEW');
  await player.sees('Review removed');
  assert.equal(state.ratings.length, before);
});
