import { type Payment } from '@/core/api/records/payment';
import { TakenPaymentNotice } from '@/payments/TakenPaymentNotice';
import { getPlayerTournamentDisplayStatus } from '@/tournaments/shared/tournamentStatus';
import { Notice } from '@/ui/form/Notice';

import { getEntryStatus, getNextStep, type MyTournament } from './myTournament';

type PaymentNoticeProps = MyTournament & {
  /** Of a payment that was taken before. */
  onConfirmed: (payment: Payment) => void;
};

/** What the player should know about the money before going on. */
export function PaymentNotice({ onConfirmed, ...mine }: PaymentNoticeProps) {
  const { tournament, taken } = mine;
  const status = getEntryStatus(mine);
  const isUpToUser = getNextStep(mine) !== undefined;
  if (taken) {
    const here = { tournamentId: tournament.id, from: '/(player)/events' } as const;
    return (
      <TakenPaymentNotice taken={taken} from={{ pathname: '/my-tournament', params: here }} onConfirmed={onConfirmed} />
    );
  }

  const hasBegun = ['in_progress', 'completed'].includes(getPlayerTournamentDisplayStatus(tournament).id);
  if (!hasBegun || !isUpToUser || status === 'cash_approval_pending') return null;
  // The way on stays: a payment of another phone, whose confirmation got lost, is settled behind it.
  return (
    <Notice tone="warning" title="This tournament has started">
      {status === 'payment_due'
        ? 'New entries are closed. If you have already paid, review your entry to confirm the payment.'
        : 'New entries are closed.'}
    </Notice>
  );
}
