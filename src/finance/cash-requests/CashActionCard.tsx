import { StyleSheet, View } from 'react-native';

import { type CashRequest } from '@/core/api/records/finance';
import { useTime } from '@/core/data/useTime';
import { Button } from '@/ui/button/Button';
import { Card } from '@/ui/card/Card';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { CashRequestHeader } from './CashRequestHeader';
import { formatDateTime } from './requestTexts';

type CashActionCardProps = {
  request: CashRequest;
  /** The request about which something is being done. */
  actingOn: string | undefined;
  /** The card has stood there for long enough to be what a press means. */
  isSettled: boolean;
  onApprove: () => void;
  onReject: () => void;
  onRefunded: () => void;
};

/** Cash that the academy has to confirm, or to hand back. */
export function CashActionCard({ request, actingOn, isSettled, onApprove, onReject, onRefunded }: CashActionCardProps) {
  const now = useTime();
  const isRefund = Boolean(request.pending_cash_refund_id);
  const isBusy = actingOn === request.id;
  const since = (isRefund && request.cash_refund_created_at) || request.created_at;
  return (
    <Card style={styles.card}>
      <CashRequestHeader request={request} tone="due" />
      <View style={styles.row}>
        <Icon name={isRefund ? 'cash-refund' : 'clock-outline'} size={16} color={colors.muted} />
        <Text look="caption" style={styles.grow}>
          {`${isRefund ? 'Cash refund' : 'Cash confirmation'} requested · ${formatDateTime(since, now)}`}
        </Text>
      </View>
      {request.cash_refund_reason ? <Text look="cardText">{request.cash_refund_reason}</Text> : null}
      <View style={[styles.answers, { pointerEvents: isSettled ? 'auto' : 'none' }]}>
        {isRefund ? (
          <Button
            icon="cash-refund"
            loading={isBusy}
            loadingLabel="UPDATING"
            onPress={onRefunded}
            style={styles.approval}
          >
            MARK CASH REFUNDED
          </Button>
        ) : (
          <>
            <Button icon="check" loading={isBusy} loadingLabel="UPDATING" onPress={onApprove} style={styles.approval}>
              CASH RECEIVED
            </Button>
            <Button tone="outline" disabled={isBusy} onPress={onReject} style={styles.refusal}>
              REJECT
            </Button>
          </>
        )}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  grow: { flex: 1 },
  // One below the other on the smallest phones.
  answers: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  approval: { flexGrow: 1, flexBasis: 176 },
  refusal: { flexGrow: 1, flexBasis: 104 },
});
