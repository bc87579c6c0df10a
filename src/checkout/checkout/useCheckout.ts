import { useIsFocused, useRouter } from 'expo-router';
import { useState } from 'react';

import { useActivatePlayer } from '@/accounts/shared/useActivatePlayer';
import { handOverResult } from '@/checkout/result/purchaseResult';
import { existingPlanOf } from '@/checkout/shared/playerHistory';
import { academyApi } from '@/core/api/academyApi';
import { ApiError } from '@/core/api/client';
import { playerApi } from '@/core/api/playerApi';
import { type Payment } from '@/core/api/records/payment';
import { type PlayerProfile } from '@/core/api/records/player';
import { useLoad } from '@/core/data/useLoad';
import { sportLabel } from '@/core/domain/sports';
import { replaceRoute } from '@/core/navigation/routeHelpers';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { appSession } from '@/core/session/appSession';
import { useAuth } from '@/core/session/AuthProvider';
import { useReloadAfterPlanChanges } from '@/payments/planChanges';
import { usePurchase } from '@/payments/usePurchase';
import { showAlert } from '@/platform/alertDialog';

import { buyPlan, type Purchase } from './buyPlan';
import { getCheckoutConflictFilter, getCheckoutErrorMessage } from './checkoutErrors';
import { type Outcome, settledOutcome } from './resultRoutes';

/** Players that were read before another one became the active one may lack that one. */
const loadOffer = async (academyId: string, _activeId: string, accessToken: string) => {
  const [academy, plans, players] = await Promise.all([
    academyApi.get(academyId),
    academyApi.listPlans(academyId),
    playerApi.listMine(accessToken),
  ]);
  return { academy, plans, players };
};

/** Who goes on with another player has left the purchase, too: its sheet and its result would seem to be for that one. */
const isActive = ({ id }: PlayerProfile) => appSession.getState().session?.playerId === id;

/** A plan that is about to be bought for the active player, and the way to do it. */
export function useCheckout(academyId: string, planId: string) {
  const router = useRouter();
  const { session } = useAuth();
  const activate = useActivatePlayer();
  const accessToken = session?.accessToken;
  // What is on sale, and what the player has, may change while the user looks at something else.
  const when = useIsWanted();

  const offer = useLoad(loadOffer, accessToken && [academyId, session.playerId ?? '', accessToken], {
    failure: 'Unable to load payment details.',
    when,
  });
  const { academy, plans = [], players = [] } = (offer.error === undefined && offer.data) || {};
  const offered = plans.find(({ id }) => id === planId);
  const activeId = session?.playerId;
  /** Whom the user knows to be the active player. Another one is chosen elsewhere, or takes the place of one who is gone. */
  const [knownId, know] = useState(activeId);
  const isFocused = useIsFocused();
  if (knownId !== activeId && (!isFocused || !knownId)) know(activeId);
  // Nobody pays for another player than the active one, nor for one who has just slipped in.
  const player = activeId ? players.find(({ id }) => id === activeId && id === knownId) : players[0];

  const sport = sportLabel(offered?.sport_type);
  const history = useLoad(
    playerApi.getHistory,
    player && sport && accessToken && [player.id, accessToken, { academy_id: academyId }],
    { when },
  );
  const existing = history.data && existingPlanOf(history.data, sport);

  const open = ({ result, route }: Outcome) => {
    handOverResult(result);
    replaceRoute(router, route);
  };

  const purchase = usePurchase({
    goods: { plan_template_id: planId, player_id: player?.id ?? activeId ?? '' },
    asked: offered,
    takesCash: academy?.cash_payments_enabled,
    buy: ({ method }, payer, wanted: Omit<Purchase, 'method'>) => {
      const isShown = () => payer.isShown() && isActive(wanted.player);
      return buyPlan({ ...wanted, method }, { ...payer, isShown, activate });
    },
    reload: offer.reload,
    failure: 'Unable to start checkout. Please try again.',
    explain: (error, otherwise) =>
      error instanceof ApiError && player ? getCheckoutErrorMessage(error, player, sport) : otherwise,
    onDone: (end) => {
      if (player && !isActive(player)) showAlert(end.news);
      else if ('history' in end) history.put(end.history);
      else open(end);
    },
    newsAfterLeaving: (end) => end.news,
  });
  // A payment that was on its way may arrive while this is shown. The press here finds out by itself what it has done.
  useReloadAfterPlanChanges(() => purchase.isPaying || history.reload(), { loadsOnReturn: true });
  const plan = offered && { ...offered, ...purchase.price };
  const { taken } = purchase;

  return {
    ...purchase,
    offer,
    academy,
    plan,
    player,
    /** Not while one is paid for: the sheet would open for that one over the next. */
    mayChoosePlayer: players.length > 1 && !purchase.isPaying,
    /** Nobody has said yet who the plan is for by now. */
    mustChoosePlayer: !player && players.length > 0,
    /** The one that the user had chosen is none of the login's any more. */
    isPlayerGone: players.every(({ id }) => id !== knownId),
    existing,
    isProbing: history.isLoading,
    /** Why the last press failed. What the player has already says enough. */
    error: existing ? undefined : purchase.error,
    /** Where among the player's plans the one is that stood in its way. */
    conflict: getCheckoutConflictFilter(purchase.failure),
    canPay: Boolean(player) && !offer.isLoading && !history.isLoading,
    handlePayNow: () => {
      if (academy && plan && player && accessToken) void purchase.pay(accessToken, { academy, plan, player });
    },
    /** Of a payment that was taken earlier, perhaps for a plan that is on sale no more. */
    openResult: (payment: Payment) =>
      open(
        settledOutcome(
          {
            academy: academy ?? { id: academyId, name: 'Kevrando academy' },
            plan: plan ?? { id: planId, name: 'Kevrando Plan' },
            player,
            enrollment: { enrollment_id: taken?.goods.enrollment_id ?? '' },
          },
          payment,
        ),
      ),
    reload: async () => {
      await Promise.all([purchase.reload(), history.reload()]);
    },
  };
}
