import { StyleSheet, View } from 'react-native';

import { type CashRequest } from '@/core/api/records/finance';
import { useTime } from '@/core/data/useTime';
import { Card } from '@/ui/card/Card';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

import { CashRequestHeader } from './CashRequestHeader';
import { formatDateTime, getHistoryStatus, historyNote } from './requestTexts';

export function CashHistoryCard({ request }: { request: CashRequest }) {
  const now = useTime();
  const { tone, dateLabel, date, reviewer } = getHistoryStatus(request);
  const note = historyNote(request);
  return (
    <Card style={styles.card}>
      <CashRequestHeader request={request} tone={tone} />
      <View style={styles.row}>
        <Text look="caption">{formatDateTime(date, now)}</Text>
        <Text look="caption" style={styles.reviewer}>
          {reviewer ? `${dateLabel} by ${reviewer}` : dateLabel}
        </Text>
      </View>
      {note && <Text look="cardText">{note}</Text>}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: spacing.md },
  reviewer: { flex: 1, textAlign: 'right' },
});
