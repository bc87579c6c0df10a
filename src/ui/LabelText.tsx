import { type ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { Text } from './Text';
import { colors, fonts } from './theme';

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
