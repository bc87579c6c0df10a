import { StyleSheet, View } from 'react-native';

import { Text } from '@/ui/text/Text';
import { colors, fonts, spacing } from '@/ui/theme/theme';

const looks = {
  accent: { fill: colors.limeMuted, text: colors.lime },
  neutral: { fill: colors.surfaceMuted, text: colors.textSoft },
  warning: { fill: '#FFCA5C26', text: colors.warning },
};

export const Tag = ({ children, look = 'neutral' }: { children: string; look?: keyof typeof looks }) => (
  <View style={[styles.tag, { backgroundColor: looks[look].fill }]}>
    <Text style={[styles.text, { color: looks[look].text }]}>{children}</Text>
  </View>
);

const styles = StyleSheet.create({
  tag: { paddingHorizontal: 10, paddingVertical: spacing.xs, borderRadius: 6 },
  text: { fontFamily: fonts.heading, fontSize: 10, letterSpacing: 0.8 },
});
