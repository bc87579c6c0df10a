import { type ComponentPropsWithRef } from 'react';
import { StyleSheet } from 'react-native';

import { colors, fonts, radius, spacing } from '@/ui/theme/theme';

import { TextInput } from './TextInput';

/** A field with several lines grows with its text; its screen says how it begins. */
export const FormField = ({ style, multiline, ...props }: ComponentPropsWithRef<typeof TextInput>) => (
  <TextInput
    placeholderTextColor={colors.mutedDark}
    multiline={multiline}
    {...props}
    style={[styles.field, !multiline && styles.singleLine, style]}
  />
);

const styles = StyleSheet.create({
  field: {
    minHeight: 52,
    paddingHorizontal: spacing.lg,
    paddingVertical: 0,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
    borderRadius: radius.md,
    backgroundColor: colors.backgroundRaised,
    color: colors.text,
    fontFamily: fonts.body,
    fontSize: 14,
    lineHeight: 22,
  },
  singleLine: { height: 52, textAlignVertical: 'center', includeFontPadding: true },
});
