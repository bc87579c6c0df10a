import { goodsOf } from '@/checkout/shared/playerHistory';
import { ApiError } from '@/core/api/client';
import { unlessDone } from '@/core/data/unlessDone';
import { useAuth } from '@/core/session/AuthProvider';
import { type Choice, type Payer, payAgain, priceOf } from '@/payments/payments';
import { PaymentTakenError } from '@/payments/takenPayments';
import { usePurchase } from '@/payments/usePurchase';

import { goodsText, loadPurchaseResult, outcomeOf, type PurchaseResult, settledNews } from './purchaseResult';

type RetryOptions = {
  /** Nothing where the screen was opened without a payment. */
  result?: PurchaseResult;
  playerId?: string;
  playerName?: string;
  enrollmentId?: string;
  onResult: (result: PurchaseResult) => void;
};

/** Opens the payment sheet again, for the same order. */
export function useRetry({ result, playerId, playerName, enrollmentId = '', onResult }: RetryOptions) {
  const { accessToken = '' } = useAuth().session ?? {};

  const retry = async ({ price }: Choice, payer: Payer): Promise<PurchaseResult> => {
    const restart = new ApiError('Payment details are missing. Please restart checkout.', 0);
    if (!result || !playerId || !accessToken) throw restart;
    const { enrollment, payment } = result;
    const paying = {
      title: enrollment.plan_name,
      description: `${enrollment.plan_name} at ${enrollment.academy_name}`,
      customer: playerName ? { name: playerName } : undefined,
      price,
      ...payer,
    };
    const end = await unlessDone(payAgain(payment.id, paying), async (failure) => {
      // Whatever has settled it meanwhile, this money went another way.
      if (failure instanceof PaymentTakenError) return undefined;
      const latest = await loadPurchaseResult(payment.id, playerId, accessToken);
      return outcomeOf(latest) === 'failed' ? undefined : latest;
    });
    if (!end) throw restart;
    if ('enrollment' in end) return end;
    if ('message' in end) throw new ApiError(end.message, 0);
    return { enrollment, payment: end.payment };
  };

  const purchase = usePurchase({
    goods: goodsOf(result?.enrollment ?? { enrollment_id: enrollmentId }, playerId),
    subject: enrollmentId,
    awaiting: result && outcomeOf(result) === 'failed' && { enrollment_id: result.enrollment.enrollment_id },
    asked: result && priceOf(result.payment),
    buy: retry,
    failure: 'Unable to confirm payment. Please try again.',
    onDone: onResult,
    newsAfterLeaving: (latest) =>
      ['paid', 'refunded'].includes(outcomeOf(latest))
        ? settledNews(latest.payment, goodsText(latest.enrollment.plan_name, playerName))
        : undefined,
  });
  return { ...purchase, run: () => purchase.pay(accessToken) };
}
