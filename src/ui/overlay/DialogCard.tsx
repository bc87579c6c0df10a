import { type ReactNode } from 'react';
import { KeyboardAvoidingView, Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { RevealingScrollView } from '@/ui/screen/RevealingScrollView';
import { colors, radius, spacing } from '@/ui/theme/theme';

import { closeByPress } from './closeByPress';
import { ModalLayer } from './ModalLayer';

type DialogCardProps = {
  visible: boolean;
  /** What the dialog is about. */
  'aria-label': string;
  /** Of the area around the card, which closes it. Without it, screen readers find the other ways out. */
  closeLabel?: string;
  /** It has something to say that nobody should lose by a press beside it. */
  staysOnPressOutside?: boolean;
  /** Of the card, where it stands out. */
  style?: StyleProp<ViewStyle>;
  onClose: () => void;
  children: ReactNode;
};

/** A card in the middle of the dimmed screen. It stays clear of the keyboard, and scrolls where it is too high. */
export const DialogCard = ({
  closeLabel,
  staysOnPressOutside,
  style,
  onClose,
  children,
  ...layer
}: DialogCardProps) => (
  <ModalLayer fades onClose={onClose} {...layer}>
    <KeyboardAvoidingView behavior="padding" style={styles.place}>
      <RevealingScrollView
        keyboardShouldPersistTaps="handled"
        style={[styles.card, style]}
        contentContainerStyle={styles.content}
      >
        {children}
      </RevealingScrollView>
    </KeyboardAvoidingView>
    {/* After the card, so that the keyboard and screen readers begin in there. */}
    <Pressable
      role="button"
      aria-label={closeLabel}
      aria-hidden={!closeLabel}
      tabIndex={closeLabel ? 0 : -1}
      disabled={staysOnPressOutside}
      onPress={closeByPress(onClose)}
      style={[StyleSheet.absoluteFill, styles.backdrop]}
    />
  </ModalLayer>
);

const styles = StyleSheet.create({
  place: {
    zIndex: 1,
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.lg,
    pointerEvents: 'box-none',
  },
  card: {
    flexGrow: 0,
    flexShrink: 1,
    width: '100%',
    maxWidth: 360,
    marginVertical: spacing.xxxl,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
    borderRadius: radius.sm,
    backgroundColor: 'rgba(21, 29, 24, 0.98)',
  },
  content: { gap: spacing.lg, paddingHorizontal: spacing.lg, paddingVertical: spacing.xl },
  backdrop: { backgroundColor: 'rgba(0, 0, 0, 0.72)' },
});
