import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Card } from '@/ui/card/Card';
import { ProgressBar } from '@/ui/card/ProgressBar';
import { Icon, type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

type ProfileCompletionProps = {
  icon: IconName;
  eyebrow?: string;
  title: string;
  percent: number;
  /** What is still to come. */
  missing: string;
  /** The way there. */
  children: ReactNode;
};

/** How much of a public profile is there. */
export const ProfileCompletion = ({ icon, eyebrow, title, percent, missing, children }: ProfileCompletionProps) => (
  <Card style={styles.card}>
    <View style={styles.top}>
      <View style={styles.icon}>
        <Icon name={icon} size={22} color={colors.lime} />
      </View>
      <View style={styles.texts}>
        {eyebrow && <Text look="label">{eyebrow}</Text>}
        <Text look="cardTitle">{title}</Text>
      </View>
      <Text look="figure" color="lime">
        {percent}%
      </Text>
    </View>
    <ProgressBar percent={percent} />
    <Text look="cardText">{missing}</Text>
    {children}
  </Card>
);

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  top: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  icon: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 42,
    height: 42,
    borderRadius: radius.md,
    backgroundColor: colors.limeMuted,
  },
  texts: { flex: 1, gap: 2 },
});
