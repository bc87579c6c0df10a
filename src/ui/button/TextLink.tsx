import { StyleSheet, View } from 'react-native';

import { Text } from '@/ui/text/Text';
import { colors, fonts, spacing } from '@/ui/theme/theme';

import { DimmingPressable } from './DimmingPressable';

type TextLinkProps = {
  /** What stands before it in the same line. */
  lead?: string;
  children: string;
  accessibilityLabel?: string;
  onPress: () => void;
};

export const TextLink = ({ lead, children, accessibilityLabel, onPress }: TextLinkProps) => (
  <View style={styles.line}>
    {lead && <Text style={styles.text}>{lead}</Text>}
    <DimmingPressable role="link" aria-label={accessibilityLabel} hitSlop={12} onPress={onPress}>
      <Text style={[styles.text, styles.link]}>{children}</Text>
    </DimmingPressable>
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: spacing.xs },
  text: { color: colors.textSoft, fontFamily: fonts.body, fontSize: 14, lineHeight: 22 },
  link: { color: colors.lime, fontFamily: fonts.heading },
});
