import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { type AcademyView } from '@/core/domain/academyViews';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { getAcademyBackgroundSource } from '@/ui/picture/brandImages';
import { Picture } from '@/ui/picture/Picture';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, fonts, radius, spacing } from '@/ui/theme/theme';

import { heroLocation } from './academyProfile';

type AcademyHeroProps = { academy: AcademyView; sport: string; onOpenReviews: () => void };

export const AcademyHero = ({ academy, sport, onOpenReviews }: AcademyHeroProps) => (
  <View style={styles.hero}>
    <Picture source={getAcademyBackgroundSource(academy.imageUrl)} />
    <LinearGradient colors={['#03060433', '#030604E6']} style={StyleSheet.absoluteFill} />
    <View style={styles.pill}>
      <Text style={styles.sport}>{sport}</Text>
    </View>
    <Text role="heading" numberOfLines={3} adjustsFontSizeToFit minimumFontScale={0.6} style={styles.name}>
      {academy.name}
    </Text>
    <View style={styles.foot}>
      <View style={styles.place}>
        <Icon name="map-marker" size={15} color={colors.lime} />
        <Text numberOfLines={1} adjustsFontSizeToFit={false} style={styles.location}>
          {heroLocation(academy)}
        </Text>
      </View>
      <DimmingPressable aria-label="View academy reviews" onPress={onOpenReviews} style={styles.rating}>
        <View style={styles.figure}>
          <Icon name="star" size={17} color={colors.lime} />
          <Text style={styles.mean}>{academy.rating}</Text>
        </View>
        <Text style={styles.caption}>RATING</Text>
      </DimmingPressable>
    </View>
  </View>
);

const styles = StyleSheet.create({
  hero: {
    alignItems: 'flex-start',
    justifyContent: 'flex-end',
    gap: spacing.sm,
    minHeight: 250,
    padding: spacing.lg,
    borderRadius: radius.lg,
    backgroundColor: colors.card,
    overflow: 'hidden',
  },
  pill: { paddingHorizontal: spacing.md, paddingVertical: spacing.xs, borderRadius: 999, backgroundColor: colors.lime },
  sport: {
    color: colors.black,
    fontFamily: fonts.heading,
    fontSize: 11,
    letterSpacing: 0.8,
    textTransform: 'uppercase',
  },
  name: {
    color: colors.text,
    fontFamily: fonts.display,
    fontSize: 25,
    lineHeight: 30,
    letterSpacing: -0.4,
    textTransform: 'uppercase',
  },
  foot: { flexDirection: 'row', alignItems: 'flex-end', gap: spacing.md },
  place: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  location: { flexShrink: 1, color: colors.textSoft, fontFamily: fonts.body, fontSize: 13, lineHeight: 18 },
  rating: {
    alignItems: 'center',
    gap: 2,
    padding: spacing.md,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
    borderRadius: radius.md,
    backgroundColor: '#08100DCC',
  },
  figure: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  mean: { color: colors.text, fontFamily: fonts.heading, fontSize: 15, lineHeight: 20 },
  caption: { color: colors.muted, fontFamily: fonts.bodyBold, fontSize: 9, letterSpacing: 1.4 },
});
