import { type ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { colors, fonts } from '@/ui/theme/theme';

import { Text } from './Text';

export function HeadingText({ style, ...props }: ComponentProps<typeof Text>) {
  return <Text role="heading" {...props} style={[styles.text, style]} />;
}

const styles = StyleSheet.create({
  text: { color: colors.text, fontFamily: fonts.heading, fontSize: 21, lineHeight: 27, letterSpacing: -0.5 },
});
