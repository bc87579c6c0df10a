/*
 * Plays through what happens between a place in a tournament and the money for it: registering,
 * ordering a payment, confirming it, giving the place up and getting a refund. A test starts with
 * entrance, which signs one login in and returns helpers that send requests in its name. What such
 * a login can't bring about by itself, such as a full tournament or a changed fee, is written
 * straight into the backend's state between two requests. The order of steps within a test
 * matters, since later ones build on the registrations and payments of earlier ones.
 */
import assert from 'node:assert/strict';
import { type TestContext, test } from 'node:test';

import { type Payment, type PaymentIntent } from '@/core/api/records/payment';
import { type TournamentEntry, type TournamentRegistration } from '@/core/api/records/tournament';
import { capturePayment, startPayment } from '@backend/domain/purchases';
import { manageableTournament } from '@backend/domain/tournaments';
import { type cast } from '@backend/seed/logins';
import { playerId } from '@backend/seed/players';
import { seedId } from '@backend/seed/seedId';
import { recordOf } from '@backend/state';
import { testBackend } from '@backend/testing/testBackend';

/**
 * The id comes from the words "tournament" and the title together, as in "tournament Loop and
 * Chop", so a title has to be spelled here exactly as in the seed.
 */
const called = (name: string) => seedId(`tournament ${name}`);
/**
 * The tests count on the seeded fees: 40,000 minor units for this one, which a notification writes
 * as ₹400, and 35,000 for Loop and Chop.
 */
const fourLengths = called('Four Lengths before Lunch');
const loopAndChop = called('Loop and Chop');
/**
 * Teams enter this one through its entries; a registration of a single player is answered with
 * 409.
 */
const doubles = called('Midnight Doubles');

/**
 * The helpers hold on to the token of the login given here. To act as somebody else within the
 * same test, sign that login in and hand its token to post or order as the last argument.
 */
async function entrance(test_: TestContext, who: keyof typeof cast = 'guardian') {
  const backend = await testBackend(test_);
  const { access_token: token } = await backend.signIn(who);
  const post = <Data>(path: string, body?: object, as = token) =>
    backend.ask<Data>(`POST ${path}`, { body, token: as });
  const register = (tournament: string, player: string, registration_details_json = {}) =>
    post<TournamentRegistration>(`/tournaments/${tournament}/registrations`, {
      player_id: playerId(player),
      registration_details_json,
    });
  // Asks anew at every call, because payments, refusals and refunds change the registration after
  // register has answered.
  const mine = async (tournament: string) =>
    (await backend.ask<TournamentRegistration>(`GET /tournaments/${tournament}/registrations/mine`, { token })).data;
  const giveUp = (tournament: string) => post(`/tournaments/${tournament}/registrations/mine/cancel`);
  /** The payment sheet's answer. */
  const confirm = ({ payment_transaction_id: id, provider_order_ref }: PaymentIntent) =>
    post<Payment>(`/payments/${id}/confirm`, {
      provider_order_ref,
      provider_payment_ref: 'pay_1',
      provider_signature: `signature_of_${provider_order_ref}_pay_1`,
    });
  const order = (target: object, as?: string) =>
    post<PaymentIntent>('/payments/intents', { ...target, provider: 'razorpay' }, as);
  return { ...backend, token, post, register, mine, giveUp, confirm, order };
}

test('a login has one registration in a tournament, for a player of its own, while that is open', async (t) => {
  const { register, giveUp, state } = await entrance(t, 'mother');
  const { data: registration } = await register(loopAndChop, 'Neha Kapoor', { racket: 'pimples' });
  assert.deepEqual([registration.status, registration.amount_due_minor], ['pending_payment', 35_000]);
  // The same player again makes no second registration. This call sends empty details, and they
  // don't replace the racket given first.
  assert.deepEqual((await register(loopAndChop, 'Neha Kapoor')).data, registration);
  assert.deepEqual(state.tournamentRegistrations.at(-1)?.details, { racket: 'pimples' });

  const other = await register(loopAndChop, 'Zara Kapoor');
  assert.equal(other.status, 409);
  assert.match(other.complaint!, /^Neha Kapoor is registered/);
  assert.equal((await giveUp(loopAndChop)).status, 204);
  assert.equal((await register(loopAndChop, 'Zara Kapoor')).data.player_id, playerId('Zara Kapoor'));

  assert.deepEqual((await register(called('Spin City'), 'Neha Kapoor')).data.status, 'registered');
  // Neha still holds her place in Spin City here, yet Rohan gets 403 and not 409: whose player it
  // is gets decided before the question of a second registration.
  const refused: [tournament: string, player: string, status: number][] = [
    ['Spin City', 'Rohan Kulkarni', 403],
    ['Clay before Breakfast', 'Neha Kapoor', 409],
    ['Midnight Doubles', 'Neha Kapoor', 409],
    ['Deccan Relay Day', 'Neha Kapoor', 404],
  ];
  // The title goes along as the message, so that a failure tells which of the cases it was.
  for (const [tournament, player, status] of refused) {
    assert.equal((await register(called(tournament), player)).status, status, tournament);
  }
});

test('nobody begins to pay for a place in a full tournament, but who has paid gets one', async (t) => {
  const { register, mine, order, confirm, state } = await entrance(t);
  const { data: registration } = await register(loopAndChop, 'Aarav Iyer');
  const target = { tournament_registration_id: registration.id };
  // This order has to come before the tournament fills up, since the same request is refused
  // afterwards.
  const { data: intent } = await order(target);

  // Finds the first registration in the list, one from the seed, as a new one is added at the end.
  // Its payment is captured through the domain directly, without signing its login in.
  const rival = state.tournamentRegistrations.find(({ tournament_id }) => tournament_id === loopAndChop)!;
  capturePayment(state, startPayment(state, { tournament_registration_id: rival.id }, 'razorpay'));
  // The rival's paid place now fills the tournament, 1 of 1. No organiser could send this number,
  // as the API asks for a capacity of 2 or more.
  recordOf(state.tournaments, loopAndChop).capacity = 1;
  const refused = await order(target);
  assert.deepEqual([refused.status, refused.complaint], [409, 'Loop and Chop is full.']);
  // The sheet opened earlier still goes through, so two paid places now stand against a capacity
  // of 1.
  assert.equal((await confirm(intent)).data.status, 'captured');
  assert.equal((await mine(loopAndChop)).status, 'registered');
});

test('an order asks for the fee of today', async (t) => {
  const { register, order, state } = await entrance(t);
  const { id: tournament_registration_id } = (await register(loopAndChop, 'Aarav Iyer')).data;
  const ask = async () => (await order({ tournament_registration_id })).data;
  const first = await ask();
  // While the fee stays the same, a second order returns the first one, with the same transaction
  // id, and doesn't begin another payment.
  assert.deepEqual(await ask(), first);
  recordOf(state.tournaments, loopAndChop).registration_fee_minor = 20_000;
  assert.equal((await ask()).gross_amount_minor, 20_000);
});

test('a place given up returns what was paid for it, also in a sheet that was open then: cash by the academy’s own hands', async (t) => {
  const { register, mine, giveUp, order, confirm, post, operator, state } = await entrance(t);
  const refundsOf = (id: string) => recordOf(state.payments, id).refunds;
  // Registers afresh, so the place before it must have been given up, or this would return the old
  // registration.
  const inCash = async () => {
    const { data } = await register(fourLengths, 'Aarav Iyer');
    const request = await post<Payment>('/payments/cash-requests', { tournament_registration_id: data.id });
    assert.equal((await mine(fourLengths)).status, 'pending_cash_approval');
    return request.data.id;
  };

  // Refused, it can be paid for another way; given up, it can't.
  await inCash();
  operator.refuseCash('Aarav');
  const { id, status } = await mine(fourLengths);
  assert.equal(status, 'pending_payment');
  const { data: open } = await order({ tournament_registration_id: id });
  await giveUp(fourLengths);
  // The money arrives after the place is gone: the payment is taken and returned at once, and the
  // registration stays cancelled.
  assert.equal((await confirm(open)).data.status, 'refunded');
  assert.deepEqual([(await mine(fourLengths)).status, refundsOf(open.payment_transaction_id).length], ['cancelled', 1]);

  const online = await order({ tournament_registration_id: (await register(fourLengths, 'Aarav Iyer')).data.id });
  await confirm(online.data);
  const before = manageableTournament(state, fourLengths);
  // The payment refunded above no longer counts, which is why this is 1 payment and 40,000, not 2
  // and 80,000.
  assert.deepEqual([before.captured_payment_count, before.refundable_amount_minor], [1, 40_000]);
  await giveUp(fourLengths);
  // Giving up twice must not pay back twice; the single refund is checked below.
  await giveUp(fourLengths);
  const { payment_transaction_id } = online.data;
  assert.equal(refundsOf(payment_transaction_id).length, 1);
  assert.equal((await confirm(online.data)).data.status, 'refunded');
  assert.equal(manageableTournament(state, fourLengths).refundable_amount_minor, 0);

  const paid = await inCash();
  operator.receiveCash('Aarav');
  await giveUp(fourLengths);
  // Cash can't flow back by itself. The refund is noted with its amount, but stays without a
  // processing time until the academy has handed the money over.
  assert.deepEqual(
    refundsOf(paid).map(({ amount_minor, processed_at }) => [amount_minor, processed_at]),
    [[40_000, null]],
  );
  assert.equal(state.notifications.at(-1)?.title, '₹400 for Four Lengths before Lunch waits for you');
});

test('only the captain’s login pays for a team, whose roster may change while the money is on its way', async (t) => {
  const { order, confirm, ask, post, token, signIn, state } = await entrance(t);
  const entries = `/tournaments/${doubles}/entries`;
  const { data: entry } = await post<TournamentEntry>(entries, { captain_player_id: playerId('Aarav Iyer') });
  const invite = (name: string) => post(`${entries}/${entry.id}/participants/invite`, { player_id: playerId(name) });
  const target = { tournament_entry_id: entry.id };
  // The captain alone is not enough for a team in doubles, so there is nothing to pay for yet.
  assert.equal((await order(target)).status, 409);
  await invite('Zoya Sheikh');
  const record = recordOf(state.tournamentEntries, entry.id);
  // Sets the answer in the record itself, which spares signing in as the invited player. The
  // captain comes first in the list, the invited player second.
  record.participants[1]!.status = 'accepted';
  assert.equal((await order(target, (await signIn('player')).access_token)).status, 403);
  const { data: intent } = await order(target);
  // Takes the acceptance back while the payment sheet is open. An order made now would meet an
  // incomplete team, but the one already open still has to be captured.
  record.participants[1]!.status = 'pending';
  assert.equal((await confirm(intent)).data.status, 'captured');
  const { data } = await ask<TournamentEntry>(`GET ${entries}/mine`, { token });
  assert.deepEqual([data.id, data.status], [entry.id, 'registered']);
  // Who hasn't answered by then has nothing to answer any more.
  assert.equal(data.participants[1]?.status, 'cancelled');
});
