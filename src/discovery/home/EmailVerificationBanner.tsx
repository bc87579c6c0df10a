import { StyleSheet } from 'react-native';

import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

export const EmailVerificationBanner = ({ onPress }: { onPress: () => void }) => (
  <DimmingPressable
    aria-label="Verify your email address"
    accessibilityHint="Opens account settings and starts email verification"
    onPress={onPress}
    pressedOpacity={0.82}
    style={styles.banner}
  >
    <Icon name="email-alert-outline" size={22} color={colors.warning} />
    <Text look="cardText" style={styles.text}>
      Please verify your email address to secure your account.
    </Text>
    <Text look="action" color="warning">
      VERIFY NOW
    </Text>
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
  text: { flex: 1 },
});
