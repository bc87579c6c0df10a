import { paymentSupportRoute } from '@/payments/paymentSupport';
import { getPlayerTournamentDisplayStatus } from '@/tournaments/shared/tournamentStatus';
import { Button } from '@/ui/button/Button';
import { Notice } from '@/ui/form/Notice';

import { getEntryStatus, getNextStep, type MyTournament } from './myTournament';

/** What the player should know about the money before going on. */
export function PaymentNotice(mine: MyTournament) {
  const { tournament, unconfirmed } = mine;
  const status = getEntryStatus(mine);
  const isUpToUser = getNextStep(mine) !== undefined;

  if (unconfirmed !== undefined && status === 'cancelled') {
    const here = { tournamentId: tournament.id, from: '/(player)/events' } as const;
    return (
      <>
        <Notice tone="danger" title="Payment not confirmed">
          Your payment was taken, but had not been confirmed when this entry ended. Our support will help you to get it
          back.
        </Notice>
        <Button tone="outline" href={paymentSupportRoute(unconfirmed, { pathname: '/my-tournament', params: here })}>
          CONTACT SUPPORT
        </Button>
      </>
    );
  }
  if (unconfirmed !== undefined && isUpToUser) {
    return (
      <Notice tone="warning" title="Payment not confirmed">
        Your payment was taken, but is not confirmed yet. Review your entry to confirm it: you will not pay twice.
      </Notice>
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
