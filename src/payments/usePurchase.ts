import { useNavigation } from 'expo-router';
import { useState } from 'react';

import { ApiError } from '@/core/api/client';
import { type ActionOptions, useAction } from '@/core/data/useAction';

import { type Choice, type Payer, type PaymentMethod, type Price, PriceChangedError } from './payments';
import { type Goods, PaymentTakenError, readPaymentFor, unlessRefunded, unlessSettled } from './takenPayments';
import { useTakenPayments } from './useTakenPayments';

type PurchaseOptions<Args extends unknown[], End> = Omit<
  ActionOptions<Args, End>,
  'check' | 'failsQuietly' | 'failure'
> & {
  failure: string;
  /** What is bought, and for whom. */
  goods: Goods;
  /** Another one begins afresh, without the last one's price and error. It is told by the goods, unless those change by themselves. */
  subject?: string;
  /** The purchase that awaited its payment when the screen was loaded. The backend may have heard of it since. */
  awaiting?: Goods | false;
  /** What the seller asks for it. Nothing where the screen names no price. */
  asked?: Price;
  takesCash?: boolean;
  /** Buys it the way that the screen shows. */
  buy: (choice: Choice, payer: Payer, ...args: Args) => Promise<End>;
  /** Loads what is on sale, where it may have changed. */
  reload?: () => Promise<unknown>;
};

/** The press that pays, wherever there is one: its price, its method, and what may come in between. */
export function usePurchase<Args extends unknown[], End>({
  goods,
  subject: named,
  awaiting,
  asked = { price_minor: 0 },
  takesCash = false,
  buy,
  reload,
  onDone,
  newsAfterLeaving,
  ...texts
}: PurchaseOptions<Args, End>) {
  const screen = useNavigation();
  const payments = useTakenPayments();
  const subject = named ?? Object.values(goods).join(' ');

  /** What an order costs that was opened before the price changed. */
  const [changed, setChanged] = useState<{ subject: string; price: Price }>();
  const price = changed?.subject === subject ? changed.price : asked;
  const [chosen, chooseMethod] = useState<PaymentMethod>('online');
  const method = takesCash ? chosen : 'online';
  const [last, setLast] = useState<{ subject: string; failure: unknown }>();

  const press = useAction(
    async (accessToken: string, ...args: Args) => {
      const isShown = () => screen.isFocused();
      try {
        return { end: await buy({ price, method }, { accessToken, isShown }, ...args) };
      } catch (failure) {
        setLast({ subject, failure });
        if (failure instanceof PriceChangedError) setChanged({ subject, price: failure.price });
        // It may be on sale no more, or no longer for cash.
        if (failure instanceof ApiError && [404, 409].includes(failure.status)) void reload?.();
        // The screen says so by itself, and as long as it is so.
        const isTold = failure instanceof PaymentTakenError && isShown() && unlessSettled(await readPaymentFor(goods));
        if (isTold) return undefined;
        throw failure;
      }
    },
    {
      ...texts,
      onDone: (done) => done && onDone?.(done.end),
      newsAfterLeaving: (done) => done && newsAfterLeaving?.(done.end),
    },
  );

  const isOfInterest = last?.subject === subject && press.error !== undefined;
  return {
    price,
    takesCash,
    method,
    chooseMethod,
    /** What was paid for these goods. Nobody is asked to pay as long as there is something. */
    taken: payments.openFor(goods) ?? (awaiting ? unlessRefunded(payments.of(awaiting)) : undefined),
    isPaying: press.isRunning,
    /** Why the last press for these goods has failed. */
    error: isOfInterest ? press.error : undefined,
    failure: isOfInterest ? last.failure : undefined,
    pay: press.run,
    reload: async () => {
      press.say();
      setChanged(undefined);
      await Promise.all([reload?.(), payments.reload()]);
    },
  };
}
