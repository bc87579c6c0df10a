import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, type IconName } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

type FactProps = { icon: IconName; label: string; children: ReactNode; color?: 'lime' | 'warning' };

/** When, where or how much, below its name and beside its icon. */
export const Fact = ({ icon, label, children, color = 'lime' }: FactProps) => (
  <View style={styles.fact}>
    <Icon name={icon} size={20} color={colors[color]} />
    <View style={styles.texts}>
      <LabelText color="muted">{label}</LabelText>
      {typeof children === 'string' ? <Text look="value">{children}</Text> : children}
    </View>
  </View>
);

const styles = StyleSheet.create({
  fact: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, alignItems: 'flex-start', gap: spacing.xs },
});
