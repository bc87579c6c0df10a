/** Online through the payment sheet, or in cash at the academy. */
export type PaymentProvider = 'razorpay' | 'cash';

/** A cash request is "pending" until the academy decides, and "failed" when refused or withdrawn. */
export type PaymentStatus = 'initiated' | 'pending' | 'captured' | 'failed' | 'partially_refunded' | 'refunded';

/** What a payment pays for. */
export type PaymentTarget =
  | { enrollment_id: string }
  | { tournament_entry_id: string }
  | { tournament_registration_id: string };

/** An order that the payment sheet can open. */
export type PaymentIntent = {
  payment_transaction_id: string;
  provider: PaymentProvider;
  provider_order_ref: string;
  provider_public_key: string | null;
  gross_amount_minor: number;
  currency_code?: string | null;
};

/** What the payment sheet returned. */
export type PaymentConfirmation = {
  provider_order_ref: string;
  provider_payment_ref: string;
  provider_signature: string;
  gateway_fee_minor?: number | null;
};

/** A payment transaction. Other records call its id `payment_transaction_id`. */
export type Payment = {
  id: string;
  provider: PaymentProvider;
  status: PaymentStatus;
  gross_amount_minor: number;
  currency_code?: string | null;
  provider_payment_ref: string | null;
  captured_at: string | null;
  cash_review_note: string | null;
};
