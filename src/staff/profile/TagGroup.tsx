import { StyleSheet, View } from 'react-native';

import { Pill } from '@/ui/card/Pill';
import { Icon, type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

type TagGroupProps = { icon: IconName; label: string; values: string[] };

export const TagGroup = ({ icon, label, values }: TagGroupProps) => (
  <View style={styles.group}>
    <View style={styles.label}>
      <Icon name={icon} size={16} color={colors.muted} />
      <Text look="caption">{label}</Text>
    </View>
    <View style={styles.tags}>
      {values.map((value, index) => (
        <Pill key={index}>{value}</Pill>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  group: { gap: spacing.sm },
  label: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
