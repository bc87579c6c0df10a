/*
 * Lists the people of one entry below a heading that depends on whether a team or a single player
 * entered. The people come from getManagedParticipants, which builds rows from bare names when the
 * entry has no participant records. If there are no names either, a placeholder card takes the
 * place of the list.
 */
import { View } from 'react-native';

import { type ManagedEntry } from '@/core/api/records/tournament';
import { countText } from '@/core/format';
import { Card } from '@/ui/card/Card';
import { ItemRow } from '@/ui/card/ItemRow';
import { ProfileAvatar } from '@/ui/card/ProfileAvatar';
import { RuledList } from '@/ui/card/RuledList';
import { StateCard } from '@/ui/loading/StateCard';
import { HeadingText } from '@/ui/text/HeadingText';
import { Text } from '@/ui/text/Text';

import { getManagedParticipants } from './managedEntries';

export function EntryMembers({ entry }: { entry: ManagedEntry }) {
  // The caption counts this list and not participant_count, which the header shows, so the two
  // numbers can differ. A row built from a bare name has an id such as "e1-0", made of the entry's
  // id and the position, which keeps the row keys distinct within the entry.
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
        <Card>
          <RuledList>
            {members.map(({ player_id, player_name, profile_image_url }) => (
              <ItemRow
                key={player_id}
                lead={
                  <ProfileAvatar
                    name={player_name}
                    playerId={player_id}
                    profileImageUrl={profile_image_url}
                    size={40}
                  />
                }
                title={player_name}
              />
            ))}
          </RuledList>
        </Card>
      )}
    </>
  );
}
