/*
 * Lists the players of a login as a radio group, followed by a row that leads to adding a minor.
 * The panel keeps no state: activeId marks one row, and a press on another hands that player to
 * onChoose. The mark moves only once the parent passes a new activeId.
 */
import { StyleSheet, View } from 'react-native';

import { type PlayerProfile } from '@/core/api/records/player';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { usePress } from '@/ui/button/usePress';
import { Card } from '@/ui/card/Card';
import { IconTile } from '@/ui/card/IconTile';
import { ItemRow } from '@/ui/card/ItemRow';
import { ProfileAvatar } from '@/ui/card/ProfileAvatar';
import { Tag } from '@/ui/card/Tag';
import { Icon } from '@/ui/text/Icon';
import { colors, spacing } from '@/ui/theme/theme';

import { managementStatusLabel } from './players';

type PlayersPanelProps = {
  players: PlayerProfile[];
  /**
   * Where it is undefined no row is checked, and every player can be pressed.
   */
  activeId?: string;
  onChoose: (player: PlayerProfile) => void;
};

/** For whom the login acts: one press changes it. */
export const PlayersPanel = ({ players, activeId, onChoose }: PlayersPanelProps) => (
  <Card style={styles.panel}>
    <View role="radiogroup" aria-label="Active player">
      {players.map((player) => (
        <PlayerRow key={player.id} player={player} isActive={player.id === activeId} onChoose={onChoose} />
      ))}
    </View>
    <DimmingPressable
      onPress={usePress({ href: { pathname: '/add-minor', params: { from: '/(player)/profile' } } })}
      style={styles.row}
    >
      <ItemRow
        lead={<IconTile icon="account-child-outline" />}
        title="Add Minor"
        subtitle="Create a linked child profile"
      >
        <Icon name="plus" size={22} color={colors.lime} />
      </ItemRow>
    </DimmingPressable>
  </Card>
);

type PlayerRowProps = Pick<PlayersPanelProps, 'onChoose'> & { player: PlayerProfile; isActive: boolean };

/**
 * The active row is disabled, so onChoose is called only for a player who is not active yet. The
 * strip, background, tag tone and check mark all follow isActive and cannot disagree.
 */
const PlayerRow = ({ player, isActive, onChoose }: PlayerRowProps) => (
  <DimmingPressable
    role="radio"
    aria-checked={isActive}
    disabled={isActive}
    onPress={() => onChoose(player)}
    style={[styles.row, styles.ruled, isActive && styles.active]}
  >
    {isActive && <View style={styles.strip} />}
    <ItemRow
      lead={
        <ProfileAvatar
          size={42}
          name={player.full_name}
          playerId={player.id}
          profileImageUrl={player.profile_image_url}
        />
      }
      title={player.full_name}
      note={<Tag tone={isActive ? 'accent' : 'neutral'}>{managementStatusLabel(player)}</Tag>}
    >
      {isActive && <Icon name="check-circle" size={22} color={colors.lime} />}
    </ItemRow>
  </DimmingPressable>
);

/**
 * The strip is positioned absolutely, so a row's content does not shift when the row becomes
 * active. The panel itself has no padding, because each row brings its own and its background and
 * rule should reach the edges.
 */
const styles = StyleSheet.create({
  panel: { gap: 0, padding: 0 },
  row: { padding: spacing.lg },
  ruled: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.border },
  active: { backgroundColor: colors.surfaceSoft },
  strip: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 3, backgroundColor: colors.lime },
});
