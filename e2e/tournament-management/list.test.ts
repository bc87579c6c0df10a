import assert from 'node:assert/strict';
import { test } from 'node:test';

import { cancelPlace } from '@backend/domain/tournamentPlaces';
import { seedId } from '@backend/seed/seedId';
import { recordOf } from '@backend/state';
import { testApp } from '@e2e/testing/testApp';

const idOf = (name: string) => seedId(`tournament ${name}`);

test('a tournament is called off with a reason, once, although the answer got lost, and its players read why', async (t) => {
  const { signIn, state, loseAnswer } = await testApp(t);
  const owner = await signIn('owner', '/partner-tournaments');
  await owner.sees('3/16');
  cancelPlace(state, recordOf(state.tournamentEntries, seedId('entry Sus Road Rovers')));
  await owner.press('Open Baner Night Cup tournament options');
  await owner.press('Cancel');
  await owner.sees(/^This will cancel 2 active entries. ₹5,000 will be refunded./);
  await owner.fill('Reason for players', ' x ');
  await owner.press('Cancel tournament');
  await owner.sees('Add a cancellation reason for players.');
  await owner.fill('Reason for players', 'The turf is flooded.');
  loseAnswer('POST */cancel');
  await owner.press('Cancel tournament');
  // The app has looked whether it was done.
  await owner.sees('Tournament cancelled.');
  await owner.sees('Cancelled');
  assert.equal(
    state.payments.flatMap(({ refunds }) => refunds).filter(({ reason }) => /flooded/.test(reason)).length,
    2,
  );
  await owner.goTo(`/partner-tournament-draft?tournamentId=${idOf('Baner Night Cup')}`);
  await owner.sees('This tournament can no longer be changed.');
  await owner.seesNo(/^Publish$/i);

  const player = await signIn('guardian', `/tournament/${idOf('Baner Night Cup')}`);
  await player.sees('TOURNAMENT CANCELLED');
});

test('a draft that a colleague has changed meanwhile says what it lacks, and opens in the editor', async (t) => {
  const { signIn, state } = await testApp(t);
  const owner = await signIn('owner', '/partner-tournaments');
  await owner.press(/^Drafts$/i);
  await owner.seesNo('Baner Night Cup');
  const draft = recordOf(state.tournaments, idOf('First Rain Fives'));
  draft.venue_details_json = null;
  await owner.press(/^Publish$/);
  await owner.sees('Add the venue name and full address before publishing this tournament.');
  await owner.page.waitForURL('/partner-tournament-draft**');
});

test('the list looks again when a publication got lost on the way, and sees a deadline pass', async (t) => {
  const { signIn, state, loseAnswer } = await testApp(t, { startsAt: '2026-03-05T10:00:00+05:30' });
  recordOf(state.tournaments, idOf('Baner Night Cup')).registration_closes_at = '2026-03-05T05:00:00Z';
  const owner = await signIn('owner', '/partner-tournaments');
  await owner.sees('Ready to publish');
  loseAnswer(`PUT /tournaments/${idOf('First Rain Fives')}`);
  await owner.press(/^Publish$/);
  await owner.sees(/^Could not reach the Kevrando server/);
  await owner.seesNo('Ready to publish');
  await owner.sees('Deadline');
  await owner.press(/^Registration Closed$/i);
  await owner.sees('No tournaments found');
  await owner.page.clock.fastForward(30 * 60_000 + 1);
  await owner.sees('Baner Night Cup');
});

test('a coach reads who may manage tournaments', async (t) => {
  const { signIn } = await testApp(t);
  const coach = await signIn('coach', '/partner-tournaments');
  await coach.sees('Admin access needed');
});

test('an organiser looks through the entries, and at the members of one', async (t) => {
  const { signIn, fail } = await testApp(t);
  const owner = await signIn('owner', '/partner-tournaments');
  await owner.page.getByRole('button', { name: 'View Entries' }).first().click();
  await owner.sees('3 current');
  await owner.press('View The Late Tackles entry');
  await owner.sees('5 members');
  await owner.sees('Zoya Sheikh');
  const recover = fail('GET /tournaments/*/managed-entries', 503, 'The list is away.');
  await owner.press('Go back');
  await owner.sees('The list is away.');
  await owner.sees('3 current');
  recover();
  await owner.press('Try again');
  await owner.seesNo('The list is away.');
});
