/*
 * Shows when a batch trains, as a card with its time and days, or says that the schedule is still
 * pending.
 */
import { StyleSheet, View } from 'react-native';

import { type PublicBatch } from '@/core/api/records/batch';
import { formatBatchDays, formatBatchTime } from '@/core/domain/batchTexts';
import { Card } from '@/ui/card/Card';
import { Tag } from '@/ui/card/Tag';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

export function BatchSchedule({ batch }: { batch: PublicBatch }) {
  // One missing end is enough to count as pending, so the time below is formatted with both ends
  // present.
  if (!batch.starts_at || !batch.ends_at) {
    return (
      <Card style={styles.card}>
        <Icon name="calendar-clock-outline" size={28} color={colors.lime} />
        <Text look="sectionTitle">Schedule pending</Text>
        <Text look="cardText" color="muted" style={styles.text}>
          Time and recurring days will be confirmed by the academy.
        </Text>
      </Card>
    );
  }
  // Each day is cut to three capital letters, so "monday" becomes "MON". The day is also the key,
  // so a batch should list it once. With no recurring days, the text from formatBatchDays takes
  // the place of the tags.
  return (
    <Card style={styles.card}>
      <Text look="heading" style={styles.time}>
        {formatBatchTime(batch)}
      </Text>
      {batch.recurring_days.length > 0 ? (
        <View style={styles.days}>
          {batch.recurring_days.map((day) => (
            <Tag key={day}>{day.slice(0, 3).toUpperCase()}</Tag>
          ))}
        </View>
      ) : (
        <Text look="cardText" color="muted" style={styles.text}>
          {formatBatchDays(batch)}
        </Text>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: spacing.md },
  time: { textAlign: 'center' },
  days: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: spacing.sm },
  text: { textAlign: 'center' },
});
