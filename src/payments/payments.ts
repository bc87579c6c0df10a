import { authApi } from '@/core/api/authApi';
import { ApiError } from '@/core/api/client';
import { commerceApi } from '@/core/api/commerceApi';
import { type Payment, type PaymentIntent, type PaymentTarget } from '@/core/api/records/payment';
import { type Plan } from '@/core/api/records/plan';
import { formatPrice } from '@/core/format';

import { type CheckoutInput, type CheckoutResult, openPaymentCheckout } from './openPaymentCheckout';
import { changesPlans } from './planChanges';
import {
  confirmTakenPayment,
  type Goods,
  keepTakenPayment,
  notConfirmedYet,
  type Payer,
  PaymentTakenError,
  readTakenPayment,
} from './takenPayments';

/** By the payment sheet, or in the academy's own hands. */
export type PaymentMethod = 'online' | 'cash';

/** How a press that pays ended. What was captured has been confirmed by the backend. */
export type PaymentEnd =
  | { status: 'captured'; payment: Payment; intent?: PaymentIntent }
  | (Exclude<CheckoutResult, { status: 'captured' }> & { intent: PaymentIntent });

/** The payment sheet opens over no other screen than the payer's. */
type Paying = Omit<CheckoutInput, 'intent'> &
  Payer & {
    /** What the screen says that it costs. For any other amount the sheet stays closed. */
    price?: Price;
    /** What `confirmEarlierPayment` finds the payment by where nobody knows its target. */
    goods?: Goods;
  };

export type Price = Pick<Plan, 'price_minor' | 'currency_code'>;

/** It costs something else than the screen has shown. */
export class PriceChangedError extends ApiError {
  constructor(readonly price: Price) {
    const { price_minor, currency_code } = price;
    const amount = formatPrice(price_minor, currency_code, price_minor % 100 === 0 ? 'none' : 'always');
    super(`The amount to pay is ${amount}. Press again if you agree.`, 409);
  }
}

export const priceOf = ({
  gross_amount_minor,
  currency_code,
}: Pick<PaymentIntent, 'gross_amount_minor' | 'currency_code'>): Price => ({
  price_minor: gross_amount_minor,
  currency_code,
});

const isSamePrice = (one: Price, other: Price) =>
  one.price_minor === other.price_minor && (one.currency_code || 'INR') === (other.currency_code || 'INR');

/** Nobody agrees to a price that they haven't seen. */
function checkPrice(shown: Price, asked: Price) {
  if (!isSamePrice(shown, asked)) throw new PriceChangedError(asked);
}

type Order = { target: PaymentTarget; goods: Goods; intent: PaymentIntent; payer: string };

/** Those that the backend has opened in this run of the app, by their payment's id. The sheet takes no others. */
const orders = new Map<string, Order>();

/**
 * Pays for something in the payment sheet. What was taken before and never confirmed is confirmed instead: nobody pays
 * twice. It fails when the backend does, as a `PaymentTakenError` once money has moved.
 */
export const payOnline = changesPlans(async (target: PaymentTarget, paying: Paying): Promise<PaymentEnd> => {
  const { accessToken, price } = paying;
  const payment = await confirmEarlierPayment(target, paying);
  if (payment) return { status: 'captured', payment };
  const [intent, payer] = await Promise.all([
    commerceApi.createPaymentIntent(target, accessToken),
    payerOf(accessToken),
  ]);
  if (price) checkPrice(price, priceOf(intent));
  const order = { target, goods: { ...target, ...paying.goods }, intent, payer };
  orders.set(intent.payment_transaction_id, order);
  return payOrder(order, paying);
});

/** Opens the sheet again for an order that it has had before. Nothing when this app, or this login, has none like it. */
export const payAgain = changesPlans(async (paymentId: string, paying: Paying): Promise<PaymentEnd | undefined> => {
  const { accessToken } = paying;
  const order = orders.get(paymentId);
  if (!order) return undefined;
  const { target, goods, intent } = order;
  let payment = await confirmEarlierPayment(target, paying);
  if (!payment && order.payer !== (await payerOf(accessToken))) return undefined;
  payment ??= await commerceApi.getPayment(paymentId, accessToken);
  if (payment.status === 'captured') return { status: 'captured', payment, intent };
  // It has been closed, perhaps because the same thing was paid for elsewhere: only a new one tells.
  if (payment.status === 'failed') return payOnline(target, { price: priceOf(intent), goods, ...paying });
  return payOrder(order, paying);
});

type PayingInCash = Payer & {
  /** What the screen says that it costs. */
  price: Price;
  /** What it costs now. */
  due: Price;
};

/** Asks the academy to take cash; answers the request, or the online payment that was taken before and is now confirmed. */
export const payInCash = changesPlans(async (target: PaymentTarget, { price, due, ...payer }: PayingInCash) => {
  const payment = await confirmEarlierPayment(target, payer);
  if (payment) return payment;
  checkPrice(price, due);
  return commerceApi.createCashRequest(target, payer.accessToken);
});

const payerOf = async (accessToken: string) => (await authApi.me(accessToken)).user_id;

/** Confirms what was taken for these goods and never confirmed, if there is such a payment. */
export async function confirmEarlierPayment(goods: Goods, { accessToken, isShown }: Payer) {
  const taken = await readTakenPayment(goods);
  if (!taken) return undefined;
  const payer = await payerOf(accessToken).catch((error) => {
    throw error instanceof ApiError ? notConfirmedYet(error) : error;
  });
  if (taken.payer === payer) return confirmTakenPayment(taken, { accessToken, isShown });
  // The backend may have heard of it from the gateway, and given it back since.
  const known = await commerceApi.getPayment(taken.paymentId, accessToken).catch(() => undefined);
  if (known?.captured_at) return known;
  throw new PaymentTakenError(
    'This was paid for with another login on this phone. Sign in with that login to confirm the payment.',
    { status: 409 },
  );
}

async function payOrder(
  { goods, intent, payer }: Order,
  { accessToken, isShown, title, description, customer }: Paying,
): Promise<PaymentEnd> {
  if (!isShown()) return { status: 'cancelled', message: 'Payment was cancelled. You can retry when ready.', intent };
  const result = await openPaymentCheckout({ intent, title, description, customer });
  if (result.status !== 'captured') return { ...result, intent };
  const { status, ...confirmation } = result;
  const taken = { goods, paymentId: intent.payment_transaction_id, confirmation, payer };
  await keepTakenPayment(taken);
  return { status, intent, payment: await confirmTakenPayment(taken, { accessToken, isShown }) };
}
