import { ApiError } from '@/core/api/client';
import { commerceApi } from '@/core/api/commerceApi';
import { type PaymentConfirmation, type PaymentTarget } from '@/core/api/records/payment';
import { parseJson } from '@/core/parseJson';
import { within } from '@/core/within';
import { deleteText, readText, writeText } from '@/platform/secureStore';

/** The proof that the gateway has taken a payment, kept until the backend has confirmed it or refused it for good. */
export type TakenPayment = {
  paymentId: string;
  confirmation: PaymentConfirmation;
  /** The login that paid, by its user id. Nobody else sends the proof. */
  payer: string;
};

/** Of this run of the app, for a phone whose store refuses them. */
const inMemory = new Map<string, TakenPayment>();

const keyOf = (target: PaymentTarget) => `kevrando.player.taken-payment.${Object.values(target).join('')}`;

export async function readTakenPayment(target: PaymentTarget) {
  const key = keyOf(target);
  return inMemory.get(key) ?? (parseJson(await readText(key)) as TakenPayment | undefined);
}

export async function keepTakenPayment(target: PaymentTarget, taken: TakenPayment) {
  const key = keyOf(target);
  inMemory.set(key, taken);
  // The confirmation doesn't wait for a store that hangs.
  await within(3000, writeText(key, JSON.stringify(taken))).catch(() => undefined);
}

async function forget(target: PaymentTarget) {
  const key = keyOf(target);
  inMemory.delete(key);
  await deleteText(key).catch(() => undefined);
}

/** Says that the money has moved although the purchase isn't confirmed. */
export class PaymentTakenError extends ApiError {
  constructor(reason: string, { status, code }: Pick<ApiError, 'status' | 'code'>) {
    super(reason, status, code);
  }
}

/** For whatever failed before the backend had the proof. */
export const notConfirmedYet = (error: ApiError) =>
  new PaymentTakenError(
    `${error.message} Your payment was taken, but is not confirmed yet. Try again: you will not pay twice.`,
    error,
  );

/** A refusal that another try can't change. */
const isFinal = ({ status }: ApiError) => status >= 400 && status < 500 && ![401, 408, 429].includes(status);

export async function confirmTakenPayment(target: PaymentTarget, taken: TakenPayment, accessToken: string) {
  try {
    const payment = await commerceApi.confirmPayment(taken.paymentId, taken.confirmation, accessToken);
    await forget(target);
    return payment;
  } catch (error) {
    if (!(error instanceof ApiError)) throw error;
    if (!isFinal(error)) throw notConfirmedYet(error);
    await forget(target);
    throw new PaymentTakenError(
      `${error.message} Your payment was taken, but could not be confirmed. Please contact support before you pay again.`,
      error,
    );
  }
}
