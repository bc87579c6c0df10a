/*
 * Plays the money side of the app in a browser: payouts, cash handed over at the academy, the
 * payout account and the list of payments. A test starts its own app, signs people in on a screen
 * and works through the helpers it gets back. It shares the server's `state` with the app, so it
 * sets scenes there, lets an `operator` or a colleague act behind the open page, and checks what
 * was really stored. Failures are arranged just before the press that is to meet them, since the
 * order of requests decides which one is hit.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { requestCash } from '@backend/domain/cashRequests';
import { enroll } from '@backend/domain/enrollments';
import { academyId } from '@backend/seed/academies';
import { PASSWORD } from '@backend/seed/logins';
import { planId } from '@backend/seed/plans';
import { playerId } from '@backend/seed/players';
import { testApp } from '@e2e/testing/testApp';

test('an owner asks for the whole balance once, and with the right password alone', async (t) => {
  const { signIn, state, operator, loseAnswer, tolerate } = await testApp(t);
  // Two refusals are expected below: the wrong password, and the request repeated after its answer
  // got lost.
  tolerate('status of 403');
  tolerate('status of 409');
  const { press, sees, fill, page } = await signIn('owner', '/partner-payments');
  // Counted anew at each call, because the page changes the state between them.
  const payouts = () => state.payouts.filter(({ status }) => status === 'pending').length;
  await press('Request payout');
  await fill('Current password', 'not this one');
  await press('Confirm request');
  await sees('The current password is incorrect.');

  // What was asked for isn't asked for again, although nobody said that it was.
  await fill('Current password', PASSWORD);
  // Only the answer is lost, while the request itself arrives. The second attempt is therefore
  // told of an open payout, and the count stays at 1 instead of rising to 2.
  loseAnswer('POST */payouts');
  await press('Confirm request');
  await sees(/Could not reach/);
  await fill('Current password', PASSWORD);
  await press('Confirm request');
  await sees(/The latest payout details have been refreshed/);
  await sees('An open payout already reserves the available academy balance.');
  assert.equal(payouts(), 1);

  // The payout is paid without the page knowing, so it has to be reloaded to show the transfer.
  // With the balance paid out, too little is left for another request.
  operator.payPayout('Monsoon');
  await page.reload();
  await page.getByRole('tab', { name: 'Settlements' }).click();
  await sees(/UTR/);
  await sees('Below payout minimum');
});

test('cash that is confirmed, refused and handed back reaches the player, who finds no cash once it is switched off', async (t) => {
  const { signIn, state, operator, loseAnswer } = await testApp(t);
  // Enrolls the player in the plan first, as a cash request needs an enrollment to belong to.
  const ask = (player: string) =>
    requestCash(state, { enrollment_id: enroll(state, playerId(player), planId('monsoon', 'Weekend 8')).id });
  // The newest request stands at the top, so the first card is Rohan's, then Neha's, then Tanvi's.
  // Rohan is refused and Neha confirmed below, and the hasty press hits Tanvi's card.
  ask('Tanvi Joshi');
  ask('Neha Kapoor');
  ask('Rohan Kulkarni');
  const { press, pressHastily, sees, fill, page } = await signIn('admin', '/partner-payments');
  await sees('3 awaiting action · 3 total requests');
  await press(/CASH REQUESTS/);
  await page.getByRole('button', { name: 'REJECT', exact: true }).first().click();
  await fill('Reason for rejection', ' Nobody came. ');
  await press('CONFIRM REJECT');
  await sees('Cash request rejected. The player can choose another payment method.');
  await sees('Rejected by Priya Nambiar');
  await page.getByRole('button', { name: 'CASH RECEIVED' }).first().click();
  await sees('Cash received. The enrollment or tournament entry is now active.');
  // The next player's card has come up under the finger.
  await pressHastily('CASH RECEIVED');

  // Of 3 requests one is refused and one confirmed, which leaves Tanvi's, and this refund makes 2
  // pending. Had the hasty press confirmed Tanvi's cash, it would be 1.
  operator.refundCash('Neha Kapoor', 500);
  await page.reload();
  await sees('2 pending');
  // The answer gets lost, and another part of the payment is due by now.
  operator.refundCash('Neha Kapoor', 300);
  loseAnswer('POST */complete');
  await press('MARK CASH REFUNDED');
  await sees('Cash refund marked as returned to the player.');
  await sees('₹300');
  await press('MARK CASH REFUNDED');
  await sees('PARTIALLY REFUNDED');

  await press('Go back');
  await page.getByRole('switch').click();
  await sees('New cash payment requests are now disabled.');
  assert.equal(state.academies.find(({ id }) => id === academyId('monsoon'))!.cash_payments_enabled, false);
  // The player signs in to the same app, and so reads the reason that the admin typed above,
  // without the blanks around it.
  const rohan = await signIn('player', '/notifications');
  await rohan.sees('Nobody came.');
});

test('the reason for one refusal outlives the confirmation of another request, and is given once', async (t) => {
  const { signIn, state, hang, loseAnswer, tolerate } = await testApp(t);
  tolerate('status of 409');
  // Rohan asks last and gets the first card, while Neha has the last one. The approval below is
  // his and the refusal hers.
  for (const player of ['Neha Kapoor', 'Rohan Kulkarni']) {
    requestCash(state, { enrollment_id: enroll(state, playerId(player), planId('monsoon', 'Weekend 8')).id });
  }
  const { sees, seesNo, fill, page, press } = await signIn('admin', '/partner-cash-requests');
  await sees('2 pending');
  // Holds the answer to Rohan's approval back until `release`, so that it arrives while the reason
  // for Neha's refusal is already typed. The dialog must still name her afterwards and keep the
  // text.
  const release = hang('POST /payments/*/approve');
  await page.getByRole('button', { name: 'CASH RECEIVED' }).first().click();
  await page.getByRole('button', { name: 'REJECT', exact: true }).last().click();
  await fill('Reason for rejection', 'Nobody came.');
  release();
  await sees(/^Cash received/);
  await sees('Neha Kapoor · ₹2,400');
  // One press has to do, although its answer never comes: the app must find out by itself that the
  // request was rejected, and close the dialog.
  loseAnswer('POST */reject');
  await press('CONFIRM REJECT');
  await sees(/^Cash request rejected/);
  await seesNo('Reject cash request');
  await sees('Rejected by Priya Nambiar');
});

test('cash is confirmed for the player whose card was pressed, whatever fails and whoever is faster', async (t) => {
  const { signIn, state, fail, loseAnswer, tolerate, operator } = await testApp(t);
  tolerate('status of 409');
  const ask = (player: string) =>
    requestCash(state, { enrollment_id: enroll(state, playerId(player), planId('monsoon', 'Weekend 8')).id });
  for (const player of ['Tanvi Joshi', 'Neha Kapoor', 'Rohan Kulkarni']) ask(player);
  const { sees, page } = await signIn('admin', '/partner-cash-requests');
  await sees('3 pending');
  // Takes both the reviewer and the time of capture, so that a request somebody merely looked at
  // or refused doesn't count. The names come in the order of `state.payments`, not in that of the
  // presses: Rohan is confirmed first below, and still stands after Neha.
  const confirmed = () =>
    state.payments
      .filter(({ cash_reviewer, captured_at }) => cash_reviewer === 'Priya Nambiar' && captured_at)
      .map(({ player_id }) => state.players.find(({ id }) => id === player_id)!.full_name);
  // A locator is looked up again at each use, so this is whichever card is the first at that
  // moment, not Rohan's for good.
  const button = page.getByRole('button', { name: 'CASH RECEIVED' }).first();

  // The card under the finger is still Rohan's, although somebody else has asked since.
  const recover = fail('POST */approve', 503, 'The server rests.');
  await button.click();
  await sees('Rohan Kulkarni’s ₹2,400 is not confirmed. The server rests.');
  // A list takes no press while it settles or scrolls. The first one may have scrolled the card to under the alert.
  await page.mouse.move(195, 600);
  await page.mouse.wheel(0, -9000);
  await page.waitForTimeout(1000);
  // The place is measured before Kabir asks and pressed with the bare mouse, which neither waits
  // nor looks for the button again. It is a finger that comes down where it was aimed.
  const { x, y } = (await button.boundingBox())!;
  ask('Kabir Kapoor');
  recover();
  loseAnswer('POST */approve');
  await page.mouse.click(x + 50, y + 20);
  await sees(/^Cash received/);
  assert.deepEqual(confirmed(), ['Rohan Kulkarni']);

  // A colleague is faster, and Neha's card comes up under a finger that is on its way already.
  operator.refuseCash('Kabir Kapoor');
  // Watches the page from within and clicks the same spot in the very change that brings "2
  // pending", sooner than a click sent from the test could. That is when Kabir's card has gone and
  // Neha's has taken its place. It disconnects after that click, so there is just one.
  await page.evaluate(`new MutationObserver((_, observer) => {
    const hit = document.elementFromPoint(${x + 50}, ${y + 20});
    if (document.body.innerText.includes('2 pending')) {
      hit.click();
      observer.disconnect();
    }
  }).observe(document.body, { childList: true, subtree: true, characterData: true })`);
  // The page hasn't heard of the refusal, so the first card is still Kabir's.
  await button.click();
  await sees('Kabir Kapoor’s ₹2,400 was decided meanwhile: REJECTED.');

  // The list can't be loaded anew, and offers Neha's cash to nobody all the same.
  fail('GET */cash-requests', 503);
  await button.click();
  await sees(/^Cash received/);
  // Shows too that the click of the observer did nothing: had it confirmed Neha's cash, the press
  // above would have gone to Tanvi's, and her name would be here.
  assert.deepEqual(confirmed(), ['Neha Kapoor', 'Rohan Kulkarni']);
  await sees('1 pending');
  await button.click();
  // The four requests are those of Tanvi, Neha, Rohan and Kabir, whatever became of each.
  await sees('4 records');
  await sees('Tanvi Joshi');
});

test('a payout account is replaced with its proof, and what was typed is not lost by accident', async (t) => {
  const { signIn, state } = await testApp(t);
  const { press, sees, fill, fillAll, choosePhoto, page } = await signIn('owner', '/partner-payout-account');
  await press('CHANGE PAYOUT ACCOUNT');
  await fill('Account holder name', 'Arjun Deshmukh');
  // Going back with something typed asks first, and to continue keeps the form open with its text.
  await press('Go back');
  await press('Continue editing');
  await press('Change bank account number');
  // The two entries differ in their blank and hyphen alone and have to count as the same number,
  // shown by its last digits 7890.
  await fillAll({ 'New bank account number': '1234 5678-90', 'Confirm account number': '1234567890' });
  await choosePhoto('Choose photo');
  await sees('Ready to upload securely');
  await press('SUBMIT FOR VERIFICATION');
  await sees('Confirm that the payout account belongs to the academy or its authorized owner.');
  await page.getByRole('checkbox').click();
  await press('SUBMIT FOR VERIFICATION');
  await sees('Verification in progress');
  await sees('•••• 7890');
  assert.equal(state.payoutAccounts[0]!.status, 'pending_verification');
});

test('the name on one bank account never goes out with the number of another', async (t) => {
  const { signIn, state } = await testApp(t);
  const { press, sees, fill, choosePhoto, page } = await signIn('owner', '/partner-payout-account');
  await press('CHANGE PAYOUT ACCOUNT');
  await fill('Account holder name', 'Arjun Deshmukh');
  await choosePhoto('Choose photo');
  await sees('Ready to upload securely');
  await page.getByRole('checkbox').click();
  // A colleague is faster.
  const account = state.payoutAccounts[0]!;
  // Changes the account after the form has been opened. The form holds a new name but no new
  // number, so sending it would join Arjun's name to the number ending in 1111.
  Object.assign(account, { account_holder_name: 'Priya Nambiar', masked_account_number: '•••• 1111' });
  await press('SUBMIT FOR VERIFICATION');
  await sees(/number was changed meanwhile/);
  assert.equal(account.account_holder_name, 'Priya Nambiar');
  await page.getByRole('button', { name: 'CANCEL', exact: true }).click();
  await press('Discard');
  await sees('•••• 1111');
});

test('a search for payments that fails says so beside them, and leaves the rest in order', async (t) => {
  const { signIn, fail } = await testApp(t);
  const { press, sees, page } = await signIn('owner', '/partner-payments');
  const recover = fail('GET /reports/academies/*/finance', 503, 'The server rests.');
  await press('Status: All');
  await page.getByRole('radio', { name: 'Failed' }).click();
  await sees('The server rests.');
  // Measures from the top of the page, so the greater value is the lower place: the message has to
  // stand beneath the filter it belongs to.
  const height = async (text: string) => (await page.getByText(text).boundingBox())!.y;
  assert.ok((await height('The server rests.')) > (await height('Status: Failed')));

  // Nobody presses a retry from here on, yet the list has to lose its error and come back empty.
  recover();
  await page.getByRole('switch').click();
  await sees('No transactions found');
  assert.equal(await page.getByRole('switch').getAttribute('aria-checked'), 'false');
});
