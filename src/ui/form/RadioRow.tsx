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
  /** Of the row while it is chosen. */
  tone?: 'lime' | 'warning';
};

/** One of several choices that take a sentence each. They stand in a view with the role "radiogroup". */
export const RadioRow = ({ icon, title, children, checked, onChoose, disabled, tone = 'lime' }: RadioRowProps) => (
  <DimmingPressable
    role="radio"
    aria-checked={checked}
    disabled={disabled}
    onPress={onChoose}
    style={[styles.row, checked && { borderColor: colors[tone], backgroundColor: `${colors[tone]}14` }]}
  >
    <Icon
      name={checked ? 'radiobox-marked' : 'radiobox-blank'}
      size={20}
      color={checked ? colors[tone] : colors.muted}
    />
    {icon && <Icon name={icon} size={22} color={checked ? colors[tone] : colors.muted} />}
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
  texts: { flex: 1, gap: 2 },
});
