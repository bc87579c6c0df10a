import { useNavigation, useRouter } from 'expo-router';
import { useState } from 'react';

import { ApiError } from '@/core/api/client';
import { type EntryDetails } from '@/core/api/records/tournament';
import { useAction } from '@/core/data/useAction';
import { useLoad } from '@/core/data/useLoad';
import { replaceRoute } from '@/core/navigation/routeHelpers';
import { type RouteParams } from '@/core/navigation/routes';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useAuth } from '@/core/session/AuthProvider';
import { type PaymentMethod, type Price, PriceChangedError } from '@/payments/payments';
import { PaymentTakenError } from '@/payments/takenPayments';
import { handOverStanding, resultRoute } from '@/tournaments/result/placeStanding';
import { type useTopAlert } from '@/ui/overlay/useTopAlert';

import { type Entrance, enterTournament } from './enterTournament';
import { getObstacle, getRoster, getWarning, loadReview } from './entryReview';

type Reviewed = RouteParams<'/tournament-review'> & { tournamentId: string };

/** An entry that is about to be paid for, and the way to do it. */
export function useEntrance(params: Reviewed, { showError }: ReturnType<typeof useTopAlert>) {
  const router = useRouter();
  const screen = useNavigation();
  const accessToken = useAuth().session?.accessToken;
  const load = useLoad(loadReview, accessToken && [params.tournamentId, accessToken], {
    failure: 'Unable to load tournament.',
    when: useIsWanted(),
  });
  const { tournament, academy } = load.data ?? {};
  const roster = load.data ? getRoster(load.data, params) : [];
  const teamName = load.data?.entry?.team_name || params.teamName || 'Team Entry';

  /** What an order costs that was opened before the fee changed. */
  const [orderPrice, setOrderPrice] = useState<Price>();
  const price = orderPrice ?? {
    price_minor: tournament?.registration_fee_minor ?? 0,
    currency_code: tournament?.currency_code,
  };
  const takesCash = academy?.cash_payments_enabled === true && price.price_minor > 0;
  const [chosenMethod, chooseMethod] = useState<PaymentMethod>('online');
  const method = takesCash ? chosenMethod : 'online';

  const [lastFailure, setLastFailure] = useState<unknown>();
  const payment = useAction(
    (entrance: Entrance, token: string) =>
      enterTournament(entrance, { accessToken: token, isShown: () => screen.isFocused() }).catch((error: unknown) => {
        setLastFailure(error);
        if (error instanceof PriceChangedError) setOrderPrice(error.price);
        // The team may have changed, the places may be gone, or the academy may take no cash any more.
        if (error instanceof ApiError && [404, 409].includes(error.status)) void load.reload();
        throw error;
      }),
    {
      failure: 'Unable to complete tournament registration.',
      onFailure: (error) => showError(error, { duration: 5000 }),
      onDone: (standing) => {
        handOverStanding(standing);
        replaceRoute(router, resultRoute(standing));
      },
      newsAfterLeaving: ({ tournament: { name }, place }) => {
        if (place.status === 'registered') return `You are registered for ${name}.`;
        return place.status === 'pending_cash_approval'
          ? `The academy has your request to pay for ${name} in cash.`
          : undefined;
      },
    },
  );

  const taken = payment.error !== undefined && lastFailure instanceof PaymentTakenError ? lastFailure : undefined;
  /** Of a payment that only the support can bring in order. Until that has been read, nobody pays again. */
  const unsettled = taken?.reference;
  const [player] = roster;
  /** Then nothing is left but to confirm it, whatever has become of the team or the tournament. */
  const isPaid = player !== undefined && load.data?.paidFor === player.player_id;
  const isReady = load.data !== undefined && (isPaid || getObstacle(load.data) === undefined);

  return {
    load,
    roster,
    /** What the user should know before they press. */
    warning: load.data && !taken ? getWarning(load.data, isPaid) : undefined,
    teamName,
    price,
    takesCash,
    method,
    chooseMethod,
    isPaying: payment.isRunning,
    canPay: player !== undefined && isReady && unsettled === undefined,
    /** Why money that has moved hasn't arrived. */
    astray: taken && payment.error,
    unsettled,
    pay: () => {
      if (!tournament || !player || !accessToken) return;
      const { player_id: id, player_name: name } = player;
      const details = (params.registrationDetails ?? {}) as EntryDetails;
      void payment.run({ tournament, player: { id, name }, teamName, details, method, price }, accessToken);
    },
    reload: async () => {
      payment.say();
      setOrderPrice(undefined);
      await load.reload();
    },
  };
}
