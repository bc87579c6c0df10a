/*
 * An eye button that opens the preview when pressed and shows the word “Preview” beneath it after
 * a long press. The hint goes away after `HINT` ms, or at once when the preview opens.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { IconButton } from '@/ui/button/IconButton';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

/** In ms. */
const HINT = 1500;

/** Says what it does while it is held. */
export function PreviewButton({ disabled, onPress }: { disabled: boolean; onPress: () => void }) {
  // An object and not a plain boolean: each long press sets a new one, so the effect runs again
  // and the 1500 ms start afresh even while the hint is showing.
  const [hint, setHint] = useState<{ isShown: boolean }>({ isShown: false });

  useEffect(() => {
    if (!hint.isShown) return undefined;
    const timer = setTimeout(() => setHint({ isShown: false }), HINT);
    // Without this an older timer could cut a newer hint short.
    return () => clearTimeout(timer);
  }, [hint]);

  const open = () => {
    setHint({ isShown: false });
    onPress();
  };

  return (
    <View>
      <IconButton
        icon="eye-outline"
        label="Preview announcement"
        accessibilityHint="Shows how this announcement will appear to its audience"
        disabled={disabled}
        delayLongPress={350}
        onLongPress={() => setHint({ isShown: true })}
        onPress={open}
      />
      {hint.isShown && (
        <View style={styles.hint}>
          <Text look="caption" color="text">
            Preview
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  hint: {
    position: 'absolute',
    top: 44,
    right: 0,
    zIndex: 1,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.xs,
    borderRadius: radius.sm,
    backgroundColor: colors.surfaceMuted,
    pointerEvents: 'none',
  },
});
