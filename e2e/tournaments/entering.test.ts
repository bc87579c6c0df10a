import assert from 'node:assert/strict';
import { test, type TestContext } from 'node:test';

import { statusOf } from '@backend/domain/payments';
import {
  answerInvitation,
  createEntry,
  inviteParticipant,
  withdrawParticipant,
} from '@backend/domain/tournamentEntries';
import { cancelTournament } from '@backend/domain/tournamentManagement';
import { cancelPlace } from '@backend/domain/tournamentPlaces';
import { registerForTournament } from '@backend/domain/tournamentRegistrations';
import { cast } from '@backend/seed/logins';
import { actingFor, playerId } from '@backend/seed/players';
import { seedId } from '@backend/seed/seedId';
import { itemsWith, recordOf } from '@backend/state';
import { testApp } from '@e2e/testing/testApp';

const idOf = (name: string) => seedId(`tournament ${name}`);
const loopAndChop = idOf('Loop and Chop');
const doubles = idOf('Midnight Doubles');

/** Somebody is about to enter a tournament. */
async function entrant(t: TestContext, who: keyof typeof cast, address: string) {
  const app = await testApp(t, { startsAt: '2026-03-05T10:00:00+05:30' });
  const person = await app.signIn(who, address);
  const { page, press } = person;
  return {
    ...app,
    ...person,
    proceed: async () => {
      await press('PROCEED TO PAYMENT');
      await press(/^Proceed$/i);
    },
    /** What the payment sheet says. */
    sheet: () => page.getByRole('dialog', { name: 'Payment', exact: true }).innerText(),
    payInSheet: () => page.getByRole('button', { name: 'Pay', exact: true }).click(),
    openedSheets: () => page.evaluate<number>('phone.paymentSheets.length'),
  };
}

test('a player pays once for a place, whatever gets lost on the way, and finds it among the own events', async (t) => {
  const player = await entrant(t, 'player', `/my-tournament?tournamentId=${loopAndChop}`);
  const { page, press, sees, proceed, sheet, payInSheet, openedSheets, state } = player;
  await press('REVIEW ENTRY');
  await proceed();
  await press('Close');
  await sees('Payment was cancelled. You can retry when ready.');

  // The answer gets lost, and then the backend is away for a while.
  player.loseAnswer('POST */confirm');
  await proceed();
  assert.match(await sheet(), /Rohan Kulkarni tournament registration.*INR 350\.00/s);
  await payInSheet();
  await sees(/The payment was taken, but is not confirmed yet/);
  const recover = player.fail('POST /payments/*/confirm', 503, 'The server rests.');
  await press('CONFIRM PAYMENT');
  await sees(/^The server rests\. The payment was taken/);
  recover();
  await press('CONFIRM PAYMENT');
  await sees('REGISTERED');
  const { id } = state.tournamentRegistrations.find(
    ({ tournament_id, player_id }) => tournament_id === loopAndChop && player_id === playerId('Rohan Kulkarni'),
  )!;
  await sees(`KVR-${id.slice(0, 8).toUpperCase()}`);
  assert.equal(await openedSheets(), 2);

  await press(/^View my event$/i);
  await sees('Paid');
  await press('Go back');
  await page.waitForURL('/events');
});

test('who has begun to pay in time goes on after the deadline', async (t) => {
  const player = await entrant(t, 'mother', '/events');
  const { page, press, sees, proceed, payInSheet, state, clock } = player;
  recordOf(state.tournaments, loopAndChop).registration_closes_at = '2026-03-05T10:05:00+05:30';
  await player.goTo(`/tournament-review?tournamentId=${loopAndChop}&playerIds=${playerId('Neha Kapoor')}`);
  await proceed();
  await page.getByRole('button', { name: 'Close' }).waitFor();
  clock.advance({ minutes: 6 });
  await page.clock.fastForward(360_000);
  await press('Close');
  await sees('Payment was cancelled. You can retry when ready.');
  await proceed();
  await payInSheet();
  await sees('REGISTERED');
});

test('who has pressed in time, but got no place, reads after the deadline why nobody gets in', async (t) => {
  const player = await entrant(t, 'mother', '/events');
  const { page, sees, readsAlert, proceed, fail, state, clock } = player;
  recordOf(state.tournaments, loopAndChop).registration_closes_at = '2026-03-05T10:05:00+05:30';
  await player.goTo(`/tournament-review?tournamentId=${loopAndChop}&playerIds=${playerId('Neha Kapoor')}`);
  const recover = fail('POST /tournaments/*', 503, 'The server rests.');
  await proceed();
  await readsAlert('The server rests.');
  recover();
  clock.advance({ minutes: 6 });
  await page.clock.fastForward(360_000);
  await proceed();
  await sees('Registration is closed for this tournament.');
  await page.getByRole('button', { name: 'PROCEED TO PAYMENT', disabled: true }).waitFor();
});

test('from the questions of an organiser to the place, and back to the events', async (t) => {
  const sparring = idOf('Kothrud Sparring Day');
  const player = await entrant(t, 'guardian', `/tournament/${sparring}`);
  const { page, press, sees, proceed, payInSheet, state } = player;
  await press('REGISTER NOW');
  await press(/^Under 60 kg$/i);
  await page.getByRole('checkbox').click();
  await press('CONTINUE');
  await sees('Entry Details');
  await sees('Weight Class');

  // The answers stand as they were given, and can be changed.
  await press('Edit entry details');
  await press(/^Under 75 kg$/i);
  await press('CONTINUE');
  await proceed();
  await press('Close');
  await sees('Payment was cancelled. You can retry when ready.');
  // The organizer has them by now.
  await press('Edit entry details');
  await sees(/^The organizer has your answers\./);
  await press('CONTINUE');
  await sees('Under 75 kg');
  await proceed();
  await payInSheet();
  await sees('REGISTERED');
  const { player_id, details } = state.tournamentRegistrations.at(-1)!;
  assert.deepEqual([player_id, details], [playerId('Aarav Iyer'), { weight_class: 'Under 75 kg' }]);
  await press(/^View my event$/i);
  await sees('Paid');
  await press('Go back');
  await page.waitForURL('/events');
});

test('a request to pay in cash shows by itself what the academy decides', async (t) => {
  const address = `/tournament-review?tournamentId=${loopAndChop}&playerIds=${playerId('Neha Kapoor')}`;
  const player = await entrant(t, 'mother', address);
  const { page, press, sees, readsAlert, pullToRefresh, awaitAnswers, hang, operator, state, goTo } = player;
  const tournament = recordOf(state.tournaments, loopAndChop);
  const request = async (meanwhile?: () => Promise<void>) => {
    await page.getByRole('radio', { name: 'CASH' }).click();
    await press('REQUEST CASH APPROVAL');
    await meanwhile?.();
    await press(/^Send request$/i);
  };
  await request();
  await sees(/^Pay ₹350 directly to Night Shuttle/);
  await press('WITHDRAW REQUEST');
  await sees('PAYMENT DUE');
  await press('REVIEW ENTRY');
  await sees('Payment Summary');
  tournament.registration_fee_minor = 40_000;
  const answer = hang('GET /tournaments/*');
  await pullToRefresh();
  // What arrives behind the question is nothing that the player has agreed to.
  await request(async () => {
    answer();
    await awaitAnswers();
  });
  await readsAlert('The amount to pay is ₹400. Press again if you agree.');
  await request();
  await sees(/^Pay ₹400 directly to Night Shuttle/);
  operator.refuseCash('Neha', 'Nobody came.');
  await page.clock.fastForward(10_000);
  await sees('CASH REQUEST CLOSED');
  await sees('Nobody came.');

  await goTo(address);
  await request();
  await sees('AWAITING CASH APPROVAL');
  operator.receiveCash('Neha');
  await page.clock.fastForward(10_000);
  await sees('REGISTERED');
  tournament.status = 'cancelled';
  await page.clock.fastForward(10_000);
  await sees('TOURNAMENT CANCELLED');
});

test('a request to pay in cash shows, and can be withdrawn, while its payment can not be read', async (t) => {
  const address = `/my-tournament?tournamentId=${idOf('Four Lengths before Lunch')}`;
  const { page, press, sees, fail } = await entrant(t, 'mother', address);
  fail('GET /payments/*', 503, 'The server rests.');
  await page.getByText('VIEW CASH REQUEST').click();
  await sees('The server rests.');
  await press('WITHDRAW REQUEST');
  await page.waitForURL('/my-tournament?*');
});

test('who gives a place up gets everything back, also what the backend had not heard of', async (t) => {
  const player = await entrant(t, 'player', `/my-tournament?tournamentId=${loopAndChop}`);
  const { press, sees, seesNo, goTo, proceed, payInSheet, fail } = player;
  const recover = fail('POST /payments/*/confirm', 503, 'The server rests.');
  await press('REVIEW ENTRY');
  await proceed();
  await payInSheet();
  await sees(/^The payment was taken, but is not confirmed yet/);
  recover();
  await goTo(`/my-tournament?tournamentId=${loopAndChop}`);
  await sees('PAYMENT TAKEN');
  await goTo(`/tournament/${loopAndChop}`);
  await press('CANCEL REGISTRATION SETUP');
  await press(/^Cancel Setup$/i);
  await sees('REGISTER NOW');
  await goTo(`/my-tournament?tournamentId=${loopAndChop}`);
  await sees('CANCELLED');
  await sees('Refunded');
  await seesNo(/^Pending$/);
});

test('what was refused for good keeps the sheet closed, after a pull, a step back and a restart', async (t) => {
  const player = await entrant(t, 'player', `/my-tournament?tournamentId=${loopAndChop}`);
  const { page, press, sees, seesNo, goTo, proceed, payInSheet, fail } = player;
  fail('POST /payments/*/confirm', 409, 'This payment has been decided already.');
  const refused = /^This payment has been decided already\. .* Please contact support before you pay again/;
  await press('REVIEW ENTRY');
  await proceed();
  await payInSheet();
  await sees(refused);
  await player.pullToRefresh();
  await sees(refused);
  await press('Go back');
  await sees('PAYMENT TAKEN');
  await sees(refused);
  await page.reload();
  await sees(refused);
  await goTo(`/tournament-review?tournamentId=${loopAndChop}`);
  await sees(refused);
  await seesNo(/350/);
  assert.equal(await page.getByRole('button', { name: 'PROCEED TO PAYMENT' }).count(), 0);
});

test('who pays while the organiser cancels, or for a team given up elsewhere, gets the money back and reads so', async (t) => {
  const player = await entrant(t, 'player', `/my-tournament?tournamentId=${loopAndChop}`);
  const { press, sees, proceed, payInSheet, state } = player;
  await press('REVIEW ENTRY');
  await proceed();
  await player.sheet();
  const places = itemsWith(state.tournamentRegistrations, 'tournament_id', loopAndChop);
  cancelPlace(
    state,
    places.find(({ player_id }) => player_id === playerId('Rohan Kulkarni'))!,
  );
  await payInSheet();
  await sees('PAYMENT REFUNDED');
  await sees(/^Your payment for Loop and Chop is on its way back.*Your entry had ended when it arrived/);
  await press(/^View my event$/i);
  await sees('CANCELLED');
  await sees('Refunded');
});

test('who pays for a player who takes over the profile meanwhile reads that the place is taken', async (t) => {
  const payer = await entrant(t, 'player', `/my-tournament?tournamentId=${loopAndChop}`);
  const { page, press, sees, proceed, payInSheet, state } = payer;
  await press('REVIEW ENTRY');
  await proceed();
  await payer.sheet();
  recordOf(state.players, playerId('Rohan Kulkarni')).login_id = cast.newcomer.login.id;
  const isLoaded = () => page.waitForResponse('**/registrations/mine');
  await Promise.all([isLoaded(), payInSheet()]);
  // What the first answer says is shown by the time of the next.
  await Promise.all([isLoaded(), page.clock.fastForward(11_000)]);
  await sees('REGISTERED');
});

test('money that was taken is found again although its tournament was cancelled, and by its payer alone', async (t) => {
  const player = await entrant(t, 'player', `/my-tournament?tournamentId=${loopAndChop}`);
  const { page, press, sees, goTo, proceed, payInSheet, fail, state } = player;
  const recover = fail('POST /payments/*/confirm', 503, 'The server rests.');
  await press('REVIEW ENTRY');
  await proceed();
  await payInSheet();
  await sees(/^The payment was taken, but is not confirmed yet/);
  recover();

  // Somebody else is about to enter it on the same phone.
  const { id: loginId } = cast.mother.login;
  const proofs = await page.evaluate<string>("localStorage.getItem('kevrando.player.taken-payments')");
  const other = await player.signIn('mother');
  registerForTournament(state, recordOf(state.logins, loginId), loopAndChop, {
    player_id: playerId('Neha Kapoor'),
    registration_details_json: {},
  });
  await other.page.evaluate((kept) => localStorage.setItem('kevrando.player.taken-payments', kept), proofs);
  await other.goTo(`/my-tournament?tournamentId=${loopAndChop}`);
  await other.sees('MY EVENT');
  // Also as long as nobody knows who that is.
  const know = fail('GET /auth/me', 503);
  await other.page.reload();
  await other.sees('PAYMENT DUE');
  know();

  cancelTournament(state, loopAndChop, 'Rain');
  await goTo(`/tournament/${loopAndChop}`);
  await press('MY EVENT');
  await sees('Not confirmed yet');
  await goTo('/events');
  await page.getByRole('tab', { name: 'My Events' }).click();
  await sees('Payment Taken');
  await goTo(`/tournament-success?tournamentId=${loopAndChop}`);
  await press('CONFIRM PAYMENT');
  await sees('TOURNAMENT CANCELLED');
  await press(/^View my event$/i);
  await sees('Refunded');
});

test('who leaves while the payment is confirmed sees it arrive', async (t) => {
  const player = await entrant(t, 'player', `/my-tournament?tournamentId=${loopAndChop}`);
  const { press, sees, proceed, payInSheet, hang } = player;
  await press('REVIEW ENTRY');
  const answer = hang('POST /payments/*/confirm');
  await proceed();
  await payInSheet();
  await sees('CONFIRMING PAYMENT');
  await press('Go back');
  await sees('PAYMENT TAKEN');
  answer();
  await sees('You are registered for Loop and Chop.');
  await press('OK');
  await sees('Paid');
});

test('one player of a login is registered at a time, and it is the one who is shown', async (t) => {
  const review = (name: string) => `/tournament-review?tournamentId=${idOf('Spin City')}&playerIds=${playerId(name)}`;
  const { page, press, sees, goTo, proceed, tolerate, state } = await entrant(t, 'mother', review('Kabir Kapoor'));
  tolerate('status of 409');
  await sees('Kabir Kapoor');
  await proceed();
  await sees('REGISTERED');
  assert.equal(state.tournamentRegistrations.at(-1)?.player_id, playerId('Kabir Kapoor'));
  await goTo(review('Zara Kapoor'));
  await sees('Zara Kapoor');
  await sees(/^Kabir Kapoor is registered already/);
  assert.equal(await page.getByRole('button', { name: 'PROCEED TO PAYMENT' }).isDisabled(), true);
  await goTo(`/tournament-player?tournamentId=${idOf('Spin City')}`);
  await press('CHANGE');
  await page.getByRole('button', { name: 'Zara Kapoor', exact: true }).click();
  await sees(/^Kabir Kapoor is registered already/);
  await page.getByRole('checkbox').click();
  assert.equal(await page.getByRole('button', { name: 'CONTINUE' }).isDisabled(), true);

  await goTo(`/my-tournament?tournamentId=${idOf('Spin City')}`);
  await sees('Kabir Kapoor');
  await press('Go back');
});

test('a captain pays for the whole team, once all are in', async (t) => {
  const app = await entrant(t, 'player', '/events');
  const { sees, page, press, goTo, proceed, sheet, payInSheet, state, signIn } = app;
  const login = recordOf(state.logins, cast.player.login.id);
  const captain = { captain_player_id: playerId('Rohan Kulkarni'), team_name: 'Salt & Pepper' };
  const { id: entryId } = createEntry(state, login, doubles, captain);
  const mate = 'Neha Kapoor';
  // She has given up the team that she had.
  for (const entry of state.tournamentEntries) if (entry.team_name === 'Mixed Feelings') entry.cancelled_at = 'now';
  const team = { tournamentId: doubles, entryId };
  const ask = () => inviteParticipant(state, login, team, playerId(mate)).participants.at(-1)!.id;
  const invitation = ask();

  await goTo(`/tournament-review?tournamentId=${doubles}&teamName=Salt+%26+Pepper`);
  await sees('All teammates must accept before review can proceed.');
  assert.equal(await page.getByRole('button', { name: 'PROCEED TO PAYMENT' }).isDisabled(), true);
  answerInvitation(state, actingFor(state, mate), invitation, true);
  await app.pullToRefresh();
  await sees('ROSTER (2/2)');

  // On another phone, the captain takes her out meanwhile.
  await proceed();
  await sheet();
  withdrawParticipant(state, login, team, playerId(mate));
  await payInSheet();
  await sees(/Your team had changed before it arrived\.$/);
  await press(/^View my event$/i);
  await sees('CONTINUE SETUP');
  answerInvitation(state, actingFor(state, mate), ask(), true);
  await app.pullToRefresh();
  await press('REVIEW ENTRY');
  await proceed();
  assert.match(await sheet(), /Salt & Pepper tournament entry.*INR 800\.00/s);
  await payInSheet();
  await sees('REGISTERED');
  assert.deepEqual(state.payments.filter(({ purchase_id }) => purchase_id === entryId).map(statusOf), [
    'refunded',
    'captured',
  ]);
  await press(/^View my event$/i);
  await sees('2/2 Players');

  const teammate = await signIn('mother', `/my-tournament?tournamentId=${doubles}`);
  await teammate.sees('Salt & Pepper');
  await teammate.sees('Paid');
});

test('a captain who has paid without hearing of it can no longer change the team', async (t) => {
  const captain = await entrant(t, 'player', '/events');
  const { page, sees, press, goTo, proceed, payInSheet, fail, tolerate, state } = captain;
  tolerate('Failed to load resource');
  const fours = recordOf(state.tournaments, idOf('Low Tide Fours'));
  Object.assign(fours, { registration_fee_minor: 40_000, min_squad_size: 2 });
  const login = recordOf(state.logins, cast.player.login.id);
  const team = { captain_player_id: playerId('Rohan Kulkarni'), team_name: 'Dunes' };
  const { id: entryId } = createEntry(state, login, fours.id, team);
  const mate = 'Neha Kapoor';
  const { participants } = inviteParticipant(state, login, { tournamentId: fours.id, entryId }, playerId(mate));
  answerInvitation(state, actingFor(state, mate), participants.at(-1)!.id, true);

  await goTo(`/tournament-review?tournamentId=${fours.id}`);
  const recover = fail('POST /payments/*/confirm', 503, 'The server rests.');
  await proceed();
  await payInSheet();
  await sees(/^The payment was taken, but is not confirmed yet/);
  recover();

  // Somebody else is wanted in the team by now, on another phone.
  const { participants: players } = recordOf(state.tournamentEntries, entryId);
  players.at(-1)!.status = 'pending';
  await goTo(`/my-tournament?tournamentId=${fours.id}`);
  await sees(/^The payment was taken, but is not confirmed yet/);
  await goTo(`/tournament-review?tournamentId=${fours.id}`);
  await sees(/^The payment was taken, but is not confirmed yet/);
  assert.equal(await page.getByRole('button', { name: 'PROCEED TO PAYMENT' }).count(), 0);
  players.at(-1)!.status = 'accepted';

  await goTo(`/tournament-player?tournamentId=${fours.id}`);
  await press(`Withdraw ${mate}`);
  await press(/^Withdraw$/);
  await sees('Your team is registered');
  assert.equal(recordOf(state.tournamentEntries, entryId).participants.at(-1)!.status, 'accepted');
});
