import { StyleSheet, View } from 'react-native';

import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { Picture } from '@/ui/picture/Picture';
import { Icon } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { colors, fonts, radius, spacing } from '@/ui/theme/theme';

import { type useBackgroundImage } from './useBackgroundImage';

type PublicVisualProps = { image: ReturnType<typeof useBackgroundImage>; isSaving: boolean };

export function PublicVisual({ image: { source, isUploading, pick, remove }, isSaving }: PublicVisualProps) {
  return (
    <View style={styles.visual}>
      <LabelText style={styles.label}>Public visual</LabelText>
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
            <Text style={styles.title}>{source ? 'Background image added' : 'Upload academy background image'}</Text>
            <Text style={styles.hint}>
              Used on public academy cards and hero areas. Changes are sent for admin review.
            </Text>
          </View>
        </DimmingPressable>
        {source && (
          <DimmingPressable
            aria-label="Remove academy background image"
            disabled={isUploading || isSaving}
            hitSlop={6}
            onPress={remove}
            pressedOpacity={0.6}
            style={[styles.remove, (isUploading || isSaving) && styles.disabled]}
          >
            <Icon name="trash-can-outline" size={20} color={colors.danger} />
          </DimmingPressable>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  visual: { gap: spacing.sm },
  label: { color: colors.muted },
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
  title: { color: colors.text, fontFamily: fonts.heading, fontSize: 13, lineHeight: 18 },
  hint: { color: colors.muted, fontFamily: fonts.body, fontSize: 11, lineHeight: 16 },
  remove: { alignItems: 'center', justifyContent: 'center', width: 40, height: 40 },
});
