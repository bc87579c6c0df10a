import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { PieceBoundary } from '@/ui/loading/PieceBoundary';
import { Text, type TextProps } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

export type ItemRowProps = {
  /** Before the texts: an `IconTile`, a picture. */
  lead?: ReactNode;
  /** What the title is, in small letters above it. */
  label?: string;
  /** Whoever gives more than a text says how that looks. */
  title: ReactNode;
  titleColor?: TextProps['color'];
  subtitle?: string;
  /** Below the subtitle. */
  note?: ReactNode;
  /** At the end of the row. */
  children?: ReactNode;
};

/** One of a few things in a card, or all that there is in one: a picture, what it is, and what can be done with it. */
export const ItemRow = ({ lead, label, title, titleColor, subtitle, note, children }: ItemRowProps) => (
  <PieceBoundary>
    <View style={styles.row}>
      {lead}
      <View style={styles.texts}>
        {label && <Text look="caption">{label}</Text>}
        {typeof title === 'string' ? (
          <Text numberOfLines={2} look="cardTitle" color={titleColor} style={styles.line}>
            {title}
          </Text>
        ) : (
          title
        )}
        {subtitle && (
          <Text numberOfLines={4} look="caption" style={styles.line}>
            {subtitle}
          </Text>
        )}
        {note}
      </View>
      {children}
    </View>
  </PieceBoundary>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, alignItems: 'flex-start', gap: 2 },
  // A text no wider than its words has no room to say that some are missing.
  line: { alignSelf: 'stretch' },
});
