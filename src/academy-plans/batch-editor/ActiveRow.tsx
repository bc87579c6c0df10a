import { StyleSheet, View } from 'react-native';

import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

export const ActiveRow = ({ isActive, onChange }: { isActive: boolean; onChange: (isActive: boolean) => void }) => (
  <DimmingPressable role="switch" aria-checked={isActive} onPress={() => onChange(!isActive)} style={styles.row}>
    <View style={styles.texts}>
      <Text look="cardTitle">Batch is active</Text>
      <Text look="caption">Inactive batches remain in attendance history.</Text>
    </View>
    <Icon
      name={isActive ? 'toggle-switch' : 'toggle-switch-off-outline'}
      size={40}
      color={isActive ? colors.lime : colors.muted}
    />
  </DimmingPressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 44 },
  texts: { flex: 1, gap: 2 },
});
