import { useFonts } from 'expo-font';
import { Stack } from 'expo-router';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';

import { faces } from '@/ui/faces';

export function GalleryLayout() {
  const [areLoaded] = useFonts(faces);
  if (!areLoaded) return null;
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <Stack screenOptions={{ headerShown: false }} />
    </SafeAreaProvider>
  );
}
