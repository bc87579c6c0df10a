import { StyleSheet } from 'react-native';

import { emailSupport } from '@/core/domain/support';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { DimmingPressable } from './DimmingPressable';

type SupportLinkProps = { subject: string; children: string };

export const SupportLink = ({ subject, children }: SupportLinkProps) => (
  <DimmingPressable
    role="link"
    aria-label="Email Kevrando Support"
    onPress={() => void emailSupport(subject)}
    style={styles.link}
  >
    <Icon name="email-outline" size={17} color={colors.muted} />
    <Text look="cardText" color="muted">
      {children}
    </Text>
  </DimmingPressable>
);

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: spacing.sm, minHeight: 44 },
});
