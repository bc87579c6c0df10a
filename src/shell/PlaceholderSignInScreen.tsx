import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { useAction } from '@/core/data/useAction';
import { startRoute } from '@/core/navigation/access';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { useAuth } from '@/core/session/AuthProvider';
import { AppScreen } from '@/ui/AppScreen';
import { Button } from '@/ui/Button';
import { ScreenHeader } from '@/ui/ScreenHeader';
import { Text } from '@/ui/Text';
import { TextInput } from '@/ui/TextInput';
import { colors, fonts, radius, spacing } from '@/ui/theme';

/** The way in until the real sign-in screen comes. */
export function PlaceholderSignInScreen() {
  const router = useRouter();
  const { signIn } = useAuth();
  const [identifier, setIdentifier] = useState('');
  const [password, setPassword] = useState('');

  const enter = async () => {
    await signIn(identifier, password);
    router.replace(startRoute());
  };
  const entry = useAction(enter, { failure: 'Unable to sign in.' });

  return (
    <AppScreen>
      <ScreenHeader embedded title="SIGN IN" onBack={() => navigateBack(router, undefined, '/welcome')} />
      <TextInput
        style={styles.field}
        accessibilityLabel="Email or phone"
        placeholder="Email or phone"
        placeholderTextColor={colors.mutedDark}
        autoCapitalize="none"
        autoComplete="username"
        value={identifier}
        onChangeText={setIdentifier}
      />
      <TextInput
        style={styles.field}
        accessibilityLabel="Password"
        placeholder="Password"
        placeholderTextColor={colors.mutedDark}
        autoComplete="current-password"
        secureTextEntry
        value={password}
        onChangeText={setPassword}
        onSubmitEditing={entry.run}
      />
      {entry.error && (
        <Text role="alert" style={styles.error}>
          {entry.error}
        </Text>
      )}
      <Button onPress={entry.run} loading={entry.isRunning}>
        Sign in
      </Button>
    </AppScreen>
  );
}

const styles = StyleSheet.create({
  field: {
    minHeight: 52,
    paddingHorizontal: spacing.lg,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
    borderRadius: radius.sm,
    backgroundColor: colors.backgroundRaised,
    color: colors.text,
    fontFamily: fonts.body,
    fontSize: 15,
  },
  error: { color: colors.danger, fontFamily: fonts.body, fontSize: 14, lineHeight: 20 },
});
