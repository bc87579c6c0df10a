import { StyleSheet, View } from 'react-native';

import { type Tournament } from '@/core/api/records/tournament';
import { type PaymentMethod, type Price } from '@/payments/payments';
import { isForTeams } from '@/tournaments/shared/roster';
import { Button } from '@/ui/button/Button';
import { TextLink } from '@/ui/button/TextLink';
import { InfoRow } from '@/ui/card/InfoRow';
import { SectionCard } from '@/ui/card/SectionCard';
import { ChoiceRow } from '@/ui/form/ChoiceRow';
import { Notice } from '@/ui/form/Notice';
import { type Question, useQuestion } from '@/ui/overlay/useQuestion';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

import { getFeeBreakdown } from './entryReview';

type EntryPaymentProps = {
  tournament: Tournament;
  price: Price;
  takesCash: boolean;
  method: PaymentMethod;
  chooseMethod: (method: PaymentMethod) => void;
  /** What the team still lacks, or why nobody gets in any more. */
  warning?: string;
  canPay: boolean;
  isPaying: boolean;
  pay: () => void;
};

/** What the place costs, how it is paid for, and the button that does it, after one more question. */
export function EntryPayment({
  tournament,
  price,
  takesCash,
  method,
  chooseMethod,
  warning,
  ...payment
}: EntryPaymentProps) {
  const { entryFee, platformFee, tax, total } = getFeeBreakdown(price);
  // Whatever loads behind it, the answer pays what was shown when the question came up.
  const question = useQuestion((asked: Question) => asked);
  return (
    <>
      <SectionCard icon="receipt-text-outline" title="Payment Summary">
        <View>
          <InfoRow label={isForTeams(tournament) ? 'Entry Fee (Team)' : 'Entry Fee'} value={entryFee} />
          <InfoRow label="Platform Fee" value={platformFee} />
          <InfoRow label="Tax" value={tax} />
        </View>
        <View style={styles.total}>
          <Text look="sectionTitle">Total</Text>
          <Text look="figure" color="lime">
            {total}
          </Text>
        </View>
        {takesCash && (
          <>
            <LabelText color="muted">PAYMENT METHOD</LabelText>
            <ChoiceRow
              role="radio"
              choices={methods}
              chosen={method}
              disabled={payment.isPaying}
              onChoose={chooseMethod}
            />
            {method === 'cash' && (
              <Notice icon="store-marker-outline">
                Pay the academy directly. Your tournament place is reserved and activates only after the academy
                confirms the cash.
              </Notice>
            )}
          </>
        )}
      </SectionCard>
      {warning !== undefined && <Notice tone="warning">{warning}</Notice>}
      <Button
        icon="arrow-right"
        disabled={!payment.canPay}
        loading={payment.isPaying}
        loadingLabel="PROCESSING"
        onPress={() => question.ask({ ...ways[method].question, onConfirm: payment.pay })}
      >
        {ways[method].button}
      </Button>
      <TextLink
        lead="By proceeding, you agree to the tournament details and the"
        aria-label="Kevrando Terms & Conditions"
        tail="including the cancellation and refund rules."
        href={{ pathname: '/terms-and-conditions', params: { from: '/tournament-review' } }}
      >
        Kevrando Terms & Conditions,
      </TextLink>
      {question.element}
    </>
  );
}

const methods = [
  { value: 'online', label: 'ONLINE', icon: 'credit-card-outline' },
  { value: 'cash', label: 'CASH', icon: 'cash' },
] as const;

const ways = {
  online: {
    button: 'PROCEED TO PAYMENT',
    question: {
      title: 'Proceed to payment?',
      body: 'Review your entry details carefully. After payment, this becomes an active tournament participation.',
      confirmLabel: 'Proceed',
    },
  },
  cash: {
    button: 'REQUEST CASH APPROVAL',
    question: {
      title: 'Request cash approval?',
      body: 'Your place will be reserved while the academy waits for your cash payment. Participation activates after approval.',
      confirmLabel: 'Send request',
    },
  },
};

const styles = StyleSheet.create({
  total: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.md },
});
