import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

import { ActionBar } from './ActionBar';

type PriceBarProps = {
  label: string;
  price: string;
  /** What one gets for it. */
  note?: string;
  /** The button that leads on. */
  children: ReactNode;
};

/** Keeps the price of what was chosen in sight, at the foot of a screen. */
export const PriceBar = ({ label, price, note, children }: PriceBarProps) => (
  <ActionBar>
    <View style={styles.content}>
      <View style={styles.texts}>
        <LabelText color="muted" style={styles.label}>
          {label}
        </LabelText>
        <Text numberOfLines={1} look="sectionTitle">
          {price}
          {note && <Text look="caption">{` / ${note}`}</Text>}
        </Text>
      </View>
      <View style={styles.button}>{children}</View>
    </View>
  </ActionBar>
);

const styles = StyleSheet.create({
  content: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  // On a narrow phone a long label takes two lines before it covers the price.
  texts: { flex: 1, minWidth: 104, gap: 2 },
  label: { letterSpacing: 0.8 },
  button: { flexShrink: 1 },
});
