import { StyleSheet } from 'react-native';

import { Icon, type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, fonts, radius, spacing } from '@/ui/theme/theme';

import { DimmingPressable } from './DimmingPressable';

type SubmitButtonProps = {
  label: string;
  /** Shown while it runs. */
  busyLabel?: string;
  isBusy?: boolean;
  disabled?: boolean;
  icon?: IconName;
  accessibilityLabel?: string;
  onPress: () => void;
};

export const SubmitButton = ({
  label,
  busyLabel = label,
  isBusy = false,
  disabled = false,
  icon = 'arrow-right',
  accessibilityLabel,
  onPress,
}: SubmitButtonProps) => (
  <DimmingPressable
    aria-label={accessibilityLabel}
    aria-busy={isBusy}
    disabled={isBusy || disabled}
    onPress={onPress}
    style={[styles.button, (isBusy || disabled) && styles.busy]}
  >
    <Text numberOfLines={1} style={styles.label}>
      {isBusy ? busyLabel : label}
    </Text>
    <Icon name={icon} size={20} color={colors.black} />
  </DimmingPressable>
);

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    minHeight: 56,
    paddingHorizontal: spacing.lg,
    borderRadius: radius.sm,
    backgroundColor: colors.lime,
  },
  busy: { opacity: 0.55 },
  label: { flexShrink: 1, color: colors.black, fontFamily: fonts.heading, fontSize: 14, letterSpacing: 1.5 },
});
