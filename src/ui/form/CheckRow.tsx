import { StyleSheet, View } from 'react-native';

import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

import { TickBox } from './TickBox';

type CheckRowProps = {
  title?: string;
  /** What is agreed to, or switched on. */
  children: string;
  checked: boolean;
  onChange: (checked: boolean) => void;
  disabled?: boolean;
  /** Where a screen reader needs fewer words, or others. */
  'aria-label'?: string;
};

/** A tick box with its words, which can be pressed as well. */
export const CheckRow = ({ title, children, checked, onChange, disabled, 'aria-label': label }: CheckRowProps) => (
  <DimmingPressable
    role="checkbox"
    aria-checked={checked}
    aria-label={label}
    disabled={disabled}
    hitSlop={10}
    onPress={() => onChange(!checked)}
    style={[styles.row, disabled && styles.disabled]}
  >
    <TickBox checked={checked} />
    <View style={styles.texts}>
      {title && <Text look="cardTitle">{title}</Text>}
      <Text look="cardText">{children}</Text>
    </View>
  </DimmingPressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.md },
  disabled: { opacity: 0.5 },
  // Its first line stands beside the box.
  texts: { flex: 1, gap: 2, paddingTop: 3 },
});
