import { StyleSheet, View } from 'react-native';

import { Card } from '@/ui/card/Card';
import { ItemRow } from '@/ui/card/ItemRow';
import { ProfileAvatar } from '@/ui/card/ProfileAvatar';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

type PlayerHeadingProps = { name: string; playerId: string; profileImageUrl?: string; academy: string };

export const PlayerHeading = ({ name, playerId, profileImageUrl, academy }: PlayerHeadingProps) => (
  <Card>
    <ItemRow
      lead={<ProfileAvatar size={58} {...{ name, playerId, profileImageUrl }} />}
      title={
        <Text look="sectionTitle" numberOfLines={2}>
          {name}
        </Text>
      }
      note={
        <>
          <View style={styles.academy}>
            <Icon name="office-building-outline" size={14} color={colors.lime} />
            <Text look="cardText" numberOfLines={1} style={styles.academyName}>
              {academy}
            </Text>
          </View>
          <Text look="caption">Academy history · Read only</Text>
        </>
      }
    />
  </Card>
);

const styles = StyleSheet.create({
  academy: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  academyName: { flexShrink: 1 },
});
