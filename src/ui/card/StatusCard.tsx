import { StyleSheet, View } from 'react-native';

import { type IconName } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { Card } from './Card';
import { IconTile } from './IconTile';

type StatusCardProps = {
  icon: IconName;
  color?: 'lime' | 'warning' | 'danger' | 'muted';
  /** In small letters above the title. */
  label: string;
  title: string;
  children: string;
};

/** How the one thing stands that a screen is about. */
export const StatusCard = ({ icon, color = 'lime', label, title, children }: StatusCardProps) => (
  <Card style={[styles.card, { borderColor: colors[color] }]}>
    <IconTile tinted icon={icon} color={color} />
    <View style={styles.texts}>
      <LabelText color={color}>{label}</LabelText>
      <Text look="cardTitle">{title}</Text>
      <Text look="cardText">{children}</Text>
    </View>
  </Card>
);

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: spacing.md, borderWidth: 1 },
  texts: { flex: 1, gap: spacing.xs },
});
