import { type Payment } from '@/core/api/records/payment';
import { useTime } from '@/core/data/useTime';
import { TakenPaymentNotice } from '@/payments/TakenPaymentNotice';
import { getClosure } from '@/tournaments/shared/closure';
import { Notice } from '@/ui/form/Notice';

import { getEntryStatus, isUnfinished, type MyTournament } from './myTournament';

type PaymentNoticeProps = MyTournament & {
  /** Of a payment that was taken before. */
  onConfirmed: (payment: Payment) => void;
};

/** What the player should know about the money before going on. */
export function PaymentNotice({ onConfirmed, ...mine }: PaymentNoticeProps) {
  const now = useTime();
  const { tournament, entry, registration, academyClosure, taken } = mine;
  if (taken) {
    const here = { tournamentId: tournament.id, from: '/(player)/events' } as const;
    return (
      <TakenPaymentNotice taken={taken} from={{ pathname: '/my-tournament', params: here }} onConfirmed={onConfirmed} />
    );
  }

  // The way on stays: it leads to the team, which its captain can give up.
  const closure = getClosure(tournament, now, {
    entry: entry ?? undefined,
    registration: registration ?? undefined,
    academyClosure,
  });
  if (!closure || !isUnfinished(getEntryStatus(mine))) return null;
  return <Notice tone="warning">{closure}</Notice>;
}
