import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { HeadingText } from '@/ui/text/HeadingText';
import { Icon, type IconName } from '@/ui/text/Icon';
import { colors, spacing } from '@/ui/theme/theme';

import { Card } from './Card';

type SectionCardProps = {
  icon: IconName;
  title: string;
  /** At the end of the heading: what can be done about all of it. */
  action?: ReactNode;
  children: ReactNode;
};

/** A card with a heading of its own. */
export const SectionCard = ({ icon, title, action, children }: SectionCardProps) => (
  <Card style={styles.card}>
    <View style={styles.header}>
      <Icon name={icon} size={20} color={colors.lime} />
      <HeadingText look="sectionTitle" style={styles.title}>
        {title}
      </HeadingText>
      {action}
    </View>
    {children}
  </Card>
);

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  header: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  title: { flex: 1 },
});
