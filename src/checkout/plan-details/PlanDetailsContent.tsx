/*
 * Lays out one plan from top to bottom: status and title, payment, balance, batch, attendance,
 * reviews, correction request and receipt. Its content is derived on each render from the history
 * and enrollment handed in, and no state is kept here. The payments of the plan are searched for a
 * paid one, which comes first for the refund notice and decides whether a receipt can be loaded.
 * The player and enrollment ids go with the return route to the history, review and correction
 * screens, so that these know which plan is meant.
 */
import { StyleSheet, View } from 'react-native';

import { PlanTitle } from '@/checkout/shared/PlanTitle';
import { allowsRating, hasBalance, paymentsOf } from '@/checkout/shared/playerHistory';
import { SessionBalanceRing } from '@/checkout/shared/SessionBalanceRing';
import { commerceApi } from '@/core/api/commerceApi';
import { type EnrollmentStatus } from '@/core/api/records/enrollment';
import { type EnrollmentSummary, type PlayerHistory } from '@/core/api/records/playerHistory';
import { formatDate } from '@/core/calendar';
import { type Route } from '@/core/navigation/routes';
import { useAuth } from '@/core/session/AuthProvider';
import { isPaid, refundTextOf } from '@/payments/paymentStatus';
import { receiptFor } from '@/payments/receipt/receiptFor';
import { ReceiptButton } from '@/payments/ReceiptButton';
import { Button } from '@/ui/button/Button';
import { Card } from '@/ui/card/Card';
import { MenuPanel } from '@/ui/card/MenuPanel';
import { Tag } from '@/ui/card/Tag';
import { Notice } from '@/ui/form/Notice';
import { type useTopAlert } from '@/ui/overlay/useTopAlert';
import { Icon } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { AssignedBatchCard } from './AssignedBatchCard';
import { AttendanceLog } from './AttendanceLog';
import { PendingPaymentCard } from './PendingPaymentCard';

type PlanDetailsContentProps = {
  playerId: string;
  history: PlayerHistory;
  enrollment: EnrollmentSummary;
  /** This plan, for the screens that lead back to it. */
  from: Route;
  alert: ReturnType<typeof useTopAlert>;
};

/**
 * The enrollment is expected to come from the same history, because payments and attendance are
 * looked up in the one by means of the other.
 */
export function PlanDetailsContent({ playerId, enrollment, history, from, alert }: PlanDetailsContentProps) {
  const { session } = useAuth();
  const { enrollment_id: enrollmentId, status, session_count, remaining_sessions, end_date } = enrollment;
  const plan = { playerId, enrollmentId };
  // Only a pending online payment counts here. Its balance ring shows the purchased sessions as
  // remaining, so a plan of 10 reads 10 of 10 whatever remaining_sessions says.
  const isPending = status === 'pending_payment';
  // Changes the subtitle and is passed on to the reviews screen; reading the reviews stays
  // possible either way.
  const canRate = allowsRating(enrollment);
  /** The session knows no other player's. */
  const playerName = playerId === session?.playerId ? session.playerName : undefined;
  const payments = paymentsOf(history, enrollment);
  // The first paid one in the order of paymentsOf. Without one there is no receipt to load.
  const paid = payments.find(isPaid);
  // The paid payment is put in front so that its refund text wins over that of an earlier attempt.
  // With payments A and B, of which B is paid, the search goes B, A, B: if only A has a text, A's
  // is shown. Missing payments and missing texts become empty lists and drop out, and the repeated
  // B does no harm as only the first text is used.
  const refund = [paid, ...payments].flatMap((payment) => (payment && refundTextOf(payment)) ?? []).at(0);
  // The payment is fetched when the receipt is asked for, not on render. The button gets this
  // function only if paid exists, so the empty payment id merely satisfies the types.
  const loadReceipt = async () =>
    receiptFor(
      await commerceApi.getPayment(paid?.payment_transaction_id ?? '', session?.accessToken ?? ''),
      enrollment,
      playerName,
    );

  return (
    <>
      <View style={styles.hero}>
        <Tag tone="accent" icon="circle-medium">
          {statusLabel(status)}
        </Tag>
        <PlanTitle enrollment={enrollment} />
      </View>
      <PendingPaymentCard {...{ playerId, enrollment, playerName, from, alert }} />
      {refund !== undefined && <Notice icon="cash-refund">{refund}</Notice>}
      {hasBalance(enrollment) && (
        <Card style={styles.balance}>
          <SessionBalanceRing remaining={isPending ? session_count : remaining_sessions} total={session_count} />
          <View style={styles.validity}>
            <Icon name="calendar-outline" size={18} color={colors.lime} />
            <LabelText color="muted" style={styles.label}>
              VALID UNTIL
            </LabelText>
            <Text look="value">{end_date ? formatDate(end_date, 'MMM DD, YYYY') : '-'}</Text>
          </View>
        </Card>
      )}
      <AssignedBatchCard enrollment={enrollment} from={from} />
      <AttendanceLog
        history={history}
        enrollment={enrollment}
        fullHistory={{ pathname: '/history', params: { ...plan, from } }}
      />
      <MenuPanel
        entries={[
          {
            icon: 'star-outline',
            title: 'Reviews',
            subtitle: canRate
              ? 'Read player feedback or add your own review.'
              : 'Read player feedback for this academy.',
            href: {
              pathname: '/academy-reviews',
              params: {
                ...plan,
                academyId: enrollment.academy_id,
                academyName: enrollment.academy_name,
                planName: enrollment.plan_name,
                canRate,
                from,
              },
            },
          },
        ]}
      />
      <View style={styles.divider} />
      <Button
        tone="outline"
        icon="clipboard-check-outline"
        href={{ pathname: '/request-correction', params: { ...plan, from } }}
      >
        REQUEST CORRECTION
      </Button>
      {/* What it has said before the payment arrived no longer holds afterwards. */}
      <ReceiptButton
        key={paid?.payment_transaction_id}
        load={paid && loadReceipt}
        icon="receipt-text-outline"
        alert={alert}
      />
    </>
  );
}

/**
 * The pending payment gets a shorter label: 'pending_payment' becomes "PENDING PLAN", while
 * 'pending_cash_approval' becomes "PENDING CASH APPROVAL PLAN".
 */
const statusLabel = (status: EnrollmentStatus) =>
  `${status === 'pending_payment' ? 'pending' : status.replaceAll('_', ' ')} plan`.toUpperCase();

/**
 * The label takes the free width of its row, which pushes the date to the right edge.
 */
const styles = StyleSheet.create({
  hero: { alignItems: 'center', gap: spacing.md },
  balance: { alignItems: 'center' },
  validity: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    gap: spacing.sm,
    paddingTop: spacing.lg,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.border,
  },
  label: { flex: 1 },
  divider: { height: StyleSheet.hairlineWidth, backgroundColor: colors.border },
});
