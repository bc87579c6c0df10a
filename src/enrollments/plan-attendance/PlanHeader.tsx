import { StyleSheet, View } from 'react-native';

import { type EnrollmentSummary } from '@/core/api/records/playerHistory';
import { planDates } from '@/enrollments/shared/planDates';
import { sportIcon, sportText } from '@/enrollments/shared/sportTexts';
import { StatusLine } from '@/enrollments/shared/StatusLine';
import { Card } from '@/ui/card/Card';
import { IconTile } from '@/ui/card/IconTile';
import { ItemRow } from '@/ui/card/ItemRow';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { statusLook } from './planFacts';

/** Whose plan this is, and how it stands. */
export function PlanHeader({ plan, playerName }: { plan: EnrollmentSummary; playerName: string }) {
  const { label, tone } = statusLook(plan.status);
  return (
    <Card style={styles.card}>
      <ItemRow
        lead={<IconTile icon={sportIcon(plan.sport_type)} />}
        title={plan.plan_name}
        subtitle={playerName}
        note={
          <>
            <View style={styles.fact}>
              <Icon name="office-building-outline" size={14} color={colors.muted} />
              <Text look="caption" numberOfLines={1} style={styles.shrinking}>
                {plan.academy_name}
              </Text>
            </View>
            <StatusLine tone={tone} icon="circle-medium">
              {label}
            </StatusLine>
          </>
        }
      />
      <View style={styles.foot}>
        <View style={styles.fact}>
          <Icon name="whistle-outline" size={14} color={colors.muted} />
          <Text look="caption">{sportText(plan.sport_type)}</Text>
        </View>
        <Text look="caption" style={styles.dates}>
          {planDates(plan)}
        </Text>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  fact: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  shrinking: { flexShrink: 1 },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingTop: spacing.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.border,
  },
  dates: { flex: 1, textAlign: 'right' },
});
