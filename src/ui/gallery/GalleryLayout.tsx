/*
 * Renders nothing until the fonts in `faces` are loaded, then puts the router's screens, without
 * their own headers, into a centred column at most 390 wide, inside the provider that safe area
 * insets come from.
 */
import { useFonts } from 'expo-font';
import { Stack } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';

import { faces } from '@/ui/theme/faces';

export function GalleryLayout() {
  const [areLoaded] = useFonts(faces);
  if (!areLoaded) return null;
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <View style={styles.phone}>
        <Stack screenOptions={{ headerShown: false }} />
      </View>
    </SafeAreaProvider>
  );
}

/** The width of a phone, in wide windows too. */
const styles = StyleSheet.create({ phone: { flex: 1, width: '100%', maxWidth: 390, alignSelf: 'center' } });
