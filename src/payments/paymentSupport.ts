import { type Route } from '@/core/navigation/routes';
import { formatReceiptId } from '@/payments/receipt/receiptDocument';

/** Where users ask for help with a payment, by its reference. */
export const paymentSupportRoute = (reference: string, from: Route): Route => ({
  pathname: '/support-ticket-create',
  params: {
    category: 'payment_refund',
    subject: `Payment support ${formatReceiptId(reference)}`,
    relatedEntityType: 'payment_transaction',
    relatedEntityId: reference,
    from,
  },
});
