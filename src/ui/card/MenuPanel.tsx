import { StyleSheet } from 'react-native';

import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { type PressProps, usePress } from '@/ui/button/usePress';
import { Icon, type IconName } from '@/ui/text/Icon';
import { colors, spacing } from '@/ui/theme/theme';

import { Card } from './Card';
import { IconTile } from './IconTile';
import { ItemRow, type ItemRowProps } from './ItemRow';

/** One that leads nowhere and does nothing waits for what it needs, and can't be pressed yet. */
export type MenuEntry = Omit<ItemRowProps, 'lead' | 'title' | 'children'> &
  PressProps & {
    icon: IconName;
    iconColor?: keyof typeof colors;
    title: string;
    /** At the end of the row: what a press does. */
    actionIcon?: IconName;
    'aria-label'?: string;
  };

/** Ways to other screens, or things to change, one below the other. */
export const MenuPanel = ({ entries }: { entries: MenuEntry[] }) => (
  <Card style={styles.panel}>
    {entries.map((entry, index) => (
      <MenuRow key={entry.label ?? entry.title} {...entry} isFirst={index === 0} />
    ))}
  </Card>
);

function MenuRow({
  icon,
  iconColor,
  onPress,
  href,
  actionIcon = 'chevron-right',
  'aria-label': label,
  isFirst,
  ...content
}: MenuEntry & { isFirst: boolean }) {
  const isWaiting = !onPress && !href;
  return (
    <DimmingPressable
      aria-label={label}
      disabled={isWaiting}
      onPress={usePress({ onPress, href })}
      style={[styles.row, !isFirst && styles.divided, isWaiting && styles.waiting]}
    >
      <ItemRow lead={<IconTile icon={icon} color={iconColor} />} {...content}>
        <Icon name={actionIcon} size={22} color={colors.muted} />
      </ItemRow>
    </DimmingPressable>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 0, padding: 0 },
  row: { padding: spacing.lg },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.border },
  waiting: { opacity: 0.5 },
});
