import { academyApi } from '@/core/api/academyApi';
import { ApiError } from '@/core/api/client';
import { commerceApi } from '@/core/api/commerceApi';
import { unlessDone } from '@/core/data/unlessDone';
import { useAction } from '@/core/data/useAction';
import { useLoad } from '@/core/data/useLoad';
import { formatPrice } from '@/core/format';
import { useAuth } from '@/core/session/AuthProvider';
import { CashRequest } from '@/payments/CashRequest';
import { changesPlans } from '@/payments/planChanges';

import { loadPlaceStanding, outcomeOf, type PlaceStanding } from './placeStanding';

const cancelCashRequest = changesPlans(commerceApi.cancelCashRequest);

type CashPlaceResultProps = PlaceStanding & {
  onStanding: (standing: PlaceStanding) => void;
  openEntry: () => void;
};

/** A place that waits for the academy to say that it got the cash. */
export function CashPlaceResult({ tournament, place, payment, onStanding, openEntry }: CashPlaceResultProps) {
  const { accessToken = '' } = useAuth().session ?? {};
  const academy = useLoad(academyApi.get, [tournament.academy_id]);
  const { gross_amount_minor: price, currency_code } = payment ?? {
    gross_amount_minor: tournament.registration_fee_minor,
    currency_code: tournament.currency_code,
  };
  const amount = formatPrice(price, currency_code, 'needed');
  const paymentId = payment?.id ?? place?.payment_transaction_id;

  const withdrawal = useAction(
    async () => {
      if (!paymentId) throw new ApiError('Cash request details are missing. Open My Event and try again.', 0);
      return unlessDone(cancelCashRequest(paymentId, accessToken), async () => {
        const standing = await loadPlaceStanding(tournament.id, place?.id, paymentId, accessToken);
        return outcomeOf(standing) === 'awaiting_cash' ? undefined : standing;
      });
    },
    {
      failure: 'Unable to withdraw the cash request.',
      onDone: (settled) => (settled && outcomeOf(settled) === 'registered' ? onStanding(settled) : openEntry()),
      newsAfterLeaving: (settled) =>
        settled && outcomeOf(settled) === 'registered'
          ? `${academy.data?.name ?? 'The academy'} has received your cash already.`
          : `Your cash request for ${tournament.name} has been withdrawn.`,
    },
  );

  return (
    <CashRequest name={tournament.name} amount={amount} withdrawal={withdrawal} onKeep={openEntry}>
      {`Pay ${amount} directly to ${academy.data?.name ?? 'the academy'}. Your tournament participation starts on the day the academy confirms receipt.`}
    </CashRequest>
  );
}
