import { useRouter } from 'expo-router';

import { formatPrice } from '@/core/format';
import { popToRoute } from '@/core/navigation/routeHelpers';
import { PurchaseCard } from '@/payments/PurchaseCard';
import { Button } from '@/ui/button/Button';
import { ResultStatus } from '@/ui/card/ResultStatus';

import { activePlans, type PurchaseResult } from './purchaseResult';

/** A payment that went back whole, perhaps at once: the purchase had ended, or was paid for another way. */
export function RefundedResult({ enrollment, payment }: PurchaseResult) {
  const router = useRouter();
  const { plan_name, status } = enrollment;
  return (
    <>
      <ResultStatus icon="cash-refund" color="warning" title="PAYMENT REFUNDED">
        {[
          payment.provider === 'cash'
            ? 'The academy has handed your money back.'
            : 'Your money is on its way back. Your bank may take a few days.',
          status === 'active' && `${plan_name} is active all the same: it was paid for another way.`,
          status === 'cancelled' && `${plan_name} has been cancelled.`,
        ]
          .filter(Boolean)
          .join(' ')}
      </ResultStatus>
      <PurchaseCard
        kicker="REFUNDED"
        planName={plan_name}
        amount={formatPrice(payment.gross_amount_minor, payment.currency_code, 'needed')}
        color="warning"
      />
      <Button onPress={() => popToRoute(router, activePlans)}>VIEW PLANS</Button>
    </>
  );
}
