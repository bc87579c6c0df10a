import { StyleSheet, View } from 'react-native';

import { colors, spacing } from '@/ui/theme/theme';

import { Icon, type IconName } from './Icon';
import { Text, type TextProps } from './Text';

/**
 * A fact beside the small icon of what it tells.
 *
 *     <IconText icon="calendar-outline" look="caption">5 Mar 2026</IconText>
 */
export const IconText = ({ icon, ...text }: Omit<TextProps, 'style'> & { icon: IconName }) => (
  <View style={styles.line}>
    <Icon name={icon} size={16} color={colors.muted} />
    <Text {...text} style={styles.text} />
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  text: { flexShrink: 1 },
});
