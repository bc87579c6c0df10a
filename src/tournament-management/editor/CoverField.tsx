/*
 * Shows the tournament's cover and lets the user pick another. A press runs the picker through
 * `useAction`, and the picked image goes into the form field, from where it is displayed at once.
 * The stored address serves for display only and is not written to the field.
 */
import { StyleSheet, View } from 'react-native';

import { phoneErrorText } from '@/core/api/errorText';
import { useAction } from '@/core/data/useAction';
import { type Field, useField } from '@/core/data/useFields';
import { pickImageForUpload } from '@/core/device/imagePicker';
import { type PickedImageUpload } from '@/core/device/pickedImage';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { TextButton } from '@/ui/button/TextButton';
import { Tag } from '@/ui/card/Tag';
import { FieldLabel } from '@/ui/form/FieldLabel';
import { Picture } from '@/ui/picture/Picture';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

type CoverFieldProps = {
  /**
   * Undefined means that there is no new image to send, not that the tournament has no cover.
   */
  field: Field<PickedImageUpload | undefined>;
  /** The address of the one that the tournament has. */
  stored: string | undefined;
  complain: (reason: string) => void;
};

/** A new cover, else the stored one. It is uploaded with the next save. */
export function CoverField({ field, stored, complain }: CoverFieldProps) {
  const [picked, take] = useField(field);
  // With both present the picked image wins; once the pick is removed, the stored cover shows
  // again.
  const shown = picked?.uri ?? stored;
  // The aspect is the same 16:9 that the box has and the advice names, so the three change
  // together.
  const choice = useAction(() => pickImageForUpload({ aspect: [16, 9], quality: 0.84 }), {
    explain: phoneErrorText,
    failure: 'Please choose another image.',
    onFailure: complain,
    // The action can finish without an image. The field is then left alone, and an earlier pick
    // survives.
    onDone: (image) => image && take(image),
  });
  // Follows what is shown, not what was picked, so a stored cover already reads Change.
  const verb = shown ? 'Change' : 'Choose';

  // The remove button appears for a fresh pick only: it takes back the pick and can't delete the
  // stored cover.
  return (
    <View style={styles.field}>
      <FieldLabel>Tournament image</FieldLabel>
      <Text look="caption">Optional for drafts · required to publish</Text>
      <DimmingPressable
        aria-label={`${verb} tournament image`}
        aria-busy={choice.isRunning}
        onPress={choice.run}
        style={styles.box}
      >
        {shown ? (
          <Picture source={shown} />
        ) : (
          <View style={styles.empty}>
            <Icon name="image-plus-outline" size={32} color={colors.lime} />
            <Text look="cardTitle">Add tournament cover</Text>
            <Text look="caption" style={styles.advice}>
              Recommended ratio 16:9 · JPEG, PNG, or WebP
            </Text>
          </View>
        )}
        <View style={styles.corner}>
          <Tag tone="glass" icon="camera-outline">
            {verb}
          </Tag>
        </View>
      </DimmingPressable>
      {picked && (
        <TextButton icon="close-circle-outline" color="danger" onPress={() => take(undefined)} style={styles.remove}>
          Remove image
        </TextButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: spacing.sm },
  box: {
    aspectRatio: 16 / 9,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.md,
    backgroundColor: colors.backgroundRaised,
    overflow: 'hidden',
  },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.xs, padding: spacing.md },
  advice: { textAlign: 'center' },
  corner: { position: 'absolute', right: spacing.sm, bottom: spacing.sm },
  remove: { alignSelf: 'flex-start', marginTop: spacing.sm },
});
