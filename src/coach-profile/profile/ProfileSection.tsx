/*
 * Draws a card whose header opens and closes it, and keeps the open state itself. The title area
 * and the chevron button share one toggle and one label, while the action sits between them as a
 * press target of its own.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { IconButton } from '@/ui/button/IconButton';
import { Card } from '@/ui/card/Card';
import { IconTile } from '@/ui/card/IconTile';
import { ItemRow } from '@/ui/card/ItemRow';
import { type IconName } from '@/ui/text/Icon';
import { spacing } from '@/ui/theme/theme';

type ProfileSectionProps = {
  title: string;
  icon: IconName;
  subtitle?: string;
  /** Can be pressed whether the section is open or not. */
  action?: ReactNode;
  /**
   * Read on the first render only: changing it later neither opens nor closes a section that is
   * already mounted.
   */
  defaultExpanded?: boolean;
  /**
   * Unmounted while the section is closed, so state that they keep themselves is lost then; what
   * must last has to live above the section.
   */
  children: ReactNode;
};

/** A part of the profile, which shows its fields once it is opened. */
export function ProfileSection({
  title,
  icon,
  subtitle,
  action,
  defaultExpanded = false,
  children,
}: ProfileSectionProps) {
  const [isOpen, setIsOpen] = useState(defaultExpanded);
  // Names what a press will do, not how things stand: a closed section reads "Expand …".
  const label = `${isOpen ? 'Collapse' : 'Expand'} ${title}`;
  const toggle = () => setIsOpen(!isOpen);
  return (
    <Card tone={isOpen ? 'default' : 'forest'} style={styles.card}>
      <View style={styles.header}>
        <DimmingPressable aria-label={label} aria-expanded={isOpen} onPress={toggle} style={styles.title}>
          <ItemRow lead={<IconTile icon={icon} />} title={title} subtitle={subtitle} />
        </DimmingPressable>
        {action}
        <IconButton
          icon={isOpen ? 'chevron-up' : 'chevron-down'}
          label={label}
          aria-expanded={isOpen}
          onPress={toggle}
        />
      </View>
      {isOpen && <View style={styles.body}>{children}</View>}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 0, padding: 0 },
  header: { flexDirection: 'row', alignItems: 'center', paddingRight: spacing.sm },
  title: { flex: 1, padding: spacing.lg },
  body: { gap: spacing.lg, paddingHorizontal: spacing.lg, paddingBottom: spacing.lg },
});
