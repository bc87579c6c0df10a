/*
 * Shows how a plan's payment stands and offers what fits its outcome: paid, refunded, awaiting
 * cash or failed. The result can come from three places: the backend, the checkout that handed it
 * over, or a history that already lists the request. Whichever is freshest decides the outcome,
 * and the outcome decides the card and where Back leads. Retries and cash withdrawals feed their
 * results back into the same load, so the screen moves on without being opened again.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { playerApi } from '@/core/api/playerApi';
import { useLoad } from '@/core/data/useLoad';
import { usePlayerLoad } from '@/core/data/usePlayerLoad';
import { navigateBack, popToRoute } from '@/core/navigation/routeHelpers';
import { type RouteParams } from '@/core/navigation/routes';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { type AuthSession } from '@/core/session/authSession';
import { PurchaseCard } from '@/payments/PurchaseCard';
import { TakenPaymentNotice } from '@/payments/TakenPaymentNotice';
import { FailureCard } from '@/ui/loading/FailureCard';
import { StateCard } from '@/ui/loading/StateCard';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { CashPendingResult } from './CashPendingResult';
import { FailedResult } from './FailedResult';
import { PaidResult } from './PaidResult';
import {
  activePlans,
  cashRequestIn,
  handedOverResult,
  loadPurchaseResult,
  outcomeOf,
  type PurchaseResult,
} from './purchaseResult';
import { RefundedResult } from './RefundedResult';
import { useRetry } from './useRetry';

export function EnrollmentSuccessScreen() {
  const params = useRouteParams('/enrollment-success');
  const { session } = useAuth();
  // It begins anew once it is known for whom the login acts.
  const isKnown = Boolean(session?.playerId ?? session?.playerIds);
  // PaymentResult reads its player and the handed over result once per mount. The key mounts it
  // again for another payment, or when "p1 false" turns into "p1 true" as the player becomes
  // known; otherwise the first values would stick.
  return <PaymentResult key={`${params.paymentId} ${isKnown}`} {...params} />;
}

/** How the payment for a plan stands, and what can be done about it. */
function PaymentResult(params: RouteParams<'/enrollment-success'>) {
  const { paymentId, academyId, planId } = params;
  const router = useRouter();
  const alert = useTopAlert();
  const { session } = useAuth();
  // Read from the current session, unlike the player below, so a renewed token is used at once.
  const accessToken = session?.accessToken;
  // The result stays theirs when another player becomes the active one.
  const [{ playerId = '', playerName } = {} as Partial<AuthSession>] = useState(session);

  // Taken once through the initializer, so later renders keep the same result.
  const [known] = useState(() => handedOverResult(paymentId));
  // Truthy only with a payment, a token and either a player or a handed over result. With a result
  // but no player the purchase is still asked for, while the history is not.
  const asked = paymentId && (playerId || known) && accessToken;
  // The checkout has looked at the plans of one academy, the others at all.
  const history = useLoad(
    playerApi.getHistory,
    asked && playerId && (academyId ? [playerId, accessToken, { academy_id: academyId }] : [playerId, accessToken]),
    { when: false, accepts: (plans) => Boolean(paymentId && cashRequestIn(plans, paymentId)) },
  );
  // The history serves as a stopgap: it is accepted only if it lists a cash request for this
  // payment.
  const listed = paymentId && history.data ? cashRequestIn(history.data, paymentId) : undefined;
  const isWanted = useIsWanted();
  const failure = 'Unable to load payment status.';
  // A handed over result that is paid is final enough not to be asked for again; one that is
  // pending or failed is checked while the screen is wanted.
  const purchase = useLoad(loadPurchaseResult, asked && [paymentId, playerId, accessToken], {
    failure,
    // The backend may have heard since of a payment, from the gateway or from the academy.
    when: isWanted && (!known || outcomeOf(known) !== 'paid'),
  });
  const load = usePlayerLoad(purchase, playerId, failure);
  // The order is that of freshness: a loaded result replaces the handed over one, which in turn
  // goes before the one from the history.
  const result = load.data ?? known ?? listed;
  const outcome = result && outcomeOf(result);
  // Nothing could be asked, nothing is loading and nothing has failed, as when the route has no
  // payment id. The failed card is then shown without a result, so the screen does not stay empty.
  const isUnasked = !asked && !load.isLoading && load.error === undefined;

  // The new result is put in first so that it shows at once, even if a reload follows.
  const takeUp = (latest: PurchaseResult) => {
    load.put(latest);
    // The purchase was settled without this payment, or has ended.
    if (outcomeOf(latest) === 'refunded') void load.reload();
  };
  const retry = useRetry({ result, playerId, playerName, enrollmentId: params.enrollmentId, onResult: takeUp });
  const { taken } = retry;

  // A paid plan leads to the active plans, so Back does not return to a finished checkout.
  // Otherwise Back aims at the review of the plan if both its ids are known, and at My Plans if
  // one is missing.
  const handleBack = () => {
    if (outcome === 'paid') popToRoute(router, activePlans);
    else if (!academyId || !planId) navigateBack(router, undefined, '/(player)/my-plan');
    else navigateBack(router, undefined, { pathname: '/review-plan', params: { academyId, planId } });
  };

  // A taken payment hides the cash and failed cards, which would offer to pay or withdraw while
  // money is on its way. Once confirmed, it replaces the payment within the known result; without
  // a result the purchase is loaded again.
  return (
    <>
      <AppScreen>
        <ScreenHeader embedded title="PAYMENT STATUS" onBack={handleBack} />
        {load.isLoading && (
          <StateCard icon="timer-sand" title="Checking payment" body="Fetching the latest payment status." />
        )}
        {load.error !== undefined && (
          <FailureCard title="Could not check payment" reason={load.error} onRetry={load.reload} />
        )}
        {taken && (
          <>
            {result && outcome !== 'paid' && <PurchaseCard kicker="PURCHASE" planName={result.enrollment.plan_name} />}
            <TakenPaymentNotice
              taken={taken}
              isPaying={retry.isPaying}
              from={{ pathname: '/enrollment-success', params }}
              onConfirmed={(payment) => (result ? takeUp({ ...result, payment }) : load.reload())}
            />
          </>
        )}
        {result && outcome === 'paid' && <PaidResult {...result} playerName={playerName} alert={alert} />}
        {result && outcome === 'refunded' && <RefundedResult {...result} />}
        {result && outcome === 'cash_pending' && !taken && (
          <CashPendingResult {...result} playerId={playerId} onResult={load.put} />
        )}
        {(outcome === 'failed' || isUnasked) && !taken && (
          // Whoever made a link could have written the reason.
          <FailedResult result={result} reason={known && params.failureReason} params={params} retry={retry} />
        )}
      </AppScreen>
      {alert.element}
    </>
  );
}
