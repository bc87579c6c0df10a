import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';

import { colors, fonts } from '@/ui/theme/theme';

import { Text } from './Text';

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
