import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { formatPrice } from '@/core/format';
import { replaceRoute } from '@/core/navigation/routeHelpers';
import { type RouteParams } from '@/core/navigation/routes';
import { canPayAgain } from '@/payments/payments';
import { paymentSupportRoute } from '@/payments/paymentSupport';
import { PurchaseCard } from '@/payments/PurchaseCard';
import { Button } from '@/ui/button/Button';
import { ResultStatus } from '@/ui/card/ResultStatus';
import { spacing } from '@/ui/theme/theme';

import { type PurchaseResult } from './purchaseResult';
import { type useRetry } from './useRetry';

type FailedResultProps = {
  /** Nothing where the screen was opened without a payment. */
  result?: PurchaseResult;
  /** What the payment sheet said. */
  reason?: string;
  params: RouteParams<'/enrollment-success'>;
  retry: ReturnType<typeof useRetry>;
};

export function FailedResult({ result, reason, params, retry }: FailedResultProps) {
  const { payment, enrollment } = result ?? {};
  const { paymentId, paymentRef: orderRef } = params;
  const { price_minor, currency_code } = retry.price;
  const router = useRouter();
  const { academy_id: academyId, plan_template_id: planId } = enrollment ?? {};
  /** Cash that the academy has refused, and orders of an earlier run of the app, begin anew. */
  const again = payment && academyId && planId && !canPayAgain(payment.id) ? { academyId, planId } : undefined;

  return (
    <>
      <ResultStatus icon="alert-circle-outline" color="danger" title="PAYMENT FAILED">
        {reason ||
          payment?.cash_review_note ||
          'Your transaction could not be processed. Please check your payment details or try again.'}
      </ResultStatus>
      <PurchaseCard
        kicker="ATTEMPTED PURCHASE"
        planName={enrollment?.plan_name ?? 'Kevrando Plan'}
        amount={formatPrice(price_minor, currency_code, 'needed')}
        color="danger"
        error={retry.error}
      />
      <View style={styles.actions}>
        {again ? (
          <Button icon="refresh" onPress={() => replaceRoute(router, { pathname: '/checkout', params: again })}>
            RESTART CHECKOUT
          </Button>
        ) : (
          <Button icon="refresh" loading={retry.isPaying} loadingLabel="RETRYING PAYMENT" onPress={retry.run}>
            RETRY PAYMENT
          </Button>
        )}
        <Button
          tone="outline"
          href={paymentSupportRoute(
            { paymentId, orderRef, gatewayRef: payment?.provider_payment_ref },
            { pathname: '/enrollment-success', params },
          )}
        >
          SUPPORT
        </Button>
      </View>
    </>
  );
}

const styles = StyleSheet.create({ actions: { gap: spacing.md } });
