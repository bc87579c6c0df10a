import { StyleSheet, View } from 'react-native';

import { Text } from '@/ui/text/Text';
import { fonts, spacing } from '@/ui/theme/theme';

import { DimmingPressable } from './DimmingPressable';
import { type PressProps, usePress } from './usePress';

type TextLinkProps = PressProps & {
  /** What stands before it in the same line. */
  lead?: string;
  children: string;
  /** What follows it. */
  tail?: string;
  'aria-label'?: string;
};

/** Words of a sentence that lead somewhere. */
export const TextLink = ({ lead, children, tail, 'aria-label': label, ...press }: TextLinkProps) => (
  <View style={styles.line}>
    {lead && (
      <Text look="body" style={styles.words}>
        {lead}
      </Text>
    )}
    <DimmingPressable role="link" aria-label={label} hitSlop={12} onPress={usePress(press)}>
      <Text look="body" color="lime" style={styles.link}>
        {children}
      </Text>
    </DimmingPressable>
    {tail && (
      <Text look="body" style={styles.words}>
        {tail}
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: spacing.xs },
  words: { textAlign: 'center' },
  link: { fontFamily: fonts.heading },
});
