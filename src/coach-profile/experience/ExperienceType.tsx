import { StyleSheet, View } from 'react-native';

import { type CoachExperience } from '@/core/api/records/coachProfile';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { FieldLabel } from '@/ui/form/FieldLabel';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

type ExperienceKind = CoachExperience['experience_type'];

const types = [
  { value: 'organization', label: 'Academy / Club / Team', icon: 'office-building-outline' },
  { value: 'independent', label: 'Independent Coach', icon: 'account-outline' },
] as const;

type ExperienceTypeProps = { type: ExperienceKind; onChange: (type: ExperienceKind) => void };

/** Whether the coach worked for somebody. */
export const ExperienceType = ({ type, onChange }: ExperienceTypeProps) => (
  <View role="radiogroup" aria-label="Experience type" style={styles.field}>
    <FieldLabel required>Experience type</FieldLabel>
    <View style={styles.options}>
      {types.map(({ value, label, icon }) => {
        const isActive = value === type;
        const color = isActive ? 'black' : 'textSoft';
        return (
          <DimmingPressable
            key={value}
            role="radio"
            aria-checked={isActive}
            onPress={() => !isActive && onChange(value)}
            style={[styles.option, isActive && styles.active]}
          >
            <Icon name={icon} size={22} color={colors[color]} />
            <Text look="value" color={color} style={styles.label}>
              {label}
            </Text>
          </DimmingPressable>
        );
      })}
    </View>
  </View>
);

const styles = StyleSheet.create({
  field: { gap: spacing.sm },
  options: { flexDirection: 'row', gap: spacing.md },
  option: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xs,
    minHeight: 84,
    padding: spacing.md,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.md,
    backgroundColor: colors.surface,
  },
  active: { borderColor: colors.lime, backgroundColor: colors.lime },
  label: { textAlign: 'center' },
});
