import { useFocusEffect, useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { startRoute } from '@/core/navigation/access';
import { Text } from '@/ui/Text';
import { colors, fonts } from '@/ui/theme';

/**
 * Leads to the user's start route: from the opening of the app, from an unknown address, and when the session has closed
 * every other screen.
 */
export function SplashScreen() {
  const router = useRouter();

  useFocusEffect(() => {
    // Whoever closed the other screens, a sign-in for one, may be about to open the next.
    const departure = setTimeout(() => router.dismissTo(startRoute()));
    return () => clearTimeout(departure);
  });

  return (
    <View style={styles.screen}>
      <Text style={styles.brand}>KEVRANDO</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.background },
  brand: { color: colors.text, fontFamily: fonts.display, fontSize: 42, lineHeight: 48, letterSpacing: 4.5 },
});
