/*
 * Builds the route to a new support ticket about a payment, filled in with its best known
 * reference.
 */
import { type Route } from '@/core/navigation/routes';

import { formatReceiptId, type PaymentIds, referenceOf } from './paymentIds';

/** Where users ask for help with a payment. */
export function paymentSupportRoute(payment: PaymentIds, from: Route): Route {
  // For "pay_ABCDEFGH1234" the subject says "KV-EFGH1234", while `relatedEntityId` keeps the whole
  // reference.
  const reference = referenceOf(payment);
  return {
    pathname: '/support-ticket-create',
    params: {
      category: 'payment_refund',
      subject: `Payment support ${formatReceiptId(reference)}`,
      relatedEntityType: 'payment_transaction',
      relatedEntityId: reference,
      from,
    },
  };
}
