import { StyleSheet, View } from 'react-native';

import { formatDate } from '@/core/calendar';
import { Button } from '@/ui/button/Button';
import { Card } from '@/ui/card/Card';
import { ItemRow } from '@/ui/card/ItemRow';
import { PlayerAvatar } from '@/ui/card/PlayerAvatar';
import { Tag } from '@/ui/card/Tag';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { isMarked, type RosterRow } from './rosterRules';
import { type Press } from './useMarking';

type RosterCardProps = {
  row: RosterRow & { press?: Press['state'] };
  /** The marks of another day stay as they are. */
  isLocked: boolean;
  onMark: (row: RosterRow) => void;
  onUndo: (row: RosterRow) => void;
};

export function RosterCard({ row, isLocked, onMark, onUndo }: RosterCardProps) {
  const { player_name, plan_name, remaining_sessions, attendance_created_at, press } = row;
  const hasMark = isMarked(row);
  const isPresent = hasMark || press === 'sent';

  const status = () => {
    if (isPresent) {
      return (
        <Text look="value" color="lime">
          PRESENT
          {hasMark && <Text color="textSoft">{` ${checkInTime(attendance_created_at)}`}</Text>}
        </Text>
      );
    }
    if (press === 'failed') {
      return (
        <Text look="value" color="danger">
          Not confirmed yet
        </Text>
      );
    }
    return <Text look="caption">{`${remaining_sessions} sessions remaining`}</Text>;
  };

  const picture = (
    <View>
      <PlayerAvatar size={44} player={row} />
      {row.player_is_minor && (
        <View style={styles.minor}>
          <Tag tone="glass">MINOR</Tag>
        </View>
      )}
    </View>
  );

  return (
    <Card style={[styles.card, isPresent && styles.present]}>
      <ItemRow lead={picture} title={player_name} subtitle={plan_name} note={status()}>
        {!isLocked &&
          (hasMark ? (
            <Button tone="ghost" aria-label={`Undo ${player_name}`} onPress={() => onUndo(row)} style={styles.button}>
              UNDO
            </Button>
          ) : (
            <Button
              aria-label={`Mark ${player_name} present`}
              disabled={press === 'sent'}
              onPress={() => onMark(row)}
              style={styles.button}
            >
              {press === 'sent' ? 'MARKING' : 'MARK PRESENT'}
            </Button>
          ))}
      </ItemRow>
    </Card>
  );
}

/** "• 5:04 pm", which goes to the next line as a whole where there is no room beside "PRESENT". */
const checkInTime = (instant: string | null) =>
  `• ${formatDate(instant ?? new Date(), 'h:mm a')}`.replaceAll(' ', '\u00A0');

const styles = StyleSheet.create({
  // Wider than the picture, so that the tag has room for its word.
  minor: { position: 'absolute', bottom: -6, left: -8, right: -20, alignItems: 'flex-start' },
  card: { padding: spacing.md },
  present: { borderColor: colors.lime, backgroundColor: colors.surfaceSoft },
  button: { width: 80, minHeight: 60, paddingHorizontal: spacing.xs },
});
