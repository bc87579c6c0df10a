import { type Enrollment } from '@/core/api/records/enrollment';
import { formatDate } from '@/core/calendar';
import { PlayerName } from '@/enrollments/shared/PlayerName';
import { usePress } from '@/ui/button/usePress';
import { ItemRow } from '@/ui/card/ItemRow';
import { PlayerAvatar } from '@/ui/card/PlayerAvatar';
import { PressableCard } from '@/ui/card/PressableCard';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

/** Leads to how the player uses the plan. */
export function EnrollmentRow({ enrollment, academyId }: { enrollment: Enrollment; academyId: string }) {
  const { id: enrollmentId, player_id: playerId, player_name: playerName, end_date, assigned_batch_name } = enrollment;
  const open = usePress({
    href: { pathname: '/partner-plan-attendance', params: { playerId, playerName, academyId, enrollmentId } },
  });
  return (
    <PressableCard aria-label={`View ${playerName}'s plan details`} onPress={open} style={{ padding: spacing.md }}>
      <ItemRow
        lead={<PlayerAvatar player={enrollment} />}
        title={<PlayerName name={playerName} isMinor={enrollment.player_is_minor} />}
        note={
          <>
            <Text look="cardText">
              {`${enrollment.remaining_sessions} of ${enrollment.plan_session_count} sessions remaining`}
            </Text>
            {end_date && <Text look="caption">{`Valid until ${formatDate(end_date, 'DD MMM YYYY')}`}</Text>}
            {assigned_batch_name && (
              <Text look="caption" color="lime" numberOfLines={1}>
                {`Batch: ${assigned_batch_name}`}
              </Text>
            )}
          </>
        }
      >
        <Icon name="chevron-right" size={22} color={colors.muted} />
      </ItemRow>
    </PressableCard>
  );
}
