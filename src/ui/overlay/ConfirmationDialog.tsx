import { Children, Fragment, type FragmentProps, isValidElement, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { IconButton } from '@/ui/button/IconButton';
import { BodyText } from '@/ui/text/BodyText';
import { Text } from '@/ui/text/Text';
import { colors, fonts, spacing } from '@/ui/theme/theme';

import { DialogCard } from './DialogCard';

type ConfirmationDialogProps = {
  visible: boolean;
  title: string;
  /** One or two sentences that explain the question. */
  children?: ReactNode;
  /** Also says what runs while the dialog stays up, as "Removing". */
  confirmLabel: string;
  cancelLabel?: string;
  destructive?: boolean;
  cancelDestructive?: boolean;
  confirmTone?: 'filled' | 'outline';
  showCloseButton?: boolean;
  /** The dialog never hides itself, and takes every press. */
  onConfirm: () => void;
  onCancel: () => void;
  /** The close button, a press outside and the phone's back action, where they do something else than `onCancel`. */
  onClose?: () => void;
};

export function ConfirmationDialog({
  visible,
  title,
  children,
  confirmLabel,
  cancelLabel = 'Cancel',
  destructive,
  cancelDestructive,
  confirmTone = 'filled',
  showCloseButton,
  onConfirm,
  onCancel,
  onClose = onCancel,
}: ConfirmationDialogProps) {
  const { box, color } = confirmLooks[destructive ? 'destructive' : confirmTone];
  return (
    <DialogCard aria-label={title} visible={visible} onClose={onClose}>
      <View style={styles.header}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        {showCloseButton && (
          <IconButton icon="close" size={20} label="Close dialog" hitSlop={10} onPress={onClose} style={styles.close} />
        )}
      </View>
      <View style={styles.body}>
        {hasLooseText(children) ? <BodyText style={styles.text}>{children}</BodyText> : children}
      </View>
      <View style={styles.actions}>
        <DimmingPressable onPress={() => onCancel()} style={styles.cancel}>
          <Text style={[styles.label, cancelDestructive && styles.danger]}>{cancelLabel}</Text>
        </DimmingPressable>
        <DimmingPressable onPress={() => onConfirm()} style={[styles.confirm, box]}>
          <Text style={[styles.label, { color }]}>{confirmLabel}</Text>
        </DimmingPressable>
      </View>
    </DialogCard>
  );
}

/** Such as "Remove {name}?", which needs a text around it. */
const hasLooseText = (content: ReactNode): boolean =>
  Children.toArray(content).some((piece) =>
    isValidElement<FragmentProps>(piece)
      ? piece.type === Fragment && hasLooseText(piece.props.children)
      : typeof piece !== 'object',
  );

const confirmLooks = {
  filled: { box: { backgroundColor: colors.lime }, color: colors.limeMuted },
  outline: { box: { borderWidth: 1.5, borderColor: colors.lime }, color: colors.lime },
  destructive: { box: { borderWidth: 1.5, borderColor: colors.danger }, color: colors.danger },
};

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.md },
  title: {
    flex: 1,
    color: colors.text,
    fontFamily: fonts.heading,
    fontSize: 20,
    lineHeight: 24,
    letterSpacing: -0.4,
    textTransform: 'uppercase',
  },
  close: { width: 28, height: 28, marginTop: -4, marginRight: -4 },
  body: { justifyContent: 'center', minHeight: 42 },
  text: { fontSize: 14, lineHeight: 21 },
  actions: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: spacing.md,
  },
  cancel: { alignItems: 'center', justifyContent: 'center', minWidth: 92, minHeight: 44 },
  confirm: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 132,
    minHeight: 44,
    paddingHorizontal: spacing.lg,
    borderRadius: 6,
  },
  label: {
    color: colors.textSoft,
    fontFamily: fonts.body,
    fontSize: 12,
    letterSpacing: 1.8,
    textTransform: 'uppercase',
  },
  danger: { color: colors.danger },
});
