import { StyleSheet } from 'react-native';

import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, fonts, spacing } from '@/ui/theme/theme';

/** Leads from the foot of a card to all that the card shows a part of. */
export const CardLink = ({ children, onPress }: { children: string; onPress: () => void }) => (
  <DimmingPressable onPress={onPress} style={styles.link}>
    <Text style={styles.label}>{children}</Text>
    <Icon name="chevron-right" size={18} color={colors.lime} />
  </DimmingPressable>
);

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: spacing.xs, minHeight: 44 },
  label: { color: colors.lime, fontFamily: fonts.heading, fontSize: 12, letterSpacing: 1.2 },
});
