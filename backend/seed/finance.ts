/*
 * Gives one academy a verified payout account and a paid payout, and settles two cash payments at
 * another. The four payout steps are events 100, 99, 14 and 13 days back, in the order in which
 * each builds on the one before. The cash payments stem from the sales in seedEnrollments, and so
 * have to be found while the past is relived.
 */
import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';

import { type PaymentStatus } from '@/core/api/records/payment';
import { rejectCash } from '@backend/domain/cashRequests';
import { refundPayment, statusOf } from '@backend/domain/payments';
import { reviewAccount, submitAccount } from '@backend/domain/payoutAccounts';
import { movePayout, startPayout } from '@backend/domain/payouts';
import { purchaseOf } from '@backend/domain/purchases';
import { recordOf, type State } from '@backend/state';

import { academyId } from './academies';
import { type Past } from './past';

/** Where an academy's money goes, and what has gone there. */
export function seedFinance(state: State, { happened }: Past) {
  const monsoon = academyId('monsoon');
  // The picture is read from disk when the event runs, by a path relative to the working
  // directory, so seeding has to start in the folder that holds `backend`.
  happened(100, '09:00', 'payout account monsoon', () =>
    submitAccount(state, recordOf(state.academies, monsoon), {
      account_holder_name: 'Monsoon Football Academy',
      account_number: '402200118765',
      account_number_confirmation: '402200118765',
      ifsc_code: 'DECN0004022',
      bank_name: 'Deccan Savings Bank',
      account_type: 'current',
      verification_document_type: 'cancelled_cheque',
      verification_document_name: 'cheque.jpg',
      verification_document_content_type: 'image/jpeg',
      verification_document_base64: readFileSync(resolve('backend/media/football.jpg')).toString('base64'),
      declaration_accepted: true,
    }),
  );
  happened(99, '12:00', 'payout account monsoon verified', () => reviewAccount(state, monsoon, 'verified'));
  happened(14, '11:00', 'payout monsoon', () => startPayout(state, monsoon, 'platform'));
  happened(13, '16:00', 'payout monsoon paid', () => movePayout(state, monsoon, 'paid'));

  // Call it only inside an event, when the payments are there and have their status of that
  // moment. It takes the first match.
  const cashAtDeccan = (status: PaymentStatus) =>
    state.payments.find(
      (payment) =>
        payment.academy_id === academyId('deccan') && payment.provider === 'cash' && statusOf(payment) === status,
    )!;
  happened(1, '17:00', 'cash refund deccan', () => {
    const payment = cashAtDeccan('captured');
    refundPayment(state, payment, { label: purchaseOf(state, payment).label, reason: 'The family has moved away.' });
  });
  happened(1, '17:30', 'cash refused deccan', () =>
    rejectCash(state, cashAtDeccan('pending'), 'Nobody came to pay.', 'Sunita Patil'),
  );
}
