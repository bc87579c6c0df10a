import { Pressable, StyleSheet } from 'react-native';

import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { colors, fonts, radius, spacing } from '@/ui/theme';

export const ContactButton = ({ onPress }: { onPress: () => void }) => (
  <Pressable role="link" onPress={onPress} style={({ pressed }) => [styles.button, pressed && styles.pressed]}>
    <Icon name="email-outline" size={20} color={colors.lime} />
    <Text style={styles.label}>CONTACT KEVRANDO</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    minHeight: 52,
    marginTop: spacing.sm,
    borderWidth: 1,
    borderColor: colors.lime,
    borderRadius: radius.sm,
  },
  pressed: { opacity: 0.78 },
  label: { color: colors.lime, fontFamily: fonts.heading, fontSize: 13, letterSpacing: 1.4 },
});
