import { type ComponentPropsWithRef, createContext, use } from 'react';
import { Text as PlatformText } from 'react-native';

import { colors, fonts } from '@/ui/theme/theme';
import { scaleAndroidTypography } from '@/ui/theme/typeScale';

import { textLooks } from './textLooks';

export type TextProps = ComponentPropsWithRef<typeof PlatformText> & {
  /** What the text is. Within another text it may go without one, and looks like that. */
  look?: keyof typeof textLooks;
  /** In place of the look's own. */
  color?: keyof typeof colors;
};

/** Black on this app's dark ground, if nothing were said. */
const readable = { color: colors.textSoft, fontFamily: fonts.body };
const IsWithinText = createContext(false);

/**
 * Follows the window's width in place of the system's font size. A single line shrinks a little before it is cut.
 *
 *     <Text look="caption" color="danger">Cancelled</Text>
 */
export function Text({
  look,
  color,
  style,
  numberOfLines,
  adjustsFontSizeToFit,
  minimumFontScale,
  children,
  ...props
}: TextProps) {
  const plain = use(IsWithinText) ? undefined : readable;
  const shrinksByItself = numberOfLines === 1 && adjustsFontSizeToFit === undefined;
  return (
    <PlatformText
      allowFontScaling={false}
      maxFontSizeMultiplier={1}
      {...props}
      numberOfLines={numberOfLines}
      adjustsFontSizeToFit={shrinksByItself || adjustsFontSizeToFit}
      minimumFontScale={minimumFontScale ?? (shrinksByItself ? 0.76 : undefined)}
      style={scaleAndroidTypography([look ? textLooks[look] : plain, color && { color: colors[color] }, style])}
    >
      {typeof children === 'string' ? children : <IsWithinText value>{children}</IsWithinText>}
    </PlatformText>
  );
}
