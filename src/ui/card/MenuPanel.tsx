import { StyleSheet } from 'react-native';

import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { type PressProps, usePress } from '@/ui/button/usePress';
import { Icon, type IconName } from '@/ui/text/Icon';
import { colors } from '@/ui/theme/theme';

import { Card } from './Card';
import { IconRow, type IconRowProps } from './IconRow';

/** One that leads nowhere and does nothing waits for what it needs, and can't be pressed yet. */
export type MenuEntry = Omit<IconRowProps, 'children'> &
  PressProps & {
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
      style={[!isFirst && styles.divided, isWaiting && styles.waiting]}
    >
      <IconRow {...content}>
        <Icon name={actionIcon} size={22} color={colors.muted} />
      </IconRow>
    </DimmingPressable>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 0, padding: 0 },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.border },
  waiting: { opacity: 0.5 },
});
