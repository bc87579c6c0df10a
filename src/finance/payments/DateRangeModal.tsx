import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { parseIsoDate } from '@/core/calendar';
import { type Fields, useField } from '@/core/data/useFields';
import { Button } from '@/ui/button/Button';
import { KevrandoDateInput } from '@/ui/form/KevrandoDateInput';
import { BottomSheet } from '@/ui/overlay/BottomSheet';
import { SheetHead } from '@/ui/overlay/SheetHead';
import { useSheetFields } from '@/ui/overlay/useSheetFields';
import { spacing } from '@/ui/theme/theme';

type DateRange = {
  /** "YYYY-MM-DD" both, or "" both. */
  start: string;
  end: string;
  onApply: (start: string, end: string) => void;
  onClose: () => void;
};

export function DateRangeModal({ visible, start, end, onApply, onClose }: DateRange & { visible: boolean }) {
  const { fields } = useSheetFields(visible, { from: start, to: end });
  return (
    <BottomSheet visible={visible} aria-label="Date range" closeLabel="Close date range" onClose={onClose}>
      <SheetHead title="Date range" note="Type dates as DD / MM / YYYY" onClose={onClose} />
      <Dates fields={fields} onApply={onApply} />
    </BottomSheet>
  );
}

type DatesProps = Pick<DateRange, 'onApply'> & { fields: Fields<{ from: string; to: string }> };

function Dates({ fields, onApply }: DatesProps) {
  const [from, setFrom] = useField(fields.from);
  const [to, setTo] = useField(fields.to);
  const [today] = useState(() => new Date());
  return (
    <View style={styles.sheet}>
      <KevrandoDateInput label="From" value={from} onChange={setFrom} maxDate={today} />
      <KevrandoDateInput label="To" value={to} onChange={setTo} minDate={parseIsoDate(from)} maxDate={today} />
      <View style={styles.row}>
        <Button tone="outline" onPress={() => onApply('', '')} style={styles.grow}>
          Clear
        </Button>
        <Button disabled={!from || !to || from > to} onPress={() => onApply(from, to)} style={styles.grow}>
          Apply dates
        </Button>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { gap: spacing.lg },
  row: { flexDirection: 'row', gap: spacing.md },
  grow: { flex: 1 },
});
