import { useNavigation } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { academyApi } from '@/core/api/academyApi';
import { type AcademyRating } from '@/core/api/records/academy';
import { useAction } from '@/core/data/useAction';
import { countText } from '@/core/format';
import { useAuth } from '@/core/session/AuthProvider';
import { Button } from '@/ui/button/Button';
import { FormError } from '@/ui/form/FormError';
import { FormField } from '@/ui/form/FormField';
import { type useTopAlert } from '@/ui/overlay/useTopAlert';
import { Icon } from '@/ui/text/Icon';
import { colors, spacing } from '@/ui/theme/theme';

const LONGEST = 800;
/** In ms: long enough to read that the review has been sent. */
const FAREWELL = 650;

type RatingFormProps = {
  rated: { academyId: string; playerId: string; enrollmentId: string };
  existing?: AcademyRating;
  /** The form works all the same. */
  loadError?: string;
  alert: ReturnType<typeof useTopAlert>;
  /** Called once the user has seen that it worked. */
  onSubmitted: () => void;
};

/** Belongs to the user from the moment it shows: nothing that loads later touches it. */
export function RatingForm({ rated, existing: loaded, loadError, alert, onSubmitted }: RatingFormProps) {
  const { session } = useAuth();
  const screen = useNavigation();
  const { academyId, playerId, enrollmentId } = rated;
  const [existing, setExisting] = useState(loaded);
  const [stars, setStars] = useState(loaded?.rating ?? 0);
  const [comment, setComment] = useState(loaded?.comment ?? '');
  const [isUntouched, setIsUntouched] = useState(true);
  const farewell = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(farewell.current), []);
  const accessToken = session?.accessToken ?? '';

  const submission = useAction(
    async () => {
      const rating = {
        player_id: playerId,
        enrollment_id: enrollmentId,
        rating: stars,
        comment: comment.trim() || null,
      };
      setExisting(await academyApi.upsertMyRating(academyId, rating, accessToken));
    },
    {
      failure: 'Unable to save your review.',
      onDone: () => {
        alert.show(existing ? 'Review updated' : 'Review submitted', { icon: 'check' });
        farewell.current = setTimeout(() => screen.isFocused() && onSubmitted(), FAREWELL);
      },
    },
  );
  const removal = useAction(
    async () => {
      await academyApi.deleteMyRating(academyId, playerId, accessToken);
      setExisting(undefined);
      setStars(0);
      setComment('');
    },
    {
      failure: 'Unable to remove your review.',
      onDone: () => alert.show('Review removed', { icon: 'check' }),
    },
  );
  const isSaving = submission.isRunning || removal.isRunning;
  const error = submission.error ?? removal.error ?? (isUntouched ? loadError : undefined);

  const start = (action: typeof submission) => () => {
    if (isSaving) return;
    clearTimeout(farewell.current);
    setIsUntouched(false);
    submission.say();
    removal.say();
    alert.hide();
    void action.run();
  };

  return (
    <View style={styles.form}>
      <View style={styles.stars}>
        {[1, 2, 3, 4, 5].map((star) => (
          <Pressable
            key={star}
            role="button"
            aria-label={countText(star, 'star')}
            aria-selected={star <= stars}
            hitSlop={6}
            onPress={() => setStars(star)}
          >
            <Icon
              name={star <= stars ? 'star' : 'star-outline'}
              size={38}
              color={star <= stars ? colors.lime : colors.muted}
            />
          </Pressable>
        ))}
      </View>
      <FormField
        lines={5}
        label="Review comment"
        placeholder="What stood out about the academy?"
        maxLength={LONGEST}
        value={comment}
        onChangeText={setComment}
        hint={`${comment.length}/${LONGEST} characters`}
      />
      <FormError>{error}</FormError>
      <Button
        icon="check"
        disabled={stars === 0}
        loading={isSaving}
        loadingLabel="SAVING REVIEW"
        onPress={start(submission)}
      >
        {existing ? 'UPDATE REVIEW' : 'SUBMIT REVIEW'}
      </Button>
      {existing && (
        <Button tone="danger" disabled={isSaving} onPress={start(removal)}>
          REMOVE REVIEW
        </Button>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: spacing.md },
  stars: { flexDirection: 'row', justifyContent: 'center', gap: spacing.md, paddingVertical: spacing.sm },
});
