import { StyleSheet, View } from 'react-native';

import { ProfileAvatar } from '@/ui/card/ProfileAvatar';
import { Tag } from '@/ui/card/Tag';

import { type RosterRow } from './rosterRules';

type PlayerAvatarProps = {
  player: Pick<RosterRow, 'player_id' | 'player_name' | 'player_is_minor' | 'player_profile_image_url'>;
};

/** It says of a minor that this is one. */
export const PlayerAvatar = ({ player }: PlayerAvatarProps) => (
  <View>
    <ProfileAvatar
      size={44}
      name={player.player_name}
      playerId={player.player_id}
      profileImageUrl={player.player_profile_image_url}
    />
    {player.player_is_minor && (
      <View style={styles.tag}>
        <Tag tone="glass">MINOR</Tag>
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({ tag: { position: 'absolute', bottom: -6, left: -4 } });
