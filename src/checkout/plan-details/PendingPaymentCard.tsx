import { useNavigation } from 'expo-router';

import { type PaymentEnd, payOnline } from '@/checkout/shared/payments';
import { type EnrollmentSummary } from '@/core/api/records/playerHistory';
import { useAction } from '@/core/data/useAction';
import { useAuth } from '@/core/session/AuthProvider';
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
  alert: ReturnType<typeof useTopAlert>;
};

export function PendingPaymentCard({ enrollment, playerId, playerName, isLoading, alert }: PendingPaymentCardProps) {
  const screen = useNavigation();
  const { session } = useAuth();
  const { enrollment_id, plan_template_id, plan_name, academy_name } = enrollment;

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
