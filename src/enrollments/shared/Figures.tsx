import { StyleSheet, View } from 'react-native';

import { Card } from '@/ui/card/Card';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

type Figure = { label: string; value: number | string; accent?: boolean };

/** A few sums side by side. */
export const Figures = ({ figures }: { figures: Figure[] }) => (
  <Card style={styles.row}>
    {figures.map(({ label, value, accent }, index) => (
      <View key={label} style={[styles.figure, index > 0 && styles.divided]}>
        <Text look="figure" color={accent ? 'lime' : 'text'}>
          {value}
        </Text>
        <LabelText color="muted" style={styles.label}>
          {label}
        </LabelText>
      </View>
    ))}
  </Card>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 0, paddingHorizontal: 0, paddingVertical: spacing.md },
  figure: { flex: 1, gap: 2, alignItems: 'center', paddingHorizontal: spacing.xs },
  divided: { borderLeftWidth: StyleSheet.hairlineWidth, borderLeftColor: colors.border },
  label: { textAlign: 'center', letterSpacing: 0.6 },
});
