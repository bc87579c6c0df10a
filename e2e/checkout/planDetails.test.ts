/*
 * Checks the details of a single plan: where its links lead, how a pending plan is paid for or
 * confirmed there, and how a notification opens it. The tests take the enrollment from the
 * backend's state, open the app at it, and compare the screen with that same state afterwards.
 * Payments go through a sheet that the page counts in `phone.paymentSheets`, which tells a new
 * payment from the mere confirmation of one already taken. Requests are held back or refused at
 * chosen moments, so the order of these steps is part of what is tested.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { enroll, statusOf, summaryOf } from '@backend/domain/enrollments';
import { batchId } from '@backend/seed/batches';
import { planId } from '@backend/seed/plans';
import { playerId } from '@backend/seed/players';
import { type State } from '@backend/state';
import { testApp } from '@e2e/testing/testApp';

const aarav = playerId('Aarav Iyer');

/**
 * The `!` hides a missing enrollment from the compiler: a wrong player or plan shows up as an
 * error where the result is first used.
 */
const bought = (state: State, player: string, plan: string) =>
  state.enrollments.find((one) => one.player_id === player && one.plan_template_id === plan)!;

test('a plan leads to its batch, its reviews and its corrections, and back', async (t) => {
  const { signIn, state } = await testApp(t);
  const evening = planId('monsoon', 'Evening 12');
  const enrollment = bought(state, aarav, evening);
  const { id: enrollmentId, academy_id: academyId } = enrollment;
  const { sees, press, page } = await signIn('guardian', `/plan-details?enrollmentId=${enrollmentId}`);
  const plan = { playerId: aarav, enrollmentId };
  // The expected way back is compared as exact text. `encodeURIComponent` escapes the slashes of
  // `/(player)/my-plan` but leaves its parentheses, whereas `URLSearchParams` would write them as
  // %28 and %29, so the two can't be swapped here.
  const from = `/plan-details?${new URLSearchParams(plan)}&from=${encodeURIComponent('/(player)/my-plan')}`;
  // Follows a link and returns the parameters it led to. They are read before going back, since
  // the address changes then, and the wait for the plan's own screen lets the next call press its
  // link there.
  const opened = async (name: string, path: string) => {
    await press(name);
    await page.waitForURL(`${path}?**`);
    const params = Object.fromEntries(new URL(page.url()).searchParams);
    await page.goBack();
    await sees('ACTIVE PLAN');
    return params;
  };

  const { remaining_sessions } = summaryOf(state, enrollment);
  await page.getByRole('img', { name: `${remaining_sessions} of 12 plan sessions remaining` }).waitFor();
  assert.deepEqual(await opened('REQUEST CORRECTION', '/request-correction'), { ...plan, from });
  assert.deepEqual(
    await opened(
      'View Under 12, evening batch details',
      `/academy/${academyId}/batch/${batchId('monsoon', 'Under 12, evening')}`,
    ),
    { sport: 'football', from },
  );
  assert.deepEqual(await opened('Reviews', '/academy-reviews'), {
    ...plan,
    academyId,
    academyName: 'Monsoon Football Academy',
    planName: 'Evening 12',
    canRate: 'true',
    from,
  });
  // The options are opened anew for the second link too, because following the first one left the
  // screen.
  await press(/^Plan options/);
  assert.deepEqual(await opened('View full history', '/history'), { ...plan, from });
  await press(/^Plan options/);
  assert.deepEqual(await opened('View my requests', '/correction-requests'), { playerId: aarav, from });
});

test('a pending plan is paid for in its details, or what was taken in the checkout is confirmed there', async (t) => {
  const { signIn, state, fail, hang, tolerate } = await testApp(t);
  const planned = planId('nightShuttle', 'Spin School');
  const spin = bought(state, playerId('Rohan Kulkarni'), planned);
  const { sees, seesNo, press, goTo, page } = await signIn('player', '/my-plan');
  const openedSheets = () => page.evaluate<number>('phone.paymentSheets.length');
  const resume = async () => {
    await press('Pending');
    await press('RESUME PAYMENT');
  };

  // Both answers are held back before the plan is opened, so the screen has to offer the payment
  // without the academy and without a fresh history.
  const answers = [hang('GET /academies/*'), hang('GET /players/*/history')];
  await resume();
  await sees('Payment pending');
  // `count` doesn't wait as `press` does: the button must be there and enabled now, while the
  // answers are still out.
  assert.equal(await page.getByRole('button', { name: 'COMPLETE PAYMENT', disabled: false }).count(), 1);
  for (const answer of answers) answer();
  await press('COMPLETE PAYMENT');
  assert.match(await page.getByRole('dialog').innerText(), /Spin School at Night Shuttle/);
  await press('Close');
  await sees('Payment was cancelled. You can retry when ready.');

  const recover = fail('POST /payments/*/confirm', 503, 'The server rests.');
  // The checkout finds the purchase that has begun.
  tolerate('status of 409');
  await goTo(`/checkout?academyId=${spin.academy_id}&planId=${planned}`);
  await press(/CONTINUE TO PAYMENT/);
  await page.getByRole('button', { name: 'Pay', exact: true }).click();
  await sees(/The payment was taken, but is not confirmed yet/);
  recover();
  await goTo('/my-plan');
  await press('Pending');
  await press('VIEW DETAILS');
  // Counted before the confirmation and compared after it: the money was taken in the checkout, so
  // confirming must activate the plan without another sheet.
  const before = await openedSheets();
  await press('DOWNLOAD RECEIPT / INVOICE');
  await sees('Receipt is available after payment is captured.');
  await press('CONFIRM PAYMENT');
  await sees('Payment confirmed. Your plan is now active.');
  await sees('ACTIVE PLAN');
  await seesNo('Payment pending');
  await seesNo('Receipt is available after payment is captured.');
  assert.deepEqual([await openedSheets(), statusOf(state, spin)], [before, 'active']);
  // The wait begins before the press, or a quick download could pass unnoticed.
  const receipt = page.waitForEvent('download');
  await press('DOWNLOAD RECEIPT / INVOICE');
  await sees('Receipt downloaded');
  // By the gateway's reference, as on the receipt that the payment's own screen gives.
  const reference = state.payments.find(({ purchase_id }) => purchase_id === spin.id)?.provider_payment_ref;
  assert.match((await receipt).suggestedFilename(), new RegExp(reference!.replaceAll('_', '-')));
});

test('who pays for a plan that somebody else has paid for meanwhile is led to the support', async (t) => {
  const { signIn, state, fail, tolerate } = await testApp(t);
  tolerate('status of 409');
  const { id } = bought(state, playerId('Rohan Kulkarni'), planId('nightShuttle', 'Spin School'));
  const openSheet = async () => {
    const phone = await signIn('player', `/plan-details?enrollmentId=${id}`);
    await phone.press('COMPLETE PAYMENT');
    await phone.page.getByRole('dialog').waitFor();
    return phone;
  };
  // Both sheets are open before either is paid in. If the first were paid earlier, the second
  // phone would load an active plan and have nothing to press.
  const [first, second] = [await openSheet(), await openSheet()];
  const pay = { name: 'Pay', exact: true };

  const recover = fail('GET /players/*/history', 503, 'The server rests.');
  await first.page.getByRole('button', pay).click();
  await first.sees('The server rests.');
  // Nobody offers to pay once more although the plan still looks as it did.
  await first.seesNo('Payment pending');
  recover();

  // The second phone still shows the sheet of a plan that the first has paid for by now, so its
  // money is taken but finds nothing left to pay.
  await second.page.getByRole('button', pay).click();
  await second.sees('ACTIVE PLAN');
  await second.sees(/Your payment was taken, but could not be confirmed/);
  await second.press('CONTACT SUPPORT');
  await second.page.waitForURL('/support-ticket-create?**');
});

test('a notification opens the plan of a child who is not the active one', async (t) => {
  const { signIn, state } = await testApp(t);
  const mother = await signIn('mother', '/my-plan');
  await mother.sees('Late Smash 10');
  const zara = playerId('Zara Kapoor');
  // The enrollment is made after the mother's list has loaded, and for a child who isn't the
  // active one, so the app must fetch it by the ids in the notification.
  const { id } = enroll(state, zara, planId('deccan', 'Track Basics'));
  const url = `/my-plan?playerId=${zara}&enrollmentId=${id}`;
  await mother.pressNotification({ notificationType: 'payment_failed', url });
  await mother.sees('Track Basics');
  await mother.press('COMPLETE PAYMENT');
  await mother.page.getByRole('dialog').waitFor();
  // The session knows no name but the active player's.
  assert.equal(await mother.page.evaluate('phone.paymentSheets.at(-1).prefill'), undefined);
});
