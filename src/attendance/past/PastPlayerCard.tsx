import { StyleSheet, View } from 'react-native';

import { type PastAttendanceAction } from '@/core/api/records/attendance';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { Card } from '@/ui/card/Card';
import { ItemRow } from '@/ui/card/ItemRow';
import { PlayerAvatar } from '@/ui/card/PlayerAvatar';
import { Icon } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
import { colors, radius, spacing } from '@/ui/theme/theme';

import { lookOf, type PastRow } from './pastAttendanceRules';

type PastPlayerCardProps = { row: PastRow & { action?: PastAttendanceAction }; onToggle: (row: PastRow) => void };

/** A tick box as large as its card. */
export function PastPlayerCard({ row, onToggle }: PastPlayerCardProps) {
  const { status, label, tone, icon, word, isTicked, isDisabled } = lookOf(row, row.action);
  return (
    <DimmingPressable
      role="checkbox"
      aria-checked={isTicked}
      aria-label={label}
      disabled={isDisabled}
      onPress={() => onToggle(row)}
      style={isDisabled && styles.locked}
    >
      <Card style={[styles.card, row.action && { borderColor: colors[tone] }]}>
        <ItemRow
          lead={<PlayerAvatar size={46} player={row} />}
          title={row.player_name}
          subtitle={row.plan_name}
          note={<LabelText color={tone}>{status}</LabelText>}
        >
          <View style={[styles.box, { borderColor: colors[tone] }, isTicked && styles.filled]}>
            <Icon name={icon} size={20} color={isTicked ? colors.black : colors[tone]} />
            {word && <LabelText color="muted">{word}</LabelText>}
          </View>
        </ItemRow>
      </Card>
    </DimmingPressable>
  );
}

const styles = StyleSheet.create({
  locked: { opacity: 0.55 },
  card: { padding: spacing.md },
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 56,
    height: 52,
    borderWidth: 1.5,
    borderRadius: radius.sm,
  },
  filled: { backgroundColor: colors.lime },
});
