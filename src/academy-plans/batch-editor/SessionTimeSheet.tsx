import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type Fields, type Form, useEntered, useField } from '@/core/data/useFields';
import { Button } from '@/ui/button/Button';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { ChipField } from '@/ui/form/ChipField';
import { BottomSheet } from '@/ui/overlay/BottomSheet';
import { SheetHead } from '@/ui/overlay/SheetHead';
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

type Entered = ReturnType<typeof enteredTimes>;

/** Chooses when a batch meets. Nothing is taken over before it is confirmed. */
export function SessionTimeSheet({
  visible,
  startTime,
  endTime,
  onClose,
  onConfirm,
}: SessionTimes & { visible: boolean }) {
  const form = useSheetFields(visible, enteredTimes(startTime, endTime));
  return (
    <BottomSheet
      isHigh
      visible={visible}
      aria-label="Session time"
      closeLabel="Close session time picker"
      head={<SheetHead title="SESSION TIME" note="Choose when this recurring batch meets." onClose={onClose} />}
      foot={<Confirmation form={form} onConfirm={onConfirm} />}
      onClose={onClose}
    >
      <Times fields={form.fields} />
    </BottomSheet>
  );
}

function enteredTimes(startTime: string, endTime: string) {
  const start = clockValue(startTime, '07:00');
  const customEnd = clockValue(endTime, '08:30');
  const isPreset = presets.some(({ value }) => value === customEnd - start);
  return { start, customEnd, duration: isPreset ? customEnd - start : CUSTOM };
}

const startOf = ({ start }: Entered) => formatTimeValue(start);
const endOf = ({ start, customEnd, duration }: Entered) =>
  formatTimeValue(duration === CUSTOM ? customEnd : start + duration);

function Times({ fields }: { fields: Fields<Entered> }) {
  const [start, setStart] = useField(fields.start);
  const [customEnd, setCustomEnd] = useField(fields.customEnd);
  const [duration, setDuration] = useField(fields.duration);
  const [edited, edit] = useState<'start' | 'end'>();
  const endText = endOf({ start, customEnd, duration });

  const changeEnd = (value: number) => {
    setDuration(CUSTOM);
    setCustomEnd(value);
  };
  const editEnd = () => {
    changeEnd(clockValue(endText));
    edit('end');
  };

  return (
    <View style={styles.times}>
      <View style={styles.row}>
        <TimeValueButton
          label="Starts"
          value={formatDisplayTime(formatTimeValue(start))}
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
    </View>
  );
}

type ConfirmationProps = Pick<SessionTimes, 'onConfirm'> & { form: Form<Entered> };

/** In sight also on a low screen, where the wheels take up all that could be dragged. */
function Confirmation({ form, onConfirm }: ConfirmationProps) {
  const start = useEntered(form, startOf);
  const end = useEntered(form, endOf);
  const length = minutesBetween(start, end);
  const isValid = length > 0;
  return (
    <View style={styles.foot}>
      <View style={styles.row}>
        <Icon name="clock-check-outline" size={24} color={isValid ? colors.lime : colors.danger} />
        <View style={styles.texts}>
          <Text look="value">{formatDisplayRange(start, end)}</Text>
          <Text look="caption" color={isValid ? undefined : 'danger'}>
            {isValid ? formatDuration(length) : 'End time must be later than start time on the same day.'}
          </Text>
        </View>
      </View>
      <Button disabled={!isValid} onPress={() => onConfirm(start, end)}>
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
  times: { gap: spacing.lg },
  foot: { gap: spacing.md, paddingTop: spacing.lg },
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
