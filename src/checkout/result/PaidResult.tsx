import { useRouter } from 'expo-router';
import { type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { formatPrice } from '@/core/format';
import { popToRoute } from '@/core/navigation/routeHelpers';
import { formatReceiptId, referenceOf } from '@/payments/paymentIds';
import { refundTextOf } from '@/payments/paymentStatus';
import { receiptFor } from '@/payments/receipt/receiptFor';
import { ReceiptButton } from '@/payments/ReceiptButton';
import { Button } from '@/ui/button/Button';
import { Card } from '@/ui/card/Card';
import { InfoRow } from '@/ui/card/InfoRow';
import { ResultStatus } from '@/ui/card/ResultStatus';
import { Notice } from '@/ui/form/Notice';
import { HeadingText } from '@/ui/text/HeadingText';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { activePlans, type PurchaseResult } from './purchaseResult';

type PaidResultProps = PurchaseResult & { playerName?: string } & Pick<ComponentProps<typeof ReceiptButton>, 'alert'>;

export function PaidResult({ enrollment, payment, playerName, alert }: PaidResultProps) {
  const router = useRouter();
  const receipt = receiptFor(payment, enrollment, playerName);
  const refund = refundTextOf(payment);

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
          <InfoRow label="Transaction ID" value={formatReceiptId(referenceOf(receipt))} />
          <InfoRow label="Date" value={receipt.date} />
          <InfoRow label="Payment Method" value={receipt.method} />
        </View>
        {refund !== undefined && <Notice icon="cash-refund">{refund}</Notice>}
        <ReceiptButton alert={alert} load={async () => receipt} />
      </Card>
      <View style={styles.actions}>
        <Button onPress={() => popToRoute(router, '/(player)/home')}>GO TO HOME</Button>
        <Button tone="outline" onPress={() => popToRoute(router, activePlans)}>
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
