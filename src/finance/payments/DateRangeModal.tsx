import { StyleSheet, View } from 'react-native';

import { parseIsoDate } from '@/core/calendar';
import { type Fields, useEntered, useField } from '@/core/data/useFields';
import { useToday } from '@/core/data/useTime';
import { Button } from '@/ui/button/Button';
import { KevrandoDateInput } from '@/ui/form/KevrandoDateInput';
import { BottomSheet } from '@/ui/overlay/BottomSheet';
import { SheetHead } from '@/ui/overlay/SheetHead';
import { useSheetFields } from '@/ui/overlay/useSheetFields';
import { spacing } from '@/ui/theme/theme';

type DateRange = {
  visible: boolean;
  /** "YYYY-MM-DD" both, or "" both. */
  start: string;
  end: string;
  onApply: (start: string, end: string) => void;
  onClose: () => void;
};

export function DateRangeModal({ visible, start, end, onApply, onClose }: DateRange) {
  const form = useSheetFields(visible, { from: start, to: end });
  const isRange = useEntered(form, ({ from, to }) => from !== '' && from <= to);
  const apply = () => {
    const { from, to } = form.values();
    onApply(from, to);
  };
  return (
    <BottomSheet
      isHigh
      visible={visible}
      aria-label="Date range"
      closeLabel="Close date range"
      foot={
        <View style={styles.foot}>
          <Button tone="outline" onPress={() => onApply('', '')} style={styles.grow}>
            Clear
          </Button>
          <Button disabled={!isRange} onPress={apply} style={styles.grow}>
            Apply dates
          </Button>
        </View>
      }
      onClose={onClose}
    >
      <SheetHead title="Date range" note="Type dates as DD / MM / YYYY" onClose={onClose} />
      <Dates fields={form.fields} />
    </BottomSheet>
  );
}

function Dates({ fields }: { fields: Fields<{ from: string; to: string }> }) {
  const [from, setFrom] = useField(fields.from);
  const [to, setTo] = useField(fields.to);
  const today = parseIsoDate(useToday());
  return (
    <View style={styles.dates}>
      <KevrandoDateInput label="From" value={from} onChange={setFrom} maxDate={today} />
      <KevrandoDateInput label="To" value={to} onChange={setTo} minDate={parseIsoDate(from)} maxDate={today} />
    </View>
  );
}

const styles = StyleSheet.create({
  dates: { gap: spacing.lg },
  foot: { flexDirection: 'row', gap: spacing.md, paddingTop: spacing.lg },
  grow: { flex: 1 },
});
