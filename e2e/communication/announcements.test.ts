import assert from 'node:assert/strict';
import { test } from 'node:test';

import { academyId } from '@backend/seed/academies';
import { announcementId } from '@backend/seed/announcements';
import { testApp } from '@e2e/testing/testApp';

test('an announcement left as a draft is finished later, and reaches the players once', async (t) => {
  const { signIn, state, tolerate } = await testApp(t);
  const owner = await signIn('owner', '/partner-announcements');
  const { page, press, fill, sees, seesNo } = owner;
  const written = () => state.announcements.filter(({ title }) => title === 'No training tonight');

  await press('Create announcement');
  await sees('0/2000');
  await press('Go back');
  await page.waitForURL('/partner-announcements');

  await press('Create announcement');
  await fill('Title', ' No training tonight ');
  await page.evaluate('phone.goBack()');
  await press('Save as draft');
  await sees('Add an announcement message.');
  await fill('Message', 'The turf is under water.');
  await press('Go back');
  await press('Close dialog');
  // Who types on while the dialog still fades stays in the field.
  await page.getByLabel('Message').click();
  await seesNo('Save draft?');
  await page.keyboard.type(' Sorry!');
  await press('Go back');
  await press('Save as draft');
  await press('Open No training tonight');
  await sees('31/2000');
  await seesNo('Save draft?');

  await page.getByRole('radio', { name: /^Specific batch/ }).click();
  await press('Sunday match');
  await sees(/^Open batch: eligible active same-sport players/);
  await page.getByRole('radio', { name: /^Urgent/ }).click();
  await press('Preview announcement');
  await sees(
    'This update will appear to eligible active players and guardians covered by the Open Sunday match batch.',
  );
  await press('Close preview');

  await press('Publish announcement');
  await press('Open No training tonight');
  await sees('Shared with players assigned to the selected batch.');

  const guardian = await signIn('guardian');
  await guardian.sees('No training tonight');
  await guardian.page.getByRole('link', { name: 'View all announcements' }).click();
  await guardian.sees('4 UNREAD');
  await guardian.press(/No training tonight/);
  await guardian.sees('urgent');
  const [announcement, ...others] = written();
  assert.deepEqual(others, []);
  const told = state.notifications.filter(({ action_url }) => action_url === `/announcement/${announcement!.id}`);
  assert.equal(new Set(told.map(({ login_id }) => login_id)).size, told.length);

  tolerate('status of 404');
  const player = await signIn('player');
  await player.pressNotification({ notificationType: 'announcement', url: told[0]!.action_url });
  await player.sees('This announcement is no longer available.');
  const mother = await signIn('mother');
  await mother.pressNotification({ notificationType: 'announcement', url: told[0]!.action_url });
  await mother.sees('The turf is under water.');
});

test('an editor without a screen below leads to the list, with nothing lost on the way', async (t) => {
  const { signIn, state, fail, loseAnswer } = await testApp(t);
  const { page, press, fill, sees } = await signIn('owner');
  const recover = fail('GET /academies/*', 503, 'The server rests.');
  await page.goto('/partner-announcement-create');
  await sees('Could not open announcement');
  recover();
  await press('Try again');
  await fill('Title', 'Bus');
  await page.evaluate('phone.goBack()');
  await press('Discard');
  await page.waitForURL('/partner-announcements');
  assert.ok(!state.announcements.some(({ title }) => title === 'Bus'));

  await page.goto(`/partner-announcement-create?announcementId=${announcementId('Friday starts at six')}`);
  await sees('Published announcements cannot be edited.');
  await page.goto('/partner-announcement-create');
  await page.getByRole('radio', { name: /^All staff/ }).click();
  await fill('Title', 'Bus');
  await fill('Message', 'It leaves at six.');
  await fill('Archive date', '01 / 01 / 2020');
  await press('Publish announcement');
  await sees('Enter a valid archive date.');
  await fill('Archive date', '01 / 01 / 2090');

  // Its answer is lost, but it is found in the list.
  loseAnswer('POST */announcements');
  await press('Publish announcement');
  await page.waitForURL('/partner-announcements');
  await sees('Bus');
  assert.equal(state.announcements.filter(({ title }) => title === 'Bus').length, 1);
});

test('a colleague’s correction of an open draft is shown, and kept beside one’s own', async (t) => {
  const { signIn, state, fail, loseAnswer } = await testApp(t);
  const draft = state.announcements.find(({ id }) => id === announcementId('Sunday match moves'))!;
  const { page, press, fill, sees } = await signIn('admin', `/partner-announcement-create?announcementId=${draft.id}`);
  await fill('Message', 'Bring both shirts.');
  const recover = fail('PATCH */announcements/*', 503, 'The server rests.');
  await press('Publish announcement');
  await sees('The server rests. The announcement may be out already');
  recover();

  Object.assign(draft, { title: 'Sunday match moves to Pitch 2', priority: 'urgent' });
  await press('Publish announcement');
  await sees(/Title: Sunday match moves to Pitch 2\s+Priority: Urgent$/);
  await press('Continue editing');
  draft.title = 'Sunday match moves to Pitch 3';
  await press('Publish announcement');
  await sees(/Title: Sunday match moves to Pitch 3\s+Priority: Urgent$/);
  await press('Take it over');
  await page.getByText('29/200').waitFor();
  assert.equal(draft.published_at, null);
  loseAnswer('PATCH */announcements/*');
  await press('Publish announcement');
  await page.waitForURL('/partner-announcements');
  const { title, body, priority, published_at } = draft;
  assert.deepEqual([title, body, priority], ['Sunday match moves to Pitch 3', 'Bring both shirts.', 'urgent']);
  assert.ok(published_at);
});

test('a large academy finds one among a hundred, and its coaches read drafts without writing any', async (t) => {
  const { signIn, state } = await testApp(t);
  const { page, press, fill, sees, seesNo, scrollTo } = await signIn('ownerOfTwo', '/partner-announcements');
  const filter = (row: string, name: string) => page.getByRole('group', { name: row }).getByText(name).click();
  await sees('Pitches are watered (20)');
  await page.getByRole('button', { name: 'Show full announcement text' }).first().click();
  await sees(/At the weekend: whoever has the first group/);
  await page.getByRole('button', { name: 'Show less announcement text' }).waitFor();
  await filter('Status', 'Drafts');
  await filter('Audience', 'Staff');
  await sees('No matching announcements');
  await filter('Status', 'All');
  await scrollTo('LOAD MORE (80)');
  await press('LOAD MORE (80)');
  await scrollTo('LOAD MORE (60)');
  await page.mouse.wheel(0, -9000);
  await fill('Search announcements...', 'duty LIST (3)');
  await sees('Duty list (3)');
  await seesNo('Duty list (20)');
  await fill('Search announcements...', 'polo');
  await sees('No matching announcements');

  const coach = await signIn('coach', '/partner-announcements');
  await coach.press('Open Sunday match moves');
  await coach.sees('TODAY');
  assert.equal(await coach.page.getByRole('button', { name: 'Create announcement' }).count(), 0);
  await coach.press('Go back');
  await coach.sees('Not published');
  assert.ok(state.announcements.length > 100);
});

test('the feed goes on page by page, and a failure leaves it as it is', async (t) => {
  const { signIn, state, fail } = await testApp(t);
  const [example] = state.announcements.filter(({ id }) => id === announcementId('Friday starts at six'));
  for (let index = 1; index <= 42; index += 1) {
    const published_at = new Date(Date.parse(example!.published_at!) - index * 60_000).toISOString();
    state.announcements.push({ ...example!, id: state.newId(), title: `News ${index}`, published_at });
  }
  const { page, press, sees, scrollTo, pullToRefresh } = await signIn('guardian', '/announcements');
  await sees('20 UNREAD');
  await scrollTo('LOAD MORE (25)');
  const recover = fail('GET /announcements/*', 503, 'The server rests.');
  await press('LOAD MORE (25)');
  await page.getByRole('button', { name: 'LOAD MORE (25)', disabled: false }).waitFor();
  recover();
  await press('LOAD MORE (25)');
  await scrollTo('LOAD MORE (5)');
  await press('LOAD MORE (5)');
  await scrollTo('Bring your own bottle');
  await page.mouse.wheel(0, -20_000);
  await sees('45 UNREAD');
  fail('GET /announcements/*', 503, 'The server rests.');
  const refused = page.waitForResponse((response) => response.status() === 503);
  await pullToRefresh();
  await refused;
  await sees('Friday starts at six');
  assert.equal(await page.getByText('The server rests.').count(), 0);
});

test('what has just come is old a day later, on a screen that stayed open', async (t) => {
  const { signIn, clock } = await testApp(t, { startsAt: '2026-03-05T10:00:00+05:30' });
  const { page, sees } = await signIn('guardian', '/announcements');
  await sees('1 day ago');
  clock.advance({ days: 1 });
  await page.clock.fastForward(86_400_000);
  await sees('2 days ago');
});

test('the staff read what players think of the academy, and what the average is', async (t) => {
  const { signIn, state, fail } = await testApp(t);
  const { page, sees, press, pullToRefresh } = await signIn('coach', '/partner-reviews');
  await sees('4.3');
  await sees('Player reviews');
  await sees('Kavya Nair');
  const recover = fail(`GET /academies/${academyId('monsoon')}/ratings`, 503, 'The server rests.');
  await pullToRefresh();
  await sees('The server rests.');
  await sees('4.3');
  state.ratings = state.ratings.filter(({ academy_id }) => academy_id !== academyId('monsoon'));
  recover();
  await press('Try again');
  await sees('No reviews yet');
  await page.getByText('-', { exact: true }).waitFor();
});
