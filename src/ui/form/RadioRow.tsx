import { StyleSheet, View } from 'react-native';

import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { Icon, type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

type RadioRowProps = {
  icon?: IconName;
  title?: string;
  children: string;
  checked: boolean;
  onChoose: () => void;
  disabled?: boolean;
};

/** One of several choices that take a sentence each. They stand in a view with the role "radiogroup". */
export const RadioRow = ({ icon, title, children, checked, onChoose, disabled }: RadioRowProps) => (
  <DimmingPressable
    role="radio"
    aria-checked={checked}
    disabled={disabled}
    onPress={onChoose}
    style={[styles.row, checked && styles.checked]}
  >
    <Icon
      name={checked ? 'radiobox-marked' : 'radiobox-blank'}
      size={20}
      color={checked ? colors.lime : colors.muted}
    />
    {icon && <Icon name={icon} size={22} color={checked ? colors.lime : colors.muted} />}
    <View style={styles.texts}>
      {title && <Text look="cardTitle">{title}</Text>}
      <Text look="cardText">{children}</Text>
    </View>
  </DimmingPressable>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 52,
    padding: spacing.md,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.sm,
  },
  checked: { borderColor: colors.lime, backgroundColor: '#4EFF1214' },
  texts: { flex: 1, gap: 2 },
});
