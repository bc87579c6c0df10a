import { StyleSheet, View } from 'react-native';

import { type AcademyView, NO_RATING } from '@/core/domain/academyViews';
import { splitSports } from '@/core/domain/sports';
import { PressableCard } from '@/ui/card/PressableCard';
import { Tag } from '@/ui/card/Tag';
import { getAcademyBackgroundSource } from '@/ui/picture/brandImages';
import { Picture } from '@/ui/picture/Picture';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

import { getAcademyCityLine, getAcademyVenueLabel } from './homeAcademies';

type HomeAcademyCardProps = { academy: AcademyView; featured: boolean; onPress: () => void };

export function HomeAcademyCard({ academy, featured, onPress }: HomeAcademyCardProps) {
  const venue = getAcademyVenueLabel(academy);
  return (
    <PressableCard onPress={onPress} style={[styles.card, !featured && styles.compact]}>
      <View style={featured ? styles.poster : styles.smallPoster}>
        <Picture source={getAcademyBackgroundSource(academy.imageUrl)} />
        <View style={[StyleSheet.absoluteFill, styles.shade]} />
      </View>
      <View style={[styles.texts, featured ? styles.featuredTexts : styles.belowBadges]}>
        <View style={styles.meta}>
          {splitSports(academy.sport).map((sport) => (
            <Tag key={sport} tone="accent">
              {sport}
            </Tag>
          ))}
          {venue && (
            <View style={styles.venue}>
              <Icon name="map-marker" size={13} color={colors.lime} />
              <Text
                numberOfLines={1}
                adjustsFontSizeToFit={false}
                look="caption"
                color="textSoft"
                style={styles.venueText}
              >
                {venue}
              </Text>
            </View>
          )}
        </View>
        <Text numberOfLines={2} look={featured ? 'heading' : 'cardTitle'}>
          {academy.name}
        </Text>
        {featured && (
          <Text look="cardText" color="muted">
            {getAcademyCityLine(academy)}
          </Text>
        )}
      </View>
      <Badges academy={academy} />
    </PressableCard>
  );
}

const Badges = ({ academy: { rating, live } }: { academy: AcademyView }) => (
  <View style={styles.badges}>
    <Tag tone="glass" icon={rating === NO_RATING ? 'star-outline' : 'star'}>
      {rating === NO_RATING ? 'New' : rating}
    </Tag>
    {live && (
      <Tag tone="glass" icon="shield-check">
        VERIFIED
      </Tag>
    )}
  </View>
);

const styles = StyleSheet.create({
  card: { gap: 0, padding: 0, borderRadius: radius.md },
  compact: { flexDirection: 'row' },
  poster: { height: 168, backgroundColor: colors.surfaceSoft },
  smallPoster: { width: 104, backgroundColor: colors.surfaceSoft },
  shade: { backgroundColor: '#03060433' },
  texts: { flex: 1, gap: spacing.sm, minWidth: 0, padding: spacing.md },
  featuredTexts: { padding: spacing.lg },
  belowBadges: { paddingTop: 42 },
  meta: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing.sm, rowGap: spacing.xs },
  venue: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: 3 },
  venueText: { flexShrink: 1 },
  badges: { position: 'absolute', top: spacing.md, right: spacing.md, flexDirection: 'row', gap: 6 },
});
