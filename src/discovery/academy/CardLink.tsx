import { Pressable, StyleSheet } from 'react-native';

import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { colors, fonts, spacing } from '@/ui/theme';

/** Leads from the foot of a card to all that the card shows a part of. */
export const CardLink = ({ children, onPress }: { children: string; onPress: () => void }) => (
  <Pressable role="button" onPress={onPress} style={({ pressed }) => [styles.link, pressed && styles.pressed]}>
    <Text style={styles.label}>{children}</Text>
    <Icon name="chevron-right" size={18} color={colors.lime} />
  </Pressable>
);

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: spacing.xs, minHeight: 44 },
  pressed: { opacity: 0.78 },
  label: { color: colors.lime, fontFamily: fonts.heading, fontSize: 12, letterSpacing: 1.2 },
});
