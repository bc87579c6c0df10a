import { StyleSheet, View } from 'react-native';

import { type Plan } from '@/core/api/records/plan';
import { Card } from '@/ui/card/Card';
import { CheckList } from '@/ui/card/CheckList';
import { StackRow } from '@/ui/card/StackRow';
import { Tag } from '@/ui/card/Tag';
import { HeadingText } from '@/ui/text/HeadingText';
import { Icon } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

import { formatCompactMoney, getPlanDisplayName, getPlanFeatures, getPlanSubtitle } from './reviewTexts';

export const ReviewedPlanCard = ({ plan, sport }: { plan: Plan; sport: string }) => (
  <Card style={styles.card}>
    <View style={styles.top}>
      <Icon name="trophy-outline" size={18} color={colors.lime} />
      <LabelText style={styles.sport}>{`${sport} plan`}</LabelText>
      {plan.plan_tier && <Tag tone="accent">{`${plan.plan_tier} tier`}</Tag>}
    </View>
    <View>
      <HeadingText>{getPlanDisplayName(plan)}</HeadingText>
      <Text look="cardText" color="muted">
        {getPlanSubtitle(plan)}
      </Text>
    </View>
    <View>
      <LabelText color="muted">PLAN PRICE</LabelText>
      <Text look="figure" color="lime">
        {formatCompactMoney(plan.price_minor, plan.currency_code)}
      </Text>
    </View>
    <StackRow>
      <Fact value={String(plan.session_count)} label="TRAINING SESSIONS" />
      <Fact value={`${plan.validity_days} days`} label="PLAN VALIDITY" />
    </StackRow>
    <CheckList items={getPlanFeatures(plan)} />
  </Card>
);

const Fact = ({ value, label }: { value: string; label: string }) => (
  <View style={styles.fact}>
    <Text look="sectionTitle">{value}</Text>
    <LabelText color="muted">{label}</LabelText>
  </View>
);

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  top: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  sport: { flex: 1 },
  fact: { flex: 1, gap: 2, padding: spacing.md, borderRadius: radius.sm, backgroundColor: colors.surfaceSoft },
});
