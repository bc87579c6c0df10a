/*
 * Lays out one row: an optional back button, the texts, and an optional slot at the right. It
 * keeps no state, so the caller's props alone decide which parts appear. Alone, the row centres
 * itself; embedded, it cancels the padding of the column around it.
 */
import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { IconButton } from '@/ui/button/IconButton';
import { Text } from '@/ui/text/Text';
import { colors, fonts, screen, spacing } from '@/ui/theme/theme';

type ScreenHeaderProps = {
  /** In upper case. */
  title: string;
  /**
   * Takes no room when it is absent or empty.
   */
  subtitle?: string;
  subtitleNumberOfLines?: number;
  onBack?: () => void;
  /**
   * Has no effect without `onBack`, since there is then no button to carry it.
   */
  backLabel?: string;
  rightSlot?: ReactNode;
  /** Stands at the head of the scrolling content, and reaches over its inner space to its upper edge and both sides. */
  embedded?: boolean;
  style?: StyleProp<ViewStyle>;
};

export function ScreenHeader({
  title,
  subtitle,
  subtitleNumberOfLines = 1,
  onBack,
  backLabel = 'Go back',
  rightSlot,
  embedded,
  style,
}: ScreenHeaderProps) {
  // The caller's `style` comes last, so it wins over either placement.
  return (
    <View style={[styles.header, embedded ? styles.embedded : styles.alone, style]}>
      {onBack && (
        <IconButton icon="arrow-left" size={26} label={backLabel} hitSlop={4} onPress={onBack} style={styles.back} />
      )}
      <View style={styles.texts}>
        <Text role="heading" numberOfLines={1} adjustsFontSizeToFit={false} style={styles.title}>
          {title}
        </Text>
        {subtitle ? (
          <Text numberOfLines={subtitleNumberOfLines} adjustsFontSizeToFit={false} style={styles.subtitle}>
            {subtitle}
          </Text>
        ) : null}
      </View>
      {rightSlot && <View style={styles.right}>{rightSlot}</View>}
    </View>
  );
}

/**
 * The negative margins of `embedded` equal the `spacing.lg` that `column` in AppScreen pads with,
 * so both must change together. In `texts`, `minWidth: 0` lets a long title be cut short instead
 * of pushing the right slot out.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: 64,
    maxWidth: screen.maxWidth,
    paddingHorizontal: spacing.lg,
    backgroundColor: colors.background,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: 'rgba(245, 250, 237, 0.14)',
  },
  alone: { width: '100%', alignSelf: 'center' },
  embedded: { alignSelf: 'stretch', marginTop: -spacing.lg, marginHorizontal: -spacing.lg },
  back: { alignItems: 'flex-start' },
  texts: { flex: 1, minWidth: 0, justifyContent: 'center', gap: 1 },
  title: {
    color: colors.text,
    fontFamily: fonts.bodyBold,
    fontSize: 18,
    lineHeight: 24,
    letterSpacing: 0.3,
    includeFontPadding: false,
  },
  subtitle: {
    color: colors.muted,
    fontFamily: fonts.body,
    fontSize: 11,
    lineHeight: 15,
    includeFontPadding: false,
  },
  right: { minWidth: 44, minHeight: 44, alignItems: 'flex-end', justifyContent: 'center' },
});
