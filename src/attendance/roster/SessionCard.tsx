import { StyleSheet, View } from 'react-native';

import { type TrainingSession } from '@/core/api/records/attendance';
import { Card } from '@/ui/card/Card';
import { Tag } from '@/ui/card/Tag';
import { IconText } from '@/ui/text/IconText';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

import { formatSessionContext } from './rosterRules';

type SessionCardProps = {
  batchName?: string;
  sport?: string;
  /** Tells the time until the session is there. */
  schedule?: string;
  session?: TrainingSession;
  today: string;
  /** None while nobody knows. */
  presentCount?: number;
};

/** Which session this is, and how many have come to it. */
export function SessionCard({ batchName, sport, schedule, session, today, presentCount }: SessionCardProps) {
  const isToday = (session?.session_date ?? today) === today;
  return (
    <Card style={styles.card}>
      <View style={styles.texts}>
        <Text look="sectionTitle" numberOfLines={2}>
          {batchName || 'Selected batch'}
        </Text>
        <Tag tone="accent">{(sport || 'Sport').toUpperCase()}</Tag>
        <IconText icon="calendar-outline" look="cardText">
          {formatSessionContext(session, today, schedule)}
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
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, alignItems: 'flex-start', gap: spacing.sm },
  count: { alignItems: 'center' },
});
