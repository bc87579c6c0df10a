import { ApiError } from '@/core/api/client';
import { type Payment } from '@/core/api/records/payment';
import { type EntryDetails, type Tournament } from '@/core/api/records/tournament';
import { tournamentApi } from '@/core/api/tournamentApi';
import { hearNewest } from '@/payments/hearNewest';
import { type Choice, type Payer, payInCash, payOnline } from '@/payments/payments';
import { isPaid } from '@/payments/paymentStatus';
import { changesPlans } from '@/payments/planChanges';
import { type Goods, refuseIfTaken } from '@/payments/takenPayments';
import { type HeldStanding } from '@/tournaments/result/placeStanding';
import { getClosure } from '@/tournaments/shared/closure';
import { unlessCancelled } from '@/tournaments/shared/places';
import { isForTeams } from '@/tournaments/shared/roster';

import { getTeamObstacle } from './entryReview';

export type Entrance = {
  tournament: Tournament;
  /** The one who plays alone, or a team's captain. */
  player: { id: string; name: string };
  teamName: string;
  details: EntryDetails;
};

/** Registers a player, or makes sure that a team is complete, and pays for the place. */
export const enterTournament = (entrance: Entrance, choice: Choice, payer: Payer) =>
  hearNewest(goodsOf(entrance), () => enter(entrance, choice, payer));

export const goodsOf = ({ tournament, player }: Entrance): Goods => ({
  tournament_id: tournament.id,
  player_id: player.id,
});

const enter = changesPlans(
  async (entrance: Entrance, { method, price }: Choice, payer: Payer): Promise<HeldStanding> => {
    const { player, teamName } = entrance;
    // It comes before all else: the place that was paid for may be gone, and the player would pay for the next one, too.
    await refuseIfTaken(goodsOf(entrance));
    // The organiser may have changed it since it was shown, and its fee too.
    const tournament = await tournamentApi.get(entrance.tournament.id);
    const place = await takePlace({ ...entrance, tournament }, payer.accessToken);
    const fee = 'amount_due_minor' in place ? place.amount_due_minor : tournament.registration_fee_minor;
    // Another press, or another phone, may have got further than this screen knows.
    if (fee === 0 || ['registered', 'pending_cash_approval'].includes(place.status)) return { tournament, place };

    const isTeam = isForTeams(tournament);
    const target = isTeam ? { tournament_entry_id: place.id } : { tournament_registration_id: place.id };
    if (method === 'cash') {
      const due = { price_minor: fee, currency_code: tournament.currency_code };
      const payment = await payInCash(target, { accessToken: payer.accessToken, price, due });
      const request = { status: 'pending_cash_approval', payment_transaction_id: payment.id } as const;
      return { tournament, place: { ...place, ...request }, payment };
    }
    const end = await payOnline(target, {
      title: tournament.name,
      description: isTeam ? `${teamName} tournament entry` : `${player.name} tournament registration`,
      price,
      goods: goodsOf(entrance),
      ...payer,
    });
    if ('message' in end) throw new ApiError(end.message, 0);
    return standingAfter(tournament, place, end.payment);
  },
);

/** The payment may have come too late. Then it is on its way back. */
export const standingAfter = (tournament: Tournament, place: HeldStanding['place'], payment: Payment): HeldStanding =>
  isPaid(payment)
    ? { tournament, place: { ...place, status: 'registered' } }
    : { tournament, place: { ...place, payment_transaction_id: payment.id }, payment };

/** What the login holds for this player. Nobody pays for another one. */
async function findPlace({ tournament, player }: Entrance, accessToken: string) {
  if (isForTeams(tournament)) {
    const entry = unlessCancelled(await tournamentApi.getMyEntry(tournament.id, accessToken));
    return entry?.captain_player_id === player.id ? entry : undefined;
  }
  const registration = unlessCancelled(await tournamentApi.getMyRegistration(tournament.id, accessToken));
  return registration?.player_id === player.id ? registration : undefined;
}

/** An earlier press may have registered the player, even if nobody heard of it. */
async function takePlace(entrance: Entrance, accessToken: string) {
  const { tournament, player, details } = entrance;
  const place = await findPlace(entrance, accessToken);
  const closure = place ? undefined : getClosure(tournament, new Date());
  if (closure !== undefined) throw new ApiError(closure, 409);
  if (!isForTeams(tournament)) {
    return place ?? tournamentApi.register(tournament.id, player.id, accessToken, details);
  }
  const entry = place && 'participants' in place ? place : undefined;
  const obstacle = getTeamObstacle(tournament, entry);
  if (!entry || obstacle) throw new ApiError(obstacle ?? '', 409);
  return entry;
}
