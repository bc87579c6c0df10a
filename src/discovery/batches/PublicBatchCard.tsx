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
import { colors, fonts, spacing } from '@/ui/theme/theme';

import { RelationshipRow } from './RelationshipRow';

type PublicBatchCardProps = {
  batch: PublicBatch;
  history?: PlayerHistory;
  /** For a batch that names no sport. */
  selectedSport?: string;
  onPress: () => void;
};

export const PublicBatchCard = ({ batch, history, selectedSport, onPress }: PublicBatchCardProps) => (
  <PressableCard
    aria-label={`View ${batch.name} batch details`}
    onPress={onPress}
    pressedOpacity={0.76}
    style={styles.card}
  >
    <View style={styles.titleRow}>
      <Text numberOfLines={2} style={styles.name}>
        {batch.name}
      </Text>
      <Tag tone="accent">{formatBatchSport(batch)}</Tag>
    </View>
    <View style={styles.badges}>
      <Tag tone={batch.attendance_mode === 'assigned' ? 'warning' : 'neutral'}>
        {batch.attendance_mode === 'open' ? 'OPEN' : 'ASSIGNED'}
      </Tag>
      <Text style={styles.level}>{formatBatchLevel(batch)}</Text>
    </View>
    <View style={styles.line}>
      <Icon name="clock-outline" size={18} color={colors.lime} />
      <View style={styles.texts}>
        <Text style={styles.time}>{formatBatchTime(batch)}</Text>
        <Text style={styles.days}>{formatBatchDays(batch)}</Text>
      </View>
      <Icon name="chevron-right" size={22} color={colors.muted} />
    </View>
    <View style={[styles.line, styles.ruled]}>
      <Icon name="map-marker-outline" size={18} color={colors.muted} />
      <Text numberOfLines={1} adjustsFontSizeToFit={false} style={styles.venue}>
        {formatVenueName(batch.venue)}
      </Text>
    </View>
    <RelationshipRow {...getBatchRelationship(batch, history, selectedSport)} />
  </PressableCard>
);

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  titleRow: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.md },
  name: { flex: 1, color: colors.text, fontFamily: fonts.heading, fontSize: 16, lineHeight: 21 },
  badges: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  level: { color: colors.muted, fontFamily: fonts.bodyBold, fontSize: 11, letterSpacing: 0.8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  ruled: { paddingTop: spacing.md, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.border },
  texts: { flex: 1, gap: 1 },
  time: { color: colors.text, fontFamily: fonts.bodyBold, fontSize: 14, lineHeight: 19 },
  days: { color: colors.muted, fontFamily: fonts.body, fontSize: 12, lineHeight: 17 },
  venue: { flex: 1, color: colors.textSoft, fontFamily: fonts.body, fontSize: 13, lineHeight: 18 },
});
