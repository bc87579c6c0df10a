import { type ComponentPropsWithRef } from 'react';
import { StyleSheet, TextInput as PlatformTextInput } from 'react-native';

import { scaleAndroidTypography } from '@/ui/theme/typeScale';

/** What a ref to it gives: its focus, above all. */
export type TextInputHandle = PlatformTextInput;

/** Follows the window's width in place of the system's font size. */
export function TextInput({ style, ...props }: ComponentPropsWithRef<typeof PlatformTextInput>) {
  return (
    <PlatformTextInput
      allowFontScaling={false}
      maxFontSizeMultiplier={1}
      {...props}
      style={[styles.input, scaleAndroidTypography(style)]}
    />
  );
}

const styles = StyleSheet.create({
  // A browser would frame it while it has the focus, inside of the frame that a field has already.
  input: { outlineStyle: 'solid', outlineWidth: 0 },
});
