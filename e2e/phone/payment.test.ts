import assert from 'node:assert/strict';
import { test } from 'node:test';

import { academyId } from '@backend/seed/academies';
import { planId } from '@backend/seed/plans';
import { startServer } from '@backend/server';

import { startAndroidApp } from './androidApp';
import { signIn } from './tour';

test('a payment is declined in words, tried again, and buys the plan', async (t) => {
  const server = await startServer();
  const app = await startAndroidApp({ edition: 'player', api: server.addresses.api });
  t.after(server.close);
  t.after(app.stop);
  /** The order for which the payment sheet opens, once it has done so this often. */
  const openedFor = async (times: number) => {
    const sheets = () => app.deeds.filter(([what]) => what === 'opens the payment sheet');
    for (let turn = 0; turn < 500 && sheets().length < times; turn += 1) await app.quiet();
    const [, options] = sheets()[times - 1]!;
    const { order_id, prefill } = options as { order_id: string; prefill: { name: string } };
    assert.equal(prefill.name, 'Neha Kapoor');
    return order_id;
  };
  const plan = `academyId=${academyId('deccan')}&planId=${planId('deccan', 'Football Month')}`;

  await app.quiet();
  await signIn(app, 'mother');
  await app.open(`/review-plan?${plan}`);
  await app.press('Proceed to pay for the Football plan, total INR 2,800');
  await app.press('CONTINUE TO PAYMENT • ₹2,800');
  const order = await openedFor(1);
  // As the gateway's own package tells it.
  const error = { code: 'BAD_REQUEST_ERROR', description: 'Your bank declined it.', reason: 'payment_failed' };
  app.emit('Razorpay::PAYMENT_ERROR', { code: 5, description: JSON.stringify({ error }) });
  await app.sees('PAYMENT FAILED');
  await app.sees('Your bank declined it.');
  // It stays her payment when she thinks of the same plan for a child.
  await app.open(`/checkout?${plan}`);
  await app.press('PLAYER');
  await app.press('Use');
  await app.sees('Kabir Kapoor');
  await app.back();

  await app.press('RETRY PAYMENT');
  await openedFor(2);
  app.emit('Razorpay::PAYMENT_ERROR', { code: 0, description: 'undefined' });
  await app.sees('Payment was cancelled. You can retry when ready.');
  await app.press('RETRY PAYMENT');
  assert.equal(await openedFor(3), order);
  app.emit('Razorpay::PAYMENT_SUCCESS', {
    razorpay_payment_id: 'pay_1',
    razorpay_order_id: order,
    razorpay_signature: `signature_of_${order}_pay_1`,
  });
  await app.sees('PAYMENT SUCCESSFUL');
  await app.back();
  await app.sees('REVIEW PLAN');
  assert.deepEqual(app.complaints, []);
});
