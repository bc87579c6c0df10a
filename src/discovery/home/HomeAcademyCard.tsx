import { StyleSheet, View } from 'react-native';

import { type AcademyView, NO_RATING } from '@/core/domain/academyViews';
import { PressableCard } from '@/ui/card/PressableCard';
import { getAcademyBackgroundSource } from '@/ui/picture/brandImages';
import { Picture } from '@/ui/picture/Picture';
import { Icon, type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, fonts, radius, spacing } from '@/ui/theme/theme';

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
          <Text numberOfLines={1} adjustsFontSizeToFit={false} style={styles.sport}>
            {academy.sport}
          </Text>
          {venue && (
            <View style={styles.venue}>
              <Icon name="map-marker" size={13} color={colors.lime} />
              <Text numberOfLines={1} adjustsFontSizeToFit={false} style={styles.venueText}>
                {venue}
              </Text>
            </View>
          )}
        </View>
        <Text numberOfLines={2} style={[styles.name, featured && styles.featuredName]}>
          {academy.name}
        </Text>
        {featured && <Text style={styles.city}>{getAcademyCityLine(academy)}</Text>}
      </View>
      <Badges academy={academy} />
    </PressableCard>
  );
}

const Badges = ({ academy: { rating, live } }: { academy: AcademyView }) => (
  <View style={styles.badges}>
    <Badge icon={rating === NO_RATING ? 'star-outline' : 'star'} text={rating === NO_RATING ? 'New' : rating} />
    {live && <Badge icon="shield-check" text="VERIFIED" />}
  </View>
);

const Badge = ({ icon, text }: { icon: IconName; text: string }) => (
  <View style={styles.badge}>
    <Icon name={icon} size={12} color={colors.lime} />
    <Text style={styles.badgeText}>{text}</Text>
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
  meta: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  sport: {
    flexShrink: 1,
    maxWidth: '60%',
    paddingHorizontal: spacing.sm,
    paddingVertical: 3,
    borderRadius: 6,
    backgroundColor: colors.limeMuted,
    color: colors.lime,
    fontFamily: fonts.heading,
    fontSize: 11,
    lineHeight: 15,
    overflow: 'hidden',
  },
  venue: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: 3 },
  venueText: { flexShrink: 1, color: colors.textSoft, fontFamily: fonts.body, fontSize: 12, lineHeight: 16 },
  name: { color: colors.text, fontFamily: fonts.heading, fontSize: 15, lineHeight: 20 },
  featuredName: { fontSize: 20, lineHeight: 25 },
  city: { color: colors.muted, fontFamily: fonts.body, fontSize: 13, lineHeight: 18 },
  badges: { position: 'absolute', top: spacing.md, right: spacing.md, flexDirection: 'row', gap: 6 },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    paddingHorizontal: spacing.sm,
    paddingVertical: spacing.xs,
    borderRadius: 999,
    backgroundColor: '#08100DD9',
  },
  badgeText: { color: colors.text, fontFamily: fonts.bodyBold, fontSize: 11 },
});
