import { type ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { colors, fonts } from '@/ui/theme/theme';

import { Text } from './Text';

export function LabelText({ style, ...props }: ComponentProps<typeof Text>) {
  return <Text {...props} style={[styles.text, style]} />;
}

const styles = StyleSheet.create({
  text: {
    color: colors.lime,
    fontFamily: fonts.bodyExtraBold,
    fontSize: 10,
    letterSpacing: 1.4,
    textTransform: 'uppercase',
  },
});
