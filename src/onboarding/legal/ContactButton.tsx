/*
 * Draws an outlined button with a mail icon and a fixed label. It opens nothing itself: what a
 * press does is up to the caller's onPress, though the role tells a screen reader that it is a
 * link.
 */
import { StyleSheet } from 'react-native';

import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, fonts, radius, spacing } from '@/ui/theme/theme';

export const ContactButton = ({ onPress }: { onPress: () => void }) => (
  <DimmingPressable role="link" onPress={onPress} style={styles.button}>
    <Icon name="email-outline" size={20} color={colors.lime} />
    <Text style={styles.label}>CONTACT KEVRANDO</Text>
  </DimmingPressable>
);

/**
 * The height is a minimum, so the button can grow with a larger system font.
 */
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
  label: { color: colors.lime, fontFamily: fonts.heading, fontSize: 13, letterSpacing: 1.4 },
});
