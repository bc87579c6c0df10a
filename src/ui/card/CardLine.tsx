import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors, radius } from '@/ui/theme/theme';

type CardLineProps = {
  /** Its place in the card. */
  isFirst: boolean;
  isLast: boolean;
  children: ReactNode;
};

/** A row of a long list that looks like one card, while the list draws only those near the screen. */
export const CardLine = ({ isFirst, isLast, children }: CardLineProps) => (
  <View style={[styles.line, isFirst && styles.first, isLast && styles.last]}>{children}</View>
);

const styles = StyleSheet.create({
  line: {
    borderWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: 0,
    borderColor: colors.border,
    backgroundColor: colors.card,
  },
  first: { borderTopLeftRadius: radius.sm, borderTopRightRadius: radius.sm },
  last: {
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomLeftRadius: radius.sm,
    borderBottomRightRadius: radius.sm,
  },
});
