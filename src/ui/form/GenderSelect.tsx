import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { type PlayerGender } from '@/core/api/records/player';
import { getPlayerGenderLabel, isOpenCategoryOnlyGender, PLAYER_GENDER_OPTIONS } from '@/core/domain/playerGenders';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, fonts, radius, shadow, spacing } from '@/ui/theme/theme';

import { FieldFrame } from './FieldFrame';
import { Hint } from './Hint';

type GenderSelectProps = { value?: PlayerGender; onChange: (gender: PlayerGender) => void };

/** Its list opens over the fields that follow. */
export function GenderSelect({ value, onChange }: GenderSelectProps) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View style={[styles.select, isOpen && styles.raised]}>
      <View>
        <FieldFrame required label="Gender" icon="gender-male">
          <Pressable
            role="button"
            aria-label="Select gender"
            aria-expanded={isOpen}
            aria-valuetext={value && getPlayerGenderLabel(value)}
            onPress={() => setIsOpen(!isOpen)}
            style={styles.value}
          >
            <Text style={[styles.text, !value && styles.placeholder]}>
              {value ? getPlayerGenderLabel(value) : 'Select Gender'}
            </Text>
            <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={22} color={colors.muted} />
          </Pressable>
        </FieldFrame>
        {isOpen && (
          <View style={styles.list}>
            {PLAYER_GENDER_OPTIONS.map((option) => (
              <Pressable
                key={option.value}
                role="button"
                aria-selected={option.value === value}
                onPress={() => {
                  onChange(option.value);
                  setIsOpen(false);
                }}
                style={({ pressed }) => [styles.option, pressed && styles.pressed]}
              >
                <Text style={[styles.text, option.value === value && styles.chosen]}>{option.label}</Text>
              </Pressable>
            ))}
          </View>
        )}
      </View>
      {isOpenCategoryOnlyGender(value) && <Hint>This selection is eligible for open-category events only.</Hint>}
    </View>
  );
}

const styles = StyleSheet.create({
  select: { gap: spacing.sm },
  raised: { zIndex: 1 },
  value: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 52 },
  text: { color: colors.text, fontFamily: fonts.body, fontSize: 14 },
  placeholder: { color: colors.mutedDark },
  list: {
    position: 'absolute',
    top: '100%',
    left: 0,
    right: 0,
    zIndex: 1,
    marginTop: spacing.xs,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.sm,
    backgroundColor: colors.surfaceSoft,
    overflow: 'hidden',
    ...shadow,
  },
  option: { justifyContent: 'center', minHeight: 48, paddingHorizontal: spacing.lg },
  pressed: { backgroundColor: colors.surfaceMuted },
  chosen: { color: colors.lime, fontFamily: fonts.heading },
});
