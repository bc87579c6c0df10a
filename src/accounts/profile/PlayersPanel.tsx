import { StyleSheet, View } from 'react-native';

import { type PlayerProfile } from '@/core/api/records/player';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { usePress } from '@/ui/button/usePress';
import { Card } from '@/ui/card/Card';
import { IconRow } from '@/ui/card/IconRow';
import { ProfileAvatar } from '@/ui/card/ProfileAvatar';
import { Tag } from '@/ui/card/Tag';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { managementStatusLabel } from './players';

type PlayersPanelProps = {
  players: PlayerProfile[];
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
    <DimmingPressable onPress={usePress({ href: { pathname: '/add-minor', params: { from: '/(player)/profile' } } })}>
      <IconRow icon="account-child-outline" title="Add Minor" subtitle="Create a linked child profile">
        <Icon name="plus" size={22} color={colors.lime} />
      </IconRow>
    </DimmingPressable>
  </Card>
);

type PlayerRowProps = Pick<PlayersPanelProps, 'onChoose'> & { player: PlayerProfile; isActive: boolean };

const PlayerRow = ({ player, isActive, onChoose }: PlayerRowProps) => (
  <DimmingPressable
    role="radio"
    aria-checked={isActive}
    disabled={isActive}
    onPress={() => onChoose(player)}
    style={[styles.row, isActive && styles.active]}
  >
    {isActive && <View style={styles.strip} />}
    <ProfileAvatar name={player.full_name} playerId={player.id} profileImageUrl={player.profile_image_url} size={42} />
    <View style={styles.texts}>
      <Text numberOfLines={2} look="cardTitle">
        {player.full_name}
      </Text>
      <Tag tone={isActive ? 'accent' : 'neutral'}>{managementStatusLabel(player)}</Tag>
    </View>
    {isActive && <Icon name="check-circle" size={22} color={colors.lime} />}
  </DimmingPressable>
);

const styles = StyleSheet.create({
  panel: { gap: 0, padding: 0 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.lg,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.border,
  },
  active: { backgroundColor: colors.surfaceSoft },
  strip: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 3, backgroundColor: colors.lime },
  texts: { flex: 1, alignItems: 'flex-start', gap: spacing.xs },
});
