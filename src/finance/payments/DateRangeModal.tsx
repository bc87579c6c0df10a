import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { parseIsoDate } from '@/core/calendar';
import { type Fields, useField } from '@/core/data/useFields';
import { Button } from '@/ui/button/Button';
import { IconButton } from '@/ui/button/IconButton';
import { KevrandoDateInput } from '@/ui/form/KevrandoDateInput';
import { BottomSheet } from '@/ui/overlay/BottomSheet';
import { useSheetFields } from '@/ui/overlay/useSheetFields';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

type DateRange = {
  /** "YYYY-MM-DD" both, or "" both. */
  start: string;
  end: string;
  onApply: (start: string, end: string) => void;
  onClose: () => void;
};

export function DateRangeModal({ visible, start, end, ...answers }: DateRange & { visible: boolean }) {
  const { fields } = useSheetFields(visible, { from: start, to: end });
  return (
    <BottomSheet visible={visible} aria-label="Date range" closeLabel="Close date range" onClose={answers.onClose}>
      <Dates fields={fields} {...answers} />
    </BottomSheet>
  );
}

type DatesProps = Pick<DateRange, 'onApply' | 'onClose'> & { fields: Fields<{ from: string; to: string }> };

function Dates({ fields, onApply, onClose }: DatesProps) {
  const [from, setFrom] = useField(fields.from);
  const [to, setTo] = useField(fields.to);
  const [today] = useState(() => new Date());
  return (
    <View style={styles.sheet}>
      <View style={styles.row}>
        <View style={styles.grow}>
          <Text role="heading" look="heading">
            Date range
          </Text>
          <Text look="caption">Type dates as DD / MM / YYYY</Text>
        </View>
        <IconButton framed icon="close" label="Close" onPress={onClose} />
      </View>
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
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  grow: { flex: 1 },
});
