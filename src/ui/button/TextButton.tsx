import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { Icon, type IconName } from '@/ui/text/Icon';
import { Text, type TextProps } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { DimmingPressable } from './DimmingPressable';
import { type PressProps, usePress } from './usePress';

type TextButtonProps = PressProps & {
  /** The label, shown in capitals. */
  children: string;
  /** After the label. */
  icon?: IconName;
  color?: NonNullable<TextProps['color']>;
  disabled?: boolean;
  'aria-label'?: string;
  style?: StyleProp<ViewStyle>;
};

/** Words that can be pressed, beside a heading or below what they belong to. They take no more room than a text. */
export const TextButton = ({
  children,
  onPress,
  href,
  icon,
  color = 'lime',
  disabled,
  'aria-label': label,
  style,
}: TextButtonProps) => (
  <DimmingPressable
    role={href ? 'link' : 'button'}
    aria-label={label}
    disabled={disabled}
    onPress={usePress({ onPress, href })}
    hitSlop={{ top: 15, bottom: 15, left: spacing.md, right: spacing.md }}
    style={[styles.button, disabled && styles.disabled, style]}
  >
    <Text look="action" color={color}>
      {children}
    </Text>
    {icon && <Icon name={icon} size={16} color={colors[color]} />}
  </DimmingPressable>
);

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  disabled: { opacity: 0.5 },
});
