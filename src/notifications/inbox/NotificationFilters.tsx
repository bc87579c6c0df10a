import { Pressable, StyleSheet, View } from 'react-native';

import { Text } from '@/ui/text/Text';
import { colors, fonts, spacing } from '@/ui/theme/theme';

import { type InboxFilter } from './useInbox';

type NotificationFiltersProps = {
  active: InboxFilter;
  unreadCount: number;
  disabled: boolean;
  onChange: (filter: InboxFilter) => void;
};

export const NotificationFilters = ({ active, unreadCount, disabled, onChange }: NotificationFiltersProps) => (
  <View role="tablist" style={styles.row}>
    {(['all', 'unread'] as const).map((filter) => (
      <NotificationFilterChip
        key={filter}
        label={filter}
        count={filter === 'unread' ? unreadCount : 0}
        isActive={filter === active}
        disabled={disabled}
        onPress={() => onChange(filter)}
      />
    ))}
  </View>
);

type NotificationFilterChipProps = {
  label: string;
  /** Shown when it is above 0. */
  count: number;
  isActive: boolean;
  disabled: boolean;
  onPress: () => void;
};

const NotificationFilterChip = ({ label, count, isActive, disabled, onPress }: NotificationFilterChipProps) => (
  <Pressable
    role="tab"
    aria-selected={isActive}
    disabled={disabled}
    hitSlop={4}
    onPress={onPress}
    style={({ pressed }) => [styles.chip, isActive && styles.active, (pressed || disabled) && styles.pressed]}
  >
    <Text style={[styles.label, isActive && styles.onAccent]}>{label}</Text>
    {count > 0 && <Text style={[styles.count, isActive && styles.onAccent]}>{count > 99 ? '99+' : count}</Text>}
  </Pressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.sm },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: 38,
    paddingHorizontal: spacing.lg,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
    borderRadius: 999,
    backgroundColor: colors.card,
  },
  active: { borderColor: colors.lime, backgroundColor: colors.lime },
  pressed: { opacity: 0.7 },
  label: {
    color: colors.textSoft,
    fontFamily: fonts.heading,
    fontSize: 11,
    letterSpacing: 1,
    textTransform: 'uppercase',
  },
  count: { color: colors.lime, fontFamily: fonts.heading, fontSize: 11 },
  onAccent: { color: colors.black },
});
