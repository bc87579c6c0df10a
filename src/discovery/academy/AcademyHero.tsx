/*
 * Draws the head of an academy's page over its picture: sport, name, location and rating. The
 * texts come from the academy view, while the sport is handed in by the page. Pressing the rating
 * calls back to open the reviews.
 */
import { StyleSheet, View } from 'react-native';

import { type AcademyView } from '@/core/domain/academyViews';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { HeroCard } from '@/ui/card/HeroCard';
import { getAcademyBackgroundSource } from '@/ui/picture/brandImages';
import { DisplayText } from '@/ui/text/DisplayText';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

import { heroLocation } from './academyProfile';

/**
 * The sport is apart from the academy because the user can select another one than academy.sport.
 */
type AcademyHeroProps = { academy: AcademyView; sport: string; onOpenReviews: () => void };

/**
 * A long name takes up to three lines and shrinks to 60 percent at the least, whereas the location
 * keeps its size and is cut after one line. heroLocation joins both places, so "Nearby" and "Pune"
 * give "Nearby, Pune", and leaves out an unknown city.
 */
export const AcademyHero = ({ academy, sport, onOpenReviews }: AcademyHeroProps) => (
  <HeroCard picture={getAcademyBackgroundSource(academy.imageUrl)}>
    <View style={styles.pill}>
      <Text look="chip" color="black">
        {sport}
      </Text>
    </View>
    <DisplayText numberOfLines={3} adjustsFontSizeToFit minimumFontScale={0.6} style={styles.name}>
      {academy.name}
    </DisplayText>
    <View style={styles.foot}>
      <View style={styles.place}>
        <Icon name="map-marker" size={15} color={colors.lime} />
        <Text numberOfLines={1} adjustsFontSizeToFit={false} look="cardText" style={styles.location}>
          {heroLocation(academy)}
        </Text>
      </View>
      <DimmingPressable aria-label="View academy reviews" onPress={onOpenReviews} style={styles.rating}>
        <View style={styles.figure}>
          <Icon name="star" size={17} color={colors.lime} />
          <Text look="cardTitle">{academy.rating}</Text>
        </View>
        <Text look="label" color="muted">
          RATING
        </Text>
      </DimmingPressable>
    </View>
  </HeroCard>
);

/**
 * The place has flex 1 and takes the width that the rating leaves. The rating's background ends in
 * CC, an opacity of 80 percent, so the picture shows through a little.
 */
const styles = StyleSheet.create({
  pill: { paddingHorizontal: spacing.md, paddingVertical: spacing.xs, borderRadius: 999, backgroundColor: colors.lime },
  name: { textTransform: 'uppercase' },
  foot: { flexDirection: 'row', alignItems: 'flex-end', alignSelf: 'stretch', gap: spacing.md },
  place: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  location: { flexShrink: 1 },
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
});
