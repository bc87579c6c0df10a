import { type ComponentPropsWithRef } from 'react';
import { TextInput as PlatformTextInput } from 'react-native';

import { scaleAndroidTypography } from './typeScale';

/** What a ref to it gives: its focus, above all. */
export type TextInputHandle = PlatformTextInput;

/** Follows the window's width in place of the system's font size. */
export function TextInput({ style, ...props }: ComponentPropsWithRef<typeof PlatformTextInput>) {
  return (
    <PlatformTextInput
      allowFontScaling={false}
      maxFontSizeMultiplier={1}
      {...props}
      style={scaleAndroidTypography(style)}
    />
  );
}
