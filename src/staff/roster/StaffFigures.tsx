import { StyleSheet, View } from 'react-native';

import { SummaryMetric } from '@/attendance/shared/SummaryMetric';
import { Card } from '@/ui/card/Card';
import { ProgressBar } from '@/ui/card/ProgressBar';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

import { type countStaff } from './rosterRules';

/** How many there are, and how many of them have begun. */
export const StaffFigures = ({ total, active, pending, percent }: Partial<ReturnType<typeof countStaff>>) => (
  <View style={styles.figures}>
    <View style={styles.metrics}>
      <SummaryMetric icon="account-group-outline" value={total} label="Total staff" />
      <SummaryMetric accent icon="account-check-outline" value={active} label="Active" />
      <SummaryMetric color="warning" icon="send-clock-outline" value={pending} label="Pending" />
    </View>
    <Card style={styles.progress}>
      <View style={styles.line}>
        <Text look="caption">Prep progress</Text>
        <Text look="value">{percent === undefined ? '–' : `${percent}%`}</Text>
      </View>
      <ProgressBar percent={percent ?? 0} />
    </Card>
  </View>
);

const styles = StyleSheet.create({
  figures: { gap: spacing.md },
  metrics: { flexDirection: 'row', gap: spacing.md },
  progress: { gap: spacing.sm, padding: spacing.md },
  line: { flexDirection: 'row', justifyContent: 'space-between' },
});
