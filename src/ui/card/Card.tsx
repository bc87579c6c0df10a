import { type ReactNode, type Ref } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { colors, radius, spacing } from '@/ui/theme/theme';

const fills = {
  default: colors.card,
  soft: colors.surfaceSoft,
  warm: colors.cardAlt,
  forest: colors.backgroundRaised,
  lime: colors.lime,
};

export type CardTone = keyof typeof fills;

type CardProps = { ref?: Ref<View>; children?: ReactNode; tone?: CardTone; style?: StyleProp<ViewStyle> };

export function Card({ ref, children, tone = 'default', style }: CardProps) {
  return (
    <View ref={ref} style={[styles.card, { backgroundColor: fills[tone] }, style]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: spacing.sm,
    padding: spacing.lg,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
    borderRadius: radius.sm,
    overflow: 'hidden',
  },
});
