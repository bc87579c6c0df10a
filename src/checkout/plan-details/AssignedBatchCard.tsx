import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { type EnrollmentSummary } from '@/core/api/records/playerHistory';
import { openRoute } from '@/core/navigation/routeHelpers';
import { type Route } from '@/core/navigation/routes';
import { PressableCard } from '@/ui/card/PressableCard';
import { Icon } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { formatAssignedBatchTime } from './planDetails';

type AssignedBatchCardProps = { enrollment: EnrollmentSummary; from: Route };

/** Nothing for a plan without a batch of its own. */
export function AssignedBatchCard({ enrollment, from }: AssignedBatchCardProps) {
  const router = useRouter();
  const { academy_id, sport_type, assigned_batch_id: batchId, assigned_batch_name: name } = enrollment;
  if (!batchId || !name) return null;
  const time = formatAssignedBatchTime(enrollment.assigned_batch_schedule_summary);
  return (
    <PressableCard
      aria-label={`View ${name} batch details`}
      onPress={() =>
        openRoute(router, {
          pathname: '/academy/[id]/batch/[batchId]',
          params: { id: academy_id, batchId, sport: sport_type, from },
        })
      }
      style={styles.row}
    >
      <Icon name="account-group-outline" size={24} color={colors.lime} />
      <View style={styles.texts}>
        <LabelText color="muted">ASSIGNED BATCH</LabelText>
        <Text numberOfLines={2} look="cardTitle">
          {name}
        </Text>
        {time && (
          <View style={styles.time}>
            <Icon name="clock-outline" size={14} color={colors.muted} />
            <Text look="caption" style={styles.hours}>
              {time}
            </Text>
          </View>
        )}
      </View>
      <Icon name="chevron-right" size={22} color={colors.muted} />
    </PressableCard>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: spacing.xs },
  time: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  hours: { flex: 1 },
});
