import { StyleSheet, View } from 'react-native';

import { type Academy } from '@/core/api/records/academy';
import { type Plan } from '@/core/api/records/plan';
import { type PlayerProfile } from '@/core/api/records/player';
import { planFromApi } from '@/core/domain/academyViews';
import { type Route } from '@/core/navigation/routes';
import { Card } from '@/ui/card/Card';
import { InfoLink, InfoList, InfoRow } from '@/ui/card/InfoRow';
import { Tag } from '@/ui/card/Tag';
import { HeadingText } from '@/ui/text/HeadingText';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

import { formatCompactAmount, priceText } from './priceTexts';

type PlanSummaryProps = {
  academy: Academy;
  plan: Plan;
  player?: PlayerProfile;
  /** Where another player is chosen, if there is one. */
  otherPlayers?: Route;
  /** Then nobody is asked for its price. */
  isPaid: boolean;
};

/** What is bought, for whom, and what it costs. */
export function PlanSummary({ academy, plan, player, otherPlayers, isPaid }: PlanSummaryProps) {
  const { name, sessionCount } = planFromApi(plan);
  return (
    <Card style={styles.card}>
      <View style={styles.tag}>
        <Tag tone="accent">SUMMARY</Tag>
      </View>
      <View style={styles.texts}>
        <HeadingText>{name}</HeadingText>
        <Text look="cardText">{`${sessionCount} sessions • ${academy.name}`}</Text>
      </View>
      {!isPaid && (
        <Text look="figure" color="lime">
          {formatCompactAmount(plan)}
        </Text>
      )}
      <InfoList>
        {player &&
          (otherPlayers ? (
            <InfoLink label="PLAYER" value={player.full_name} href={otherPlayers} />
          ) : (
            <InfoRow label="PLAYER" value={player.full_name} />
          ))}
        {!isPaid && <InfoRow label="SUBTOTAL" value={priceText(plan)} />}
      </InfoList>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  tag: { flexDirection: 'row' },
  texts: { gap: spacing.xs },
});
