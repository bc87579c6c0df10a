import { ApiError } from '@/core/api/client';
import { commerceApi } from '@/core/api/commerceApi';
import { type PaymentConfirmation } from '@/core/api/records/payment';
import { parseJson } from '@/core/parseJson';
import { within } from '@/core/within';
import { readText, writeText } from '@/platform/secureStore';

/** What is paid for, by the ids that tell it from others: those of a target, or of a plan and its player. */
export type Goods = Readonly<Record<string, string>>;

/** The proof that the gateway has taken a payment, kept until the backend has confirmed it or refused it for good. */
export type TakenPayment = {
  goods: Goods;
  paymentId: string;
  confirmation: PaymentConfirmation;
  /** The login that paid, by its user id. Nobody else sends the proof. */
  payer: string;
};

const KEY = 'kevrando.player.taken-payments';

/** Of this run of the app, for a phone whose store refuses them. */
let inMemory: TakenPayment[] | undefined;

async function readAll() {
  const all = inMemory ?? (parseJson(await readText(KEY)) as TakenPayment[] | undefined) ?? [];
  return (inMemory ??= all);
}

async function writeAll(all: TakenPayment[]) {
  inMemory = all;
  // Nobody waits for a store that hangs.
  await within(3000, writeText(KEY, JSON.stringify(all))).catch(() => undefined);
}

/** The one for goods with these ids, among others. */
export const readTakenPayment = async (ids: Goods) =>
  (await readAll()).find(({ goods }) => Object.entries(ids).every(([name, id]) => goods[name] === id));

export const keepTakenPayment = async (taken: TakenPayment) => writeAll([...(await readAll()), taken]);

const forget = async ({ paymentId }: TakenPayment) =>
  writeAll((await readAll()).filter((taken) => taken.paymentId !== paymentId));

/** Says that the money has moved although the purchase isn't confirmed. */
export class PaymentTakenError extends ApiError {
  constructor(
    reason: string,
    { status, code }: Pick<ApiError, 'status' | 'code'>,
    /** The gateway's own, for the support, where the app can do no more. */
    readonly reference?: string,
  ) {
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

/** Whoever pays, with a way to know whether they still see the screen on which they did. */
export type Payer = { accessToken: string; isShown: () => boolean };

export async function confirmTakenPayment(taken: TakenPayment, { accessToken, isShown }: Payer) {
  try {
    const payment = await commerceApi.confirmPayment(taken.paymentId, taken.confirmation, accessToken);
    await forget(taken);
    return payment;
  } catch (error) {
    if (!(error instanceof ApiError)) throw error;
    if (!isFinal(error)) throw notConfirmedYet(error);
    // Who has left gets to the support from the next press that would pay for the same.
    if (isShown()) await forget(taken);
    throw new PaymentTakenError(
      `${error.message} Your payment was taken, but could not be confirmed. Please contact support before you pay again.`,
      error,
      taken.confirmation.provider_payment_ref,
    );
  }
}
