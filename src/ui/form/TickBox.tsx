import { StyleSheet, View } from 'react-native';

import { Icon } from '@/ui/text/Icon';
import { colors } from '@/ui/theme/theme';

/** Part of a row that is pressed as a whole. */
export const TickBox = ({ checked }: { checked: boolean }) => (
  <View style={[styles.box, checked && styles.checked]}>
    {checked && <Icon name="check" size={18} color={colors.black} />}
  </View>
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
