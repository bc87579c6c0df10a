import { StyleSheet, View } from 'react-native';

import { Icon, type IconName } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { Card } from './Card';

type Figure = {
  label: string;
  /** None while nobody knows. */
  value: number | string | undefined;
  color?: keyof typeof colors;
  icon?: IconName;
};

/** A few sums side by side. More than four take several lines. */
export function Figures({ figures }: { figures: Figure[] }) {
  const perLine = Math.ceil(figures.length / Math.ceil(figures.length / 4));
  const lines = figures.flatMap((_, index) => (index % perLine === 0 ? [figures.slice(index, index + perLine)] : []));
  return (
    <Card style={styles.card}>
      {lines.map((line) => (
        <View key={line[0]!.label} style={styles.line}>
          {line.map(({ label, value = '–', color = 'text', icon }, index) => (
            <View key={label} style={[styles.figure, index > 0 && styles.divided]}>
              <View style={styles.value}>
                {icon && <Icon name={icon} size={20} color={colors[color]} />}
                <Text look="figure" color={color}>
                  {value}
                </Text>
              </View>
              <LabelText color="muted" style={styles.label}>
                {label}
              </LabelText>
            </View>
          ))}
        </View>
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md, paddingHorizontal: 0, paddingVertical: spacing.md },
  line: { flexDirection: 'row' },
  figure: { flex: 1, gap: 2, alignItems: 'center', paddingHorizontal: spacing.xs },
  divided: { borderLeftWidth: StyleSheet.hairlineWidth, borderLeftColor: colors.border },
  value: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  label: { textAlign: 'center', letterSpacing: 0.6 },
});
