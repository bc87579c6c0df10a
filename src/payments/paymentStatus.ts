import { type Payment, type PaymentStatus } from '@/core/api/records/payment';

type Settled = Pick<Payment, 'status'>;

/** What went back in part was paid all the same. */
export const isPaid = ({ status }: Settled) => ['captured', 'partially_refunded'].includes(status);

const refundTexts: Partial<Record<PaymentStatus, string>> = {
  partially_refunded: 'A part of this payment went back.',
  refunded: 'This payment went back.',
};

/** Nothing for a payment of which all stays with the academy. */
export const refundTextOf = ({ status }: Settled) => refundTexts[status];
