import { StyleSheet, View } from 'react-native';

import { BodyText } from '@/ui/text/BodyText';
import { Icon } from '@/ui/text/Icon';
import { colors, radius, spacing } from '@/ui/theme/theme';

export const Notice = ({ children }: { children: string }) => (
  <View role="status" style={styles.notice}>
    <Icon name="information-outline" size={20} color={colors.lime} />
    <BodyText style={styles.text}>{children}</BodyText>
  </View>
);

const styles = StyleSheet.create({
  notice: {
    flexDirection: 'row',
    gap: spacing.md,
    padding: spacing.md,
    borderRadius: radius.sm,
    backgroundColor: colors.limeMuted,
  },
  text: { flex: 1, fontSize: 13, lineHeight: 19 },
});
