import { StyleSheet, View } from 'react-native';

import { type PublicBatch } from '@/core/api/records/batch';
import { type PlayerHistory } from '@/core/api/records/playerHistory';
import { getBatchRelationship } from '@/core/domain/batchRelationship';
import {
  formatBatchDays,
  formatBatchLevel,
  formatBatchSport,
  formatBatchTime,
  formatVenueName,
} from '@/core/domain/batchTexts';
import { PressableCard } from '@/ui/card/PressableCard';
import { Tag } from '@/ui/card/Tag';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { RelationshipRow } from './RelationshipRow';

type PublicBatchCardProps = {
  batch: PublicBatch;
  today: string;
  history?: PlayerHistory;
  /** For a batch that names no sport. */
  selectedSport?: string;
  onPress: () => void;
};

export const PublicBatchCard = ({ batch, today, history, selectedSport, onPress }: PublicBatchCardProps) => (
  <PressableCard
    aria-label={`View ${batch.name} batch details`}
    onPress={onPress}
    pressedOpacity={0.76}
    style={styles.card}
  >
    <View style={styles.titleRow}>
      <Text numberOfLines={2} look="sectionTitle" style={styles.name}>
        {batch.name}
      </Text>
      <Tag tone="accent">{formatBatchSport(batch)}</Tag>
    </View>
    <View style={styles.badges}>
      <Tag tone={batch.attendance_mode === 'assigned' ? 'warning' : 'neutral'}>
        {batch.attendance_mode === 'open' ? 'OPEN' : 'ASSIGNED'}
      </Tag>
      <Text look="label" color="muted">
        {formatBatchLevel(batch)}
      </Text>
    </View>
    <View style={styles.line}>
      <Icon name="clock-outline" size={18} color={colors.lime} />
      <View style={styles.texts}>
        <Text look="value">{formatBatchTime(batch)}</Text>
        <Text look="caption">{formatBatchDays(batch)}</Text>
      </View>
      <Icon name="chevron-right" size={22} color={colors.muted} />
    </View>
    <View style={[styles.line, styles.ruled]}>
      <Icon name="map-marker-outline" size={18} color={colors.muted} />
      <Text numberOfLines={1} adjustsFontSizeToFit={false} look="cardText" style={styles.venue}>
        {formatVenueName(batch.venue)}
      </Text>
    </View>
    <RelationshipRow {...getBatchRelationship(batch, today, history, selectedSport)} />
  </PressableCard>
);

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  titleRow: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.md },
  name: { flex: 1 },
  badges: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  ruled: { paddingTop: spacing.md, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.border },
  texts: { flex: 1, gap: 1 },
  venue: { flex: 1 },
});
