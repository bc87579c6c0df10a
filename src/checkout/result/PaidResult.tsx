import { useRouter } from 'expo-router';
import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { formatReceiptId } from '@/checkout/receipt/receiptDocument';
import { ReceiptButton } from '@/checkout/shared/ReceiptButton';
import { formatDate, todayIso } from '@/core/calendar';
import { formatPrice } from '@/core/format';
import { popToRoute } from '@/core/navigation/routeHelpers';
import { useAuth } from '@/core/session/AuthProvider';
import { Button } from '@/ui/button/Button';
import { Card } from '@/ui/card/Card';
import { InfoRow } from '@/ui/card/InfoRow';
import { HeadingText } from '@/ui/text/HeadingText';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { type PurchaseResult } from './purchaseResult';
import { ResultStatus } from './ResultStatus';

type PaidResultProps = PurchaseResult & Pick<ComponentProps<typeof ReceiptButton>, 'alert'>;

export function PaidResult({ enrollment, payment, alert }: PaidResultProps) {
  const router = useRouter();
  const { session } = useAuth();
  // The receipt stays theirs when another player becomes the active one.
  const [playerName] = useState(session?.playerName);
  const transactionId = payment.provider_payment_ref || payment.id;
  const date = formatDate(payment.captured_at ?? todayIso(), 'DD MMM YYYY');
  const method = payment.provider === 'cash' ? 'Cash at academy' : 'Razorpay';

  return (
    <>
      <ResultStatus icon="check-circle-outline" color="lime" title="PAYMENT SUCCESSFUL">
        Your transaction has been processed securely. You are now ready to hit the field.
      </ResultStatus>
      <Card style={styles.card}>
        <Text look="label">PLAN</Text>
        <View style={styles.plan}>
          <HeadingText style={styles.name}>{enrollment.plan_name}</HeadingText>
          <Icon name="lightning-bolt" size={24} color={colors.lime} />
        </View>
        <View>
          <InfoRow
            label="Amount Paid"
            value={formatPrice(payment.gross_amount_minor, payment.currency_code, 'needed')}
          />
          <InfoRow label="Transaction ID" value={formatReceiptId(transactionId)} />
          <InfoRow label="Date" value={date} />
          <InfoRow label="Payment Method" value={method} />
        </View>
        <ReceiptButton
          alert={alert}
          receipt={{
            planName: enrollment.plan_name,
            academyName: enrollment.academy_name,
            amount: payment,
            transactionId,
            date,
            method,
            enrollmentId: enrollment.enrollment_id,
            playerName,
          }}
        />
      </Card>
      <View style={styles.actions}>
        <Button onPress={() => popToRoute(router, '/(player)/home')}>GO TO HOME</Button>
        <Button tone="outline" onPress={() => popToRoute(router, '/(player)/my-plan')}>
          VIEW PLANS
        </Button>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  plan: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  name: { flex: 1 },
  actions: { gap: spacing.md },
});
