import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { changesPlans } from '@/checkout/shared/planChanges';
import { commerceApi } from '@/core/api/commerceApi';
import { useAction } from '@/core/data/useAction';
import { formatPrice } from '@/core/format';
import { popToRoute } from '@/core/navigation/routeHelpers';
import { useAuth } from '@/core/session/AuthProvider';
import { Button } from '@/ui/button/Button';
import { ResultStatus } from '@/ui/card/ResultStatus';
import { spacing } from '@/ui/theme/theme';

import { PurchaseCard } from './PurchaseCard';
import { orSettled, outcomeOf, type PurchaseResult } from './purchaseResult';

const cancelCashRequest = changesPlans(commerceApi.cancelCashRequest);

type CashPendingResultProps = PurchaseResult & { onResult: (result: PurchaseResult) => void };

export function CashPendingResult({ enrollment, payment, onResult }: CashPendingResultProps) {
  const router = useRouter();
  const { playerId = '', accessToken = '' } = useAuth().session ?? {};
  const amount = formatPrice(payment.gross_amount_minor, payment.currency_code, 'needed');

  const withdrawal = useAction(
    () =>
      orSettled(() => cancelCashRequest(payment.id, accessToken), 'cash_pending', payment.id, playerId, accessToken),
    {
      failure: 'Unable to cancel the cash request.',
      onDone: (settled) =>
        settled && outcomeOf(settled) === 'paid' ? onResult(settled) : popToRoute(router, '/(player)/my-plan'),
      newsAfterLeaving: (settled) =>
        settled && outcomeOf(settled) === 'paid'
          ? `${enrollment.academy_name} has received your cash already.`
          : `Your cash request for ${enrollment.plan_name} has been withdrawn.`,
    },
  );

  return (
    <>
      <ResultStatus isCompact icon="cash-clock" color="warning" title="AWAITING CASH APPROVAL">
        {`Pay ${amount} directly to ${enrollment.academy_name}. Your plan starts on the day the academy confirms receipt.`}
      </ResultStatus>
      <PurchaseCard
        kicker="CASH REQUEST"
        planName={enrollment.plan_name}
        amount={amount}
        color="warning"
        error={withdrawal.error}
      />
      <View style={styles.actions}>
        <Button
          small
          icon="check"
          disabled={withdrawal.isRunning}
          onPress={() => popToRoute(router, { pathname: '/(player)/my-plan', params: { filter: 'pending' } })}
          style={styles.action}
        >
          KEEP REQUEST
        </Button>
        <Button
          small
          tone="danger"
          loading={withdrawal.isRunning}
          loadingLabel="WITHDRAWING REQUEST"
          onPress={withdrawal.run}
          style={styles.action}
        >
          WITHDRAW REQUEST
        </Button>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  actions: { flexDirection: 'row', gap: spacing.md },
  action: { flex: 1, minHeight: 48 },
});
