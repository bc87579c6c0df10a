import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { APP_VARIANT, IS_PARTNER_APP } from '@/core/config';
import { useAction } from '@/core/data/useAction';
import { useFields } from '@/core/data/useFields';
import { parseEmailOrIndianMobile } from '@/core/domain/contacts';
import { openRoute } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useSessionChange } from '@/core/navigation/useSessionChange';
import { useAuth } from '@/core/session/AuthProvider';
import { openAcademy } from '@/core/session/openAcademy';
import { showAlert } from '@/platform/alertDialog';
import { Button } from '@/ui/button/Button';
import { SupportLink } from '@/ui/button/SupportLink';
import { TextLink } from '@/ui/button/TextLink';
import { FormCard } from '@/ui/form/FormCard';
import { FormError } from '@/ui/form/FormError';
import { FormField } from '@/ui/form/FormField';
import { FormFrame } from '@/ui/form/FormFrame';
import { FormHeading } from '@/ui/form/FormHeading';
import { PasswordField } from '@/ui/form/PasswordField';
import { spacing } from '@/ui/theme/theme';

import { routeAfterSignIn } from './routeAfterSignIn';

export function SignInScreen() {
  const router = useRouter();
  const { signIn } = useAuth();
  const changeSession = useSessionChange();
  const interrupted = useRouteParams('/sign-in');
  const { fields, values } = useFields({ identifier: '', password: '' });

  const check = () => {
    const { identifier, password } = values();
    return !identifier.trim() || password.length < 8
      ? 'Enter your email or Indian mobile number and an 8 character password.'
      : parseEmailOrIndianMobile(identifier).error;
  };

  const enter = () =>
    changeSession(async () => {
      const { identifier, password } = values();
      const { email, phone } = parseEmailOrIndianMobile(identifier).payload!;
      const session = await signIn(email ?? phone, password);
      return routeAfterSignIn(session, interrupted, { edition: APP_VARIANT, openAcademy, tell: showAlert });
    });
  const entry = useAction(enter, {
    check,
    failure: 'Unable to sign in. Please try again.',
    failsQuietly: true,
  });

  const openPasswordReset = () =>
    openRoute(router, { pathname: '/forgot-password', params: { identifier: values().identifier.trim() || null } });

  return (
    <FormFrame>
      <FormHeading logoSize={86} title="WELCOME BACK">
        {IS_PARTNER_APP ? 'Log in to manage your academy operations.' : 'Log in to access your dashboard and bookings.'}
      </FormHeading>

      <FormCard onSubmit={entry.run}>
        <FormField
          label="Email or mobile"
          icon="email-outline"
          placeholder="me@example.com or +91 98765 43210"
          autoCapitalize="none"
          autoComplete="username"
          keyboardType="email-address"
          field={fields.identifier}
        />
        <PasswordField
          autoComplete="current-password"
          labelSlot={<TextLink onPress={openPasswordReset}>Forgot Password?</TextLink>}
          field={fields.password}
        />
        <FormError>{entry.error}</FormError>
        <Button icon="arrow-right" loading={entry.isRunning} loadingLabel="LOGGING IN..." onPress={entry.run}>
          LOGIN
        </Button>
      </FormCard>

      <TextLink lead="Do not have an account?" href="/register">
        Sign up
      </TextLink>
      {IS_PARTNER_APP && (
        <View style={styles.entries}>
          <Button tone="ghost" href={{ pathname: '/register', params: { role: 'coach' } }}>
            Create coach account
          </Button>
          <Button tone="ghost" href="/staff-activate">
            Activate staff invite
          </Button>
        </View>
      )}
      <SupportLink subject="Kevrando sign-in support">Can’t sign in? Email support</SupportLink>
    </FormFrame>
  );
}

const styles = StyleSheet.create({ entries: { gap: spacing.md } });
