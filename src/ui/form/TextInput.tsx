import { type ComponentPropsWithRef } from 'react';
import { StyleSheet, TextInput as PlatformTextInput } from 'react-native';

import { type Field, useField } from '@/core/data/useFields';
import { scaleAndroidTypography } from '@/ui/theme/typeScale';

/** What a ref to it gives: its focus, above all. */
export type TextInputHandle = PlatformTextInput;

type InputProps = ComponentPropsWithRef<typeof PlatformTextInput>;

type TextInputProps = InputProps & {
  /** The value of a form that is typed here. `onChangeText` takes over where more follows from a key press. */
  field?: Field<string>;
};

export const TextInput = ({ field, ...props }: TextInputProps) =>
  field ? <InputOfForm field={field} {...props} /> : <Input {...props} />;

function InputOfForm({ field, ...props }: InputProps & { field: Field<string> }) {
  const [value, write] = useField(field);
  return <Input value={value} onChangeText={write} {...props} />;
}

/** Follows the window's width in place of the system's font size. */
const Input = ({ style, ...props }: InputProps) => (
  <PlatformTextInput
    allowFontScaling={false}
    maxFontSizeMultiplier={1}
    {...props}
    style={[styles.input, scaleAndroidTypography(style)]}
  />
);

const styles = StyleSheet.create({
  // A browser would frame it while it has the focus, inside of the frame that a field has already.
  input: { outlineStyle: 'solid', outlineWidth: 0 },
});
