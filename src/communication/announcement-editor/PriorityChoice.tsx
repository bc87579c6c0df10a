/*
 * Shows the priorities as a row of tiles that act as a radio group. The choice lives in the form's
 * field and not here: a press writes the value through `useField`, and the tile that equals the
 * field's value is the one marked.
 */
import { StyleSheet, View } from 'react-native';

import { type AnnouncementPriority } from '@/core/api/records/announcement';
import { type Field, useField } from '@/core/data/useFields';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

/**
 * `as const` keeps each value a literal, which `choose` needs; otherwise they would widen to
 * `string`. The order here is the order on the screen.
 */
const priorities = [
  { value: 'normal', label: 'Normal', description: 'Standard academy update' },
  { value: 'important', label: 'Important', description: 'Needs extra attention' },
  { value: 'urgent', label: 'Urgent', description: 'Time-sensitive action' },
] as const;

export function PriorityChoice({ field }: { field: Field<AnnouncementPriority> }) {
  const [priority, choose] = useField(field);
  return (
    <View role="radiogroup" aria-label="Priority" style={styles.tiles}>
      {priorities.map(({ value, label, description }) => (
        <DimmingPressable
          key={value}
          role="radio"
          aria-checked={value === priority}
          onPress={() => choose(value)}
          style={[styles.tile, value === priority && styles.chosen]}
        >
          <Text look="cardTitle" numberOfLines={1} color={value === priority ? 'lime' : 'text'}>
            {label}
          </Text>
          <Text look="caption">{description}</Text>
        </DimmingPressable>
      ))}
    </View>
  );
}

/**
 * Three tiles need at least 3 × 92 = 276 plus two gaps. With less room the third wraps and,
 * through `flex: 1`, fills a row of its own.
 */
const styles = StyleSheet.create({
  // The last one makes way on the narrowest phones.
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  tile: {
    flex: 1,
    minWidth: 92,
    gap: spacing.xs,
    padding: spacing.sm,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.sm,
  },
  chosen: { borderColor: colors.lime, backgroundColor: '#4EFF1214' },
});
