/*
 * Puts a text input into a labelled frame, with room for something at its right end. The props are
 * split in two: those named go to FieldFrame, the rest on to the input. The label goes to both, so
 * a screen reader can name the input.
 */
import { type ComponentPropsWithRef, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { TextInput } from '@/ui/TextInput';
import { colors, fonts, spacing } from '@/ui/theme';

import { FieldFrame, type FieldFrameProps } from './FieldFrame';

export type AuthFieldProps = ComponentPropsWithRef<typeof TextInput> &
  Omit<FieldFrameProps, 'boxStyle'> & {
    /** At the end of the box. */
    rightSlot?: ReactNode;
    /** A token is long: it gets two lines of small type. */
    variant?: 'default' | 'token';
  };

/** A field of the forms that let people in. */
export function AuthField({
  label,
  icon,
  iconSize,
  required,
  labelSlot,
  rightSlot,
  variant = 'default',
  ...input
}: AuthFieldProps) {
  const isToken = variant === 'token';
  const frame = { label, icon, iconSize, required, labelSlot };
  // The caller's props follow the defaults and can replace them, multiline for instance; the style
  // follows the props and cannot be replaced.
  return (
    <FieldFrame {...frame} boxStyle={isToken && styles.tokenBox}>
      <TextInput
        aria-label={label}
        placeholderTextColor={colors.mutedDark}
        multiline={isToken}
        scrollEnabled={!isToken}
        {...input}
        style={[styles.input, isToken && styles.token]}
      />
      {rightSlot}
    </FieldFrame>
  );
}

/**
 * Two token lines of 18 make its minHeight of 36. The minWidth of 0 lets the input shrink beside
 * the right slot.
 */
const styles = StyleSheet.create({
  tokenBox: { alignItems: 'flex-start', minHeight: 70, paddingVertical: spacing.md },
  input: { flex: 1, minWidth: 0, minHeight: 52, color: colors.text, fontFamily: fonts.body, fontSize: 14 },
  token: { minHeight: 36, padding: 0, fontSize: 12, lineHeight: 18, textAlignVertical: 'top' },
});
