import { StyleSheet, View } from 'react-native';

import { sportName } from '@/core/domain/sports';
import { Tag } from '@/ui/card/Tag';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

type SportTagsProps = {
  sports: string[];
  /** Stands there when there are none. */
  none: string;
};

export const SportTags = ({ sports, none }: SportTagsProps) => (
  <View style={styles.tags}>
    {sports.map((sport) => (
      <Tag key={sport} tone="accent">
        {sportName(sport)}
      </Tag>
    ))}
    {sports.length === 0 && <Text look="cardText">{none}</Text>}
  </View>
);

const styles = StyleSheet.create({ tags: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm } });
