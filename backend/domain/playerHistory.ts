import { type PaymentSummary, type PlayerHistory } from '@/core/api/records/playerHistory';
import { type Login } from '@backend/records/logins';
import { type PaymentRecord } from '@backend/records/payments';
import { type Player } from '@backend/records/players';
import { Refusal } from '@backend/refusal';
import { type State } from '@backend/state';

import { attendanceOf } from './attendance';
import { summaryOf } from './enrollments';
import { paymentsFor, statusOf } from './payments';
import { actsFor, playerWith } from './players';
import { memberWith } from './rights';
import { tournamentsOf } from './tournamentRegistrations';

/** What a player has done everywhere, or at one academy, whose staff may read it too; the newest purchase first. */
export function historyOf(state: State, login: Login, playerId: string, academyId?: string): PlayerHistory {
  const player = playerWith(state, playerId);
  const isOwn = actsFor(login, player);
  if (!isOwn && !trainsUnder(state, login, player, academyId)) {
    throw new Refusal(403, 'This player profile belongs to someone else.');
  }
  const enrollments = enrollmentsOf(state, player, academyId).toReversed();
  const summaries = enrollments.map((enrollment) => summaryOf(state, enrollment));
  return {
    active_enrollments: summaries.filter(({ status }) => status === 'active'),
    past_enrollments: summaries.filter(({ status }) => status !== 'active'),
    // Of its money an academy has reports, which not all of its staff may read.
    payments: isOwn ? enrollments.flatMap(({ id }) => paymentsFor(state, id).toReversed().map(paymentSummary)) : [],
    recent_attendance: attendanceOf(
      state,
      enrollments.map(({ id }) => id),
    ),
    tournaments: tournamentsOf(state, player, academyId),
  };
}

const enrollmentsOf = (state: State, player: Player, academyId?: string) =>
  state.enrollments.filter(
    ({ player_id, academy_id }) => player_id === player.id && (!academyId || academy_id === academyId),
  );

/** An academy's staff read of those who have bought a plan there. */
function trainsUnder(state: State, login: Login, player: Player, academyId?: string) {
  const academy = state.academies.find(({ id }) => id === academyId);
  return academy && memberWith(state, login, academy, []) && enrollmentsOf(state, player, academy.id).length > 0;
}

const paymentSummary = (payment: PaymentRecord): PaymentSummary => ({
  payment_transaction_id: payment.id,
  enrollment_id: payment.kind === 'enrollment_id' ? payment.purchase_id : null,
  provider: payment.provider,
  status: statusOf(payment),
  gross_amount_minor: payment.gross_amount_minor,
  currency_code: 'INR',
});
