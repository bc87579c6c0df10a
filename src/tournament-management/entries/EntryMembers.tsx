import { StyleSheet, View } from 'react-native';

import { type ManagedEntry } from '@/core/api/records/tournament';
import { countText } from '@/core/format';
import { Card } from '@/ui/card/Card';
import { ProfileAvatar } from '@/ui/card/ProfileAvatar';
import { StateCard } from '@/ui/loading/StateCard';
import { HeadingText } from '@/ui/text/HeadingText';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { getManagedParticipants } from './managedEntries';

export function EntryMembers({ entry }: { entry: ManagedEntry }) {
  const members = getManagedParticipants(entry);
  return (
    <>
      <View>
        <HeadingText look="sectionTitle">{entry.entry_type === 'team' ? 'Team members' : 'Player'}</HeadingText>
        <Text look="caption">{countText(members.length, 'member')}</Text>
      </View>
      {members.length === 0 ? (
        <StateCard
          icon="account-plus-outline"
          title="No members yet"
          body="Invited and accepted members will appear here."
        />
      ) : (
        <Card style={styles.members}>
          {members.map(({ player_id, player_name, profile_image_url }, index) => (
            <View key={player_id} style={[styles.member, index > 0 && styles.below]}>
              <ProfileAvatar name={player_name} playerId={player_id} profileImageUrl={profile_image_url} size={40} />
              <Text numberOfLines={2} look="cardTitle" style={styles.name}>
                {player_name}
              </Text>
            </View>
          ))}
        </Card>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  members: { gap: 0, paddingVertical: spacing.xs },
  member: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, paddingVertical: spacing.md },
  below: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.border },
  name: { flex: 1 },
});
