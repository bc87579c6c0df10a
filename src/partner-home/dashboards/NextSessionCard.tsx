import { StyleSheet, View } from 'react-native';

import { type TrainingSession } from '@/core/api/records/attendance';
import { type Batch } from '@/core/api/records/batch';
import { formatDate } from '@/core/calendar';
import { Button } from '@/ui/button/Button';
import { Card } from '@/ui/card/Card';
import { IconTile } from '@/ui/card/IconTile';
import { ItemRow } from '@/ui/card/ItemRow';
import { Icon, type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { attendanceRoute, formatTimeRange } from './coachDay';

type NextSessionCardProps = { academyId: string; session: TrainingSession; batch: Batch; isToday: boolean };

export const NextSessionCard = ({ academyId, session, batch, isToday }: NextSessionCardProps) => (
  <Card style={styles.card}>
    <ItemRow
      lead={<IconTile icon="calendar-clock-outline" />}
      title={batch.name}
      note={<Text look="label">{isToday ? 'Today' : 'Scheduled'}</Text>}
    />
    <View style={styles.facts}>
      <Fact icon="calendar-blank-outline">{formatDate(session.session_date, 'MMM D')}</Fact>
      <Fact icon="clock-outline">{formatTimeRange(session)}</Fact>
      {batch.sport_type && <Fact icon="trophy-outline">{batch.sport_type}</Fact>}
    </View>
    {isToday ? (
      <Button icon="clipboard-check-outline" href={attendanceRoute(academyId, batch, session)}>
        Open attendance
      </Button>
    ) : (
      <Button icon="calendar-month-outline" href="/(coach)/batches">
        View schedule
      </Button>
    )}
  </Card>
);

const Fact = ({ icon, children }: { icon: IconName; children: string }) => (
  <View style={styles.fact}>
    <Icon name={icon} size={16} color={colors.muted} />
    <Text look="value" numberOfLines={1} style={styles.text}>
      {children}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  card: { gap: spacing.lg },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.lg, rowGap: spacing.sm },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 6, maxWidth: '100%' },
  text: { flexShrink: 1 },
});
