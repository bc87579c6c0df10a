import { type ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { Card } from '@/ui/card/Card';
import { IconTile } from '@/ui/card/IconTile';
import { ItemRow } from '@/ui/card/ItemRow';
import { ProgressBar } from '@/ui/card/ProgressBar';
import { type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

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
    <ItemRow lead={<IconTile tinted icon={icon} />} label={eyebrow} title={title}>
      <Text look="figure" color="lime">
        {percent}%
      </Text>
    </ItemRow>
    <ProgressBar percent={percent} />
    <Text look="cardText">{missing}</Text>
    {children}
  </Card>
);

const styles = StyleSheet.create({
  card: { gap: spacing.md },
});
