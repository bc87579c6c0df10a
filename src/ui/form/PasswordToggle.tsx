import { Pressable, StyleSheet } from 'react-native';

import { Icon } from '@/ui/text/Icon';
import { colors } from '@/ui/theme/theme';

type PasswordToggleProps = { subject: string; isVisible: boolean; onPress: () => void };

export const PasswordToggle = ({ subject, isVisible, onPress }: PasswordToggleProps) => (
  <Pressable
    role="button"
    aria-label={`${isVisible ? 'Hide' : 'Show'} ${subject}`}
    hitSlop={6}
    onPress={onPress}
    style={styles.toggle}
  >
    <Icon name={isVisible ? 'eye-outline' : 'eye-off-outline'} size={20} color={colors.muted} />
  </Pressable>
);

const styles = StyleSheet.create({
  toggle: { alignItems: 'center', justifyContent: 'center', width: 34, height: 34 },
});
