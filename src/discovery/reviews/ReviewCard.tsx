import { StyleSheet, View } from 'react-native';

import { type AcademyRating } from '@/core/api/records/academy';
import { formatDate } from '@/core/calendar';
import { Card } from '@/ui/card/Card';
import { ProfileAvatar } from '@/ui/card/ProfileAvatar';
import { Stars } from '@/ui/card/Stars';
import { Text } from '@/ui/text/Text';
import { colors, fonts, spacing } from '@/ui/theme/theme';

export function ReviewCard({ review }: { review: AcademyRating }) {
  return (
    <Card style={styles.card}>
      <View style={styles.header}>
        <ProfileAvatar
          name={review.player_name}
          profileImageUrl={review.player_profile_image_url}
          playerId={review.player_id}
          size={44}
        />
        <View style={styles.heading}>
          <View style={styles.line}>
            <Text style={styles.name} numberOfLines={1} adjustsFontSizeToFit={false}>
              {review.player_name}
            </Text>
            <Text style={styles.date}>{formatDate(review.updated_at, 'DD MMM YYYY')}</Text>
          </View>
          <Stars rating={review.rating} />
        </View>
      </View>
      {review.plan_name ? (
        <Text style={styles.plan} numberOfLines={1} adjustsFontSizeToFit={false}>
          {review.plan_name}
        </Text>
      ) : null}
      <Text style={[styles.comment, !review.comment && styles.silent]}>{review.comment || 'No comment added.'}</Text>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  header: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  heading: { flex: 1, gap: spacing.xs },
  line: { flexDirection: 'row', alignItems: 'baseline', gap: spacing.sm },
  name: { flex: 1, color: colors.text, fontFamily: fonts.heading, fontSize: 15, lineHeight: 20 },
  date: { color: colors.muted, fontFamily: fonts.body, fontSize: 12, lineHeight: 16 },
  plan: { color: colors.limeSoft, fontFamily: fonts.bodyBold, fontSize: 12, lineHeight: 16 },
  comment: { color: colors.textSoft, fontFamily: fonts.body, fontSize: 14, lineHeight: 21 },
  silent: { color: colors.muted },
});
