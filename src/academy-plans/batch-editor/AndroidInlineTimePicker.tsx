import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { colors, radius } from '@/ui/theme/theme';

import { wheelsOf, withHalf, withHour, withMinutes } from './clockTimes';
import { BESIDE_MIDDLE, TimeWheel, WHEEL_HEIGHT } from './TimeWheel';

type AndroidInlineTimePickerProps = {
  /** In minutes since midnight. */
  value: number;
  onChange: (value: number) => void;
};

const hours = Array.from({ length: 12 }, (_, index) => ({ label: String(index + 1), value: index + 1 }));
const halves = (['AM', 'PM'] as const).map((half) => ({ label: half, value: half }));

/** By the quarter of an hour. A time between two quarters keeps its minutes on offer. */
const minuteOptions = (minutes: number) =>
  [...new Set([0, 15, 30, 45, minutes])]
    .sort((one, other) => one - other)
    .map((value) => ({ label: String(value).padStart(2, '0'), value }));

export function AndroidInlineTimePicker({ value, onChange }: AndroidInlineTimePickerProps) {
  const { hour, minutes, half } = wheelsOf(value);
  const offered = minuteOptions(minutes);
  return (
    <View style={styles.picker}>
      <View style={styles.band} />
      <View style={styles.wheels}>
        <TimeWheel
          circular
          aria-label="Hour"
          options={hours}
          selected={hour}
          onSelect={(chosen) => onChange(withHour(value, chosen))}
        />
        {/* Others are another wheel: one that still moved would come to rest at a wrong place. */}
        <TimeWheel
          key={offered.map(({ label }) => label).join()}
          circular
          aria-label="Minute"
          options={offered}
          selected={minutes}
          onSelect={(chosen) => onChange(withMinutes(value, chosen))}
        />
        <TimeWheel
          aria-label="AM or PM"
          options={halves}
          selected={half}
          onSelect={(chosen) => onChange(withHalf(value, chosen))}
        />
      </View>
      <LinearGradient colors={[colors.surface, CLEAR]} style={[styles.fade, styles.top]} />
      <LinearGradient colors={[CLEAR, colors.surface]} style={[styles.fade, styles.bottom]} />
    </View>
  );
}

const CLEAR = `${colors.surface}00`;

const styles = StyleSheet.create({
  picker: { alignItems: 'center', height: WHEEL_HEIGHT },
  band: {
    position: 'absolute',
    top: BESIDE_MIDDLE - 3,
    left: 0,
    right: 0,
    height: 38,
    borderRadius: radius.sm,
    backgroundColor: colors.surfaceMuted,
  },
  wheels: { flexDirection: 'row', width: '66%' },
  fade: { position: 'absolute', left: 0, right: 0, height: BESIDE_MIDDLE, pointerEvents: 'none' },
  top: { top: 0 },
  bottom: { bottom: 0 },
});
