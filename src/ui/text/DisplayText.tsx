import { type ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { colors, fonts } from '@/ui/theme/theme';

import { Text } from './Text';

export function DisplayText({ style, ...props }: ComponentProps<typeof Text>) {
  return <Text role="heading" {...props} style={[styles.text, style]} />;
}

const styles = StyleSheet.create({
  text: { color: colors.text, fontFamily: fonts.display, fontSize: 31, lineHeight: 36, letterSpacing: -1.1 },
});
