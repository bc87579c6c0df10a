import { StyleSheet, View } from 'react-native';

import { Icon, type IconName } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
import { type TextProps } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

type Tone = { fill: string; color: NonNullable<TextProps['color']> };

const tones = {
  neutral: { fill: colors.surfaceMuted, color: 'textSoft' },
  /** What is over. */
  muted: { fill: colors.surfaceSoft, color: 'muted' },
  accent: { fill: colors.limeMuted, color: 'lime' },
  lime: { fill: colors.lime, color: 'black' },
  warning: { fill: '#FFCA5C26', color: 'warning' },
  /** Something is left to do. */
  due: { fill: colors.warning, color: 'black' },
  danger: { fill: '#FF885C1F', color: 'danger' },
  alarm: { fill: '#B00618', color: 'white' },
  info: { fill: '#87F3FF1F', color: 'info' },
  /** Lies over a picture. */
  glass: { fill: '#08100DD9', color: 'text' },
} satisfies Record<string, Tone>;

export type TagTone = keyof typeof tones;

type TagProps = {
  children: string;
  tone?: TagTone;
  icon?: IconName;
  /** In place of capitals. */
  asWritten?: boolean;
};

/** What kind something is, or how it stands, in a word or two. */
export function Tag({ children, tone = 'neutral', icon, asWritten }: TagProps) {
  const { fill, color } = tones[tone];
  return (
    <View style={[styles.tag, { backgroundColor: fill }]}>
      {icon && <Icon name={icon} size={12} color={tone === 'glass' ? colors.lime : colors[color]} />}
      <LabelText
        numberOfLines={1}
        adjustsFontSizeToFit={false}
        color={color}
        style={[styles.text, asWritten && styles.asWritten]}
      >
        {children}
      </LabelText>
    </View>
  );
}

const styles = StyleSheet.create({
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    gap: spacing.xs,
    paddingHorizontal: spacing.sm,
    paddingVertical: spacing.xs,
    borderRadius: 6,
  },
  text: { flexShrink: 1 },
  asWritten: { letterSpacing: 0, textTransform: 'none' },
});
