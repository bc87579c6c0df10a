/*
 * Follows an academy's money through requests for cash, refunds, payouts and the account that
 * payouts go to. The office helper starts a seeded backend and hands out callers that are bound to
 * a login, along with shorthands that read the cash requests and the totals afresh. The tests then
 * move a payment, a payout or an account from state to state, partly by requests and partly
 * through the operator, who brings about what no login does here, such as a failed payout. Each
 * step builds on the state that the one before it left, so their order matters.
 */
import assert from 'node:assert/strict';
import { type TestContext, test } from 'node:test';

import {
  type AcademyFinanceReport,
  type CashRequest,
  type CashRequestReport,
  type FinanceTotals,
} from '@/core/api/records/finance';
import { type Payment } from '@/core/api/records/payment';
import { type PayoutAccount } from '@/core/api/records/payoutAccount';
import { type EnrollmentSummary } from '@/core/api/records/playerHistory';
import { academyId } from '@backend/seed/academies';
import { type cast, PASSWORD } from '@backend/seed/logins';
import { planId } from '@backend/seed/plans';
import { playerId } from '@backend/seed/players';
import { testBackend } from '@backend/testing/testBackend';

const monsoon = academyId('monsoon');

async function office(t: TestContext) {
  const backend = await testBackend(t);
  // Signs a login in and returns a sender that carries its token, so that a test reads as who does
  // what. The type parameter stays with the sender, as one login asks for many kinds of data.
  const as = async (who: keyof typeof cast) => {
    const { access_token: token } = await backend.signIn(who);
    return <Data>(request: string, body?: object) => backend.ask<Data>(request, { token, body });
  };
  const owner = await as('owner');
  // Reads the report anew on every call, which lets a test compare it before and after a step. The
  // filter picks the group of requests: all, pending, received, rejected or refunded are the ones
  // used here.
  const requests = async (filter = 'all') => {
    const query = `sort_order=newest&status_filter=${filter}&page=1&page_size=50`;
    return (await owner<CashRequestReport>(`GET /reports/academies/${monsoon}/cash-requests?${query}`)).data;
  };
  // Only the totals matter, so the page is kept to a single row.
  const totals = async (): Promise<FinanceTotals> =>
    (await owner<AcademyFinanceReport>(`GET /reports/academies/${monsoon}/finance?page_size=1`)).data.totals;
  /** A player asks to pay for a plan in cash. */
  const requestCash = async () => {
    // The enrollment has to come first, because the request for cash names it. What is returned is
    // the id of the payment, which approving and rejecting take.
    const mother = await as('mother');
    const { data: enrollment } = await mother<EnrollmentSummary>('POST /enrollments', {
      academy_id: monsoon,
      player_id: playerId('Neha Kapoor'),
      plan_template_id: planId('monsoon', 'Weekend 8'),
    });
    return (await mother<Payment>('POST /payments/cash-requests', { enrollment_id: enrollment.enrollment_id })).data.id;
  };
  return { ...backend, as, owner, requests, totals, requestCash };
}

test('an academy decides once about each request for cash, and both sides hear of it', async (t) => {
  const { owner, as, requests, requestCash, state, operator } = await office(t);
  const before = await requests();
  const first = await requestCash();
  // Looks up the latest notification when it is called, so it has to be called right after the
  // step that it is to prove, before another one sends something.
  const told = () => state.notifications.at(-1)!;
  assert.equal(told().action_url, '/partner-cash-requests');
  assert.equal((await requests()).pending_action_count, before.pending_action_count! + 1);

  const reject = (id: string) => owner(`POST /payments/cash-requests/${id}/reject`, { reason: 'No money came.' });
  // A coach may not decide. The refusal also leaves the request open, or the owner's rejection
  // that follows would meet a 409.
  assert.equal(
    (await (await as('coach'))(`POST /payments/cash-requests/${first}/approve`, { note: null })).status,
    403,
  );
  assert.equal((await reject(first)).status, 204);
  assert.deepEqual([told().notification_type, told().body], ['payment_failed', 'No money came.']);
  // Once decided, a request can be neither rejected again nor approved after all.
  assert.equal((await reject(first)).status, 409);
  assert.equal((await owner(`POST /payments/cash-requests/${first}/approve`, { note: null })).status, 409);

  const second = await requestCash();
  await owner(`POST /payments/cash-requests/${second}/approve`, { note: null });
  // The operator takes whole units, and the record counts minor ones: 500 becomes 50,000. Until
  // the academy has handed the cash back, the payment stays captured, but it returns to the
  // pending requests as something to act upon.
  operator.refundCash('Neha Kapoor', 500);
  const [refund] = (await requests('pending')).transactions;
  assert.deepEqual([refund!.id, refund!.cash_refund_amount_minor, refund!.status], [second, 50_000, 'captured']);
  const complete = () => owner(`POST /payments/cash-refunds/${refund!.pending_cash_refund_id}/complete`);
  // The elements are awaited from left to right, so the first call completes the refund and the
  // second finds it done.
  assert.deepEqual([(await complete()).status, (await complete()).status], [204, 409]);

  // Looks only for the two payments of this test, since the report may hold others under the same
  // filter.
  const found = async (filter: string) =>
    (await requests(filter)).transactions.find(({ id }) => [first, second].includes(id));
  const { cash_reviewed_by_name, status } = (await found('refunded')) as CashRequest;
  // The status shows that the 500 were less than the whole payment. Whoever reviewed the cash
  // stays on record after the refund.
  assert.deepEqual([cash_reviewed_by_name, status], ['Arjun Deshmukh', 'partially_refunded']);
  assert.equal((await found('rejected'))!.id, first);
  // Neither payment counts as received any more: one was rejected, and the other has moved to the
  // refunded ones.
  assert.equal(await found('received'), undefined);
});

test('a payout takes what the owner has seen to the account that was verified, and no second one beside it', async (t) => {
  const { owner, as, totals, operator } = await office(t);
  const path = `/academies/${monsoon}/payout-account`;
  const { data: account } = await owner<PayoutAccount>(`GET ${path}`);
  const { available_for_payout_minor: available, paid_payouts_minor: paid } = await totals();
  // What the owner had on the screen: the amount, the account and the moment it was verified.
  // Sending them along lets the backend refuse when one of them has changed since.
  const request = {
    current_password: PASSWORD,
    expected_amount_minor: available,
    payout_account_id: account.id,
    payout_account_verified_at: account.verified_at,
  };
  // The correct request with single fields exchanged, so that each refusal has one cause. Without
  // arguments it is the owner's valid request.
  const ask = async (changes = {}, who = owner) =>
    (await who(`POST /academies/${monsoon}/payouts`, { ...request, ...changes })).status;
  assert.equal(await ask({ current_password: 'not this one' }), 403);
  // One minor unit off is enough for a conflict. The refusals before the valid request reserve
  // nothing, or its amount would no longer match.
  assert.equal(await ask({ expected_amount_minor: available - 1 }), 409);
  assert.equal(await ask({}, await as('admin')), 403);
  assert.equal(await ask(), 204);
  // The same request again is refused while the first payout is under way.
  assert.equal(await ask(), 409);
  const during = await totals();
  // The money isn't paid yet, only set aside: what was available is now reserved, and nothing is
  // left to ask for.
  assert.deepEqual([during.available_for_payout_minor, during.reserved_payouts_minor], [0, available]);

  // A failed payout gives back the full amount, which is why the unchanged request passes a second
  // time.
  operator.failPayout('Monsoon');
  assert.equal((await totals()).available_for_payout_minor, available);
  assert.equal(await ask(), 204);
  operator.payPayout('Monsoon');
  // Only the payout that went through adds to what was paid; the failed one leaves no trace in the
  // sum.
  assert.deepEqual(
    [(await totals()).available_for_payout_minor, (await totals()).paid_payouts_minor],
    [0, paid + available],
  );
});

test('a changed payout account is verified anew, and shows its number and proof to nobody who needs neither', async (t) => {
  const { owner, as, ask, state, operator } = await office(t);
  const path = `/academies/${monsoon}/payout-account`;
  // There is no account number among these details. The owner changes the rest, and the number on
  // file is kept.
  const details = {
    account_holder_name: 'Arjun Deshmukh',
    ifsc_code: 'DECN0004022',
    bank_name: null,
    account_type: 'savings',
    verification_document_type: 'bank_statement',
    verification_document_name: 'statement.jpg',
    verification_document_content_type: 'image/jpeg',
    verification_document_base64: 'AAAA',
    declaration_accepted: true,
  };
  const { data: before } = await owner<PayoutAccount>(`GET ${path}`);
  const { data: changed } = await owner<PayoutAccount>(`PUT ${path}`, details);
  // The account keeps its id and number, but its verification starts over: the status is pending
  // and the moment of verification is gone.
  assert.deepEqual(
    [changed.id, changed.masked_account_number, changed.status, changed.verified_at],
    [before.id, before.masked_account_number, 'pending_verification', null],
  );
  const admin = await as('admin');
  assert.equal((await admin<PayoutAccount>(`GET ${path}`)).data.masked_account_number, '•••• 8765');
  // The admin may look at the account, with the number masked, but not change it.
  assert.equal((await admin(`PUT ${path}`, details)).status, 403);
  // The address in the record carries the prefix of the API, which the requests here are written
  // without.
  const proof = changed.verification_document_url!.replace('/api/v1', '');
  // Without a login the proof answers 401, and to the admin 403, though the admin has just read
  // the account that it belongs to.
  assert.equal((await ask(`GET ${proof}`)).status, 401);
  assert.equal((await admin(`GET ${proof}`)).status, 403);

  operator.rejectAccount('Monsoon', 'Too dark to read.');
  assert.equal((await owner<PayoutAccount>(`GET ${path}`)).data.rejection_reason, 'Too dark to read.');
  // What a handover leaves of it is the number of who owned the academy before.
  state.payoutAccounts[0]!.verification_document_url = null;
  // With no document on file the operator has nothing to verify and throws.
  assert.throws(() => operator.verifyAccount('Monsoon'), /await its verification/);
  // These details were accepted above. Now that the proof is gone, they no longer do without an
  // account number.
  assert.equal((await owner(`PUT ${path}`, details)).status, 422);
});
