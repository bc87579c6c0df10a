import { type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { type Payment } from '@/core/api/records/payment';
import { useAction } from '@/core/data/useAction';
import { type Route } from '@/core/navigation/routes';
import { useAuth } from '@/core/session/AuthProvider';
import { Button } from '@/ui/button/Button';
import { FormError } from '@/ui/form/FormError';
import { Notice } from '@/ui/form/Notice';
import { useQuestion } from '@/ui/overlay/useQuestion';
import { spacing } from '@/ui/theme/theme';

import { paymentSupportRoute } from './paymentSupport';
import { confirmTakenPayment, forgetTakenPayment, type ShownPayment, type Standing, standings } from './takenPayments';

/** How it looks where the words of a standing are shown. */
export const standingLooks: Record<Standing, Pick<ComponentProps<typeof Notice>, 'tone' | 'icon' | 'title'>> = {
  unconfirmed: { tone: 'warning', icon: 'credit-card-clock-outline', title: 'Payment not confirmed yet' },
  refused: { tone: 'danger', title: 'Payment not confirmed' },
  foreign: { tone: 'warning', icon: 'account-lock-outline', title: 'Paid with another login' },
  captured: { icon: 'check-circle-outline', title: 'Payment confirmed' },
  refunded: { tone: 'warning', icon: 'cash-refund', title: 'Payment refunded' },
};

type TakenPaymentNoticeProps = {
  taken: ShownPayment;
  /** The press that paid is about to tell how it ends. */
  isPaying?: boolean;
  /** This screen, for the support to lead back to. */
  from: Route;
  /** Tells a user who still sees this screen. The backend may have given the money back. */
  onConfirmed: (payment: Payment) => void;
};

/** Says how a payment stands that was taken, in the place of all that would ask for one, and offers the one way on. */
export function TakenPaymentNotice({ taken, isPaying = false, from, onConfirmed }: TakenPaymentNoticeProps) {
  const { accessToken = '' } = useAuth().session ?? {};
  const { standing, refusal, confirmation } = taken;
  const confirming = useAction(() => confirmTakenPayment(taken, accessToken), {
    failure: 'Unable to confirm payment. Please try again.',
    onDone: onConfirmed,
    newsAfterLeaving: newsOf,
  });
  const settling = useAction(() => forgetTakenPayment(taken, accessToken), {
    failure: 'Unable to save. Please try again.',
  });
  const question = useQuestion(() => ({
    title: 'Has our support settled it?',
    body: 'Confirm only once you have your money back, or what you paid for. From then on you can pay again.',
    confirmLabel: 'It is settled',
    cancelLabel: 'Not yet',
    onConfirm: settling.run,
  }));
  const text = standing === 'refused' ? `${refusal} ${standings.refused}` : standings[standing];

  if (isPaying) {
    return (
      <View style={styles.notice}>
        <Notice icon="timer-sand" title="Confirming payment">
          The payment was taken. The academy is about to hear of it.
        </Notice>
        <Button loading>CONFIRMING PAYMENT</Button>
      </View>
    );
  }
  return (
    <View style={styles.notice}>
      <Notice {...standingLooks[standing]}>{(standing === 'unconfirmed' && confirming.error) || text}</Notice>
      {standing === 'unconfirmed' && (
        <Button loading={confirming.isRunning} loadingLabel="CONFIRMING PAYMENT" onPress={confirming.run}>
          CONFIRM PAYMENT
        </Button>
      )}
      {standing === 'refused' && (
        <>
          <Button href={paymentSupportRoute({ gatewayRef: confirmation.provider_payment_ref }, from)}>
            CONTACT SUPPORT
          </Button>
          <Button tone="outline" loading={settling.isRunning} onPress={() => question.ask()}>
            SUPPORT HAS SETTLED IT
          </Button>
          <FormError>{settling.error}</FormError>
        </>
      )}
      {question.element}
    </View>
  );
}

/** Of a taken payment that the backend has a record of by now. */
export const newsOf = ({ status }: Payment) => standings[status === 'refunded' ? 'refunded' : 'captured'];

const styles = StyleSheet.create({ notice: { gap: spacing.md } });
