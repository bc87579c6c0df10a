import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { Picture, type PictureSource } from '@/ui/picture/Picture';
import { colors, screen, spacing } from '@/ui/theme/theme';

type HeroBackgroundProps = {
  source: PictureSource;
  /** Of the picture. */
  opacity?: number;
  children: ReactNode;
};

/** A picture over the whole screen, dark enough towards the foot that texts and buttons stand out. */
export function HeroBackground({ source, opacity = 1, children }: HeroBackgroundProps) {
  return (
    <View style={styles.background}>
      <Picture source={source} style={[StyleSheet.absoluteFill, { opacity }]} />
      <LinearGradient colors={shades} locations={[0, 0.2, 0.42, 0.68, 1]} style={StyleSheet.absoluteFill} />
      <SafeAreaView style={styles.frame}>
        <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.content}>
          {children}
        </ScrollView>
      </SafeAreaView>
    </View>
  );
}

const shades = ['#030604D9', '#03060459', '#03060480', '#030604D9', '#030604F2'] as const;

const styles = StyleSheet.create({
  background: { flex: 1, backgroundColor: colors.background },
  frame: { flex: 1 },
  content: {
    flexGrow: 1,
    width: '100%',
    maxWidth: screen.maxWidth,
    alignSelf: 'center',
    paddingHorizontal: spacing.xxl,
    paddingVertical: spacing.xl,
  },
});
