import { StyleSheet, View } from 'react-native';

import { type CashRequestSortOrder } from '@/core/api/records/finance';
import { TextButton } from '@/ui/button/TextButton';
import { LabelText } from '@/ui/text/LabelText';
import { spacing } from '@/ui/theme/theme';

type RequestListToolbarProps = { order: CashRequestSortOrder; onChange: (order: CashRequestSortOrder) => void };

export function RequestListToolbar({ order, onChange }: RequestListToolbarProps) {
  const other = order === 'newest' ? 'oldest' : 'newest';
  return (
    <View style={styles.row}>
      <LabelText color="muted">REQUEST LOG</LabelText>
      <TextButton
        icon={order === 'newest' ? 'arrow-down' : 'arrow-up'}
        aria-label={`Sort cash requests by ${other}`}
        onPress={() => onChange(other)}
      >
        {`Sorted by ${order}`}
      </TextButton>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.md },
});
