import { StyleSheet, View } from 'react-native';

import { type EnrollmentSummary } from '@/core/api/records/playerHistory';
import { formatBatchScheduleSummary } from '@/core/domain/batchTexts';
import { usePress } from '@/ui/button/usePress';
import { PressableCard } from '@/ui/card/PressableCard';
import { Icon } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

/** Nothing for a plan without a batch of its own. */
export function AssignedBatchRow({ plan }: { plan: EnrollmentSummary }) {
  const { assigned_batch_id, assigned_batch_name: name, assigned_batch_schedule_summary: schedule } = plan;
  const batchId = assigned_batch_id ?? undefined;
  const open = usePress({ href: { pathname: '/partner-batch-editor', params: { batchId } } });
  if (!batchId || !name) return null;
  return (
    <PressableCard aria-label={`Open ${name} batch`} onPress={open} style={styles.row}>
      <Icon name="account-group-outline" size={24} color={colors.lime} />
      <View style={styles.texts}>
        <LabelText color="muted">ASSIGNED BATCH</LabelText>
        <Text look="cardTitle" numberOfLines={2}>
          {name}
        </Text>
        <Text look="caption" numberOfLines={2}>
          {formatBatchScheduleSummary(schedule)}
        </Text>
      </View>
      <Icon name="chevron-right" size={22} color={colors.muted} />
    </PressableCard>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: spacing.xs },
});
