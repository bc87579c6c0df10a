import { type Payment } from '@/core/api/records/payment';
import { type EnrollmentSummary } from '@/core/api/records/playerHistory';
import { formatDate, todayIso } from '@/core/calendar';

import { type ReceiptDetails } from './receiptDocument';

type Paid = Pick<Payment, 'id' | 'provider' | 'gross_amount_minor' | 'currency_code'> & Partial<Payment>;
type Bought = Pick<EnrollmentSummary, 'enrollment_id' | 'plan_name' | 'academy_name'>;

/** A payment has one receipt, with one number and date, wherever it is asked for. */
export const receiptFor = (payment: Paid, enrollment: Bought, playerName?: string): ReceiptDetails => ({
  planName: enrollment.plan_name,
  academyName: enrollment.academy_name,
  amount: payment,
  paymentId: payment.id,
  gatewayRef: payment.provider_payment_ref,
  date: formatDate(payment.captured_at ?? todayIso(), 'DD MMM YYYY'),
  method: payment.provider === 'cash' ? 'Cash at academy' : 'Razorpay',
  enrollmentId: enrollment.enrollment_id,
  playerName,
});
