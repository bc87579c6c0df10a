/*
 * Shows one training plan as a card that is pressed as a whole to select it. The parent holds the
 * selection and says whether the plan can be bought; the card turns both into its frame, its
 * status row and whether it reacts to a press.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { type PlanView } from '@/core/domain/academyViews';
import { capitalize } from '@/core/format';
import { CheckList } from '@/ui/card/CheckList';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

type AcademyPlanCardProps = {
  plan: PlanView;
  /**
   * Set by the parent from its selected id; the card keeps no state of its own.
   */
  selected: boolean;
  /** An active batch makes the plan worth buying. */
  available: boolean;
  onSelect: () => void;
};

/**
 * The unavailable style comes last in the list, so its border and background win over those of a
 * selected card. A plan without a tier has no badge, and its name then needs no margin beside it.
 */
export const AcademyPlanCard = ({ plan, selected, available, onSelect }: AcademyPlanCardProps) => (
  <Pressable
    role="button"
    aria-selected={selected}
    disabled={!available}
    onPress={onSelect}
    style={[styles.card, selected && styles.selected, !available && styles.unavailable]}
  >
    {plan.tier && (
      <View style={styles.badge}>
        <Text look="label">{capitalize(plan.tier)}</Text>
      </View>
    )}
    <Text look="sectionTitle" style={plan.tier && styles.besideBadge}>
      {plan.name}
    </Text>
    <Text look="cardText" color="muted">{`${plan.sport} · Valid for ${plan.validity}`}</Text>
    <Text look="figure" color="lime">
      {plan.price}
      <Text look="cardText">{` / ${plan.sessionCount} Sessions`}</Text>
    </Text>
    <CheckList items={getPlanFeatures(plan)} />
    <PlanStatus selected={selected} available={available} />
  </Pressable>
);

/**
 * The order of the checks matters: a plan that cannot be bought shows the lock even if it is
 * selected.
 */
function PlanStatus({ selected, available }: { selected: boolean; available: boolean }) {
  if (!available) {
    return (
      <View style={styles.status}>
        <Icon name="lock-outline" size={18} color={colors.warning} />
        <Text look="cardTitle" color="warning">
          Enrollment unavailable
        </Text>
      </View>
    );
  }
  if (selected) {
    return (
      <View style={styles.status}>
        <Icon name="check-circle" size={18} color={colors.lime} />
        <Text look="cardTitle" color="lime">
          Selected plan
        </Text>
      </View>
    );
  }
  // The whole card is the button.
  return (
    <View style={[styles.status, styles.select]}>
      <Text look="button">Select plan</Text>
    </View>
  );
}

/**
 * The academy's own benefits replace the general lines altogether. With no benefits, 12 sessions
 * and a validity of "3 months" give "12 training sessions", "3 months validity" and the line on
 * attendance.
 */
const getPlanFeatures = ({ benefits, sessionCount, validity }: PlanView) =>
  benefits.length > 0
    ? benefits
    : [`${sessionCount} training sessions`, `${validity} validity`, 'Attendance and session tracking'];

/**
 * The badge lies out of the flow in the top right corner, so besideBadge keeps the name from
 * running under it. Its corner radius is one less than the card's because it sits inside the
 * border, which is 1 wide.
 */
const styles = StyleSheet.create({
  card: {
    gap: spacing.sm,
    padding: spacing.lg,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.md,
    backgroundColor: colors.card,
  },
  selected: {
    borderColor: '#4EFF12A6',
    backgroundColor: colors.surfaceSoft,
    boxShadow: '0 0 22px #4EFF1233',
  },
  unavailable: { borderColor: '#FFCA5C59', backgroundColor: colors.backgroundRaised },
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    paddingHorizontal: spacing.md,
    paddingVertical: 6,
    borderTopRightRadius: radius.md - 1,
    borderBottomLeftRadius: radius.md,
    backgroundColor: colors.limeMuted,
  },
  besideBadge: { marginRight: 84 },
  status: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    minHeight: 44,
    marginTop: spacing.xs,
  },
  select: { borderWidth: 1.5, borderColor: colors.lime, borderRadius: 8 },
});
