import { type ReceiptDetails } from '@/checkout/receipt/receiptDocument';
import { paymentsOf, titleCasePlan } from '@/checkout/shared/playerHistory';
import { type EnrollmentStatus } from '@/core/api/records/enrollment';
import { type EnrollmentSummary, type PlayerHistory } from '@/core/api/records/playerHistory';
import { formatDate } from '@/core/calendar';
import { formatBatchTime } from '@/core/domain/batchTexts';

export const statusLabel = (status: EnrollmentStatus) =>
  `${status === 'pending_payment' ? 'pending' : status.replaceAll('_', ' ')} plan`.toUpperCase();

/** "Jan 05, 2026" */
export const dayText = (day: string | null) => (day ? formatDate(day, 'MMM DD, YYYY') : '-');

/** For the payment that has arrived, if one has. */
export function receiptOf(
  history: PlayerHistory,
  enrollment: EnrollmentSummary,
  playerName?: string,
): ReceiptDetails | undefined {
  const payment = paymentsOf(history, enrollment).find(({ status }) => status === 'captured');
  return (
    payment && {
      planName: titleCasePlan(enrollment.plan_name),
      academyName: enrollment.academy_name,
      amount: payment,
      transactionId: payment.payment_transaction_id,
      date: dayText(enrollment.start_date),
      method: payment.provider === 'cash' ? 'Cash at academy' : 'Card / UPI',
      enrollmentId: enrollment.enrollment_id,
      playerName,
    }
  );
}

const hours = /^(\d{1,2}:\d\d)\s*(?:[-–]|to)\s*(\d{1,2}:\d\d)$/i;

/** What a schedule says after its days: "Mon, Wed • 18:00 - 19:30" is "6:00 PM – 7:30 PM". */
export function formatAssignedBatchTime(schedule: string | null) {
  const time = schedule?.split('•')[1]?.trim();
  const [, starts_at, ends_at] = time?.match(hours) ?? [];
  return starts_at && ends_at ? formatBatchTime({ starts_at, ends_at }) : time;
}
