import { TurboModuleRegistry } from 'react-native';

/** The options of the gateway's sheet, under the names that it publishes. */
export type PaymentSheetOptions = {
  key: string;
  order_id: string;
  /** In minor units. */
  amount: number;
  currency: string;
  name: string;
  description: string;
  prefill?: { name?: string };
  theme: { color: string };
  modal: { confirm_close: boolean; handleback: boolean; backdropclose: boolean };
  retry: { enabled: boolean; max_count: number };
  /** In seconds. */
  timeout: number;
  notes: Record<string, string>;
};

/** What the gateway says of a payment. The app has to check that nothing is missing and that the order is the right one. */
export type PaymentSheetAnswer = { paymentId?: string; orderId?: string; signature?: string };

/** Ends when the sheet closes. Without a payment that is a failure, with the gateway's `code`, `description` and `reason`. */
export async function openPaymentSheet(options: PaymentSheetOptions): Promise<PaymentSheetAnswer> {
  // The package itself would only complain that it can't read a property.
  if (!TurboModuleRegistry.get('RNRazorpayCheckout')) throw new Error("The sheet's native module doesn't exist.");
  const { default: sheet } = await import('react-native-razorpay');
  const answer = await sheet.open(options);
  return {
    paymentId: answer.razorpay_payment_id,
    orderId: answer.razorpay_order_id,
    signature: answer.razorpay_signature,
  };
}
