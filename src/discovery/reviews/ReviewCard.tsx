import { StyleSheet, View } from 'react-native';

import { type AcademyRating } from '@/core/api/records/academy';
import { formatDate } from '@/core/calendar';
import { Card } from '@/ui/card/Card';
import { ProfileAvatar } from '@/ui/card/ProfileAvatar';
import { Stars } from '@/ui/card/Stars';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

export function ReviewCard({ review }: { review: AcademyRating }) {
  return (
    <Card style={styles.card}>
      <View style={styles.header}>
        <ProfileAvatar name={review.player_name} profileImageUrl={review.player_profile_image_url} size={44} />
        <View style={styles.heading}>
          <View style={styles.line}>
            <Text look="cardTitle" style={styles.name} numberOfLines={1} adjustsFontSizeToFit={false}>
              {review.player_name}
            </Text>
            <Text look="caption">{formatDate(review.updated_at, 'DD MMM YYYY')}</Text>
          </View>
          <Stars rating={review.rating} />
        </View>
      </View>
      {review.plan_name ? (
        <Text look="caption" color="limeSoft" numberOfLines={1} adjustsFontSizeToFit={false}>
          {review.plan_name}
        </Text>
      ) : null}
      <Text look="body" color={review.comment ? 'textSoft' : 'muted'}>
        {review.comment || 'No comment added.'}
      </Text>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  header: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  heading: { flex: 1, gap: spacing.xs },
  line: { flexDirection: 'row', alignItems: 'baseline', gap: spacing.sm },
  name: { flex: 1 },
});
