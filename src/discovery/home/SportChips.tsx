import { Pressable, StyleSheet } from 'react-native';

import { type SportId } from '@/core/api/records/academy';
import { sports } from '@/core/domain/sports';
import { ChipRow } from '@/ui/card/ChipRow';
import { Icon, type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, fonts, radius, spacing } from '@/ui/theme/theme';

type SportChipsProps = { selected?: SportId; onSelect: (sport?: SportId) => void };

export const SportChips = ({ selected, onSelect }: SportChipsProps) => (
  <ChipRow selected={selected ? sports.findIndex(({ id }) => id === selected) + 1 : 0}>
    <SportChip
      icon="view-grid-outline"
      name="All Sports"
      label="Show all sports"
      isSelected={!selected}
      onPress={() => onSelect()}
    />
    {sports.map(({ id, name, icon }) => {
      const isSelected = id === selected;
      return (
        <SportChip
          key={id}
          icon={icon}
          name={name}
          label={isSelected ? `Clear ${name} filter` : `Select ${name}`}
          isSelected={isSelected}
          onPress={() => onSelect(isSelected ? undefined : id)}
        />
      );
    })}
  </ChipRow>
);

type SportChipProps = { icon: IconName; name: string; label: string; isSelected: boolean; onPress: () => void };

const SportChip = ({ icon, name, label, isSelected, onPress }: SportChipProps) => {
  const color = isSelected ? colors.black : colors.textSoft;
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-selected={isSelected}
      onPress={onPress}
      style={[styles.chip, isSelected && styles.selected]}
    >
      <Icon name={icon} size={19} color={color} />
      <Text style={[styles.name, { color }]}>{name}</Text>
    </Pressable>
  );
};

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: 44,
    paddingHorizontal: spacing.lg,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
    borderRadius: radius.md,
    backgroundColor: colors.card,
  },
  selected: { borderColor: colors.lime, backgroundColor: colors.lime },
  name: { fontFamily: fonts.bodyBold, fontSize: 13 },
});
