/*
 * Lists the players of a login, each with a button that hands the whole profile to the caller. It
 * keeps no state: which one is active and whether the buttons can be pressed come from outside.
 */
import { StyleSheet } from 'react-native';

import { type PlayerProfile } from '@/core/api/records/player';
import { Button } from '@/ui/button/Button';
import { Card } from '@/ui/card/Card';
import { ItemRow } from '@/ui/card/ItemRow';
import { HeadingText } from '@/ui/text/HeadingText';
import { spacing } from '@/ui/theme/theme';

type ExistingProfilesProps = {
  players: PlayerProfile[];
  /**
   * Without it no player is marked, and each button reads "Use".
   */
  activeId?: string;
  /**
   * Blocks all the buttons at once, while a new profile is being saved.
   */
  disabled: boolean;
  /**
   * Called for the active player too, whose button stays enabled.
   */
  onUse: (player: PlayerProfile) => void;
};

export const ExistingProfiles = ({ players, activeId, disabled, onUse }: ExistingProfilesProps) => (
  <Card tone="soft" style={styles.card}>
    <HeadingText look="sectionTitle">Use existing profile</HeadingText>
    {players.map((player) => (
      <ItemRow key={player.id} title={player.full_name} subtitle={player.is_minor ? 'Linked minor' : 'Self profile'}>
        <Button
          small
          tone={player.id === activeId ? 'lime' : 'outline'}
          aria-label={`${player.id === activeId ? 'Active' : 'Use'}: ${player.full_name}`}
          disabled={disabled}
          onPress={() => onUse(player)}
        >
          {player.id === activeId ? 'Active' : 'Use'}
        </Button>
      </ItemRow>
    ))}
  </Card>
);

const styles = StyleSheet.create({
  card: { gap: spacing.md },
});
