import { StyleSheet, View } from 'react-native';

import { colors } from '@/ui/theme/theme';

/** How much of something is done. The percentage stands beside it in words. */
export const ProgressBar = ({ percent }: { percent: number }) => (
  <View style={styles.track}>
    <View style={[styles.bar, { width: `${percent}%` }]} />
  </View>
);

const styles = StyleSheet.create({
  track: { height: 6, borderRadius: 3, backgroundColor: colors.surfaceMuted, overflow: 'hidden' },
  bar: { height: 6, borderRadius: 3, backgroundColor: colors.lime },
});
