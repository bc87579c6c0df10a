import { StyleSheet, View } from 'react-native';

import { type ExistingCheckoutState } from '@/checkout/shared/playerHistory';
import { type Plan } from '@/core/api/records/plan';
import { type PaymentMethod } from '@/payments/payments';
import { Button } from '@/ui/button/Button';
import { TextLink } from '@/ui/button/TextLink';
import { ActionBar } from '@/ui/screen/ActionBar';
import { spacing } from '@/ui/theme/theme';

import { formatCompactAmount } from './priceTexts';

type CheckoutBarProps = {
  plan: Plan;
  existing?: ExistingCheckoutState;
  isProbing: boolean;
  isPaying: boolean;
  canPay: boolean;
  method: PaymentMethod;
  handlePayNow: () => void;
  openExisting: () => void;
};

export function CheckoutBar({ existing, openExisting, ...payment }: CheckoutBarProps) {
  if (existing) {
    return (
      <ActionBar>
        <Button onPress={openExisting}>
          {existing.kind === 'cash_request' ? 'OPEN CASH REQUEST' : 'VIEW ACTIVE PLAN'}
        </Button>
      </ActionBar>
    );
  }
  return (
    <ActionBar>
      <View style={styles.content}>
        <PayButton {...payment} />
        <TextLink
          lead="By continuing, you agree to the"
          aria-label="Kevrando Terms & Conditions"
          href="/terms-and-conditions"
        >
          Kevrando Terms & Conditions.
        </TextLink>
      </View>
    </ActionBar>
  );
}

function PayButton({
  plan,
  isProbing,
  isPaying,
  canPay,
  method,
  handlePayNow,
}: Omit<CheckoutBarProps, 'existing' | 'openExisting'>) {
  if (!plan.has_batch_coverage) return <Button disabled>SCHEDULES COMING SOON</Button>;
  const [label, busy] =
    method === 'cash' ? ['REQUEST CASH APPROVAL', 'SENDING REQUEST'] : ['CONTINUE TO PAYMENT', 'OPENING RAZORPAY'];
  return (
    <Button
      disabled={!canPay}
      loading={isProbing || isPaying}
      loadingLabel={isProbing ? 'CHECKING PLAN STATUS' : busy}
      onPress={handlePayNow}
    >
      {`${label} • ${formatCompactAmount(plan)}`}
    </Button>
  );
}

const styles = StyleSheet.create({ content: { gap: spacing.md } });
