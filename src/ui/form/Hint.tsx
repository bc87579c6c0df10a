import { StyleSheet } from 'react-native';

import { Text } from '@/ui/text/Text';
import { colors, fonts } from '@/ui/theme/theme';

export const Hint = ({ children }: { children: string }) => <Text style={styles.hint}>{children}</Text>;

const styles = StyleSheet.create({
  hint: { color: colors.muted, fontFamily: fonts.body, fontSize: 12, lineHeight: 17 },
});
