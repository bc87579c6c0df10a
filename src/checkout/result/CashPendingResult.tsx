/*
 * Tells a player how to pay a requested amount in cash and lets them withdraw the request or keep
 * it. A withdrawal can cross with the academy's confirmation, so the purchase may be loaded again
 * to see how it really stands. A purchase found paid goes to onResult, which lets the parent show
 * it; otherwise the player returns to My Plans.
 */
import { useRouter } from 'expo-router';

import { commerceApi } from '@/core/api/commerceApi';
import { unlessDone } from '@/core/data/unlessDone';
import { useAction } from '@/core/data/useAction';
import { formatPrice } from '@/core/format';
import { popToRoute } from '@/core/navigation/routeHelpers';
import { useAuth } from '@/core/session/AuthProvider';
import { CashRequest } from '@/payments/CashRequest';
import { changesPlans } from '@/payments/planChanges';

import { loadPurchaseResult, outcomeOf, type PurchaseResult } from './purchaseResult';

/**
 * Wrapped once for the module, so all renders share the same function.
 */
const cancelCashRequest = changesPlans(commerceApi.cancelCashRequest);

type CashPendingResultProps = PurchaseResult & { playerId?: string; onResult: (result: PurchaseResult) => void };

export function CashPendingResult({ enrollment, payment, playerId = '', onResult }: CashPendingResultProps) {
  const router = useRouter();
  const { accessToken = '' } = useAuth().session ?? {};
  const amount = formatPrice(payment.gross_amount_minor, payment.currency_code, 'needed');

  const withdrawal = useAction(
    () =>
      unlessDone(cancelCashRequest(payment.id, accessToken), async () => {
        // A request that still awaits cash yields undefined, meaning nothing new was learnt; any
        // other outcome is passed on as the settled result.
        const latest = await loadPurchaseResult(payment.id, playerId, accessToken);
        return outcomeOf(latest) === 'cash_pending' ? undefined : latest;
      }),
    {
      failure: 'Unable to cancel the cash request.',
      // Only a paid result stays on this screen. No result, or one with another outcome, leads
      // back to the plans.
      onDone: (settled) =>
        settled && outcomeOf(settled) === 'paid' ? onResult(settled) : popToRoute(router, '/(player)/my-plan'),
      // Makes the same distinction as onDone, in words for a player who has left the screen by
      // then.
      newsAfterLeaving: (settled) =>
        settled && outcomeOf(settled) === 'paid'
          ? `${enrollment.academy_name} has received your cash already.`
          : `Your cash request for ${enrollment.plan_name} has been withdrawn.`,
    },
  );

  return (
    <CashRequest
      name={enrollment.plan_name}
      amount={amount}
      withdrawal={withdrawal}
      onKeep={() => popToRoute(router, { pathname: '/(player)/my-plan', params: { filter: 'pending' } })}
    >
      {`Pay ${amount} directly to ${enrollment.academy_name}. Your plan starts on the day the academy confirms receipt.`}
    </CashRequest>
  );
}
