/*
 * Opens a mail to support with the subject that the caller gives. A failure to open it is
 * swallowed, so the press then ends without a message or an unhandled rejection.
 */
import { StyleSheet } from 'react-native';

import { supportEmailUrl } from '@/core/domain/support';
import { openLink } from '@/platform/links';
import { DimmingPressable } from '@/ui/DimmingPressable';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { colors, fonts, spacing } from '@/ui/theme';

type SupportLinkProps = { subject: string; children: string };

/** Does nothing on a phone without a mail app. */
export const SupportLink = ({ subject, children }: SupportLinkProps) => (
  <DimmingPressable
    role="link"
    aria-label="Email Kevrando Support"
    hitSlop={8}
    onPress={() => openLink(supportEmailUrl(subject)).catch(() => undefined)}
    style={styles.link}
  >
    <Icon name="email-outline" size={17} color={colors.muted} />
    <Text style={styles.text}>{children}</Text>
  </DimmingPressable>
);

/**
 * A height of 32 and a hitSlop of 8 above and below give 48 to press.
 */
const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: spacing.sm, minHeight: 32 },
  text: { color: colors.muted, fontFamily: fonts.body, fontSize: 13 },
});
