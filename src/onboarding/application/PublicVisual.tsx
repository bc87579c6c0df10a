/*
 * Draws the row where an owner picks, replaces or removes the academy's background picture. It
 * holds no state of its own: the picture, the upload flag and both actions come from the
 * `useBackgroundImage` result passed in as `image`. Pressing the row calls `pick`. Whether
 * `source` is set decides between thumbnail and placeholder, between the two titles, and whether
 * the trash button is there.
 */
import { StyleSheet, View } from 'react-native';

import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { IconButton } from '@/ui/button/IconButton';
import { Picture } from '@/ui/picture/Picture';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

import { type useBackgroundImage } from './useBackgroundImage';

/**
 * Takes the type from what the hook returns, so a renamed or dropped member fails to compile here.
 */
type PublicVisualProps = { image: ReturnType<typeof useBackgroundImage>; isSaving: boolean };

/**
 * Removal waits for a running upload as well as a save, because the upload is about to set the
 * same form field that removal empties.
 */
export function PublicVisual({ image: { source, isUploading, pick, remove }, isSaving }: PublicVisualProps) {
  return (
    <View style={styles.visual}>
      <Text look="fieldLabel">Public visual</Text>
      <View style={styles.row}>
        <DimmingPressable
          disabled={isUploading}
          onPress={pick}
          pressedOpacity={0.6}
          style={[styles.button, isUploading && styles.disabled]}
        >
          {source ? (
            <Picture source={source} style={styles.picture} />
          ) : (
            <View style={[styles.picture, styles.empty]}>
              <Icon name="image-plus" size={24} color={colors.lime} />
            </View>
          )}
          <View style={styles.texts}>
            <Text look="cardText" color="text">
              {source ? 'Background image added' : 'Upload academy background image'}
            </Text>
            <Text look="caption">Used on public academy cards and hero areas. Changes are sent for admin review.</Text>
          </View>
        </DimmingPressable>
        {source && (
          <IconButton
            icon="trash-can-outline"
            size={20}
            color={colors.danger}
            label="Remove academy background image"
            disabled={isUploading || isSaving}
            onPress={remove}
          />
        )}
      </View>
    </View>
  );
}

/**
 * `picture` gives thumbnail and placeholder the same 84 by 56 box, so nothing shifts when a
 * picture arrives. `flex: 1` on the button leaves the trash icon its own width.
 */
const styles = StyleSheet.create({
  visual: { gap: spacing.sm },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.md,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
    borderRadius: radius.sm,
    backgroundColor: colors.backgroundRaised,
  },
  disabled: { opacity: 0.6 },
  picture: { width: 84, height: 56, borderRadius: 6 },
  empty: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.limeMuted },
  texts: { flex: 1, gap: 2 },
});
