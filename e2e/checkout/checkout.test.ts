import assert from 'node:assert/strict';
import { test, type TestContext } from 'node:test';

import { enroll } from '@backend/domain/enrollments';
import { statusOf } from '@backend/domain/payments';
import { leavePlayer } from '@backend/domain/playerDeletion';
import { startPayment } from '@backend/domain/purchases';
import { academyId } from '@backend/seed/academies';
import { cast, PASSWORD } from '@backend/seed/logins';
import { planId } from '@backend/seed/plans';
import { playerId } from '@backend/seed/players';
import { recordOf } from '@backend/state';
import { testApp } from '@e2e/testing/testApp';

const deccan = academyId('deccan');
const football = planId('deccan', 'Football Month');
const aarav = playerId('Aarav Iyer');
const addressOf = (academy: Parameters<typeof academyId>[0], plan: string) =>
  `/checkout?academyId=${academyId(academy)}&planId=${planId(academy, plan)}`;
const address = addressOf('deccan', 'Football Month');

/** A guardian is about to buy a month of football for Aarav. */
async function atCheckout(t: TestContext) {
  const app = await testApp(t, { startsAt: '2026-03-05T10:00:00+05:30' });
  // A purchase goes on from where it was refused.
  app.tolerate('status of 409');
  const guardian = await app.signInAtHome('guardian', address);
  const { page, press } = guardian;
  const isNew = ({ player_id, academy_id }: { player_id: string; academy_id: string }) =>
    player_id === aarav && academy_id === deccan;
  return {
    ...app,
    ...guardian,
    pay: () => press(/CONTINUE TO PAYMENT/),
    /** Somebody else signs in on the same phone. */
    signInInstead: async (who: keyof typeof cast) => {
      await guardian.goTo('/profile');
      await press('Logout');
      await press('Log out');
      await page.waitForURL('/welcome');
      await guardian.goTo('/sign-in');
      await guardian.fillAll({ 'Email or mobile': cast[who].login.email, Password: PASSWORD });
      await press('LOGIN');
      await page.waitForURL('/home');
    },
    openedSheets: () => page.evaluate<number>('phone.paymentSheets.length'),
    /** What the result was opened with. */
    result: async () => {
      await page.waitForURL('/enrollment-success**');
      return Object.fromEntries(new URL(page.url()).searchParams);
    },
    /** All that was bought here, and paid or promised. */
    books: () => ({
      enrollments: app.state.enrollments.filter(isNew).map(({ id }) => id),
      payments: app.state.payments.filter(
        (payment) => isNew(payment) && ['captured', 'pending'].includes(statusOf(payment)),
      ),
    }),
    startOver: async () => {
      // The screen that is left may still ask for what goes here.
      app.tolerate('status of 404');
      app.state.enrollments = app.state.enrollments.filter((one) => !isNew(one));
      app.state.payments = app.state.payments.filter((one) => !isNew(one));
      await guardian.goTo(address);
    },
  };
}

test('however the payment sheet closes, the next press pays for the same purchase', async (t) => {
  const { pay, press, result, goTo, books, page } = await atCheckout(t);
  const closings = [
    ['Close', 'cancelled', 'Payment was cancelled. You can retry when ready.'],
    ['Fail', 'failed', 'The bank refused the payment.'],
    ['Pay another order', 'failed', 'Razorpay returned an incomplete payment confirmation.'],
  ];
  for (const [button, outcome, reason] of closings) {
    await pay();
    await press(button!);
    const { paymentOutcome, failureReason, status } = await result();
    assert.deepEqual([paymentOutcome, failureReason, status], [outcome, reason, 'pending_payment']);
    await goTo(address);
  }

  await pay();
  assert.match(await page.getByRole('dialog').innerText(), /Aarav Iyer plan enrollment at Deccan.*INR 2800\.00/s);
  await page.getByRole('button', { name: 'Pay', exact: true }).click();
  const { paymentId, paymentRef, academyName, ...params } = await result();
  const { enrollments, payments } = books();
  assert.deepEqual([enrollments.length, payments.length], [1, 1]);
  assert.deepEqual([paymentId, paymentRef], [payments[0]!.id, payments[0]!.provider_order_ref]);
  assert.match(academyName!, /^Deccan/);
  assert.deepEqual(params, {
    academyId: deccan,
    planId: football,
    planName: 'Football Month',
    playerName: 'Aarav Iyer',
    enrollmentId: enrollments[0],
    amountMinor: '280000',
    currencyCode: 'INR',
    provider: 'razorpay',
    providerPublicKey: 'public_key_for_development',
    status: 'active',
    paymentOutcome: 'captured',
  });

  await goTo(address);
  await press('VIEW ACTIVE PLAN');
  await page.waitForURL('/my-plan?filter=active');
});

test('a request to pay in cash is sent once, and found again', async (t) => {
  const { pay, page, press, result, goTo, books, sees, state, pullToRefresh, fail } = await atCheckout(t);
  fail('POST /payments/intents', 503, 'The gateway rests.');
  await pay();
  await sees('The gateway rests.');
  const academy = state.academies.find(({ id }) => id === deccan)!;
  await page.getByRole('radio', { name: /Cash/ }).click();
  academy.cash_payments_enabled = false;
  await press('REQUEST CASH APPROVAL');
  await sees('This academy takes no cash.');
  await sees(/CONTINUE TO PAYMENT/);
  academy.cash_payments_enabled = true;
  await pullToRefresh();
  await press('REQUEST CASH APPROVAL • ₹2,800');
  const sent = await result();
  const { enrollments, payments } = books();
  assert.deepEqual([enrollments.length, payments.length], [1, 1]);
  const { paymentId, enrollmentId, amountMinor, status, paymentOutcome } = sent;
  assert.deepEqual(
    [paymentId, enrollmentId, amountMinor, status, paymentOutcome],
    [payments[0]!.id, enrollments[0], '280000', 'pending_cash_approval', 'cash_pending'],
  );
  await goTo(address);
  await sees('Football Month is awaiting cash approval. Open it to keep or withdraw the request.');
  fail('GET /payments/*', 503, 'The server rests.');
  await press('OPEN CASH REQUEST');
  assert.deepEqual(await result(), sent);
  await sees('The server rests.');
  await sees('WITHDRAW REQUEST');
});

const taken = /The payment was taken, but is not confirmed yet/;
const steps = ['POST /enrollments', 'GET /auth/me', 'POST /payments/intents', 'POST /payments/*/confirm'];

for (const how of ['fail', 'come late'] as const) {
  test(`requests that ${how} lead to no second purchase and no second payment`, async (t) => {
    const app = await atCheckout(t);
    const { page, fail, hang, press, sees, result, books, openedSheets, startOver } = app;
    const disturb = (request: string) => (how === 'fail' ? fail(request, 503, 'The server rests.') : hang(request));
    const reason = how === 'fail' ? /The server rests\./ : /took too long to respond/;
    const isOver = async (news = reason) => {
      if (how === 'come late') await page.clock.fastForward(31_000);
      await sees(news);
    };

    for (const request of steps) {
      const before = await openedSheets();
      const recover = disturb(request);
      const asked = page.waitForRequest((sent) => new RegExp(request.split(/[ *]/).at(-1)!).test(sent.url()));
      await app.pay();
      const isConfirmation = request.endsWith('confirm');
      if (isConfirmation) await page.getByRole('button', { name: 'Pay', exact: true }).click();
      await asked;
      await isOver(isConfirmation ? taken : reason);
      recover();
      await (isConfirmation ? press('CONFIRM PAYMENT') : app.pay());
      if (!isConfirmation) await page.getByRole('button', { name: 'Pay', exact: true }).click();
      assert.equal((await result()).paymentOutcome, 'captured', request);
      const { enrollments, payments } = books();
      assert.deepEqual([enrollments.length, payments.length, (await openedSheets()) - before], [1, 1, 1], request);
      await startOver();
    }

    await page.getByRole('radio', { name: /Cash/ }).click();
    const recover = disturb('POST /payments/cash-requests');
    const asked = page.waitForRequest('**/cash-requests');
    await press(/REQUEST CASH/);
    await asked;
    await isOver();
    recover();
    await press(/REQUEST CASH/);
    // The one that came late was heard after all.
    await (how === 'fail' ? result() : sees('Cash request already open'));
    const { enrollments, payments } = books();
    assert.deepEqual([enrollments.length, payments.length], [1, 1]);
  });
}

test('a payment that was taken is confirmed after a restart, by its own login alone', async (t) => {
  const { pay, press, sees, seesNo, goTo, page, fail, result, books, openedSheets, signInInstead, state } =
    await atCheckout(t);
  const recover = fail('POST /payments/*/confirm', 503, 'The server rests.');
  await pay();
  await page.getByRole('button', { name: 'Pay', exact: true }).click();
  await sees(taken);
  await page.reload();
  await sees(taken);
  // Nothing asks for money.
  await seesNo(/2,800/);
  assert.equal(await page.getByRole('radio').count(), 0);
  await press('CONFIRM PAYMENT');
  await sees(/The server rests\. The payment was taken/);
  recover();

  state.players.find(({ id }) => id === aarav)!.guardian_ids.push(cast.mother.login.id);
  await signInInstead('mother');
  await goTo(address);
  await sees(/^This was paid for with another login on this phone/);
  await seesNo(/2,800/);
  assert.equal(await page.getByRole('button', { name: /PAYMENT/ }).count(), 0);

  await signInInstead('guardian');
  await goTo(address);
  await press('CONFIRM PAYMENT');
  const { paymentOutcome, provider } = await result();
  assert.deepEqual([paymentOutcome, provider, await openedSheets()], ['captured', 'razorpay', 0]);
  assert.equal(books().payments.length, 1);
});

test('who has paid for a purchase that ended before its confirmation gets the money back, and reads so', async (t) => {
  const { pay, press, sees, page, goTo, fail, state, books, openedSheets } = await atCheckout(t);
  const recover = fail('POST /payments/*/confirm', 503, 'The server rests.');
  await pay();
  await page.getByRole('button', { name: 'Pay', exact: true }).click();
  await sees(taken);
  state.enrollments.at(-1)!.cancelled_at = state.clock.instant();
  recover();
  await goTo('/my-plan?filter=pending');
  await sees(taken);
  await press('VIEW DETAILS');
  await sees(taken);
  await goTo(address);
  await press('CONFIRM PAYMENT');
  await sees('PAYMENT REFUNDED');
  await sees(/^Your money is on its way back/);
  assert.deepEqual([books().enrollments.length, await openedSheets()], [1, 1]);
  await press('VIEW PLANS');
  await press('History');
  await sees(/^football month$/i);
  await page.getByRole('button', { name: 'VIEW DETAILS' }).first().click();
  await sees('This payment went back.');
});

test('who has begun to pay for a player hears how that ends, also for one who was deleted or handed over meanwhile', async (t) => {
  const { pay, sees, seesNo, page, state, tolerate, startOver, fail, goTo } = await atCheckout(t);
  tolerate('status of 403');
  const player = recordOf(state.players, aarav);
  const guardian = recordOf(state.logins, cast.guardian.login.id);
  const known = structuredClone(player);
  const meanwhile = {
    'PAYMENT SUCCESSFUL': () => Object.assign(player, { login_id: cast.player.login.id, guardian_ids: [] }),
    'PAYMENT REFUNDED': () => leavePlayer(state, player, guardian),
  };
  for (const [outcome, happen] of Object.entries(meanwhile)) {
    await pay();
    await page.getByRole('dialog').waitFor();
    happen();
    await page.getByRole('button', { name: 'Pay', exact: true }).click();
    await sees(outcome);
    await seesNo('Could not check payment');
    Object.assign(player, known);
    await startOver();
  }

  // Nor does it get lost where the confirmation has failed first.
  const recover = fail('POST /payments/*/confirm', 503, 'The server rests.');
  await pay();
  await page.getByRole('button', { name: 'Pay', exact: true }).click();
  await sees(taken);
  leavePlayer(state, player, guardian);
  recover();
  const isRefunded = page.waitForResponse((answer) => answer.url().endsWith('/confirm') && answer.ok());
  await goTo('/profile');
  await sees(/add player/i);
  await goTo('/my-plan');
  await isRefunded;
  assert.equal(statusOf(state.payments.at(-1)!), 'refunded');
});

test('what was refused for good stays with the support, whatever the user does, until that has settled it', async (t) => {
  const { pay, press, sees, seesNo, goTo, page, fail, hang, openedSheets, pullToRefresh } = await atCheckout(t);
  const answer = hang('POST /payments/*/confirm');
  await pay();
  const asked = page.waitForRequest('**/confirm');
  await page.getByRole('button', { name: 'Pay', exact: true }).click();
  await asked;
  await press('Go back');
  await page.waitForURL('/review-plan**');
  const recover = fail('POST /payments/*/confirm', 422, 'This confirmation belongs to another payment.');
  answer();
  const refused = /^This confirmation belongs to another payment\. .* Please contact support before you pay again/;
  await sees(refused);
  await press('OK');

  await press('VIEW PAYMENT');
  await sees(refused);
  await pullToRefresh();
  await page.reload();
  for (const screen of [address, '/my-plan?filter=pending']) {
    await goTo(screen);
    await sees(refused);
    await seesNo(/2,800/);
    assert.equal(await page.getByRole('button', { name: /(CONTINUE|RESUME|RETRY|CONFIRM).* PAYMENT/ }).count(), 0);
  }
  await press('VIEW DETAILS');
  await sees(refused);
  await press('CONTACT SUPPORT');
  await page.waitForURL(/relatedEntityId=pay_/);

  recover();
  await goTo(address);
  await press('SUPPORT HAS SETTLED IT');
  await press('Not yet');
  await sees(refused);
  await press('SUPPORT HAS SETTLED IT');
  await press('It is settled');
  await pay();
  await page.getByRole('dialog', { name: 'Payment', exact: true }).waitFor();
  assert.equal(await openedSheets(), 1);
});

test('nobody pays a price that they have not seen', async (t) => {
  const { pay, press, sees, state, page, openedSheets } = await atCheckout(t);
  await sees('CONTINUE TO PAYMENT • ₹2,800');
  const plan = state.plans.find(({ id }) => id === football)!;
  plan.price_minor = 300_000;
  await pay();
  await sees('The amount to pay is ₹3,000. Press again if you agree.');
  assert.equal(await openedSheets(), 0);
  // What was begun keeps its price.
  plan.price_minor = 500_000;
  await press('CONTINUE TO PAYMENT • ₹3,000');
  assert.match(await page.getByRole('dialog').innerText(), /INR 3000\.00/);
});

test('nobody promises another amount of cash than they have seen', async (t) => {
  const { press, sees, state, page, result, books } = await atCheckout(t);
  const chooseCash = () => page.getByRole('radio', { name: /Cash/ }).click();
  await chooseCash();
  const plan = state.plans.find(({ id }) => id === football)!;
  plan.price_minor = 300_000;
  await press('REQUEST CASH APPROVAL • ₹2,800');
  await sees('The amount to pay is ₹3,000. Press again if you agree.');
  assert.equal(books().payments.length, 0);
  plan.price_minor = 0;
  await page.reload();
  await chooseCash();
  await press('REQUEST CASH APPROVAL • ₹0');
  await sees('The amount to pay is ₹3,000. Press again if you agree.');
  await press('REQUEST CASH APPROVAL • ₹3,000');
  assert.equal((await result()).amountMinor, '300000');
});

test('nor do they while the gateway is down, and nothing but the request tells what it costs', async (t) => {
  const { pay, press, sees, state, page, result, fail, loseAnswer } = await atCheckout(t);
  const chooseCash = () => page.getByRole('radio', { name: /Cash/ }).click();
  const plan = state.plans.find(({ id }) => id === football)!;
  plan.price_minor = 300_000;
  fail('POST /payments/intents', 503, 'The gateway rests.');
  await pay();
  await sees('The gateway rests.');
  await chooseCash();
  await press('REQUEST CASH APPROVAL • ₹2,800');
  await sees('The amount to pay is ₹3,000. Press again if you agree.');
  plan.price_minor = 0;
  await page.reload();
  await chooseCash();
  loseAnswer('POST /payments/cash-requests/*/cancel');
  await press('REQUEST CASH APPROVAL • ₹0');
  assert.equal((await result()).amountMinor, '0');
});

test('who leaves the checkout while it pays hears how it ended, and sees no payment sheet elsewhere', async (t) => {
  const { pay, press, sees, seesNo, goTo, page, hang, openedSheets } = await atCheckout(t);
  const letIntentCome = hang('POST /payments/intents');
  await pay();
  await page.getByRole('link', { name: 'Kevrando Terms & Conditions' }).click();
  letIntentCome();
  await sees(/Payment was cancelled\..*Football Month for Aarav Iyer waits for its payment in My Plans\./);
  assert.equal(await openedSheets(), 0);
  await press('OK');
  await press('Go back');

  const letConfirmationCome = hang('POST /payments/*/confirm');
  await pay();
  await page.getByRole('button', { name: 'Pay', exact: true }).click();
  await sees('CONFIRMING PAYMENT');
  await seesNo(/2,800/);
  await press('Go back');
  await goTo(address);
  await sees('CONFIRM PAYMENT');
  letConfirmationCome();
  await sees('Your payment has arrived: Football Month for Aarav Iyer is active.');
  await press('OK');
  await sees('Active plan already exists');
});

test('a purchase that was overtaken ends without a word, for its user and for whoever signs in next', async (t) => {
  const { pay, press, page, hang, result, goTo, signInInstead, requests } = await atCheckout(t);
  const isAnswered = () => requests.every(({ status }) => status !== undefined);
  const alerts = page.getByRole('alertdialog');
  const beginSlowly = async () => {
    const answer = hang('POST /payments/intents');
    const asked = page.waitForRequest('**/payments/intents');
    await pay();
    await asked;
    return answer;
  };

  let answer = await beginSlowly();
  await press('Go back');
  await goTo(address);
  await pay();
  answer();
  await page.getByRole('button', { name: 'Pay', exact: true }).click();
  assert.equal((await result()).paymentOutcome, 'captured');
  assert.equal(await alerts.count(), 0);

  await goTo(addressOf('nightShuttle', 'Late Smash 10'));
  answer = await beginSlowly();
  await signInInstead('player');
  answer();
  while (!isAnswered()) await page.waitForTimeout(20);
  await page.waitForTimeout(200);
  assert.equal(await alerts.count(), 0);
});

test('a player buys no second plan of a sport, and finds the first', async (t) => {
  const { goTo, pay, press, sees, state, page } = await atCheckout(t);
  await goTo(addressOf('nightShuttle', 'Late Smash 10'));
  await sees('Late Smash 10');
  const { id } = enroll(state, aarav, planId('nightShuttle', 'Doubles 8'));
  await pay();
  await sees('Aarav Iyer already has a pending Badminton checkout at this academy. Resume it from My Plans.');
  await press('VIEW PENDING PAYMENT');
  await page.waitForURL(/\/my-plan\?filter=pending&from=%2Fcheckout%3FacademyId/);
  await page.goBack();

  await sees('CONTINUE TO PAYMENT • ₹3,000');
  startPayment(state, { enrollment_id: id }, 'cash');
  await pay();
  await sees('Doubles 8 is awaiting cash approval. Open it to keep or withdraw the request.');
});

test('a mother chooses for whom she pays, and pays for no other child in the place of one who is gone', async (t) => {
  const { signIn, state, tolerate, fail, hang } = await testApp(t);
  tolerate('status of 403');
  const { press, page, sees, pullToRefresh } = await signIn('mother', address);
  await page.getByRole('radio', { name: /Cash/ }).click();
  const players = page.getByRole('link', { name: 'PLAYER Neha Kapoor' });
  await players.waitFor();
  const recover = fail('GET /players/me', 503, 'The server rests.');
  await players.click();
  await sees('The server rests.');
  recover();
  await press('Try again');
  await press('Use: Zara Kapoor');
  await page.waitForURL(address);
  await sees(/REQUEST CASH/);
  await page.getByRole('radio', { name: /Online/ }).click();
  const payButton = page.getByRole('button', { name: /CONTINUE TO PAYMENT/ });
  await sees('Zara Kapoor');
  assert(await payButton.isEnabled());
  state.players.find(({ id }) => id === playerId('Zara Kapoor'))!.guardian_ids = ['somebody else'];
  await pullToRefresh();
  await sees('Choose a player');
  assert(await payButton.isDisabled());
  await press('Choose player');
  await press('Use: Kabir Kapoor');
  await sees('Kabir Kapoor');
  const letEnrollmentCome = hang('POST /enrollments');
  // Whoever is chosen while a payment begins stays, and nobody is asked to pay over that one's checkout.
  const link = await page.getByRole('link', { name: 'PLAYER Kabir Kapoor' }).elementHandle();
  await payButton.and(page.locator(':enabled')).waitFor();
  await payButton.evaluate((button, other) => {
    (other as HTMLElement).click();
    (button as HTMLElement).click();
  }, link);
  await press('Use: Neha Kapoor');
  await page.waitForURL(address);
  await sees('Neha Kapoor');
  letEnrollmentCome();
  await sees(/Payment was cancelled\..*Football Month for Kabir Kapoor waits for its payment in My Plans\./);
  await press('OK');
  await players.waitFor();
  assert.equal(await page.evaluate('phone.paymentSheets.length'), 0);
});

test('the checkout says what is in the way of a purchase', async (t) => {
  const { goTo, press, sees, seesNo, fail, state, page, pullToRefresh, awaitAnswers, requests, tolerate } =
    await atCheckout(t);
  const academy = state.academies.find(({ id }) => id === deccan)!;
  await page.getByRole('radio', { name: /Cash/ }).click();
  await sees(/REQUEST CASH/);
  academy.cash_payments_enabled = false;
  await pullToRefresh();
  await sees(/CONTINUE TO PAYMENT/);
  await seesNo('PAYMENT METHOD');

  const recover = fail('GET /academies/*/plans', 503, 'The server rests.');
  await pullToRefresh();
  await sees('The server rests.');
  recover();
  state.batches = [];
  await press('Try again');
  await sees('SCHEDULES COMING SOON');
  state.players = [];
  tolerate('status of 404');
  await pullToRefresh();
  await sees('Add player profile');
  state.plans = [];
  await pullToRefresh();
  await sees('No plan selected');

  await awaitAnswers();
  const asked = () => requests.filter(({ path }) => path.startsWith('/academies')).length;
  const before = asked();
  await goTo(`${address}&planId=${football}`);
  await sees('Invalid checkout link');
  assert.equal(asked(), before);
});
