import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { resolveMediaUrl } from '@/core/config';
import { Picture } from '@/ui/picture/Picture';
import { useFirstThatLoads } from '@/ui/picture/useFirstThatLoads';
import { type IconName } from '@/ui/text/Icon';
import { Text, type TextProps } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

import { IconTile } from './IconTile';

export type IconRowProps = {
  icon: IconName;
  iconColor?: keyof typeof colors;
  /** The media reference of a picture, which takes the icon's place. */
  image?: string | null;
  /** What the title is, in small letters above it. */
  label?: string;
  title: string;
  titleColor?: TextProps['color'];
  /** How many it may take, where much depends on it. */
  titleLines?: number;
  subtitle?: string;
  /** Below the subtitle. */
  note?: ReactNode;
  /** At the end of the row. */
  children?: ReactNode;
};

/** One of a few things in a card, with an icon before it. */
export function IconRow({
  icon,
  iconColor,
  image,
  label,
  title,
  titleColor,
  titleLines = 1,
  subtitle,
  note,
  children,
}: IconRowProps) {
  const { picture, skip } = useFirstThatLoads([resolveMediaUrl(image)]);
  return (
    <View style={styles.row}>
      {picture ? (
        <View style={styles.picture}>
          <Picture source={picture} onError={skip} />
        </View>
      ) : (
        <IconTile icon={icon} color={iconColor} />
      )}
      <View style={styles.texts}>
        {label && <Text look="caption">{label}</Text>}
        <Text numberOfLines={titleLines} adjustsFontSizeToFit={false} look="cardTitle" color={titleColor}>
          {title}
        </Text>
        {subtitle && (
          <Text numberOfLines={2} look="caption">
            {subtitle}
          </Text>
        )}
        {note}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.lg },
  picture: {
    width: 42,
    height: 42,
    borderRadius: radius.md,
    backgroundColor: colors.surfaceMuted,
    overflow: 'hidden',
  },
  texts: { flex: 1, alignItems: 'flex-start', gap: 2 },
});
