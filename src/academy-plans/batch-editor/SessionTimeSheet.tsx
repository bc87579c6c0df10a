import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type Fields, useField } from '@/core/data/useFields';
import { Button } from '@/ui/button/Button';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { IconButton } from '@/ui/button/IconButton';
import { ChipField } from '@/ui/form/ChipField';
import { BottomSheet } from '@/ui/overlay/BottomSheet';
import { useSheetFields } from '@/ui/overlay/useSheetFields';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

import { AndroidInlineTimePicker } from './AndroidInlineTimePicker';
import {
  clockValue,
  formatDisplayRange,
  formatDisplayTime,
  formatDuration,
  formatTimeValue,
  minutesBetween,
} from './clockTimes';

type SessionTimes = {
  /** Such as "07:00", or nothing yet. */
  startTime: string;
  endTime: string;
  onClose: () => void;
  /** Gets two such times, the earlier one first. */
  onConfirm: (start: string, end: string) => void;
};

const presets = [45, 60, 90, 120].map((minutes) => ({ value: minutes, label: formatDuration(minutes) }));
const CUSTOM = 0;
const durations = [...presets, { value: CUSTOM, label: 'Custom' }];

/** Chooses when a batch meets. Nothing is taken over before it is confirmed. */
export function SessionTimeSheet({ visible, startTime, endTime, ...answers }: SessionTimes & { visible: boolean }) {
  const { fields } = useSheetFields(visible, enteredTimes(startTime, endTime));
  return (
    <BottomSheet
      isHigh
      visible={visible}
      aria-label="Session time"
      closeLabel="Close session time picker"
      onClose={answers.onClose}
    >
      <Times fields={fields} {...answers} />
    </BottomSheet>
  );
}

function enteredTimes(startTime: string, endTime: string) {
  const start = clockValue(startTime, '07:00');
  const customEnd = clockValue(endTime, '08:30');
  const isPreset = presets.some(({ value }) => value === customEnd - start);
  return { start, customEnd, duration: isPreset ? customEnd - start : CUSTOM };
}

type TimesProps = Pick<SessionTimes, 'onClose' | 'onConfirm'> & { fields: Fields<ReturnType<typeof enteredTimes>> };

function Times({ fields, onClose, onConfirm }: TimesProps) {
  const [start, setStart] = useField(fields.start);
  const [customEnd, setCustomEnd] = useField(fields.customEnd);
  const [duration, setDuration] = useField(fields.duration);
  const [edited, edit] = useState<'start' | 'end'>();

  const end = duration === CUSTOM ? customEnd : start + duration;
  const [startText, endText] = [formatTimeValue(start), formatTimeValue(end)];
  const length = minutesBetween(startText, endText);
  const isValid = length > 0;

  const changeEnd = (value: number) => {
    setDuration(CUSTOM);
    setCustomEnd(value);
  };
  const editEnd = () => {
    changeEnd(clockValue(endText));
    edit('end');
  };

  return (
    <View style={styles.sheet}>
      <View style={styles.row}>
        <View style={styles.texts}>
          <Text role="heading" look="heading">
            SESSION TIME
          </Text>
          <Text look="caption">Choose when this recurring batch meets.</Text>
        </View>
        <IconButton framed icon="close" label="Close" onPress={onClose} />
      </View>
      <View style={styles.row}>
        <TimeValueButton
          label="Starts"
          value={formatDisplayTime(startText)}
          isSelected={edited === 'start'}
          onPress={() => edit('start')}
        />
        <Icon name="arrow-right" size={20} color={colors.muted} />
        <TimeValueButton
          label="Ends"
          value={formatDisplayTime(endText)}
          isSelected={edited === 'end'}
          onPress={editEnd}
        />
      </View>
      {edited && (
        <AndroidInlineTimePicker
          key={edited}
          value={edited === 'start' ? start : clockValue(endText)}
          onChange={edited === 'start' ? setStart : changeEnd}
        />
      )}
      <ChipField
        label="Duration"
        choices={durations}
        chosen={duration}
        onChoose={(chosen) => (chosen === CUSTOM ? editEnd() : setDuration(chosen))}
      />
      <View style={styles.row}>
        <Icon name="clock-check-outline" size={24} color={isValid ? colors.lime : colors.danger} />
        <View style={styles.texts}>
          <Text look="value">{formatDisplayRange(startText, endText)}</Text>
          <Text look="caption" color={isValid ? undefined : 'danger'}>
            {isValid ? formatDuration(length) : 'End time must be later than start time on the same day.'}
          </Text>
        </View>
      </View>
      <Button disabled={!isValid} onPress={() => onConfirm(startText, endText)}>
        CONFIRM TIME
      </Button>
    </View>
  );
}

type TimeValueButtonProps = { label: string; value: string; isSelected: boolean; onPress: () => void };

const TimeValueButton = ({ label, value, isSelected, onPress }: TimeValueButtonProps) => (
  <DimmingPressable
    aria-label={`${label} ${value}`}
    aria-selected={isSelected}
    onPress={onPress}
    style={[styles.time, isSelected && styles.selected]}
  >
    <Text look="label" color="muted">
      {label}
    </Text>
    <Text look="sectionTitle">{value}</Text>
  </DimmingPressable>
);

const styles = StyleSheet.create({
  sheet: { gap: spacing.lg },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
  time: {
    flex: 1,
    gap: spacing.xs,
    padding: spacing.md,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.md,
  },
  selected: { borderColor: colors.lime, backgroundColor: '#4EFF1214' },
});
