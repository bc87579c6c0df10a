import { useNavigation } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ApiError } from '@/core/api/client';
import { useAction } from '@/core/data/useAction';
import { formatPrice } from '@/core/format';
import { type RouteParams } from '@/core/navigation/routes';
import { useAuth } from '@/core/session/AuthProvider';
import { orSettled } from '@/payments/orSettled';
import { payAgain } from '@/payments/payments';
import { paymentSupportRoute } from '@/payments/paymentSupport';
import { PurchaseCard } from '@/payments/PurchaseCard';
import { NO_REFERENCE } from '@/payments/receipt/receiptDocument';
import { PaymentTakenError } from '@/payments/takenPayments';
import { Button } from '@/ui/button/Button';
import { ResultStatus } from '@/ui/card/ResultStatus';
import { spacing } from '@/ui/theme/theme';

import { loadPurchaseResult, outcomeOf, type PurchaseResult } from './purchaseResult';

type FailedResultProps = {
  /** Nothing where the screen was opened without a payment. */
  result?: PurchaseResult;
  /** What the payment sheet said. */
  reason?: string;
  params: RouteParams<'/enrollment-success'>;
  onResult: (result: PurchaseResult) => void;
};

export function FailedResult({ result, reason, params, onResult }: FailedResultProps) {
  const retry = useRetry(result, onResult);
  const { payment, enrollment } = result ?? {};
  const reference =
    retry.taken || payment?.provider_payment_ref || params.paymentRef || params.paymentId || NO_REFERENCE;
  const amount = formatPrice(payment?.gross_amount_minor ?? 0, payment?.currency_code, 'needed');

  return (
    <>
      <ResultStatus
        icon="alert-circle-outline"
        color="danger"
        title={retry.taken ? 'PAYMENT NOT CONFIRMED' : 'PAYMENT FAILED'}
      >
        {(retry.taken && retry.error) ||
          reason ||
          payment?.cash_review_note ||
          'Your transaction could not be processed. Please check your payment details or try again.'}
      </ResultStatus>
      <PurchaseCard
        kicker="ATTEMPTED PURCHASE"
        planName={enrollment?.plan_name ?? 'Kevrando Plan'}
        amount={amount}
        color="danger"
        error={retry.taken ? undefined : retry.error}
      />
      <View style={styles.actions}>
        {!retry.taken && (
          <Button icon="refresh" loading={retry.isRunning} loadingLabel="RETRYING PAYMENT" onPress={retry.run}>
            RETRY PAYMENT
          </Button>
        )}
        <Button tone="outline" href={paymentSupportRoute(reference, { pathname: '/enrollment-success', params })}>
          SUPPORT
        </Button>
      </View>
    </>
  );
}

/** Opens the payment sheet again, for the same order. */
function useRetry(result: PurchaseResult | undefined, onResult: (result: PurchaseResult) => void) {
  const screen = useNavigation();
  const { playerId, playerName, accessToken } = useAuth().session ?? {};
  /** The reference of money that only the support can bring in order. */
  const [taken, setTaken] = useState<string>();

  const pay = async (): Promise<PurchaseResult> => {
    const restart = new ApiError('Payment details are missing. Please restart checkout.', 0);
    if (!result || !playerId || !accessToken) throw restart;
    const { enrollment, payment } = result;
    const paying = {
      title: enrollment.plan_name,
      description: `${enrollment.plan_name} at ${enrollment.academy_name}`,
      customer: playerName ? { name: playerName } : undefined,
      accessToken,
      isShown: () => screen.isFocused(),
    };
    const tryAgain = () =>
      payAgain(payment.id, paying).catch((error: unknown) => {
        if (error instanceof PaymentTakenError) setTaken(error.reference);
        throw error;
      });
    const end = await orSettled(
      tryAgain,
      () => loadPurchaseResult(payment.id, playerId, accessToken),
      (latest) => outcomeOf(latest) === 'failed',
    );
    if (!end) throw restart;
    if ('enrollment' in end) return end;
    if (end.status !== 'captured') throw new ApiError(end.message, 0);
    return { enrollment, payment: end.payment };
  };

  const retry = useAction(pay, {
    failure: 'Unable to confirm payment. Please try again.',
    onDone: onResult,
    newsAfterLeaving: (latest) =>
      outcomeOf(latest) === 'paid' ? `Your payment has arrived: ${latest.enrollment.plan_name} is active.` : undefined,
  });
  return { ...retry, taken };
}

const styles = StyleSheet.create({ actions: { gap: spacing.md } });
