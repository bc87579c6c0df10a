import { StyleSheet, View } from 'react-native';

import { type EnrollmentSummary } from '@/core/api/records/playerHistory';
import { titleCase } from '@/core/format';
import { type Route } from '@/core/navigation/routes';
import { planDates } from '@/enrollments/shared/planDates';
import { sportIcon, sportText } from '@/enrollments/shared/sportTexts';
import { StatusLine } from '@/enrollments/shared/StatusLine';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { usePress } from '@/ui/button/usePress';
import { Card } from '@/ui/card/Card';
import { IconTile } from '@/ui/card/IconTile';
import { ItemRow } from '@/ui/card/ItemRow';
import { Icon } from '@/ui/text/Icon';
import { IconText } from '@/ui/text/IconText';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { shareLeft } from './historyRules';

type PlanCardProps = {
  plan: EnrollmentSummary;
  /** Of this plan, where the reader may open it. */
  attendance?: Route;
};

export function PlanCard({ plan, attendance }: PlanCardProps) {
  const share = shareLeft(plan);
  const open = usePress({ href: attendance });
  const card = (
    <Card style={styles.card}>
      <ItemRow
        lead={<IconTile icon={sportIcon(plan.sport_type)} />}
        title={plan.plan_name}
        note={
          <>
            <IconText icon="whistle-outline" look="caption">
              {sportText(plan.sport_type)}
            </IconText>
            <Text look="caption">{planDates(plan)}</Text>
            <StatusLine>{titleCase(plan.status)}</StatusLine>
          </>
        }
      >
        {attendance && <Icon name="chevron-right" size={20} color={colors.muted} />}
      </ItemRow>
      <View style={styles.balance}>
        <View style={styles.bar}>
          <View style={{ flex: share, backgroundColor: colors.lime }} />
          <View style={{ flex: 1 - share }} />
        </View>
        <LabelText color="textSoft">{`${plan.remaining_sessions}/${plan.session_count} left`}</LabelText>
      </View>
    </Card>
  );
  if (!attendance) return card;
  return (
    <DimmingPressable aria-label={`View attendance for ${plan.plan_name}`} onPress={open}>
      {card}
    </DimmingPressable>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.lg },
  balance: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  bar: {
    flex: 1,
    flexDirection: 'row',
    height: 4,
    borderRadius: 2,
    backgroundColor: colors.surfaceMuted,
    overflow: 'hidden',
  },
});
