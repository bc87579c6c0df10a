import { StyleSheet, View } from 'react-native';

import { Button } from '@/ui/button/Button';
import { IconButton } from '@/ui/button/IconButton';
import { type TagTone } from '@/ui/card/Tag';
import { colors } from '@/ui/theme/theme';

import { PlayerCard } from './PlayerCard';
import { candidateLine, type TeamChange, type Teammate, type TeammateCandidate } from './teammates';

const badges: Record<Teammate['status'], { label: string; tone: TagTone }> = {
  pending: { label: 'WAITING FOR APPROVAL', tone: 'accent' },
  approved: { label: 'APPROVED', tone: 'lime' },
  rejected: { label: 'REJECTED', tone: 'danger' },
};

type TeammateCardProps = { disabled: boolean; onAsk: (change: TeamChange) => void };

/** A player who could join the team. */
export const CandidateCard = ({ player, disabled, onAsk }: TeammateCardProps & { player: TeammateCandidate }) => (
  <PlayerCard player={player} line={candidateLine(player)}>
    <Button
      small
      aria-label={`Send request to ${player.full_name}`}
      disabled={disabled}
      onPress={() => onAsk({ kind: 'send', player })}
    >
      SEND REQUEST
    </Button>
  </PlayerCard>
);

type AskedTeammateProps = TeammateCardProps & {
  player: Teammate;
  /** Nobody can take this player out. */
  isKept: boolean;
  /** Nobody can ask this player again. */
  isMisfit: boolean;
};

/** One who has been asked. */
export function TeammateCard({ player, isKept, isMisfit, disabled, onAsk }: AskedTeammateProps) {
  const hasRejected = player.status === 'rejected';
  const remove = () => onAsk({ kind: 'remove', player });
  return (
    <View>
      <PlayerCard player={player} line={candidateLine(player)} badge={badges[player.status]}>
        {!isKept && (
          <Button
            small
            tone={hasRejected ? 'lime' : 'ghost'}
            aria-label={hasRejected ? `Request ${player.full_name} again` : `Withdraw ${player.full_name}`}
            disabled={disabled || (hasRejected && isMisfit)}
            onPress={hasRejected ? () => onAsk({ kind: 'send', player }) : remove}
          >
            {hasRejected ? 'REQUEST AGAIN' : 'WITHDRAW'}
          </Button>
        )}
      </PlayerCard>
      {hasRejected && (
        <IconButton
          icon="close-circle"
          color={colors.danger}
          label={`Remove ${player.full_name}`}
          disabled={disabled}
          onPress={remove}
          style={styles.cross}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ cross: { position: 'absolute', top: -16, left: -16 } });
