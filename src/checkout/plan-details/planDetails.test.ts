import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type EnrollmentSummary, type PaymentSummary, type PlayerHistory } from '@/core/api/records/playerHistory';

import { formatAssignedBatchTime, receiptOf } from './planDetails';

test('the time of a batch is what its schedule says after the days', () => {
  for (const [schedule, time] of [
    ['Mon, Wed • 18:00 - 19:30', '6:00 PM – 7:30 PM'],
    ['Sat • 7:00 to 8:15', '7:00 AM – 8:15 AM'],
    ['Sat • Evening squad • Pitch 2', 'Evening squad'],
  ]) {
    assert.equal(formatAssignedBatchTime(schedule!), time);
  }
  for (const schedule of ['Sat, Sun', 'Sat • ', null]) assert.ok(!formatAssignedBatchTime(schedule));
});

test('a receipt is for the payment that has arrived, whatever was tried before', () => {
  const plan = { enrollment_id: 'plan', plan_name: 'GOLD  monthly PLAN', start_date: null } as EnrollmentSummary;
  const payment = (payment_transaction_id: string, status: PaymentSummary['status'], enrollment_id = 'plan') =>
    ({ payment_transaction_id, status, enrollment_id, provider: 'cash' }) as PaymentSummary;
  const receipt = (...payments: PaymentSummary[]) => receiptOf({ payments } as PlayerHistory, plan);

  assert.equal(receipt(payment('refused', 'failed'), payment('of another plan', 'captured', 'other')), undefined);
  const { transactionId, planName, date, method } = receipt(payment('refused', 'failed'), payment('paid', 'captured'))!;
  assert.deepEqual([transactionId, planName, date, method], ['paid', 'Gold Monthly Plan', '-', 'Cash at academy']);
});
