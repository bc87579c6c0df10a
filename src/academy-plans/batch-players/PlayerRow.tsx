import { StyleSheet, View } from 'react-native';

import { type Batch } from '@/core/api/records/batch';
import { countText } from '@/core/format';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { Card } from '@/ui/card/Card';
import { ItemRow } from '@/ui/card/ItemRow';
import { ProfileAvatar } from '@/ui/card/ProfileAvatar';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

import { assignmentOf, type RosterRow, type RosterTab } from './rosterPlayers';

type PlayerRowProps = { row: RosterRow; tab: RosterTab; batch: Batch; onToggle: (row: RosterRow) => void };

/** A tick box as large as its card: in the browsed list for who is chosen, in the roster for who is to leave. */
export function PlayerRow({ row, tab, batch, onToggle }: PlayerRowProps) {
  const { playerId, playerName, profileImageUrl, planName, remainingSessions, isSelected, isSaved } = row;
  const { label, icon, color } = assignmentOf(row, batch.id);
  const isAddition = isSelected && !isSaved;
  const isRemoval = isSaved && !isSelected;
  const accent = isAddition ? styles.added : isRemoval && styles.removed;

  const action = () => {
    if (isRemoval) return `Cancel removal of ${playerName} and keep them in ${batch.name}`;
    return isSelected ? `Remove ${playerName} from ${batch.name}` : `Add ${playerName} to ${batch.name}`;
  };
  const sign = tab === 'added' ? 'minus' : isSelected ? 'check' : 'plus';

  return (
    <DimmingPressable
      role="checkbox"
      aria-checked={tab === 'added' ? isRemoval : isSelected}
      aria-label={action()}
      accessibilityHint={label}
      onPress={() => onToggle(row)}
    >
      <Card style={[styles.card, accent]}>
        <ItemRow
          lead={
            <ProfileAvatar
              size={46}
              name={playerName}
              playerId={playerId}
              profileImageUrl={profileImageUrl}
              containerStyle={accent && [styles.ring, accent]}
            />
          }
          title={playerName}
          subtitle={`${planName} • ${countText(remainingSessions, 'session')}`}
          note={
            <View style={styles.assignment}>
              <Icon name={icon} size={14} color={colors[color]} />
              <Text look="caption" color={color} numberOfLines={2} style={styles.label}>
                {label}
              </Text>
            </View>
          }
        >
          <View style={[styles.box, accent, isAddition && styles.filled]}>
            <Icon
              name={sign}
              size={20}
              color={isAddition ? colors.black : isRemoval ? colors.danger : colors.textSoft}
            />
          </View>
        </ItemRow>
      </Card>
    </DimmingPressable>
  );
}

const styles = StyleSheet.create({
  card: { padding: spacing.md },
  added: { borderColor: colors.lime },
  removed: { borderColor: colors.danger },
  ring: { borderWidth: 2 },
  assignment: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  label: { flexShrink: 1 },
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 36,
    height: 36,
    borderWidth: 1.5,
    borderColor: colors.border,
    borderRadius: radius.sm,
  },
  filled: { backgroundColor: colors.lime },
});
