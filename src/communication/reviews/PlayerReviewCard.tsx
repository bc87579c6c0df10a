import { StyleSheet } from 'react-native';

import { type AcademyRating } from '@/core/api/records/academy';
import { formatDate } from '@/core/calendar';
import { Card } from '@/ui/card/Card';
import { ItemRow } from '@/ui/card/ItemRow';
import { Pill } from '@/ui/card/Pill';
import { ProfileAvatar } from '@/ui/card/ProfileAvatar';
import { Stars } from '@/ui/card/Stars';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

export function PlayerReviewCard({ review }: { review: AcademyRating }) {
  const { player_name, player_profile_image_url, plan_name, rating, comment, updated_at } = review;
  return (
    <Card style={styles.card}>
      <ItemRow
        lead={<ProfileAvatar name={player_name} nameless="" profileImageUrl={player_profile_image_url} size={44} />}
        title={player_name}
        subtitle={plan_name || 'Academy plan'}
      >
        <Pill active icon="star">
          {rating}
        </Pill>
      </ItemRow>
      <Stars rating={rating} />
      <Text look="body" color={comment ? 'textSoft' : 'muted'}>
        {comment || 'No comment added.'}
      </Text>
      <Text look="caption">{formatDate(updated_at, 'DD MMM YYYY')}</Text>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
});
