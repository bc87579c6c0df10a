import { StyleSheet, View } from 'react-native';

import { Card } from '@/ui/card/Card';
import { Figures } from '@/ui/card/Figures';
import { ProgressBar } from '@/ui/card/ProgressBar';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

import { type countStaff } from './rosterRules';

/** How many there are, and how many of them have begun. */
export const StaffFigures = ({ total, active, pending, percent }: Partial<ReturnType<typeof countStaff>>) => (
  <View style={styles.figures}>
    <Figures
      figures={[
        { label: 'Total staff', value: total, icon: 'account-group-outline' },
        { label: 'Active', value: active, icon: 'account-check-outline', color: 'lime' },
        { label: 'Pending', value: pending, icon: 'send-clock-outline', color: 'warning' },
      ]}
    />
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
  progress: { gap: spacing.sm, padding: spacing.md },
  line: { flexDirection: 'row', justifyContent: 'space-between' },
});
