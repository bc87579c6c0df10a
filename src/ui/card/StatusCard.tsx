import { StyleSheet, View } from 'react-native';

import { Icon, type IconName } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

import { Card } from './Card';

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
    <View style={[styles.tile, { backgroundColor: `${colors[color]}1A` }]}>
      <Icon name={icon} size={26} color={colors[color]} />
    </View>
    <View style={styles.texts}>
      <LabelText color={color}>{label}</LabelText>
      <Text look="cardTitle">{title}</Text>
      <Text look="cardText">{children}</Text>
    </View>
  </Card>
);

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: spacing.md, borderWidth: 1 },
  tile: { alignItems: 'center', justifyContent: 'center', width: 48, height: 48, borderRadius: radius.md },
  texts: { flex: 1, gap: spacing.xs },
});
