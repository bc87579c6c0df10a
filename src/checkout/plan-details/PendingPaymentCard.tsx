/*
 * Lets a player finish paying online for an enrollment whose payment is pending, and reports how
 * that ends. usePurchase drives it: buy starts the payment for this enrollment, onDone shows the
 * end as an alert, and a payment already taken is shown in place of the button. The academy is
 * loaded alongside, because a closure replaces the checkout with its explanation. All hooks run
 * before the first return, and the early returns have to stay below them.
 */
import { ClosureCard } from '@/checkout/shared/ClosureCard';
import { goodsOf } from '@/checkout/shared/playerHistory';
import { academyApi } from '@/core/api/academyApi';
import { type Payment } from '@/core/api/records/payment';
import { type EnrollmentSummary } from '@/core/api/records/playerHistory';
import { useLoad } from '@/core/data/useLoad';
import { getAcademyClosure } from '@/core/domain/academyClosure';
import { type Route } from '@/core/navigation/routes';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useAuth } from '@/core/session/AuthProvider';
import { payOnline } from '@/payments/payments';
import { isPaid } from '@/payments/paymentStatus';
import { TakenPaymentNotice } from '@/payments/TakenPaymentNotice';
import { standings } from '@/payments/takenPayments';
import { usePurchase } from '@/payments/usePurchase';
import { Button } from '@/ui/button/Button';
import { SectionCard } from '@/ui/card/SectionCard';
import { FormError } from '@/ui/form/FormError';
import { type useTopAlert } from '@/ui/overlay/useTopAlert';
import { Text } from '@/ui/text/Text';

type PendingPaymentCardProps = {
  enrollment: EnrollmentSummary;
  playerId: string;
  playerName?: string;
  /** This plan, for the support to lead back to. */
  from: Route;
  alert: ReturnType<typeof useTopAlert>;
};

/** Nothing for a plan that awaits no payment, unless money that was taken for it has yet to arrive. */
export function PendingPaymentCard({ enrollment, playerId, playerName, from, alert }: PendingPaymentCardProps) {
  const { accessToken = '' } = useAuth().session ?? {};
  const { enrollment_id, plan_template_id, plan_name, academy_name } = enrollment;
  // Shared by the notice and by onDone, so a payment is announced in the same words whichever of
  // them learns of it.
  const confirm = (payment: Payment) => alert.show(arrivalOf(payment), { icon: 'check' });
  const isPending = enrollment.status === 'pending_payment';
  // Any other status passes false in place of the arguments, as there is then no checkout for a
  // closure to replace.
  const { data: academy } = useLoad(academyApi.get, isPending && [enrollment.academy_id], { when: useIsWanted() });
  // Undefined stands both for an academy that has not loaded and for one without a closure; either
  // way the button is shown.
  const closure = academy && getAcademyClosure(academy);
  const purchase = usePurchase({
    goods: goodsOf(enrollment, playerId),
    subject: enrollment_id,
    awaiting: isPending && { enrollment_id },
    // The payer is spread last, so whatever it carries wins over the fields above it, customer
    // included.
    buy: (_choice, payer) =>
      payOnline(
        { enrollment_id },
        {
          title: plan_name,
          description: `${plan_name} at ${academy_name}`,
          customer: playerName ? { name: playerName } : undefined,
          goods: { plan_template_id, player_id: playerId },
          ...payer,
        },
      ),
    failure: 'Unable to complete payment. Please try again.',
    onDone: (end) =>
      'payment' in end ? confirm(end.payment) : alert.showError(end.message, { icon: 'information-outline' }),
    newsAfterLeaving: (end) => ('payment' in end ? arrivalOf(end.payment) : end.message),
  });

  // This has to come before the status check: a plan that is no longer pending can still have a
  // taken payment to show.
  if (purchase.taken)
    return <TakenPaymentNotice taken={purchase.taken} isPaying={purchase.isPaying} from={from} onConfirmed={confirm} />;
  if (!isPending) return null;
  if (closure !== undefined) return <ClosureCard>{closure}</ClosureCard>;
  return (
    <SectionCard icon="credit-card-clock-outline" title="Payment pending">
      <Text look="cardText">
        Complete checkout to activate this plan. No sessions are available until payment is confirmed.
      </Text>
      <FormError>{purchase.error}</FormError>
      <Button
        icon="arrow-right"
        loading={purchase.isPaying}
        loadingLabel="OPENING CHECKOUT"
        onPress={() => void purchase.pay(accessToken)}
      >
        COMPLETE PAYMENT
      </Button>
    </SectionCard>
  );
}

/**
 * Whatever is not paid reads as refunded, so only a payment that has come to its end belongs here.
 */
const arrivalOf = (payment: Payment) =>
  isPaid(payment) ? 'Payment confirmed. Your plan is now active.' : standings.refunded;
