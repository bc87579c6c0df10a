import { StyleSheet, View } from 'react-native';

import { type Academy, type AcademyRating } from '@/core/api/records/academy';
import { countText } from '@/core/format';
import { Card } from '@/ui/card/Card';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

import { buildRatingDistribution, summarizeReviews } from './reviewRules';

export function ReviewSummary({ academy, ratings }: { academy?: Academy; ratings: AcademyRating[] }) {
  const { average, count } = summarizeReviews(academy, ratings);
  return (
    <Card style={styles.card}>
      <View style={styles.figures}>
        <Icon name="star" size={24} color={colors.lime} />
        <Text look="display">{average}</Text>
        <Text look="caption">{count}</Text>
      </View>
      <View style={styles.bars}>
        {buildRatingDistribution(ratings).map(({ stars, percent }) => (
          <View
            key={stars}
            style={styles.row}
            accessible
            role="img"
            aria-label={`${countText(stars, 'star')}: ${Math.round(percent)}%`}
          >
            <Text look="caption" color="textSoft" style={styles.stars}>
              {stars}
            </Text>
            <View style={styles.track}>
              <View style={[styles.bar, { width: `${percent}%` }]} />
            </View>
          </View>
        ))}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.xl },
  figures: { alignItems: 'center', minWidth: 84 },
  bars: { flex: 1, gap: 6 },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  stars: { width: 10, textAlign: 'center' },
  track: { flex: 1, height: 6, borderRadius: radius.sm, backgroundColor: colors.surfaceMuted, overflow: 'hidden' },
  bar: { flex: 1, borderRadius: radius.sm, backgroundColor: colors.lime },
});
