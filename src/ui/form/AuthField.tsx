import { type ComponentPropsWithRef, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { colors, fonts, spacing } from '@/ui/theme/theme';

import { FieldFrame, type FieldFrameProps } from './FieldFrame';
import { TextInput } from './TextInput';

export type AuthFieldProps = ComponentPropsWithRef<typeof TextInput> &
  Omit<FieldFrameProps, 'boxStyle'> & {
    /** At the end of the box. */
    rightSlot?: ReactNode;
    /** A token is long: it gets two lines of small type. A paragraph has room to grow. */
    variant?: 'default' | 'token' | 'paragraph';
  };

/** A field of the forms that let people in. */
export function AuthField({
  label,
  icon,
  iconSize,
  required,
  labelSlot,
  hint,
  rightSlot,
  variant = 'default',
  ...input
}: AuthFieldProps) {
  const isToken = variant === 'token';
  const isLong = variant !== 'default';
  const frame = { label, icon, iconSize, required, labelSlot, hint };
  return (
    <FieldFrame {...frame} boxStyle={isLong && styles.longBox}>
      <TextInput
        aria-label={label}
        placeholderTextColor={colors.mutedDark}
        multiline={isLong}
        scrollEnabled={!isToken}
        {...input}
        style={[
          styles.input,
          isLong && styles.long,
          isToken && styles.token,
          variant === 'paragraph' && styles.paragraph,
          input.editable === false && styles.locked,
        ]}
      />
      {rightSlot}
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  longBox: { alignItems: 'flex-start', minHeight: 70, paddingVertical: spacing.md },
  input: { flex: 1, minWidth: 0, minHeight: 52, color: colors.text, fontFamily: fonts.body, fontSize: 14 },
  long: { padding: 0, textAlignVertical: 'top' },
  token: { minHeight: 36, fontSize: 12, lineHeight: 18 },
  paragraph: { minHeight: 88, lineHeight: 20 },
  locked: { color: colors.muted },
});
