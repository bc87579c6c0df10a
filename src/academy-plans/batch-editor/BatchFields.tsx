import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type Batch } from '@/core/api/records/batch';
import { type Fields, useField } from '@/core/data/useFields';
import { weekdays } from '@/core/domain/weeklySchedule';
import { ChipField } from '@/ui/form/ChipField';
import { ChoiceGrid } from '@/ui/form/ChoiceGrid';
import { FieldLabel } from '@/ui/form/FieldLabel';
import { FormField } from '@/ui/form/FormField';
import { Notice } from '@/ui/form/Notice';
import { SwitchRow } from '@/ui/form/SwitchRow';
import { spacing } from '@/ui/theme/theme';

import { type BatchForm } from './batchForm';
import { SessionTimeSheet } from './SessionTimeSheet';
import { TimeRow } from './TimeRow';

const named = <Value extends string>(value: Value) => ({ value, label: value });

const levels = (['All levels', 'Beginner', 'Intermediate', 'Advanced'] as const).map(named);
const days = weekdays.map(named);
const accessModes = [
  { value: 'open', label: 'Open to all players' },
  { value: 'assigned', label: 'Assignment-based' },
] as const;

type BatchFieldsProps = {
  fields: Fields<BatchForm>;
  academySports: string[];
  /** None while it is new. */
  batch?: Batch;
};

export function BatchFields({ fields, academySports, batch }: BatchFieldsProps) {
  const [sport, chooseSport] = useField(fields.sport);
  const [level, chooseLevel] = useField(fields.level);
  const [mode, chooseMode] = useField(fields.attendance_mode);
  const [chosenDays, chooseDays] = useField(fields.days);
  const [start, setStart] = useField(fields.start);
  const [end, setEnd] = useField(fields.end);
  const [isActive, setIsActive] = useField(fields.is_active);
  const [isChoosingTime, setIsChoosingTime] = useState(false);

  return (
    <>
      <FormField required label="Batch name" placeholder="e.g. Morning Pro Elite" field={fields.name} />
      <ChipField required label="Sport" choices={academySports.map(named)} chosen={sport} onChoose={chooseSport} />
      <ChipField label="Level" choices={levels} chosen={level} onChoose={chooseLevel} />
      <ChipField
        required
        label="Attendance access"
        choices={accessModes}
        chosen={mode}
        onChoose={chooseMode}
        hint={mode === 'assigned' ? 'Add players separately once the batch is created.' : undefined}
      />
      {mode !== 'assigned' && batch?.attendance_mode === 'assigned' && (
        <Notice tone="warning">
          Saving Open access will unassign current members while preserving their plans and history.
        </Notice>
      )}
      <View role="group" aria-label="Recurring days" style={styles.field}>
        <FieldLabel required>Recurring days</FieldLabel>
        <ChoiceGrid compact choices={days} chosen={chosenDays} onChange={chooseDays} />
      </View>
      <TimeRow start={start} end={end} onPress={() => setIsChoosingTime(true)} />
      {batch && (
        <SwitchRow title="Batch is active" isOn={isActive} onChange={setIsActive}>
          Inactive batches remain in attendance history.
        </SwitchRow>
      )}
      <SessionTimeSheet
        visible={isChoosingTime}
        startTime={start}
        endTime={end}
        onClose={() => setIsChoosingTime(false)}
        onConfirm={(chosenStart, chosenEnd) => {
          setStart(chosenStart);
          setEnd(chosenEnd);
          setIsChoosingTime(false);
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({ field: { gap: spacing.sm } });
