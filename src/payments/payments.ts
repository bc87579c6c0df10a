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
  payerOf,
  readPaymentFor,
  refuseIfTaken,
  unlessRefunded,
} from './takenPayments';

/** By the payment sheet, or in the academy's own hands. */
export type PaymentMethod = 'online' | 'cash';

/** Whoever pays, with a way to know whether they still see the screen on which they did. */
export type Payer = { accessToken: string; isShown: () => boolean };

/** What the user saw when they pressed the button that pays. */
export type Choice = { price: Price; method: PaymentMethod };

/** How a press that pays ended. */
export type PaymentEnd =
  /** The backend has the money, or has given it back at once: there was nothing left to pay for. */
  | { payment: Payment; intent: PaymentIntent }
  | (Exclude<CheckoutResult, { status: 'captured' }> & { intent: PaymentIntent });

/** The payment sheet opens over no other screen than the payer's. */
type Paying = Omit<CheckoutInput, 'intent'> &
  Payer & {
    /** What the screen says that it costs. For any other amount the sheet stays closed. */
    price?: Price;
    /** What is sold, and to whom: nobody pays for it again, under another target, as long as a payment is open. */
    goods?: Goods;
  };

export type Price = Pick<Plan, 'price_minor' | 'currency_code'>;

/** It costs something else than the screen has shown. */
export class PriceChangedError extends ApiError {
  constructor(readonly price: Price) {
    const amount = formatPrice(price.price_minor, price.currency_code, 'needed');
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

/** Whether the payment sheet can open again for a payment. */
export const canPayAgain = (paymentId: string) => orders.has(paymentId);

/** Pays for something in the payment sheet. It fails when the backend does, as a `PaymentTakenError` once money has moved. */
export const payOnline = changesPlans(async (target: PaymentTarget, paying: Paying): Promise<PaymentEnd> => {
  const { accessToken, price } = paying;
  const [intent, payer] = await Promise.all([
    commerceApi.createPaymentIntent(target, accessToken),
    payerOf(accessToken),
  ]);
  if (price) checkPrice(price, priceOf(intent));
  const order = { target, goods: paying.goods ?? target, intent, payer };
  orders.set(intent.payment_transaction_id, order);
  return payOrder(order, paying);
});

/** Opens the sheet again for an order that it has had before. Nothing when this app, or this login, has none like it. */
export const payAgain = changesPlans(async (paymentId: string, paying: Paying): Promise<PaymentEnd | undefined> => {
  const { accessToken } = paying;
  const order = orders.get(paymentId);
  if (!order) return undefined;
  const { target, goods, intent } = order;
  if (order.payer !== (await payerOf(accessToken))) return undefined;
  const payment = await commerceApi.getPayment(paymentId, accessToken);
  if (payment.captured_at) return { payment, intent };
  // It has been closed, perhaps because the same thing was paid for elsewhere: only a new one tells.
  if (payment.status === 'failed') return payOnline(target, { goods, ...paying });
  return payOrder(order, paying);
});

type PayingInCash = {
  accessToken: string;
  /** What the screen says that it costs. */
  price: Price;
  /** What it costs now. */
  due: Price;
};

/** Asks the academy to take cash. */
export const payInCash = changesPlans(async (target: PaymentTarget, { price, due, accessToken }: PayingInCash) => {
  await refuseIfTaken(target);
  checkPrice(price, due);
  return commerceApi.createCashRequest(target, accessToken);
});

async function payOrder(
  { target, goods, intent, payer }: Order,
  { accessToken, isShown, title, description, customer }: Paying,
): Promise<PaymentEnd> {
  if (!isShown()) return { status: 'cancelled', message: 'Payment was cancelled. You can retry when ready.', intent };
  await refuseIfTaken(goods);
  // On another screen, while this order was on its way.
  const settled = await readPaymentFor(target);
  const isThis = settled?.paymentId === intent.payment_transaction_id;
  if (settled && (isThis || unlessRefunded(settled)))
    return { payment: await commerceApi.getPayment(settled.paymentId, accessToken), intent };
  const result = await openPaymentCheckout({ intent, title, description, customer });
  if (result.status !== 'captured') return { ...result, intent };
  const { status: _status, ...confirmation } = result;
  const taken = { goods: { ...goods, ...target }, paymentId: intent.payment_transaction_id, confirmation, payer };
  await keepTakenPayment(taken);
  return { payment: await confirmTakenPayment(taken, accessToken), intent };
}
