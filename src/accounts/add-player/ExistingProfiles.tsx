import { StyleSheet, View } from 'react-native';

import { type PlayerProfile } from '@/core/api/records/player';
import { Button } from '@/ui/button/Button';
import { Card } from '@/ui/card/Card';
import { HeadingText } from '@/ui/text/HeadingText';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

type ExistingProfilesProps = {
  players: PlayerProfile[];
  activeId?: string;
  disabled: boolean;
  onUse: (player: PlayerProfile) => void;
};

export const ExistingProfiles = ({ players, activeId, disabled, onUse }: ExistingProfilesProps) => (
  <Card tone="soft" style={styles.card}>
    <HeadingText look="sectionTitle">Use existing profile</HeadingText>
    {players.map((player) => (
      <View key={player.id} style={styles.row}>
        <View style={styles.texts}>
          <Text numberOfLines={2} look="cardTitle">
            {player.full_name}
          </Text>
          <Text look="caption">{player.is_minor ? 'Linked minor' : 'Self profile'}</Text>
        </View>
        <Button
          small
          tone={player.id === activeId ? 'lime' : 'outline'}
          aria-label={`${player.id === activeId ? 'Active' : 'Use'}: ${player.full_name}`}
          disabled={disabled}
          onPress={() => onUse(player)}
        >
          {player.id === activeId ? 'Active' : 'Use'}
        </Button>
      </View>
    ))}
  </Card>
);

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
});
