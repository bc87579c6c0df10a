import { Pressable, StyleSheet } from 'react-native';

import { Icon } from '@/ui/text/Icon';
import { colors } from '@/ui/theme/theme';

type CheckboxProps = { label: string; checked: boolean; onPress: () => void };

export const Checkbox = ({ label, checked, onPress }: CheckboxProps) => (
  <Pressable
    role="checkbox"
    aria-checked={checked}
    aria-label={label}
    hitSlop={6}
    onPress={onPress}
    style={[styles.box, checked && styles.checked]}
  >
    {checked && <Icon name="check" size={18} color={colors.black} />}
  </Pressable>
);

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 24,
    height: 24,
    borderWidth: 1.5,
    borderColor: colors.muted,
    borderRadius: 6,
  },
  checked: { borderColor: colors.lime, backgroundColor: colors.lime },
});
