import { useRouter } from 'expo-router';
import { useState } from 'react';

import { type Payment } from '@/core/api/records/payment';
import { type EntryDetails, type TournamentEntry, type TournamentRegistration } from '@/core/api/records/tournament';
import { useLoad } from '@/core/data/useLoad';
import { useTime } from '@/core/data/useTime';
import { lookUp } from '@/core/lookUp';
import { replaceRoute } from '@/core/navigation/routeHelpers';
import { type RouteParams } from '@/core/navigation/routes';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useAuth } from '@/core/session/AuthProvider';
import { type Goods } from '@/payments/takenPayments';
import { usePurchase } from '@/payments/usePurchase';
import {
  getResultText,
  handOverStanding,
  type HeldStanding,
  outcomeOf,
  resultRoute,
} from '@/tournaments/result/placeStanding';
import { type useTopAlert } from '@/ui/overlay/useTopAlert';

import { type Entrance, enterTournament, standingAfter } from './enterTournament';
import { getRoster, getWarning, loadReview } from './entryReview';

type Reviewed = RouteParams<'/tournament-review'> & { tournamentId: string };

/** An entry that is about to be paid for, and the way to do it. */
export function useEntrance(params: Reviewed, { showError }: ReturnType<typeof useTopAlert>) {
  const router = useRouter();
  const accessToken = useAuth().session?.accessToken;
  const load = useLoad(loadReview, accessToken && [params.tournamentId, accessToken], {
    failure: 'Unable to load tournament.',
    when: useIsWanted(),
  });
  const { tournament, academy } = load.data ?? {};
  const roster = load.data ? getRoster(load.data, params) : [];
  const teamName = load.data?.entry?.team_name || params.teamName || 'Team Entry';

  const [player] = roster;

  const open = (standing: HeldStanding) => {
    handOverStanding(standing);
    replaceRoute(router, resultRoute(standing));
  };

  const { entry, registration } = load.data ?? {};
  const details = (params.registrationDetails ?? {}) as EntryDetails;
  const now = useTime();
  const [presses, setPresses] = useState<Date[]>([]);
  const warningAt = (time: Date) =>
    load.data && getWarning(load.data, { playerId: player?.player_id, answers: details }, time);
  /** One that the review doesn't know: who has pressed in time goes on after the deadline. */
  const mayHavePlace = presses.some(
    (press) => load.data && press > load.data.askedAt && warningAt(press) === undefined,
  );
  /** What the user should know before they press. */
  const warning = mayHavePlace ? undefined : warningAt(now);
  const isTheirs = entry?.captain_player_id === player?.player_id || registration?.player_id === player?.player_id;
  const { tournamentId: tournament_id } = params;
  const purchase = usePurchase({
    goods: player ? { tournament_id, player_id: player.player_id } : { tournament_id },
    awaiting: isTheirs && unpaidTarget(entry ?? registration),
    asked: tournament && { price_minor: tournament.registration_fee_minor, currency_code: tournament.currency_code },
    takesCash: academy?.cash_payments_enabled && Boolean(tournament?.registration_fee_minor),
    buy: (choice, payer, entrance: Entrance) => enterTournament(entrance, choice, payer),
    // The team may have changed, or the places may be gone.
    reload: load.reload,
    failure: 'Unable to complete tournament registration.',
    onFailure: (error) => showError(error, { duration: 5000 }),
    onDone: open,
    newsAfterLeaving: (standing) => {
      const { name } = standing.tournament;
      const outcome = outcomeOf(standing);
      if (outcome === 'registered') return `You are registered for ${name}.`;
      if (outcome === 'awaiting_cash') return `The academy has your request to pay for ${name} in cash.`;
      return outcome === 'refunded' ? getResultText(standing) : undefined;
    },
  });
  const { taken } = purchase;
  const { status = '' } = entry ?? registration ?? {};

  return {
    ...purchase,
    load,
    roster,
    /** Perhaps on another phone, or because the gateway has told the backend. Nobody is asked to pay again. */
    settled: isTheirs && purchase.price.price_minor > 0 ? lookUp(settledTexts, status) : undefined,
    warning,
    teamName,
    canPay: player !== undefined && warning === undefined,
    pay: () => {
      if (!tournament || !player || !accessToken) return;
      const { player_id: id, player_name: name } = player;
      setPresses((earlier) => [...earlier, new Date()]);
      void purchase.pay(accessToken, { tournament, player: { id, name }, teamName, details });
    },
    /** Of a payment that was taken earlier. */
    openResult: (payment: Payment) => {
      const { tournament_entry_id, tournament_registration_id = '' } = taken?.goods ?? {};
      const paidFor = {
        id: tournament_entry_id ?? tournament_registration_id,
        status: 'pending_payment',
        payment_transaction_id: payment.id,
      } as const;
      if (tournament) open(standingAfter(tournament, paidFor, payment));
    },
  };
}

const settledTexts = {
  registered: {
    icon: 'check-circle-outline',
    title: 'Already registered',
    children: 'There is nothing left to pay for.',
  },
  pending_cash_approval: {
    icon: 'cash-clock',
    title: 'Awaiting cash approval',
    children: 'The academy has a request to pay for this entry in cash.',
  },
} as const;

const unpaidTarget = (place: TournamentEntry | TournamentRegistration | undefined): Goods | false =>
  place !== undefined &&
  place.status !== 'registered' &&
  ('participants' in place ? { tournament_entry_id: place.id } : { tournament_registration_id: place.id });
