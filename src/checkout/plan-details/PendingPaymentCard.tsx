import { useNavigation } from 'expo-router';
import { useState } from 'react';

import { type EnrollmentSummary } from '@/core/api/records/playerHistory';
import { useAction } from '@/core/data/useAction';
import { type Route } from '@/core/navigation/routes';
import { useAuth } from '@/core/session/AuthProvider';
import { type PaymentEnd, payOnline } from '@/payments/payments';
import { paymentSupportRoute } from '@/payments/paymentSupport';
import { PaymentTakenError } from '@/payments/takenPayments';
import { Button } from '@/ui/button/Button';
import { SectionCard } from '@/ui/card/SectionCard';
import { FormError } from '@/ui/form/FormError';
import { type useTopAlert } from '@/ui/overlay/useTopAlert';
import { Text } from '@/ui/text/Text';

type PendingPaymentCardProps = {
  enrollment: EnrollmentSummary;
  playerId: string;
  playerName?: string;
  /** Whether the plan still awaits its payment is being asked. */
  isLoading: boolean;
  /** This plan, for the support to lead back to. */
  from: Route;
  alert: ReturnType<typeof useTopAlert>;
};

/** Nothing for a plan that awaits no payment, unless money has gone astray. */
export function PendingPaymentCard({
  enrollment,
  playerId,
  playerName,
  isLoading,
  from,
  alert,
}: PendingPaymentCardProps) {
  const screen = useNavigation();
  const { session } = useAuth();
  const { enrollment_id, plan_template_id, plan_name, academy_name } = enrollment;
  /** Known before the plan has been loaded again. */
  const [isPaid, setIsPaid] = useState(false);
  /** Of the last payment, when only the support can bring it in order. */
  const [reference, setReference] = useState<string>();

  const payment = useAction(
    (accessToken: string) =>
      payOnline(
        { enrollment_id },
        {
          title: plan_name,
          description: `${plan_name} at ${academy_name}`,
          customer: playerName ? { name: playerName } : undefined,
          accessToken,
          isShown: () => screen.isFocused(),
          goods: { plan_template_id, player_id: playerId },
        },
      ).then(
        (end) => {
          setIsPaid(end.status === 'captured');
          return end;
        },
        (error: unknown) => {
          setReference(error instanceof PaymentTakenError ? error.reference : undefined);
          throw error;
        },
      ),
    {
      failure: 'Unable to complete payment. Please try again.',
      onDone: (end) => {
        if (end.status === 'captured') alert.show(outcomeOf(end), { icon: 'check' });
        else alert.showError(outcomeOf(end), { icon: 'information-outline' });
      },
      newsAfterLeaving: outcomeOf,
    },
  );

  // Somebody else may have paid meanwhile: the plan is in force then, and this money was taken all the same.
  if (payment.error !== undefined && reference) {
    return (
      <SectionCard icon="alert-circle-outline" title="Payment not confirmed">
        <FormError>{payment.error}</FormError>
        <Button tone="outline" href={paymentSupportRoute(reference, from)}>
          CONTACT SUPPORT
        </Button>
      </SectionCard>
    );
  }
  if (isPaid || enrollment.status !== 'pending_payment') return null;
  return (
    <SectionCard icon="credit-card-clock-outline" title="Payment pending">
      <Text look="cardText">
        Complete checkout to activate this plan. No sessions are available until payment is confirmed.
      </Text>
      <FormError>{payment.error}</FormError>
      <Button
        icon="arrow-right"
        disabled={isLoading}
        loading={payment.isRunning}
        loadingLabel="OPENING CHECKOUT"
        onPress={() => session && void payment.run(session.accessToken)}
      >
        COMPLETE PAYMENT
      </Button>
    </SectionCard>
  );
}

const outcomeOf = (end: PaymentEnd) =>
  end.status === 'captured' ? 'Payment confirmed. Your plan is now active.' : end.message;
