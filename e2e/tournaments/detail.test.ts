import assert from 'node:assert/strict';
import { test } from 'node:test';

import { seedId } from '@backend/seed/seedId';
import { recordOf } from '@backend/state';
import { testApp } from '@e2e/testing/testApp';

const idOf = (name: string) => seedId(`tournament ${name}`);
const details = (name: string) => `/tournament/${idOf(name)}`;

test('a player accepts an invitation to a team, also when the first answer got lost', async (t) => {
  const { signIn, state, loseAnswer } = await testApp(t);
  const player = await signIn('player', '/notifications');
  await player.page.getByText('Sneha wants you in the team').click();
  await player.page.waitForURL('/tournament/**');
  await player.sees('Sneha Gowda wants Rohan Kulkarni in Night Owls.');
  loseAnswer('POST */accept');
  await player.press('ACCEPT REQUEST');
  await player.sees('PARTICIPATION PENDING');
  const invited = state.tournamentEntries.at(-1)!.participants.at(-1);
  assert.equal(invited?.status, 'accepted');
});

test('a place is given up, and so is a team that forms; both can be begun anew', async (t) => {
  const { signIn, state, fail } = await testApp(t);
  const player = await signIn('player', details('Dwarka Full Court'));
  const recover = fail('POST /tournaments/*/cancel', 503, 'Half-time.');
  await player.press('CANCEL REGISTRATION SETUP');
  await player.press('Cancel Setup');
  await player.sees('Half-time.');
  recover();
  await player.press('CANCEL REGISTRATION SETUP');
  await player.press('Cancel Setup');
  await player.sees('Registration setup cancelled.');
  await player.sees('REGISTER NOW');

  await player.goTo(details('Rain-Tree Open'));
  await player.press('WITHDRAW PARTICIPATION');
  await player.press(/^Withdraw$/i);
  await player.sees('Participation withdrawn. You can register again while registration is open.');
  await player.press('REGISTER NOW');
  await player.page.waitForURL('/tournament-player**');
  const params = new URL(player.page.url()).searchParams;
  assert.deepEqual(
    [params.get('tournamentId'), params.get('from')],
    [idOf('Rain-Tree Open'), details('Rain-Tree Open')],
  );
  const ended = [...state.tournamentEntries, ...state.tournamentRegistrations].filter(
    ({ cancelled_at }) => cancelled_at,
  );
  assert.equal(ended.length, 2);
});

test('nobody registers for what has filled up meanwhile, or before it is known who takes part', async (t) => {
  const { signIn, state, fail } = await testApp(t);
  const recover = fail('GET /tournaments/*/entries/mine', 503, 'The list is away.');
  const guardian = await signIn('guardian', details('Spin City'));
  await guardian.sees('The list is away. Refresh before continuing.');
  const register = guardian.page.getByRole('button', { name: 'REGISTER NOW' });
  assert.equal(await register.isDisabled(), true);
  recover();
  await guardian.pullToRefresh();
  await guardian.seesNo('The list is away. Refresh before continuing.');
  recordOf(state.tournaments, idOf('Spin City')).capacity = 1;
  await register.click();
  await guardian.sees('All available entries have been filled.');
  await guardian.sees('TOURNAMENT FULL');
});

test('an organiser sees a draft as players will, and goes on to edit it', async (t) => {
  const { signIn } = await testApp(t);
  const owner = await signIn('ownerOfTwo', `${details('Deccan Relay Day')}?preview=partner`);
  await owner.sees('DRAFT PREVIEW');
  await owner.press('Edit tournament draft');
  await owner.page.waitForURL(`/partner-tournament-draft?tournamentId=${idOf('Deccan Relay Day')}`);
});
