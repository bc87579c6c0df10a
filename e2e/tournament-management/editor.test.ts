import assert from 'node:assert/strict';
import { test } from 'node:test';

import { seedId } from '@backend/seed/seedId';
import { recordOf } from '@backend/state';
import { type Person } from '@e2e/testing/person';
import { testApp } from '@e2e/testing/testApp';

const idOf = (name: string) => seedId(`tournament ${name}`);
const startsAt = '2026-03-05T10:00:00+05:30';
const editor = '/partner-tournament-draft';
const left = ({ page }: Person) => page.waitForURL(({ pathname }) => pathname !== editor);
const isNamed = ({ page }: Person, name: string) =>
  page
    .getByLabel('Tournament name')
    .and(page.locator(`[value="${name}"]`))
    .waitFor();

test('a tournament is drafted, gets its cover and is published once, although answers get lost', async (t) => {
  const { signIn, state, loseAnswer, fail } = await testApp(t, { startsAt });
  const owner = await signIn('owner', '/partner-tournaments');
  await owner.press('Create tournament');
  await owner.press('Publish');
  await owner.sees(/^Add a cover image before publishing/);
  await owner.choosePhoto('Choose tournament image');
  await owner.press('Remove image');
  await owner.choosePhoto('Choose tournament image');
  await owner.sees('Remove image');
  await owner.press('Publish');
  await owner.sees('Add a name so you can identify this draft later.');
  await owner.fill('Tournament name', ' Monsoon Opener ');
  const isMade = () => state.tournaments.filter(({ name }) => name === 'Monsoon Opener');
  loseAnswer('POST /academies/*/tournaments');
  await owner.press('Publish');
  // The venue opens by itself.
  await owner.fillAll({ 'Venue name': 'Baner Turf', 'Full address': '14 Sus Road', 'Organizer phone': '12345' });
  await owner.sees('Enter a valid Indian mobile number.');
  await owner.fill('Organizer phone', '0 90000-00006');
  await owner.press('Publish');
  await owner.fill('Maximum entries', '16');
  await owner.fill('Entry fee (INR)', '199.5');
  const recover = fail('PUT /tournaments/*', 503, 'The tournaments rest.');
  await owner.press('Publish');
  await owner.sees('The tournaments rest.');
  // A colleague has found the draft in the list.
  isMade()[0]!.capacity = 24;
  recover();
  await owner.press('Publish');
  await left(owner);
  await owner.sees('Monsoon Opener');
  const [made, ...others] = isMade();
  assert.deepEqual(
    [others.length, made?.status, made?.registration_fee_minor, made?.venue_details_json?.phone, made?.start_date],
    [0, 'published', 19_950, '+919000000006', '2026-03-13'],
  );
  assert.equal(made!.capacity, 24);
  const player = await signIn('player', `/tournament/${made!.id}`);
  await player.sees('Monsoon Opener');
});

test('a published tournament is corrected on its eve, and keeps what a colleague has changed and what nobody offers', async (t) => {
  const { signIn, state } = await testApp(t, { startsAt });
  const cup = recordOf(state.tournaments, idOf('Baner Night Cup'));
  // The academy offers football alone.
  Object.assign(cup, { sport_type: 'kabaddi', tournament_type: 'sevens', min_players_per_entry: 7 });
  const days = {
    registration_opens_at: '2026-02-20T03:30:00.000Z',
    registration_closes_at: '2026-03-04T14:30:00.000Z',
    start_date: '2026-03-06',
    end_date: '2026-03-06',
  };
  Object.assign(cup, days);
  const owner = await signIn('owner', '/partner-tournaments');
  await owner.page.getByText('Baner Night Cup').first().waitFor();
  await owner.goTo(`${editor}?tournamentId=${cup.id}`);
  await owner.fill('Tournament name', 'Baner Day Cup');
  await owner.sees('Kabaddi');
  cup.capacity = 24;
  await owner.press('Venue, collapsed');
  await owner.fill('Full address', '14 Sus Road');
  await owner.press('Registration, collapsed');
  await owner.fill('Tournament end date', '05032026');
  await owner.sees('Enter a valid date.');
  await owner.fill('Tournament end date', '06032026');
  await owner.seesNo('Enter a valid date.');
  await owner.press('Save Changes');
  await owner.sees('Your tournament changes have been saved.');
  assert.deepEqual({ ...cup, ...days }, cup);
  assert.deepEqual(
    [cup.name, cup.capacity, cup.sport_type, cup.tournament_type, cup.min_players_per_entry, cup.gender_category],
    ['Baner Day Cup', 24, 'kabaddi', 'sevens', 7, 'open'],
  );
});

test('a tournament is corrected while its registration is closed, and opens only when a colleague opens it', async (t) => {
  const { signIn, state } = await testApp(t, { startsAt });
  const cup = recordOf(state.tournaments, idOf('Baner Night Cup'));
  cup.status = 'closed';
  const owner = await signIn('owner', `${editor}?tournamentId=${cup.id}`);
  await owner.press('Venue, collapsed');
  await owner.seesNo(/^Publish$/i);
  for (const [address, status] of [
    ['14 Sus Road', 'closed'],
    ['15 Sus Road', 'published'],
    ['16 Sus Road', 'closed'],
  ] as const) {
    await owner.fill('Full address', address);
    cup.status = status;
    await owner.press('Save Changes');
    await owner.readsAlert('Your tournament changes have been saved.');
    assert.deepEqual([cup.venue_details_json?.full_address, cup.status], [address, status]);
  }
});

test('a complete draft is published from the list', async (t) => {
  const { signIn, state } = await testApp(t, { startsAt });
  const owner = await signIn('owner', '/partner-tournaments');
  await owner.press(/^Drafts$/i);
  await owner.seesNo('Baner Night Cup');
  await owner.press(/^Publish$/);
  await owner.sees('Tournament published.');
  assert.equal(recordOf(state.tournaments, idOf('First Rain Fives')).status, 'published');
});

test('a pull fills the form anew but for its cover, and without that no draft is published', async (t) => {
  const { signIn, state, fail, tolerate } = await testApp(t, { startsAt });
  tolerate('Failed to load resource');
  const draft = recordOf(state.tournaments, idOf('First Rain Fives'));
  draft.cover_image_url = null;
  const owner = await signIn('owner', `${editor}?tournamentId=${draft.id}`);
  await owner.choosePhoto('Choose tournament image');
  await owner.sees('Remove image');
  await owner.fill('Tournament name', 'Second Rain');
  draft.name = 'Third Rain';
  await owner.pullToRefresh();
  await owner.press('Discard');
  await isNamed(owner, 'Third Rain');
  await owner.sees('Remove image');

  fail('POST /tournaments/*/cover-image', 503, 'The pictures rest.');
  await owner.press('Registration, collapsed');
  await owner.fill('Registration open date', '05032026');
  await owner.press('Publish');
  await owner.sees('The pictures rest. The tournament remains a draft.');
  assert.equal(draft.status, 'draft');
});

test('what a colleague does meanwhile holds, and is seen after a refusal', async (t) => {
  const { signIn, state } = await testApp(t, { startsAt });
  const owner = await signIn('owner');
  const open = async (name: string) => {
    const tournament = recordOf(state.tournaments, idOf(name));
    await owner.goTo(`${editor}?tournamentId=${tournament.id}`);
    await isNamed(owner, name);
    await owner.press('Registration, collapsed');
    await owner.fill('Registration open date', '05032026');
    return tournament;
  };
  const cup = await open('Baner Night Cup');
  await owner.press('Venue, collapsed');
  await owner.fill('Full address', '14 Sus Road');
  cup.status = 'draft';
  await owner.press('Save Changes');
  await owner.sees('Your tournament changes have been saved.');
  assert.deepEqual([cup.status, cup.venue_details_json?.full_address], ['draft', '14 Sus Road']);

  const fives = await open('First Rain Fives');
  fives.venue = '';
  await owner.press('Publish');
  await owner.sees('Add the venue name and full address before publishing.');
  await owner.press('Venue, collapsed');
  await owner.fill('Venue name', 'Baner Turf');
  await owner.press('Publish');
  await owner.sees('Players can now discover and register for this tournament.');
  assert.equal(fives.venue, 'Baner Turf');
});

test('what is typed is given up for another tournament only after a question', async (t) => {
  const { signIn } = await testApp(t, { startsAt });
  const owner = await signIn('owner', '/partner-tournaments');
  const openAnother = () =>
    owner.pressNotification({
      notificationType: 'announcement',
      url: `${editor}?tournamentId=${idOf('First Rain Fives')}`,
    });
  await owner.press('Create tournament');
  await owner.fill('Tournament name', 'Monsoon Opener');
  await openAnother();
  await owner.press('Continue editing');
  await isNamed(owner, 'Monsoon Opener');
  await openAnother();
  await owner.press('Discard');
  await isNamed(owner, 'First Rain Fives');
});
