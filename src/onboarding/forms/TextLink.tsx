/*
 * Draws a centred line of text whose last part is a link. Only that part reacts to a press; the
 * lead is plain text.
 */
import { StyleSheet } from 'react-native';

import { Text } from '@/ui/Text';
import { colors, fonts } from '@/ui/theme';

type TextLinkProps = {
  /** What stands before it in the same line. */
  lead?: string;
  children: string;
  /**
   * Read out in place of the link's text, for a link whose words say too little alone.
   */
  accessibilityLabel?: string;
  onPress: () => void;
};

/**
 * The space after the lead is added here, so callers pass it without one.
 */
export const TextLink = ({ lead, children, accessibilityLabel, onPress }: TextLinkProps) => (
  <Text style={styles.line}>
    {lead && `${lead} `}
    <Text role="link" aria-label={accessibilityLabel} onPress={onPress} style={styles.link}>
      {children}
    </Text>
  </Text>
);

const styles = StyleSheet.create({
  line: { color: colors.textSoft, fontFamily: fonts.body, fontSize: 14, lineHeight: 22, textAlign: 'center' },
  link: { color: colors.lime, fontFamily: fonts.heading },
});
