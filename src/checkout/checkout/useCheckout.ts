import { useIsFocused, useNavigation, useRouter } from 'expo-router';
import { useState } from 'react';

import { handOverResult } from '@/checkout/result/purchaseResult';
import { existingPlanOf } from '@/checkout/shared/playerHistory';
import { academyApi } from '@/core/api/academyApi';
import { ApiError } from '@/core/api/client';
import { playerApi } from '@/core/api/playerApi';
import { useAction } from '@/core/data/useAction';
import { useLoad } from '@/core/data/useLoad';
import { sportLabel } from '@/core/domain/sports';
import { replaceRoute } from '@/core/navigation/routeHelpers';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useAuth } from '@/core/session/AuthProvider';
import { type PaymentMethod, type Price, PriceChangedError } from '@/payments/payments';
import { PaymentTakenError } from '@/payments/takenPayments';

import { buyPlan, type Purchase } from './buyPlan';
import { getCheckoutConflictFilter, getCheckoutErrorMessage } from './checkoutErrors';

/** Players that were read before another one became the active one may lack that one. */
const loadOffer = async (academyId: string, _activeId: string, accessToken: string) => {
  const [academy, plans, players] = await Promise.all([
    academyApi.get(academyId),
    academyApi.listPlans(academyId),
    playerApi.listMine(accessToken),
  ]);
  return { academy, plans, players };
};

/** A plan that is about to be bought for the active player, and the way to do it. */
export function useCheckout(academyId: string, planId: string) {
  const router = useRouter();
  const screen = useNavigation();
  const { session, setActivePlayer } = useAuth();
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

  /** What an order costs, by its player: the price of the day on which the purchase began. */
  const [orderPrices, setOrderPrices] = useState<Partial<Record<string, Price>>>({});
  const plan = offered && { ...offered, ...(player && orderPrices[player.id]) };
  const [chosenMethod, chooseMethod] = useState<PaymentMethod>('online');
  const method = academy?.cash_payments_enabled ? chosenMethod : 'online';
  const [lastFailure, setLastFailure] = useState<{ playerId: string; error: unknown }>();

  const payment = useAction(
    (purchase: Purchase, token: string) =>
      buyPlan(purchase, { accessToken: token, isShown: () => screen.isFocused(), setActivePlayer }).catch(
        (error: unknown) => {
          const playerId = purchase.player.id;
          setLastFailure({ playerId, error });
          if (error instanceof PriceChangedError) setOrderPrices({ ...orderPrices, [playerId]: error.price });
          // The academy may sell it no more, or take no cash for it.
          if (error instanceof ApiError && [404, 409].includes(error.status)) void offer.reload();
          throw error;
        },
      ),
    {
      failure: 'Unable to start checkout. Please try again.',
      explain: (error, otherwise) =>
        error instanceof ApiError && player ? getCheckoutErrorMessage(error, player, sport) : otherwise,
      onDone: (end) => {
        if ('history' in end) {
          history.put(end.history);
          return;
        }
        handOverResult(end.result);
        replaceRoute(router, end.route);
      },
      newsAfterLeaving: (end) => end.news,
    },
  );

  const { playerId, error } = lastFailure ?? {};
  const taken = error instanceof PaymentTakenError ? error.reference : undefined;
  // What the player has already says enough, but of money that has gone astray.
  const isOfInterest = playerId === player?.id && (!existing || taken !== undefined);
  /** Of a payment that only the support can bring in order. Until that has been read, nobody pays again. */
  const unsettled = isOfInterest && payment.error !== undefined ? taken : undefined;

  return {
    offer,
    academy,
    plan,
    player,
    /** The active player is none of the login's any more. */
    isPlayerGone: !player && players.length > 0,
    existing,
    isProbing: history.isLoading,
    method,
    chooseMethod,
    /** Why the last press failed. */
    error: isOfInterest ? payment.error : undefined,
    /** Where among the player's plans the one is that stood in its way. */
    conflict: getCheckoutConflictFilter(error),
    unsettled,
    isPaying: payment.isRunning,
    canPay: Boolean(player) && !offer.isLoading && !history.isLoading && unsettled === undefined,
    handlePayNow: () => {
      if (academy && plan && player && accessToken) void payment.run({ academy, plan, player, method }, accessToken);
    },
    reload: async () => {
      payment.say();
      await Promise.all([offer.reload(), history.reload()]);
    },
  };
}
