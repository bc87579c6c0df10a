/** The three ids of a payment, as far as they are known: our own, the gateway's for the order, and its for the money. */
export type PaymentIds = { paymentId?: string; orderRef?: string; gatewayRef?: string | null };

/** Stands for the reference of a payment that has none. */
const NO_REFERENCE = 'KV-PENDING';

/** The one by which the gateway and the support find it soonest. */
export const referenceOf = ({ gatewayRef, orderRef, paymentId }: PaymentIds) =>
  gatewayRef || orderRef || paymentId || NO_REFERENCE;

/** The short number by which people speak of a payment: "KV-7F3A90C2". */
export function formatReceiptId(reference: string) {
  if (reference === NO_REFERENCE) return reference;
  const id = reference.replace(/^mock-pay-/, '');
  return `KV-${(id.length > 12 ? id.slice(-8) : id).toUpperCase()}`;
}
