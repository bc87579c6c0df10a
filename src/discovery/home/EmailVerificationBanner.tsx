import { StyleSheet } from 'react-native';

import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, fonts, radius, spacing } from '@/ui/theme/theme';

export const EmailVerificationBanner = ({ onPress }: { onPress: () => void }) => (
  <DimmingPressable
    aria-label="Verify your email address"
    accessibilityHint="Opens account settings and starts email verification"
    onPress={onPress}
    pressedOpacity={0.82}
    style={styles.banner}
  >
    <Icon name="email-alert-outline" size={22} color={colors.warning} />
    <Text style={styles.text}>Please verify your email address to secure your account.</Text>
    <Text style={styles.action}>VERIFY NOW</Text>
  </DimmingPressable>
);

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.md,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: '#FFCA5C66',
    borderRadius: radius.sm,
    backgroundColor: '#FFCA5C14',
  },
  text: { flex: 1, color: colors.textSoft, fontFamily: fonts.body, fontSize: 13, lineHeight: 18 },
  action: { color: colors.warning, fontFamily: fonts.heading, fontSize: 11, letterSpacing: 0.8 },
});
