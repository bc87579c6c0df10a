import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { joinTexts } from '@/core/format';
import { ProfileAvatar } from '@/ui/card/ProfileAvatar';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

import { type RosterPlayer } from './shared/roster';

type RosterRowProps = {
  player: Pick<RosterPlayer, 'player_id' | 'player_name' | 'player_profile_image_url'>;
  /** Below the name: what part the player has, and what else there is to know. */
  facts: (string | undefined)[];
  /** At the end of the row. */
  children?: ReactNode;
};

/** One of those who play together, in a card. */
export const RosterRow = ({ player, facts, children }: RosterRowProps) => (
  <View style={styles.row}>
    <ProfileAvatar
      size={46}
      name={player.player_name}
      playerId={player.player_id}
      profileImageUrl={player.player_profile_image_url}
    />
    <View style={styles.texts}>
      <Text look="cardTitle" numberOfLines={2}>
        {player.player_name}
      </Text>
      <Text look="caption">{joinTexts(facts, ' • ')}</Text>
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
});
