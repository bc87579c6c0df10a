import { StyleSheet, View } from 'react-native';

import { type PlanView } from '@/core/domain/academyViews';
import { StateCard } from '@/ui/loading/StateCard';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, fonts, radius, spacing } from '@/ui/theme/theme';

import { AcademyPlanCard } from './AcademyPlanCard';

type PlanSectionProps = {
  /** Those of the selected sport. */
  plans: PlanView[];
  /** The academy has plans, if perhaps for other sports. */
  hasPlans: boolean;
  selectedId?: string;
  onSelect: (planId: string) => void;
};

export function PlanSection({ plans, hasPlans, selectedId, onSelect }: PlanSectionProps) {
  if (!hasPlans) {
    return (
      <StateCard
        icon="clipboard-text-off-outline"
        title="No active plans yet"
        body="This academy has not published any purchasable plans yet."
      />
    );
  }
  const isWaiting = plans.length > 0 && !plans.some(({ hasBatchCoverage }) => hasBatchCoverage);
  return (
    <>
      {isWaiting && (
        <View style={styles.notice}>
          <Icon name="calendar-clock-outline" size={22} color={colors.warning} />
          <View style={styles.texts}>
            <Text style={styles.title}>Schedules coming soon</Text>
            <Text style={styles.text}>Enrollment opens after an active batch is published.</Text>
          </View>
        </View>
      )}
      {plans.map((plan) => (
        <AcademyPlanCard
          key={plan.id}
          plan={plan}
          selected={plan.id === selectedId}
          available={plan.hasBatchCoverage}
          onSelect={() => onSelect(plan.id)}
        />
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  notice: {
    flexDirection: 'row',
    gap: spacing.md,
    padding: spacing.lg,
    borderLeftWidth: 3,
    borderLeftColor: colors.warning,
    borderRadius: radius.sm,
    backgroundColor: '#FFCA5C14',
  },
  texts: { flex: 1, gap: 2 },
  title: { color: colors.text, fontFamily: fonts.heading, fontSize: 14, lineHeight: 19 },
  text: { color: colors.textSoft, fontFamily: fonts.body, fontSize: 13, lineHeight: 18 },
});
