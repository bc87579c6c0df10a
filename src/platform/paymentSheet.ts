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
export type PaymentSheetAnswer = { gatewayRef?: string; orderRef?: string; signature?: string };

/** Why there is no payment. The code 0 means that the user has closed the sheet. */
type PaymentSheetFailure = { code?: number; description?: string; reason?: string };

/** Ends when the sheet closes. Without a payment that is a failure, a `PaymentSheetFailure`. */
export async function openPaymentSheet(options: PaymentSheetOptions): Promise<PaymentSheetAnswer> {
  // The package itself would only complain that it can't read a property.
  if (!TurboModuleRegistry.get('RNRazorpayCheckout')) throw new Error("The sheet's native module doesn't exist.");
  const { default: sheet } = await import('react-native-razorpay');
  const answer = await sheet.open(options).catch((failure: unknown) => {
    throw explain(failure);
  });
  return {
    gatewayRef: answer.razorpay_payment_id,
    orderRef: answer.razorpay_order_id,
    signature: answer.razorpay_signature,
  };
}

type Words = Record<string, unknown>;

/** On Android, the package hands over all that the gateway says as one text of JSON, in place of the description. */
function explain(failure: unknown): PaymentSheetFailure {
  const { code, description, message, reason } = Object(failure) as Words;
  const said = wordsIn(description);
  return {
    code: typeof code === 'number' ? code : undefined,
    description: textOf(said ? said.description : (textOf(description) ?? message)),
    reason: textOf(said ? said.reason : reason),
  };
}

function wordsIn(text: unknown): Words | undefined {
  try {
    const { error } = Object(JSON.parse(String(text))) as Words;
    return error ? (error as Words) : undefined;
  } catch {
    return undefined;
  }
}

const textOf = (text: unknown) =>
  typeof text === 'string' && !['', 'undefined'].includes(text.trim()) ? text : undefined;
