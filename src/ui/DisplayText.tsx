import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';

import { Text } from './Text';
import { colors, fonts } from './theme';

export function DisplayText({ children, style }: { children: ReactNode; style?: StyleProp<TextStyle> }) {
  return (
    <Text role="heading" style={[styles.text, style]}>
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({
  text: { color: colors.text, fontFamily: fonts.display, fontSize: 31, lineHeight: 36, letterSpacing: -1.1 },
});
