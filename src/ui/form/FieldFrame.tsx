import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Icon, type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, fonts, radius, spacing } from '@/ui/theme/theme';

import { Hint } from './Hint';

export type FieldFrameProps = {
  label: string;
  icon: IconName;
  iconSize?: number;
  required?: boolean;
  /** At the end of the label's row. */
  labelSlot?: ReactNode;
  /** Below the box. */
  hint?: string;
  boxStyle?: StyleProp<ViewStyle>;
};

/** The label of a field, and below it the box that holds its icon and what is entered. */
export const FieldFrame = ({
  label,
  icon,
  iconSize = 19,
  required,
  labelSlot,
  hint,
  boxStyle,
  children,
}: FieldFrameProps & { children: ReactNode }) => (
  <View style={styles.field}>
    <View style={styles.labels}>
      <Text style={styles.label}>
        {label}
        {required && <Text style={styles.required}> *</Text>}
      </Text>
      {labelSlot}
    </View>
    <View style={[styles.box, boxStyle]}>
      <Icon name={icon} size={iconSize} color={colors.muted} />
      {children}
    </View>
    {hint && <Hint>{hint}</Hint>}
  </View>
);

const styles = StyleSheet.create({
  field: { gap: spacing.sm },
  labels: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.sm },
  label: {
    color: colors.textSoft,
    fontFamily: fonts.heading,
    fontSize: 11,
    letterSpacing: 1.4,
    textTransform: 'uppercase',
  },
  required: { color: colors.danger },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 54,
    paddingLeft: spacing.md,
    paddingRight: spacing.sm,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
    borderRadius: radius.sm,
    backgroundColor: colors.backgroundRaised,
  },
});
