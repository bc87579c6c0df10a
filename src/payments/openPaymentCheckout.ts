/*
 * Opens the payment sheet for an order that the backend has made and turns every outcome into a
 * result the caller can branch on. Orders that the sheet can't take are turned down before it
 * opens. An answer is then checked against the order, and an error is sorted into cancelled or
 * failed, each with a sentence to show.
 */
import { type PaymentConfirmation, type PaymentIntent } from '@/core/api/records/payment';
import { openPaymentSheet, type PaymentSheetAnswer } from '@/platform/paymentSheet';

export type CheckoutInput = {
  intent: PaymentIntent;
  /** The name of what is bought. The sheet shows the merchant's instead. */
  title: string;
  description: string;
  customer?: { name: string };
};

export type CheckoutResult =
  | ({ status: 'captured' } & PaymentConfirmation)
  /** With a sentence for the user. */
  | { status: 'failed' | 'cancelled'; message: string };

const failed = (message: string): CheckoutResult => ({ status: 'failed', message });

/** Lets the user pay for an order. It never fails: whatever becomes of the sheet is a result. */
export async function openPaymentCheckout({ intent, description, customer }: CheckoutInput): Promise<CheckoutResult> {
  // The order's reference is used twice: to open the sheet, and afterwards to check that the
  // answer belongs to it.
  const { provider, provider_public_key, provider_order_ref } = intent;
  if (provider !== 'razorpay') return failed(`${provider} is not supported yet.`);
  if (!provider_public_key) return failed('Payment configuration is unavailable. Please try again later.');
  try {
    const answer = await openPaymentSheet({
      key: provider_public_key,
      order_id: provider_order_ref,
      amount: intent.gross_amount_minor,
      currency: intent.currency_code ?? 'INR',
      name: 'Kevrando',
      description: description.slice(0, 255),
      prefill: customer,
      theme: { color: '#4EFF12' },
      modal: { confirm_close: true, handleback: true, backdropclose: false },
      retry: { enabled: true, max_count: 4 },
      timeout: 600,
      notes: { kevrando_payment_id: intent.payment_transaction_id },
    });
    return confirmationOf(answer, provider_order_ref);
  } catch (error) {
    return withoutPayment(error);
  }
}

/** Only a whole answer, and for this very order, is a payment. */
const confirmationOf = ({ gatewayRef, orderRef, signature }: PaymentSheetAnswer, order: string): CheckoutResult =>
  gatewayRef && signature && orderRef === order
    ? {
        status: 'captured',
        provider_order_ref: order,
        provider_payment_ref: gatewayRef,
        provider_signature: signature,
      }
    : failed('Razorpay returned an incomplete payment confirmation.');

/**
 * The first match wins, so the order of the checks counts. With the description "Request timed
 * out" and code 2, the first two checks pass it by and the third gives the timeout message.
 */
function withoutPayment(error: unknown): CheckoutResult {
  // `Object` makes even null or undefined readable: all four fields are then undefined, and the
  // general message at the end is used.
  const { code, description, message, reason } = Object(error) as Record<string, unknown>;
  const text = [description, message].find((candidate) => typeof candidate === 'string') ?? '';
  if (/native module|doesn't exist|does not exist/i.test(text)) {
    return failed(
      'Live payment requires a Kevrando development or release build. A generic development client supports simulated payments only.',
    );
  }
  // The code has to be the number 0; the string "0" doesn't count, and then the text decides.
  if (code === 0 || /cancel|dismiss|closed by user|back button/i.test(text)) {
    return { status: 'cancelled', message: 'Payment was cancelled. You can retry when ready.' };
  }
  if (reason === 'payment_timeout' || /timed?\s*out/i.test(text)) {
    return failed('Payment timed out. No charge was confirmed; please retry.');
  }
  return failed(text || 'Razorpay could not complete the payment. Please try again.');
}
