/*
 * Follows a purchase from the checkout to its result: paid, failed, refunded, awaiting cash or
 * impossible to check. `buyer` starts an app with its own backend state, signs a guardian in and
 * adds the steps the tests share, such as closing the payment sheet or asking to pay in cash. The
 * tests then act from two sides, pressing in the page and changing the backend's state directly,
 * as another phone or the academy would. Most of the meaning lies in the order: whether the state
 * changes before the sheet opens, while it is open or after it was paid in.
 */
import assert from 'node:assert/strict';
import { readFile } from 'node:fs/promises';
import { test, type TestContext } from 'node:test';

import { refundPayment, statusOf } from '@backend/domain/payments';
import { leavePlayer } from '@backend/domain/playerDeletion';
import { capturePayment, startPayment } from '@backend/domain/purchases';
import { academyId } from '@backend/seed/academies';
import { cast } from '@backend/seed/logins';
import { planId } from '@backend/seed/plans';
import { playerId } from '@backend/seed/players';
import { recordOf } from '@backend/state';
import { testApp } from '@e2e/testing/testApp';

const deccan = academyId('deccan');
const aarav = playerId('Aarav Iyer');
const checkout = `/checkout?academyId=${deccan}&planId=${planId('deccan', 'Football Month')}`;

/** A guardian buys a month of football for Aarav. */
async function buyer(t: TestContext, address = checkout) {
  // The fixed start gives the receipt a known date, 05 Mar 2026.
  const app = await testApp(t, { startsAt: '2026-03-05T10:00:00+05:30' });
  const guardian = await app.signInAtHome('guardian', address);
  const { page, press } = guardian;
  // A function and not a list, because payments are added during a test and one test replaces
  // `state.payments` altogether. Limited to this player and academy, it leaves out what the seed
  // holds for him elsewhere.
  const payments = () =>
    app.state.payments.filter(({ player_id, academy_id }) => player_id === aarav && academy_id === deccan);
  return {
    ...app,
    ...guardian,
    payments,
    captured: () => payments().filter((payment) => statusOf(payment) === 'captured').length,
    // The count lives in the page, so a reload starts it anew.
    openedSheets: () => page.evaluate<number>('phone.paymentSheets.length'),
    payInSheet: () => page.getByRole('button', { name: 'Pay', exact: true }).click(),
    /** The payment sheet was closed without a payment. */
    failToPay: async () => {
      await press(/CONTINUE TO PAYMENT/);
      await press('Close');
      await guardian.sees('PAYMENT FAILED');
      // Waits until the check of the status is over, so that the next press meets a settled
      // screen.
      await guardian.seesNo('Checking payment');
    },
    requestCash: async () => {
      await page.getByRole('radio', { name: /Cash/ }).click();
      await press(/REQUEST CASH/);
      await guardian.sees('AWAITING CASH APPROVAL');
      await guardian.seesNo('Checking payment');
    },
  };
}

test('from the page of an academy to a receipt that says what was paid', async (t) => {
  const { page, press, sees, payInSheet, payments } = await buyer(t, `/academy/${deccan}?sport=football`);
  await press(/Football Month/);
  await press('Enroll now');
  await press('Proceed to pay');
  await press(/CONTINUE TO PAYMENT/);
  await payInSheet();
  await sees('PAYMENT SUCCESSFUL');
  await sees('₹2,800');

  // The wait for the download has to begin before the press that causes it.
  const download = page.waitForEvent('download');
  await press('DOWNLOAD RECEIPT / INVOICE');
  const file = await download;
  await sees('Receipt downloaded');
  const reference = payments()[0]!.provider_payment_ref!;
  assert.equal(file.suggestedFilename(), `kevrando-receipt-${reference.replace('_', '-')}.pdf.html`);
  // A new page takes the file's HTML, so the text and the logo are judged apart from the app's own
  // screen.
  const receipt = await page.context().newPage();
  await receipt.setContent(await readFile(await file.path(), 'utf8'));
  const text = await receipt.locator('body').innerText();
  for (const fact of ['Aarav Iyer', 'Football Month', 'INR 2,800.00', '05 Mar 2026', reference]) {
    assert.ok(text.includes(fact), fact);
  }
  // A broken image keeps its alternative text but has a natural width of 0, so finding the element
  // would not be enough.
  assert.ok(await receipt.getByAltText('Kevrando').evaluate((logo: HTMLImageElement) => logo.naturalWidth > 0));

  await press('GO TO HOME');
  await page.waitForURL('/home');
});

test('what was just paid for shows among the active plans, whatever was looked for there before', async (t) => {
  const { page, press, fill, sees, seesNo, payInSheet } = await buyer(t, '/my-plan');
  // The last entry of a row is the button that leaves the result. Both ways out must end at the
  // active plans.
  const purchases = [
    ['Deccan', 'Football Month', 'VIEW PLANS'],
    ['Night Shuttle', 'Late Smash 10', 'Go back'],
  ] as const;
  for (const [academy, plan, wayOut] of purchases) {
    // Leaves the tab on History, with a sport chosen and a text typed. Neither plan's name
    // contains "Evening", so a search that outlived the purchase would hide the plan just bought.
    await press('History');
    await press('Filter plans by sport');
    await press('Show Volleyball plans');
    await fill('Search your plans...', 'Evening');
    await press('Filter plans by sport');
    await press('FIND A NEW PLAN');
    await press(academy);
    await press(plan);
    await press('Enroll now');
    await press('Proceed to pay');
    await press(/CONTINUE TO PAYMENT/);
    await payInSheet();
    await sees('PAYMENT SUCCESSFUL');
    await press(wayOut);
    await page.waitForURL('/my-plan?filter=active');
    await sees(plan);
    await seesNo('Volleyball');
  }
});

test('a failed payment is tried again for the same order, or taken to support', async (t) => {
  const { page, press, sees, failToPay, payInSheet, payments, captured, openedSheets } = await buyer(t);
  await failToPay();
  await sees('Payment was cancelled. You can retry when ready.');
  await press('SUPPORT');
  await page.waitForURL('/support-ticket-create**');
  // `from` is taken out because it holds the whole address of the result and is matched by its
  // beginning, while the rest of the ticket is compared exactly.
  const { from, ...ticket } = Object.fromEntries(new URL(page.url()).searchParams);
  const order = payments()[0]!.provider_order_ref!;
  assert.match(from!, /^\/enrollment-success\?/);
  // The subject ends with the last eight characters of the order in capitals: an order ending in
  // 1a2b3c4d gives KV-1A2B3C4D.
  assert.deepEqual(ticket, {
    category: 'payment_refund',
    subject: `Payment support KV-${order.slice(-8).toUpperCase()}`,
    relatedEntityType: 'payment_transaction',
    relatedEntityId: order,
  });
  await page.goBack();

  await press('RETRY PAYMENT');
  await press('Fail');
  await sees('The bank refused the payment.');
  await press('RETRY PAYMENT');
  await payInSheet();
  await sees('PAYMENT SUCCESSFUL');
  // One payment, captured once, after three sheets: the first was closed, the second refused and
  // the third paid in. A retry that began a new order would make the first number 2.
  assert.deepEqual([payments().length, captured(), await openedSheets()], [1, 1, 3]);
  await press('Go back');
  await page.waitForURL('/my-plan?filter=active');
  await sees('Football Month');
});

test('a request to pay in cash is kept, withdrawn, or found to have been paid', async (t) => {
  const { page, press, sees, goTo, hang, fail, tolerate, requestCash, operator, payments } = await buyer(t);
  // What was decided already can't be withdrawn.
  tolerate('status of 409');
  await requestCash();
  await sees(/^Pay ₹2,800 directly to Deccan/);
  await press('KEEP REQUEST');
  await page.waitForURL('/my-plan?filter=pending');
  await press('VIEW CASH REQUEST');

  const recover = fail('POST /payments/cash-requests/*/cancel', 503, 'The server rests.');
  await press('WITHDRAW REQUEST');
  await sees('The server rests.');
  recover();
  // The backend hears it, but the phone doesn't hear the backend.
  const answer = hang('POST /payments/cash-requests/*/cancel');
  await press('WITHDRAW REQUEST');
  await sees('WITHDRAWING REQUEST');
  // Moves the page's clock past the time limit of the request without waiting 31 real seconds.
  await page.clock.fastForward(31_000);
  await sees(/took too long to respond/);
  answer();
  // Waits until the backend itself has withdrawn the request. The next press then meets a
  // withdrawal that is already done, and must still lead to the plans instead of an error.
  while (statusOf(payments()[0]!) === 'pending') await page.waitForTimeout(20);
  await press('WITHDRAW REQUEST');
  await page.waitForURL('/my-plan');

  await goTo(checkout);
  await requestCash();
  // The cash arrives while the screen still offers to withdraw, so the press comes too late and
  // has to show the payment instead.
  operator.receiveCash('Aarav');
  await press('WITHDRAW REQUEST');
  await sees('PAYMENT SUCCESSFUL');
  await sees('Cash at academy');
});

test('a request to pay in cash that was kept reads as paid once the academy has the cash', async (t) => {
  const { page, press, sees, requestCash, operator } = await buyer(t);
  await requestCash();
  await press('KEEP REQUEST');
  await page.waitForURL('/my-plan?filter=pending');
  await sees('VIEW CASH REQUEST');
  // The list was loaded before the cash came and still shows the old button, so the result must
  // ask for the status afresh.
  operator.receiveCash('Aarav');
  await press('VIEW CASH REQUEST');
  await sees('PAYMENT SUCCESSFUL');
  await press('VIEW PLANS');
  await page.waitForURL('/my-plan?filter=active');
  await sees('Football Month');
});

test('nobody is asked for cash for a player who was deleted, also where there is no other', async (t) => {
  const { requestCash, goTo, page, sees, seesNo, state, tolerate } = await buyer(t);
  tolerate('status of 403');
  await requestCash();
  // Keeps the path and the query of the result by cutting off what stands before `/enrollment`. It
  // is read now because the visit to the profile changes the address.
  const result = page.url().replace(/^.*?(?=\/enrollment)/, '');
  leavePlayer(state, recordOf(state.players, aarav), recordOf(state.logins, cast.guardian.login.id));
  await goTo('/profile');
  // Seeing the offer to add a player means the app knows that the login has none left, which is
  // the case the result is then opened in.
  await sees(/add player/i);
  await goTo(result);
  await sees('Cancelled: the player’s profile was deleted');
  await seesNo('AWAITING CASH APPROVAL');
});

test('who was refused to pay in cash can buy the plan anew', async (t) => {
  const { press, sees, goTo, requestCash, operator, payInSheet, payments } = await buyer(t);
  await requestCash();
  operator.refuseCash('Aarav');
  // Opened by the id of the payment alone, so the refusal and its reason must come from the
  // backend.
  await goTo(`/enrollment-success?paymentId=${payments()[0]!.id}`);
  await sees('Nobody came to pay.');
  await press('RESTART CHECKOUT');
  await press(/CONTINUE TO PAYMENT/);
  await payInSheet();
  await sees('PAYMENT SUCCESSFUL');
});

test('a link that claims a payment shows none, and opens no payment sheet', async (t) => {
  // The link says active and captured but names no payment. The result must not believe it, and a
  // retry has no order to go on with.
  const claims = 'status=active&paymentOutcome=captured&paymentRef=order_1&providerPublicKey=key';
  const { page, press, sees, seesNo, goTo, state, failToPay, openedSheets } = await buyer(
    t,
    `/enrollment-success?${claims}`,
  );
  await sees('PAYMENT FAILED');
  await press('RETRY PAYMENT');
  await sees('Payment details are missing. Please restart checkout.');

  // A payment that was really captured, but for another player: even with a true id, the link must
  // not show this guardian a success.
  const foreign = state.payments.find(({ player_id, captured_at }) => player_id !== aarav && captured_at)!;
  await goTo(`/enrollment-success?${claims}&paymentId=${foreign.id}`);
  await sees('Could not check payment');
  await seesNo('PAYMENT SUCCESSFUL');

  // An order of an earlier run of the app could be anybody's.
  await goTo(checkout);
  await failToPay();
  await page.reload();
  await press('RESTART CHECKOUT');
  await sees(/CONTINUE TO PAYMENT/);
  // The sheet that `failToPay` opened was counted before the reload. Zero now means that
  // restarting led to the checkout and opened no sheet by itself.
  assert.equal(await openedSheets(), 0);
});

test('who tries again after the price has changed agrees to the new one once', async (t) => {
  const { page, press, sees, state, failToPay, payments, openedSheets } = await buyer(t);
  await failToPay();
  const [order] = payments();
  // Closes the old order, so that the retry needs a new one and meets the new price.
  order!.failed_at = order!.created_at;
  // Hundredths of a rupee again: 299_950 is ₹2,999.50, where the checkout asked for ₹2,800.
  state.enrollments.find(({ id }) => id === order!.purchase_id)!.price_minor = 299_950;
  await press('RETRY PAYMENT');
  await sees('The amount to pay is ₹2,999.50. Press again if you agree.');
  await sees('₹2,999.50');
  // Still the one sheet of `failToPay`: the first press tells the new amount, and the second one,
  // as consent, opens the sheet.
  assert.equal(await openedSheets(), 1);
  await press('RETRY PAYMENT');
  assert.match(await page.getByRole('dialog').innerText(), /INR 2999\.50/);
});

test('what went back in part was paid, and has its receipt', async (t) => {
  const { press, sees, goTo, state } = await buyer(t, '/my-plan');
  const paid = state.payments.find(({ player_id, captured_at }) => player_id === aarav && captured_at)!;
  const refund = (amount_minor: number) =>
    refundPayment(state, paid, { label: 'Evening 12', reason: 'Rain', amount: amount_minor });
  // 10_000 is ₹100, a part of the price, so the payment still counts as paid.
  refund(10_000);
  await goTo(`/enrollment-success?paymentId=${paid.id}`);
  await sees('PAYMENT SUCCESSFUL');
  await sees('A part of this payment went back.');
  await goTo(`/plan-details?enrollmentId=${paid.purchase_id}`);
  await sees('A part of this payment went back.');
  await press('DOWNLOAD RECEIPT / INVOICE');
  await sees('Receipt downloaded');
  // The rest of the gross amount. Together with the first ₹100 nothing is left, and the result
  // turns from successful to refunded.
  refund(paid.gross_amount_minor - 10_000);
  await goTo(`/enrollment-success?paymentId=${paid.id}`);
  await sees('PAYMENT REFUNDED');
});

test('what was paid for elsewhere meanwhile is not paid for again', async (t) => {
  const { press, sees, state, failToPay, payments, openedSheets } = await buyer(t);
  await failToPay();
  const { purchase_id } = payments()[0]!;
  // Pays for the same enrollment directly in the backend, as another phone would. The page still
  // shows the failure and hears of it when the retry asks.
  capturePayment(state, startPayment(state, { enrollment_id: purchase_id }, 'razorpay'));
  await press('RETRY PAYMENT');
  await sees('PAYMENT SUCCESSFUL');
  assert.equal(await openedSheets(), 1);
});

test('what was paid online and in cash at the same time goes back online', async (t) => {
  const { page, press, sees, state, failToPay, payInSheet, payments } = await buyer(t);
  await failToPay();
  await press('RETRY PAYMENT');
  // The sheet must be open before the cash is captured. Otherwise the retry would find the plan
  // paid for, as in the test above, and there would be no sheet to pay in.
  await page.getByRole('dialog').waitFor();
  capturePayment(state, startPayment(state, { enrollment_id: payments()[0]!.purchase_id }, 'cash'));
  await payInSheet();
  await sees('PAYMENT REFUNDED');
  await sees(/Football Month is active all the same: it was paid for another way\./);
  // In the order they were begun: the online order, which went back, then the cash, which keeps
  // the plan active.
  assert.deepEqual(payments().map(statusOf), ['refunded', 'captured']);
});

test('who has paid for an order that was closed meanwhile can pay for the plan all the same', async (t) => {
  const { page, press, sees, payInSheet, payments } = await buyer(t);
  await press(/CONTINUE TO PAYMENT/);
  await page.getByRole('dialog').waitFor();
  // Closes the order behind the open sheet, so the money arrives for an order that no longer
  // stands and is returned. The plan stays pending and can be paid for with a second order.
  payments()[0]!.failed_at = payments()[0]!.created_at;
  await payInSheet();
  await sees('PAYMENT REFUNDED');
  await press('VIEW PLANS');
  await press('Pending');
  await press('RESUME PAYMENT');
  await press('COMPLETE PAYMENT');
  await payInSheet();
  await sees('ACTIVE PLAN');
  assert.deepEqual(payments().map(statusOf), ['refunded', 'captured']);
});

test('money that was taken for a plan paid for elsewhere is a case for the support', async (t) => {
  const { page, press, sees, seesNo, tolerate, failToPay, payInSheet, payments } = await buyer(t);
  tolerate('status of 409');
  await failToPay();
  await press('RETRY PAYMENT');
  await page.getByRole('dialog').waitFor();
  const [order] = payments();
  // Captures the very order of the open sheet under another payment's reference. What is paid in
  // the sheet is then a second payment for one order, which the backend can't confirm.
  Object.assign(order!, { captured_at: order!.created_at, provider_payment_ref: 'pay_on_another_phone' });
  await payInSheet();
  await sees(/Your payment was taken, but could not be confirmed/);
  await seesNo('RETRY PAYMENT');
  await press('CONTACT SUPPORT');
  // The ticket names the payment that was taken, not the order as after a cancelled try, since
  // this time there is money to look for.
  await page.waitForURL('/support-ticket-create**relatedEntityId=pay_*');
});

/**
 * Requests a retry depends on. The first two are disturbed before the sheet is paid in, the last
 * one after it, which decides below whether money has already moved.
 */
const steps = ['GET /auth/me', 'GET /payments/*', 'POST /payments/*/confirm'];

for (const how of ['fail', 'come late'] as const) {
  test(`requests of a new try that ${how} leave a way on, and take no money twice`, async (t) => {
    const { page, press, sees, goTo, state, ...app } = await buyer(t);
    // Either way the result is a function that ends the disturbance: it lifts the failure or lets
    // the held answer go.
    const disturb = (request: string) =>
      how === 'fail' ? app.fail(request, 503, 'The server rests.') : app.hang(request);
    for (const request of steps) {
      await app.failToPay();
      // Lets the requests of the failed try finish first, so that the disturbance meets those of
      // the new one.
      await app.awaitAnswers();
      const recover = disturb(request);
      const asked = page.waitForRequest((sent) => sent.url().endsWith(request.split('/').at(-1)!.replace('*', '')));
      await press('RETRY PAYMENT');
      const isPaid = request.endsWith('confirm');
      if (isPaid) await app.payInSheet();
      await asked;
      // Comes after the wait for the request, because time that passes before a request is sent
      // doesn't count towards its limit.
      if (how === 'come late') await page.clock.fastForward(31_000);
      const reason = how === 'fail' ? /The server rests\./ : /took too long to respond/;
      await sees(isPaid ? /The payment was taken, but is not confirmed yet/ : reason);
      // Once the money is taken, the screen must neither speak of a failure nor name the amount as
      // if it were still to be paid.
      if (isPaid) await app.seesNo(/PAYMENT FAILED|2,800/);
      recover();
      await press(isPaid ? 'CONFIRM PAYMENT' : 'RETRY PAYMENT');
      // After a disturbed confirmation nothing is paid again. In the other cases no sheet was paid
      // in yet, so this is the first payment.
      if (!isPaid) await app.payInSheet();
      await sees('PAYMENT SUCCESSFUL');
      // One captured payment and no other, whichever request was disturbed. The request is the
      // message, so a failure tells which round it was.
      assert.deepEqual([app.captured(), app.payments().length], [1, 1], request);

      const bought = app.payments();
      // Takes the purchase out of the state, so that the next round can buy the same plan.
      // `bought` was read beforehand, because `payments()` would look at the lists while they
      // change.
      state.enrollments = state.enrollments.filter(({ id }) => id !== bought[0]!.purchase_id);
      state.payments = state.payments.filter((payment) => !bought.includes(payment));
      await goTo(checkout);
    }
  });
}

test('a result that was left open says what was confirmed elsewhere, also when it can not load', async (t) => {
  const { page, press, sees, seesNo, fail, failToPay, payInSheet, payments, pressNotification } = await buyer(t);
  await failToPay();
  const recover = fail('POST /payments/*/confirm', 503, 'The server rests.');
  await press('RETRY PAYMENT');
  await payInSheet();
  // Pressed while the confirmation still fails, so the result is left open with its payment
  // unconfirmed.
  await press('CONFIRM PAYMENT');
  await sees(/^The server rests\./);
  recover();
  const url = `/my-plan?playerId=${aarav}&enrollmentId=${payments()[0]!.purchase_id}`;
  // The notification opens the plan's details over the result, and the payment is confirmed there
  // instead.
  await pressNotification({ notificationType: 'payment_failed', url });
  await page.waitForURL('/plan-details**');
  await press('CONFIRM PAYMENT');
  await sees('Payment confirmed. Your plan is now active.');
  // Fails from here on, so the result can't load the plan when it comes back into view. It must
  // still tell what the details have learned, and not fall back to the failure.
  const recoverHistory = fail('GET /players/*/history', 503, 'The server rests.');
  await press('Go back');
  await sees('Could not check payment');
  await sees('Your payment has arrived.');
  await seesNo('PAYMENT FAILED');
  recoverHistory();
  await press('Try again');
  await sees('PAYMENT SUCCESSFUL');
});

test('who has paid hears it although the status can not be read, and who leaves hears it elsewhere', async (t) => {
  const { press, sees, seesNo, goTo, fail, hang, failToPay, payInSheet } = await buyer(t);
  // Reading the status fails before the sheet is even closed. The result still says that the
  // payment failed, and adds that it could not be checked.
  const recover = fail('GET /payments/*', 503, 'The server rests.');
  await failToPay();
  await sees('Could not check payment');
  recover();
  await press('Try again');
  await seesNo('Could not check payment');

  const confirmation = hang('POST /payments/*/confirm');
  await press('RETRY PAYMENT');
  await payInSheet();
  await sees('CONFIRMING PAYMENT');
  // Leaves the result while the confirmation is still out. Its answer comes when another screen is
  // open, so the news has to appear there.
  await goTo('/support-ticket-create');
  confirmation();
  await sees('Your payment has arrived: Football Month for Aarav Iyer is active.');
});
