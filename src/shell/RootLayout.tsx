import { QueryClientProvider } from '@tanstack/react-query';
import { useFonts } from 'expo-font';
import { DarkTheme, ThemeProvider } from 'expo-router';
import { StatusBar } from 'expo-status-bar';
import { type ReactNode } from 'react';
import { KeyboardAvoidingView, StyleSheet } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider, useSafeAreaInsets } from 'react-native-safe-area-context';

import { queryClient } from '@/core/data/queryClient';
import { AuthProvider } from '@/core/session/AuthProvider';
import { PushNotificationManager } from '@/notifications/PushNotificationManager';
import { listenForKeyPresses } from '@/platform/keyPresses';
import { holdSplash } from '@/platform/splash';
import { faces } from '@/ui/theme/faces';
import { colors } from '@/ui/theme/theme';

import { RootNavigator } from './RootNavigator';

/** What shows behind the screens, and between them while they slide. */
const theme = { ...DarkTheme, colors: { ...DarkTheme.colors, background: colors.background } };

holdSplash();
listenForKeyPresses();

export function RootLayout() {
  const [areLoaded, failure] = useFonts(faces);
  // Without its own faces the app is readable in the system's.
  if (!areLoaded && !failure) return null;
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <QueryClientProvider client={queryClient}>
        <AuthProvider>
          <PushNotificationManager />
          <StatusBar style="light" />
          <ThemeProvider value={theme}>
            <AboveKeyboard>
              <RootNavigator />
            </AboveKeyboard>
          </ThemeProvider>
        </AuthProvider>
      </QueryClientProvider>
    </SafeAreaProvider>
  );
}

/** Android lets the keyboard lie over an app that reaches to the screen's edges. */
function AboveKeyboard({ children }: { children: ReactNode }) {
  // The screens stay clear of the phone's own bar by themselves, also when the keyboard covers it.
  const { bottom } = useSafeAreaInsets();
  return (
    <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={-bottom} style={styles.app}>
      {children}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ app: { flex: 1, backgroundColor: colors.background } });
