/*
 * Draws one membership as a card: academy, status, plan name, whatever needs attention, and a
 * button to its details. A payment that was taken changes most of it: its notice replaces the one
 * about the pending payment, the validity is left out, and the button no longer urges to pay. The
 * session balance is shown only for an enrollment that is not pending.
 */
import { StyleSheet, View } from 'react-native';

import { hasBalance } from '@/checkout/shared/playerHistory';
import { type Payment } from '@/core/api/records/payment';
import { type EnrollmentSummary } from '@/core/api/records/playerHistory';
import { formatDate } from '@/core/calendar';
import { sportKey, sports } from '@/core/domain/sports';
import { type Route } from '@/core/navigation/routes';
import { TakenPaymentNotice } from '@/payments/TakenPaymentNotice';
import { Button } from '@/ui/button/Button';
import { Card } from '@/ui/card/Card';
import { IconTile } from '@/ui/card/IconTile';
import { Tag } from '@/ui/card/Tag';
import { Notice } from '@/ui/form/Notice';
import { Icon } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { awaitsCash, balanceOf, getPlanSportName, isPending, type Membership } from './myPlans';

/**
 * MyPlanScreen spreads a whole membership into the card, of which these two fields are used.
 */
type PlanMembershipCardProps = Pick<Membership, 'enrollment' | 'taken'> & {
  /**
   * Serves twice: as the button's target, and as the place that the notice of a taken payment is
   * told it stands for.
   */
  href: Route;
  /** Of a payment that was taken before. */
  onConfirmed: (payment: Payment) => void;
};

export function PlanMembershipCard({ enrollment, taken, href, onConfirmed }: PlanMembershipCardProps) {
  // Both names go through sportKey before they are compared, so a different spelling need not part
  // them. A sport that is not in the list gets the tennis icon.
  const sport = sportKey(getPlanSportName(enrollment));
  // "Starts after payment" would contradict the notice that a payment was taken.
  const validity = taken ? undefined : validityText(enrollment);
  return (
    <Card style={styles.card}>
      <View style={styles.top}>
        <IconTile icon={sports.find(({ name }) => sportKey(name) === sport)?.icon ?? 'tennis'} />
        <Text numberOfLines={1} adjustsFontSizeToFit={false} look="cardTitle" style={styles.academy}>
          {enrollment.academy_name}
        </Text>
        <Tag tone="accent" icon="circle-medium">
          {statusLabel(enrollment)}
        </Tag>
      </View>
      <Text look="sectionTitle" style={styles.plan}>
        {enrollment.plan_name}
      </Text>
      {taken && <TakenPaymentNotice taken={taken} from={href} onConfirmed={onConfirmed} />}
      {!taken && isPending(enrollment) && <PendingNotice enrollment={enrollment} />}
      {!isPending(enrollment) && hasBalance(enrollment) && <SessionBalance enrollment={enrollment} />}
      {validity !== undefined && (
        <View style={styles.line}>
          <Icon name="calendar-outline" size={16} color={colors.muted} />
          <Text look="cardText" color="muted">
            {validity}
          </Text>
        </View>
      )}
      <Button tone={isPending(enrollment) && !taken ? 'lime' : 'outline'} href={href}>
        {taken ? 'VIEW DETAILS' : actionLabel(enrollment)}
      </Button>
    </Card>
  );
}

/**
 * The two pending states have labels of their own; of the others just the underscores are
 * replaced.
 */
function statusLabel({ status }: EnrollmentSummary) {
  if (status === 'pending_payment') return 'Pending';
  return status === 'pending_cash_approval' ? 'Cash approval' : status.replaceAll('_', ' ');
}

/** Nothing for a purchase that ended before it was paid for. */
function validityText(enrollment: EnrollmentSummary) {
  // An end date wins over the pending state, so "Starts after payment" appears only while there is
  // none.
  if (enrollment.end_date) return `Valid until: ${formatDate(enrollment.end_date, 'DD MMM YYYY')}`;
  return isPending(enrollment) ? 'Starts after payment' : undefined;
}

/**
 * Not asked while a payment is taken: the card then says "VIEW DETAILS" even for a pending
 * enrollment.
 */
function actionLabel(enrollment: EnrollmentSummary) {
  if (!isPending(enrollment)) return 'VIEW DETAILS';
  return awaitsCash(enrollment) ? 'VIEW CASH REQUEST' : 'RESUME PAYMENT';
}

/**
 * Tells apart who has to act next: the academy, which confirms the cash, or the user, who has yet
 * to finish the checkout.
 */
const PendingNotice = ({ enrollment }: { enrollment: EnrollmentSummary }) =>
  awaitsCash(enrollment) ? (
    <Notice tone="warning" icon="credit-card-clock-outline" title="Awaiting cash approval">
      {`Pay the academy directly. All ${enrollment.session_count} sessions activate after they confirm receipt.`}
    </Notice>
  ) : (
    <Notice tone="warning" icon="credit-card-clock-outline" title="Payment required">
      {`Complete checkout to activate all ${enrollment.session_count} sessions.`}
    </Notice>
  );

function SessionBalance({ enrollment }: { enrollment: EnrollmentSummary }) {
  // The percent is already whole, and the tone is also a key of colors. Any tone but lime brings
  // the "Renew soon" label.
  const { remaining, percent, tone } = balanceOf(enrollment);
  // Sessions left may exceed the plan's count: 12 of 10 are 120 percent. The text says so, but the
  // bar stops at 100, since the rest would otherwise get a flex of -20.
  const filled = Math.min(Math.max(percent, 0), 100);
  return (
    <View style={styles.balance}>
      <View style={styles.line}>
        <Text look="cardText" style={styles.remaining}>
          {`${remaining} of ${enrollment.session_count} remaining`}
        </Text>
        <Text look="value" color={tone}>{`${percent}%`}</Text>
      </View>
      <View style={styles.bar}>
        <View style={{ flex: filled, backgroundColor: colors[tone] }} />
        <View style={{ flex: 100 - filled }} />
      </View>
      {tone !== 'lime' && <LabelText color={tone}>Renew soon</LabelText>}
    </View>
  );
}

/**
 * The bar is a row whose two parts share its width by flex, say 30 to 70. Its hidden overflow cuts
 * their square ends to the rounded corners.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.md },
  top: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  academy: { flex: 1 },
  plan: { textTransform: 'uppercase' },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  balance: { gap: spacing.sm },
  remaining: { flex: 1 },
  bar: { flexDirection: 'row', height: 6, borderRadius: 3, backgroundColor: colors.surfaceMuted, overflow: 'hidden' },
});
