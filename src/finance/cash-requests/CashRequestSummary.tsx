import { StyleSheet, View } from 'react-native';

import { Card } from '@/ui/card/Card';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

const twoDigits = (count: number) => String(count).padStart(2, '0');

export const CashRequestSummary = ({ awaiting, total }: { awaiting: number; total: number }) => (
  <View style={styles.row}>
    <Card style={styles.figure}>
      <Text look="display" color={awaiting > 0 ? 'warning' : 'text'}>
        {twoDigits(awaiting)}
      </Text>
      <LabelText color="muted">AWAITING ACTION</LabelText>
    </Card>
    <Card style={styles.figure}>
      <Text look="display">{twoDigits(total)}</Text>
      <LabelText color="muted">ALL REQUESTS</LabelText>
    </Card>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.md },
  figure: { flex: 1, gap: spacing.xs },
});
