import { StyleSheet, View } from 'react-native';

import { Card } from '@/ui/card/Card';
import { Tag } from '@/ui/card/Tag';
import { IconText } from '@/ui/text/IconText';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

type SessionCardProps = {
  batchName?: string;
  sport?: string;
  /** Its day and time. */
  context: string;
  isToday: boolean;
  /** None while nobody knows. */
  presentCount?: number;
};

/** Which session this is, and how many have come to it. */
export const SessionCard = ({ batchName, sport, context, isToday, presentCount }: SessionCardProps) => (
  <Card style={styles.card}>
    <View style={styles.texts}>
      <Text look="sectionTitle" numberOfLines={2}>
        {batchName || 'Selected batch'}
      </Text>
      <Tag tone="accent">{(sport || 'Sport').toUpperCase()}</Tag>
      <IconText icon="calendar-outline" look="cardText">
        {context}
      </IconText>
    </View>
    <View
      role="status"
      aria-label={`${presentCount ?? 'Unknown'} present${isToday ? ' today' : ''}`}
      style={styles.count}
    >
      <Text look="display" color="lime">
        {presentCount ?? '–'}
      </Text>
      <LabelText color="textSoft">PRESENT</LabelText>
      {isToday && <LabelText color="textSoft">TODAY</LabelText>}
    </View>
  </Card>
);

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, alignItems: 'flex-start', gap: spacing.sm },
  count: { alignItems: 'center' },
});
