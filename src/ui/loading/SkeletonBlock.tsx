import { LinearGradient } from 'expo-linear-gradient';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { type Loop } from '@/ui/theme/loop';
import { LoopingView } from '@/ui/theme/LoopingView';
import { colors, radius, screen } from '@/ui/theme/theme';

const shimmer: Loop = {
  transform: 'translateX',
  range: [-220, screen.maxWidth + 220],
  rest: 0.45,
  duration: 1150,
  easing: 'ease-in-out',
};

const light = ['rgba(255,255,255,0)', 'rgba(255,255,255,0.10)', 'rgba(255,255,255,0)'] as const;

/** Blocks that appear together shimmer in step. */
export function SkeletonBlock({ style }: { style: StyleProp<ViewStyle> }) {
  return (
    <View style={[styles.block, style]}>
      <LoopingView loop={shimmer} style={styles.band}>
        <LinearGradient start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} colors={light} style={StyleSheet.absoluteFill} />
      </LoopingView>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { borderRadius: radius.sm, backgroundColor: colors.surfaceMuted, overflow: 'hidden' },
  band: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 190 },
});
