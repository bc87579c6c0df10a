import { StyleSheet } from 'react-native';

import { type Route } from '@/core/navigation/routes';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { usePress } from '@/ui/button/usePress';
import { Icon, type IconName } from '@/ui/text/Icon';
import { colors } from '@/ui/theme/theme';

import { Card } from './Card';
import { IconRow } from './IconRow';

export type MenuEntry = {
  icon: IconName;
  title: string;
  subtitle: string;
  /** Without it, the row waits for what it needs, and can't be pressed yet. */
  href?: Route;
};

/** Ways to other screens, one below the other. */
export const MenuPanel = ({ entries }: { entries: MenuEntry[] }) => (
  <Card style={styles.panel}>
    {entries.map((entry, index) => (
      <MenuRow key={entry.title} {...entry} isFirst={index === 0} />
    ))}
  </Card>
);

const MenuRow = ({ href, isFirst, ...content }: MenuEntry & { isFirst: boolean }) => (
  <DimmingPressable
    disabled={!href}
    onPress={usePress({ href })}
    style={[!isFirst && styles.divided, !href && styles.waiting]}
  >
    <IconRow {...content}>
      <Icon name="chevron-right" size={22} color={colors.muted} />
    </IconRow>
  </DimmingPressable>
);

const styles = StyleSheet.create({
  panel: { gap: 0, padding: 0 },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.border },
  waiting: { opacity: 0.5 },
});
