import { type ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { Icon, type IconName } from '@/ui/text/Icon';
import { colors } from '@/ui/theme/theme';

import { DimmingPressable } from './DimmingPressable';
import { type PressProps, usePress } from './usePress';

type IconButtonProps = Omit<ComponentProps<typeof DimmingPressable>, 'onPress' | 'aria-label'> &
  PressProps & {
    /** What a screen reader says of it. */
    label: string;
    /** Something else may be drawn in its place, as children. */
    icon?: IconName;
    /** Of the icon. */
    size?: number;
    color?: string;
    /** Stands on a disc. */
    framed?: boolean;
  };

/** An icon that can be pressed, in the middle of as much room as a thumb needs. */
export const IconButton = ({
  label,
  icon,
  size = 24,
  color = colors.textSoft,
  framed,
  onPress,
  href,
  disabled,
  style,
  children,
  ...props
}: IconButtonProps) => (
  <DimmingPressable
    {...props}
    aria-label={label}
    disabled={disabled}
    onPress={usePress({ onPress, href })}
    style={[styles.button, framed && styles.framed, disabled && styles.disabled, style]}
  >
    {children ?? (icon && <Icon name={icon} size={size} color={color} />)}
  </DimmingPressable>
);

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
  framed: { borderRadius: 22, backgroundColor: colors.surfaceSoft },
  disabled: { opacity: 0.5 },
});
