import { type ReactNode, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { useReveal } from '@/ui/screen/RevealingScrollView';
import { AlertText } from '@/ui/text/AlertText';
import { Icon, type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

import { FieldLabel } from './FieldLabel';

export type FieldFrameProps = {
  box?: Ref<View>;
  /** What the field is called, shown in capitals. */
  label?: string;
  required?: boolean;
  /** At the end of the label's row. */
  labelSlot?: ReactNode;
  icon?: IconName;
  /** At the beginning of the box. */
  leftSlot?: ReactNode;
  /** At the end of the box. */
  rightSlot?: ReactNode;
  /** Below the box. */
  hint?: string;
  /** What has been entered is right so far, but not enough. */
  isUnfinished?: boolean;
  /** What is wrong with what has been entered. */
  complaint?: string;
  /** How many presses it has kept from doing anything. Each brings it into sight and has it read out; what is typed moves nothing. */
  refusals?: number;
  complaintId?: string;
  labelId?: string;
};

/** The box that holds what is entered, with all that is said around it. */
export function FieldFrame({
  box,
  label,
  required,
  labelSlot,
  icon,
  leftSlot,
  rightSlot,
  hint,
  isUnfinished,
  complaint,
  refusals,
  complaintId,
  labelId,
  children,
}: FieldFrameProps & { children: ReactNode }) {
  const place = useReveal(complaint && refusals?.toString());
  return (
    <View ref={place} style={styles.field}>
      {label && (
        <View style={styles.labels}>
          <FieldLabel id={labelId} required={required}>
            {label}
          </FieldLabel>
          {labelSlot}
        </View>
      )}
      <View ref={box} style={[styles.box, isUnfinished && styles.unfinished, complaint && styles.refused]}>
        {icon && <Icon name={icon} size={20} color={colors.muted} style={styles.icon} />}
        {leftSlot}
        {children}
        {rightSlot}
      </View>
      {complaint && (
        <AlertText key={refusals} id={complaintId} look="caption" color="danger">
          {complaint}
        </AlertText>
      )}
      {hint && <Text look="caption">{hint}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: spacing.sm },
  labels: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.sm },
  box: {
    flexDirection: 'row',
    minHeight: 52,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
    borderRadius: radius.md,
    backgroundColor: colors.backgroundRaised,
  },
  unfinished: { borderColor: colors.warning },
  refused: { borderColor: colors.danger },
  // In the middle of the first line.
  icon: { marginTop: 16, marginLeft: spacing.lg, marginRight: -spacing.xs },
});
