/*
 * Shows a few reviews of an academy in one card, or a short text when there are none. The parent
 * decides how many ratings come in, since all of them are drawn here.
 */
import { StyleSheet, View } from 'react-native';

import { type AcademyRating } from '@/core/api/records/academy';
import { CardLink } from '@/ui/card/CardLink';
import { ProfileAvatar } from '@/ui/card/ProfileAvatar';
import { SectionCard } from '@/ui/card/SectionCard';
import { Stars } from '@/ui/card/Stars';
import { PieceBoundary } from '@/ui/loading/PieceBoundary';
import { Text } from '@/ui/text/Text';
import { radius, spacing } from '@/ui/theme/theme';

/**
 * Each review has its own PieceBoundary, apart from its neighbours. The link to all reviews is
 * left out for an empty list, as it would lead to nothing more.
 */
export const ReviewsPreview = ({ ratings, onViewAll }: { ratings: AcademyRating[]; onViewAll: () => void }) => (
  <SectionCard icon="star-outline" title="Reviews">
    {ratings.length === 0 && <EmptyReviewsPreview />}
    {ratings.map((rating) => (
      <PieceBoundary key={rating.id}>
        <ReviewSnippet rating={rating} />
      </PieceBoundary>
    ))}
    {ratings.length > 0 && <CardLink onPress={onViewAll}>VIEW ALL REVIEWS</CardLink>}
  </SectionCard>
);

/**
 * A rating without a comment shows just the name and the stars. The condition gives null then, so
 * no bare string ends up directly in the View.
 */
const ReviewSnippet = ({ rating }: { rating: AcademyRating }) => (
  <View style={styles.snippet}>
    <ProfileAvatar
      size={40}
      name={rating.player_name}
      profileImageUrl={rating.player_profile_image_url}
      containerStyle={styles.avatar}
    />
    <View style={styles.texts}>
      <View style={styles.line}>
        <Text numberOfLines={1} adjustsFontSizeToFit={false} look="cardTitle" style={styles.name}>
          {rating.player_name}
        </Text>
        <Stars rating={rating.rating} size={13} />
      </View>
      {rating.comment ? <Text look="cardText">{rating.comment}</Text> : null}
    </View>
  </View>
);

const EmptyReviewsPreview = () => (
  <View>
    <Text look="cardTitle" style={styles.name}>
      No reviews yet
    </Text>
    <Text look="cardText">Player feedback will appear here after this academy receives reviews.</Text>
  </View>
);

/**
 * The name grows and shrinks, which pushes the stars to the end of the line and cuts a long name
 * before it reaches them.
 */
const styles = StyleSheet.create({
  snippet: { flexDirection: 'row', gap: spacing.md },
  avatar: { borderRadius: radius.sm },
  texts: { flex: 1, gap: spacing.xs },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  name: { flexShrink: 1, flexGrow: 1 },
});
