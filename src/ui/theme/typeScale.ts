import { Dimensions, type StyleProp, StyleSheet, type TextStyle } from 'react-native';

/** Type is a little smaller than its styles say, least so on wide phones. */
export const textScale = (windowWidth: number) => Math.min(Math.max(windowWidth / 390, 0.88), 0.94);

const scaleAtStart = textScale(Dimensions.get('window').width);

const roundToTenth = (value: number) => Math.round(value * 10) / 10;

/** The style with its font size and line height scaled, and nothing else. */
export function scaleAndroidTypography(style: StyleProp<TextStyle>, scale = scaleAtStart): StyleProp<TextStyle> {
  const { fontSize, lineHeight } = StyleSheet.flatten(style) ?? {};
  if (fontSize === undefined && lineHeight === undefined) return style;
  const scaled = (size?: number) => size && roundToTenth(size * scale);
  return [style, { fontSize: scaled(fontSize), lineHeight: scaled(lineHeight) }];
}
