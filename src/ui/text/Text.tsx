import { type ComponentPropsWithRef } from 'react';
import { Text as PlatformText } from 'react-native';

import { scaleAndroidTypography } from '@/ui/theme/typeScale';

/** Follows the window's width in place of the system's font size. A single line shrinks a little before it is cut. */
export function Text({
  style,
  numberOfLines,
  adjustsFontSizeToFit,
  minimumFontScale,
  ...props
}: ComponentPropsWithRef<typeof PlatformText>) {
  const shrinksByItself = numberOfLines === 1 && adjustsFontSizeToFit === undefined;
  return (
    <PlatformText
      allowFontScaling={false}
      maxFontSizeMultiplier={1}
      {...props}
      numberOfLines={numberOfLines}
      adjustsFontSizeToFit={shrinksByItself || adjustsFontSizeToFit}
      minimumFontScale={minimumFontScale ?? (shrinksByItself ? 0.76 : undefined)}
      style={scaleAndroidTypography(style)}
    />
  );
}
