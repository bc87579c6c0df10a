/*
 * Shows in an icon and a word whether a contact is verified.
 */
import { StyleSheet, View } from 'react-native';

import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

/** Whether somebody has proved to read what is sent there. */
export function VerifiedMark({ isVerified }: { isVerified: boolean }) {
  // One name serves twice, as the key into `colors` for the icon and as the `color` of the text,
  // so the two can't drift apart.
  const color = isVerified ? 'lime' : 'warning';
  return (
    <View style={styles.mark}>
      <Icon name={isVerified ? 'check-decagram' : 'alert-circle-outline'} size={14} color={colors[color]} />
      <Text look="caption" color={color}>
        {isVerified ? 'Verified' : 'Not verified'}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ mark: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs } });
