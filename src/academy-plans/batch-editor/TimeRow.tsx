import { StyleSheet, View } from 'react-native';

import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { FieldFrame } from '@/ui/form/FieldFrame';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { formatDisplayRange, formatDuration, minutesBetween } from './clockTimes';

/** Shows when a batch meets, and opens the choice of it. */
export function TimeRow({ start, end, onPress }: { start: string; end: string; onPress: () => void }) {
  const length = minutesBetween(start, end);
  const range = length > 0 ? formatDisplayRange(start, end) : undefined;
  return (
    <FieldFrame required label="Attendance time">
      <DimmingPressable
        aria-label={range ? `Session time ${range}` : 'Select session time'}
        onPress={onPress}
        style={styles.row}
      >
        <Icon name="clock-outline" size={22} color={range ? colors.lime : colors.textSoft} />
        <View style={styles.texts}>
          <Text look="entry" color={range ? undefined : 'muted'}>
            {range ?? 'Select session time'}
          </Text>
          <Text look="caption">{range ? formatDuration(length) : 'Choose a start time and session duration'}</Text>
        </View>
        <Icon name="chevron-right" size={22} color={colors.muted} />
      </DimmingPressable>
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.md },
  texts: { flex: 1 },
});
