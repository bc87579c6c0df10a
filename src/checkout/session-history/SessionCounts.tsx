/*
 * Shows a card with a plan's title above two figures side by side, the sessions used and those
 * left. The used ones are worked out from the plan's total and its balance, so 12 sessions with 9
 * remaining show as 03 and 09.
 */
import { StyleSheet, View } from 'react-native';

import { PlanTitle } from '@/checkout/shared/PlanTitle';
import { type EnrollmentSummary } from '@/core/api/records/playerHistory';
import { Card } from '@/ui/card/Card';
import { LabelText } from '@/ui/text/LabelText';
import { Text, type TextProps } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

/** The plan, and how much of it has been used. */
export function SessionCounts({ enrollment }: { enrollment: EnrollmentSummary }) {
  // The floor of 0 below covers a balance above the plan's total: 10 sessions with 12 left give 0
  // completed, not -2.
  const { session_count, remaining_sessions } = enrollment;
  return (
    <Card style={styles.card}>
      <PlanTitle enrollment={enrollment} />
      <View style={styles.counts}>
        <Count label="COMPLETED" count={Math.max(session_count - remaining_sessions, 0)} color="lime" />
        <View style={styles.rule} />
        <Count label="REMAINING" count={remaining_sessions} />
      </View>
    </Card>
  );
}

/**
 * Pads to at least two digits: 3 becomes 03, while 120 stays as it is.
 */
const Count = ({ label, count, color }: { label: string; count: number; color?: TextProps['color'] }) => (
  <View style={styles.count}>
    <Text look="figure" color={color}>
      {String(count).padStart(2, '0')}
    </Text>
    <LabelText color="muted">{label}</LabelText>
  </View>
);

const styles = StyleSheet.create({
  card: { gap: spacing.lg, paddingVertical: spacing.xl },
  counts: { flexDirection: 'row' },
  count: { flex: 1, alignItems: 'center' },
  rule: { width: StyleSheet.hairlineWidth, backgroundColor: colors.border },
});
