import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Picture, type PictureSource } from '@/ui/picture/Picture';
import { colors, radius, spacing } from '@/ui/theme/theme';

/** What a screen is about, over a picture of it. */
export const HeroCard = ({ picture, children }: { picture: PictureSource; children: ReactNode }) => (
  <View style={styles.hero}>
    <Picture source={picture} />
    <LinearGradient colors={['#03060433', '#030604E6']} style={StyleSheet.absoluteFill} />
    {children}
  </View>
);

const styles = StyleSheet.create({
  hero: {
    alignItems: 'flex-start',
    justifyContent: 'flex-end',
    gap: spacing.sm,
    minHeight: 250,
    padding: spacing.lg,
    borderRadius: radius.lg,
    backgroundColor: colors.card,
    overflow: 'hidden',
  },
});
