import { StyleSheet, View } from 'react-native';

import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

type SwitchRowProps = {
  title: string;
  /** What it means. */
  children: string;
  isOn: boolean;
  onChange: (isOn: boolean) => void;
  disabled?: boolean;
};

/** Something that is on or off. */
export const SwitchRow = ({ title, children, isOn, onChange, disabled }: SwitchRowProps) => (
  <DimmingPressable
    role="switch"
    aria-checked={isOn}
    disabled={disabled}
    onPress={() => onChange(!isOn)}
    style={[styles.row, disabled && styles.disabled]}
  >
    <View style={styles.texts}>
      <Text look="cardTitle">{title}</Text>
      <Text look="caption">{children}</Text>
    </View>
    <Icon
      name={isOn ? 'toggle-switch' : 'toggle-switch-off-outline'}
      size={40}
      color={isOn ? colors.lime : colors.muted}
    />
  </DimmingPressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 44 },
  disabled: { opacity: 0.7 },
  texts: { flex: 1, gap: 2 },
});
