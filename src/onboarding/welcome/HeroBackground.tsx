import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode } from 'react';
import { ImageBackground, type ImageSourcePropType, ScrollView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { colors, screen, spacing } from '@/ui/theme/theme';

type HeroBackgroundProps = {
  source: ImageSourcePropType;
  /** Of the picture. */
  opacity?: number;
  children: ReactNode;
};

/** A picture over the whole screen, dark enough towards the foot that texts and buttons stand out. */
export function HeroBackground({ source, opacity = 1, children }: HeroBackgroundProps) {
  return (
    <ImageBackground source={source} style={styles.background} imageStyle={[styles.picture, { opacity }]}>
      <LinearGradient colors={shades} locations={[0, 0.2, 0.42, 0.68, 1]} style={StyleSheet.absoluteFill} />
      <SafeAreaView style={styles.frame}>
        <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.content}>
          {children}
        </ScrollView>
      </SafeAreaView>
    </ImageBackground>
  );
}

const shades = ['#030604D9', '#03060459', '#03060480', '#030604D9', '#030604F2'] as const;

const styles = StyleSheet.create({
  background: { flex: 1, backgroundColor: colors.background },
  picture: { width: 'auto', height: 'auto' },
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
