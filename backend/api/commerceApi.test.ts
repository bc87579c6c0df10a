/*
 * Plays purchases of a plan from enrolment to payment, online and in cash, against a test backend.
 * The shared helper signs in a guardian who buys and a player who serves as the stranger. An
 * online payment goes through enrolment, order and signed confirmation; a cash payment goes
 * through a request that the operator settles or the guardian withdraws. Where no route is used
 * for a change, the tests set the academy's fields in state directly.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type Payment, type PaymentIntent } from '@/core/api/records/payment';
import { type EnrollmentSummary, type PlayerHistory } from '@/core/api/records/playerHistory';
import { academyId } from '@backend/seed/academies';
import { planId } from '@backend/seed/plans';
import { playerId } from '@backend/seed/players';
import { testBackend } from '@backend/testing/testBackend';

const deccan = academyId('deccan');
const football = planId('deccan', 'Football Month');

/**
 * Each test calls this for a backend of its own. Requests go out with the guardian's token unless
 * another is passed as the last argument of post.
 */
async function shop(...args: Parameters<typeof testBackend>) {
  const backend = await testBackend(...args);
  const { access_token: token } = await backend.signIn('guardian');
  const stranger = await backend.signIn('player');
  const post = <Data>(path: string, body?: object, as = token) =>
    backend.ask<Data>(`POST ${path}`, { body, token: as });
  const enrol = (changes = {}) => {
    // The changes are spread last, so a test can swap one id and keep the rest of a valid request.
    const wanted = { academy_id: deccan, player_id: playerId('Aarav Iyer'), plan_template_id: football, ...changes };
    return post<EnrollmentSummary>('/enrollments', wanted);
  };
  return { ...backend, token, strangersToken: stranger.access_token, post, enrol };
}

test('only the signed answer for its own order confirms an online payment, and does so as often as it is sent', async (t) => {
  const { post, enrol, ask, token, strangersToken } = await shop(t);
  const { data: enrollment } = await enrol();
  assert.equal(enrollment.status, 'pending_payment');
  const order = { enrollment_id: enrollment.enrollment_id, provider: 'razorpay' };
  // The order is refused to a login that does not act for the player, although it knows the
  // enrolment's id.
  assert.equal((await post('/payments/intents', order, strangersToken)).status, 403);
  const { data: intent } = await post<PaymentIntent>('/payments/intents', order);
  // Amounts are in the minor unit: 280,000 paise are 2,800 rupees.
  assert.equal(intent.gross_amount_minor, 280_000);

  const { payment_transaction_id: id, provider_order_ref } = intent;
  // The test signature joins the order and the payment reference, so it fits this one pair.
  const answer = {
    provider_order_ref,
    provider_payment_ref: 'pay_1',
    provider_signature: `signature_of_${provider_order_ref}_pay_1`,
  };
  const confirm = (body: object, as?: string) => post<Payment>(`/payments/${id}/confirm`, body, as);
  // The signature was made for pay_1, so claiming pay_2 with it fails; changing the order
  // reference on the next line fails too.
  assert.equal((await confirm({ ...answer, provider_payment_ref: 'pay_2' })).status, 422);
  assert.equal((await confirm({ ...answer, provider_order_ref: 'order_2' })).status, 422);
  // Even the correct answer is refused from the stranger, and this runs while the payment is still
  // unconfirmed.
  assert.equal((await confirm(answer, strangersToken)).status, 403);
  const { data: payment } = await confirm(answer);
  assert.deepEqual([payment.status, payment.provider_payment_ref], ['captured', 'pay_1']);
  // Sending the same answer again gives back the identical payment, so a client may repeat it when
  // the first reply got lost.
  assert.deepEqual((await confirm(answer)).data, payment);
  assert.deepEqual((await ask(`GET /payments/${id}`, { token })).data, payment);
  assert.equal((await ask(`GET /payments/${id}`, { token: strangersToken })).status, 403);
  assert.match((await enrol()).complaint!, /active plan/);
});

test('money that comes for what was paid for or withdrawn meanwhile goes back at once', async (t) => {
  const { post, enrol, ask, token, operator } = await shop(t);
  const history = async () =>
    (await ask<PlayerHistory>(`GET /players/${playerId('Aarav Iyer')}/academies/${deccan}/history`, { token })).data;
  // Leaves one enrolment with two open ways to pay, an online order and a cash request. Whichever
  // is settled first decides what happens to the other.
  const begin = async () => {
    const target = { enrollment_id: (await enrol()).data.enrollment_id };
    const { data } = await post<PaymentIntent>('/payments/intents', { ...target, provider: 'razorpay' });
    const cash = await post<Payment>('/payments/cash-requests', target);
    return { ...data, cashRequest: cash.data.id };
  };
  const confirm = async ({ payment_transaction_id: id, provider_order_ref }: PaymentIntent) => {
    const answer = {
      provider_order_ref,
      provider_payment_ref: 'pay_1',
      provider_signature: `signature_of_${provider_order_ref}_pay_1`,
    };
    return (await post<Payment>(`/payments/${id}/confirm`, answer)).data.status;
  };

  const withdrawn = await begin();
  // Withdrawing the cash request also ends the enrolment, so the online money that arrives next
  // has nothing left to pay for.
  await post(`/payments/cash-requests/${withdrawn.cashRequest}/cancel`);
  assert.equal(await confirm(withdrawn), 'refunded');
  const [ended] = (await history()).past_enrollments;
  // The start date is null because the plan was cancelled before it began.
  assert.deepEqual([ended?.status, ended?.start_date], ['cancelled', null]);

  // A second enrolment is possible because the first one was cancelled. This time the cash arrives
  // first, so the online payment is refunded and exactly one active plan remains.
  const paid = await begin();
  operator.receiveCash('Aarav');
  assert.equal(await confirm(paid), 'refunded');
  assert.equal((await history()).active_enrollments.length, 1);
});

test('a request to pay in cash stays open until it is decided or withdrawn', async (t) => {
  const { post, enrol, ask, token, operator, state } = await shop(t);
  const { data: enrollment } = await enrol();
  const target = { enrollment_id: enrollment.enrollment_id };
  const { data: request } = await post<Payment>('/payments/cash-requests', target);
  assert.deepEqual([request.status, request.provider], ['pending', 'cash']);
  // An open cash request blocks a second request for the same enrolment, and on the next line also
  // a new enrolment in the same plan.
  assert.match((await post('/payments/cash-requests', target)).complaint!, /cash payment request/i);
  assert.match((await enrol()).complaint!, /cash payment request/);

  const withdraw = () => post(`/payments/cash-requests/${request.id}/cancel`);
  assert.equal((await withdraw()).status, 204);
  // The first withdrawal closed the request, so the second finds nothing to withdraw and gets 409.
  assert.equal((await withdraw()).status, 409);
  // A withdrawn request can still be read; it counts as failed and carries the reason.
  const { data: closed } = await ask<Payment>(`GET /payments/${request.id}`, { token });
  assert.deepEqual([closed.status, closed.cash_review_note], ['failed', 'Cancelled by player']);

  const { data: second } = await enrol();
  // Switched off after the enrolment, so the refusal below comes from the cash request and not
  // from enrolling.
  state.academies.find(({ id }) => id === deccan)!.cash_payments_enabled = false;
  const refused = await post('/payments/cash-requests', { enrollment_id: second.enrollment_id });
  assert.deepEqual([refused.status, refused.complaint], [409, 'This academy takes no cash.']);
  // The refused request left nothing open, so the operator finds no cash to take for this player.
  assert.throws(() => operator.receiveCash('Aarav'), /Nobody called/);
});

test('a plan is sold by its own academy alone, as long as that takes players, and to whom the login acts for', async (t) => {
  const { enrol, state } = await shop(t);
  // The plan belongs to one academy and the request names another, so the pair is refused even
  // though both ids exist.
  assert.match((await enrol({ academy_id: academyId('monsoon') })).complaint!, /active plan/);
  assert.equal((await enrol({ player_id: playerId('Rohan Kulkarni') })).status, 403);
  state.academies.find(({ id }) => id === deccan)!.operational_status = 'closing';
  assert.match((await enrol()).complaint!, /active plan/);
  // The three refused attempts added no record; the two counted here were there before.
  assert.equal(state.enrollments.filter(({ player_id }) => player_id === playerId('Aarav Iyer')).length, 2);
});
