import { StyleSheet, View } from 'react-native';

import { type ExistingCheckoutState } from '@/checkout/shared/playerHistory';
import { type PaymentMethod } from '@/payments/payments';
import { SectionCard } from '@/ui/card/SectionCard';
import { Notice } from '@/ui/form/Notice';
import { RadioRow } from '@/ui/form/RadioRow';
import { spacing } from '@/ui/theme/theme';

type PaymentMethodChoiceProps = {
  existing?: ExistingCheckoutState;
  isProbing: boolean;
  isPaying: boolean;
  takesCash: boolean;
  method: PaymentMethod;
  chooseMethod: (method: PaymentMethod) => void;
};

/** How to pay, unless the player has no need to. */
export function PaymentMethodChoice({
  existing,
  isProbing,
  isPaying,
  takesCash,
  method,
  chooseMethod,
}: PaymentMethodChoiceProps) {
  if (existing?.kind === 'cash_request') {
    return (
      <Notice tone="warning" icon="cash-clock" title="Cash request already open">
        {`${existing.enrollment.plan_name} is awaiting cash approval. Open it to keep or withdraw the request.`}
      </Notice>
    );
  }
  if (existing) {
    return (
      <Notice icon="check-decagram-outline" title="Active plan already exists">
        {`${existing.enrollment.plan_name} is already active for this sport.`}
      </Notice>
    );
  }
  if (isProbing) {
    return (
      <Notice icon="timer-sand" title="Checking existing plan status">
        Making sure this profile has no open request for the selected sport.
      </Notice>
    );
  }
  return (
    <>
      {takesCash && (
        <SectionCard icon="credit-card-outline" title="PAYMENT METHOD">
          <View role="radiogroup" aria-label="Payment method" style={styles.methods}>
            {methods.map(({ value, name, text }) => (
              <RadioRow
                key={value}
                title={name}
                checked={value === method}
                disabled={isPaying}
                onChoose={() => chooseMethod(value)}
              >
                {text}
              </RadioRow>
            ))}
          </View>
        </SectionCard>
      )}
      {method === 'cash' ? (
        <Notice icon="store-marker-outline" title="Pay cash directly to the academy">
          Your plan starts only after the academy receives the cash and approves your enrollment.
        </Notice>
      ) : (
        <Notice icon="lock-outline" title="Choose how to pay in Razorpay">
          UPI, cards, EMI and other available methods will appear in the secure checkout.
        </Notice>
      )}
    </>
  );
}

const methods = [
  { value: 'online', name: 'Online', text: 'UPI, cards and other methods through Razorpay' },
  { value: 'cash', name: 'Cash', text: 'Pay directly to the academy for approval' },
] as const;

const styles = StyleSheet.create({ methods: { gap: spacing.sm } });
