import { StyleSheet, View } from 'react-native';

import { Tag } from '@/ui/card/Tag';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

/** One line, in which a long name makes way for what says that this is a minor. */
export const PlayerName = ({ name, isMinor }: { name: string; isMinor: boolean }) => (
  <View style={styles.line}>
    <Text look="cardTitle" numberOfLines={1} adjustsFontSizeToFit={false} style={styles.name}>
      {name}
    </Text>
    {isMinor && (
      <View>
        <Tag>Minor</Tag>
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  name: { flexShrink: 1 },
});
