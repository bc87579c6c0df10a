import { StyleSheet, View } from 'react-native';

import { Tag } from '@/ui/card/Tag';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

import { type ApplicationStatus } from './applicationStatus';

export const ApplicationHeading = ({ icon, title, badge, tone = 'accent', text }: ApplicationStatus) => (
  <View role="status" style={styles.heading}>
    <View style={styles.icon}>
      <Icon name={icon} size={44} color={colors.lime} />
    </View>
    <Text role="heading" look="display" style={styles.centred}>
      {title}
    </Text>
    <Tag tone={tone} icon="circle-medium">
      {badge}
    </Tag>
    <Text look="body" style={styles.centred}>
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  heading: { alignItems: 'center', gap: spacing.lg, paddingVertical: spacing.lg },
  icon: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 88,
    height: 88,
    borderWidth: 1,
    borderColor: colors.limeMuted,
    borderRadius: radius.lg,
    backgroundColor: colors.surface,
  },
  centred: { textAlign: 'center' },
});
