import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';

import { colors, fonts } from '@/ui/theme/theme';

import { Text } from './Text';

export function BodyText({ children, style }: { children: ReactNode; style?: StyleProp<TextStyle> }) {
  return <Text style={[styles.text, style]}>{children}</Text>;
}

const styles = StyleSheet.create({
  text: { color: colors.textSoft, fontFamily: fonts.body, fontSize: 15, lineHeight: 22 },
});
