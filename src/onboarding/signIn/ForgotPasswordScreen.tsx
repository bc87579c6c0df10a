import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { authApi } from '@/core/api/authApi';
import { isUncertain } from '@/core/api/isUncertain';
import { useAction } from '@/core/data/useAction';
import { useFields } from '@/core/data/useFields';
import { useLinked } from '@/core/data/useLinked';
import { useLoad } from '@/core/data/useLoad';
import { normalizeEmail } from '@/core/domain/contacts';
import { newPasswordComplaint } from '@/core/domain/newPassword';
import { navigateBack, popToRoute } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { Button } from '@/ui/button/Button';
import { SupportLink } from '@/ui/button/SupportLink';
import { EmailField } from '@/ui/form/contactFields';
import { FormCard } from '@/ui/form/FormCard';
import { FormError } from '@/ui/form/FormError';
import { FormField } from '@/ui/form/FormField';
import { FormFrame } from '@/ui/form/FormFrame';
import { FormHeading } from '@/ui/form/FormHeading';
import { Notice } from '@/ui/form/Notice';
import { PasswordField } from '@/ui/form/PasswordField';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { BodyText } from '@/ui/text/BodyText';
import { Icon } from '@/ui/text/Icon';
import { colors, radius } from '@/ui/theme/theme';

import { LoginLink } from './LoginLink';
import { useSignInRoute } from './useSignInRoute';

const guidance = {
  request: 'Enter your registered email address.',
  reset: 'Open the secure link we sent, or paste its reset token below.',
  complete: 'Your password has been updated.',
  unanswered: 'Your password may have been updated already.',
};

/** Opened from the app, or by the link that was mailed, which carries a token. */
export function ForgotPasswordScreen() {
  const { params, key, putAside } = useLinked(useRouteParams('/forgot-password'), ({ token }) => token);
  const { identifier = '', token = '' } = params;
  return <PasswordReset key={key} linkToken={token} identifier={identifier} onOther={putAside} />;
}

type PasswordResetProps = { linkToken: string; identifier: string; onOther: () => void };

function PasswordReset({ linkToken, identifier, onOther }: PasswordResetProps) {
  const router = useRouter();
  const { from } = useRouteParams('/forgot-password');
  const signIn = useSignInRoute();
  const { session } = useAuth();
  const [step, setStep] = useState<keyof typeof guidance>(linkToken ? 'reset' : 'request');
  const { fields, values, change } = useFields({
    email: identifier,
    token: linkToken,
    password: '',
    confirmation: '',
  });
  const [notice, setNotice] = useState(linkToken && 'Reset link opened. Create a new password below.');
  const [isUntouched, setIsUntouched] = useState(true);
  const linkError = useLinkError(linkToken);
  /** The token of a try that got no answer. */
  const [unanswered, setUnanswered] = useState('');

  const send = async () => {
    if (step === 'request') {
      const { message, dev_reset_token } = await authApi.requestPasswordReset(normalizeEmail(values().email) ?? '');
      if (dev_reset_token) change({ token: dev_reset_token });
      setNotice(dev_reset_token ? 'Reset token generated for local development.' : message);
      setStep('reset');
    } else {
      const { password, ...entered } = values();
      const token = entered.token.trim();
      try {
        await authApi.confirmPasswordReset(token, password);
      } catch (failure) {
        if (isUncertain(failure)) setUnanswered(token);
        // A token counts once, and the first try may have arrived. If it is still good, something else is wrong.
        if (isUncertain(failure) || unanswered !== token || (await isUnused(token))) throw failure;
        setNotice('An earlier try got no answer. Log in with the new password, or ask for another link if that fails.');
        setStep('unanswered');
        return;
      }
      // If it was the password of who is signed in here, that has ended as well: the next request tells.
      if (session) void authApi.me(session.accessToken).catch(() => undefined);
      setNotice('Password updated successfully. Please log in with your new password.');
      setStep('complete');
    }
  };
  const sending = useAction(send, {
    check: () => passwordResetComplaint(step, values()),
    failure: step === 'request' ? 'Unable to start password reset.' : 'Unable to update password.',
    failsQuietly: true,
  });
  const press = () => {
    setNotice('');
    setIsUntouched(false);
    void sending.run();
  };

  const error = <FormError>{sending.error ?? (isUntouched ? linkError : undefined)}</FormError>;

  return (
    <FormFrame header={<ScreenHeader title="RESET PASSWORD" onBack={() => navigateBack(router, from, '/sign-in')} />}>
      <FormHeading logoSize={76}>{guidance[step]}</FormHeading>

      {step === 'request' && (
        <FormCard onSubmit={press}>
          <EmailField required={false} field={fields.email} />
          {error}
          <Button icon="arrow-right" loading={sending.isRunning} loadingLabel="SENDING..." onPress={press}>
            SEND RESET INSTRUCTIONS
          </Button>
        </FormCard>
      )}

      {step === 'reset' && (
        <FormCard onSubmit={press}>
          {notice ? <Notice>{notice}</Notice> : null}
          <FormField
            lines={2}
            label="Reset token"
            icon="key-outline"
            placeholder="Reset token from your secure link"
            autoCapitalize="none"
            autoCorrect={false}
            field={fields.token}
          />
          <PasswordField label="New password" subject="New password" field={fields.password} />
          <PasswordField label="Confirm password" subject="Confirm password" field={fields.confirmation} />
          {error}
          <Button icon="check" loading={sending.isRunning} loadingLabel="UPDATING..." onPress={press}>
            UPDATE PASSWORD
          </Button>
          <Button
            tone="ghost"
            onPress={() => {
              onOther();
              setStep('request');
            }}
          >
            Use another account
          </Button>
        </FormCard>
      )}

      {step === 'complete' || step === 'unanswered' ? (
        <FormCard>
          <View style={styles.tile}>
            <Icon name={step === 'complete' ? 'check' : 'help'} size={34} color={colors.black} />
          </View>
          {notice ? <BodyText style={styles.outcome}>{notice}</BodyText> : null}
          <Button icon="login" aria-label="Back to login" onPress={() => popToRoute(router, signIn)}>
            BACK TO LOGIN
          </Button>
        </FormCard>
      ) : (
        // Who is signed in has come from the account settings, and goes back there.
        !session && <LoginLink lead="Remembered it?">Login</LoginLink>
      )}
      <SupportLink subject="Kevrando password recovery support">Still need help? Email support</SupportLink>
    </FormFrame>
  );
}

const isUnused = (token: string) =>
  authApi.verifyPasswordReset(token).then(
    ({ valid }) => valid,
    () => false,
  );

/** What is wrong with the token of a mailed link. The backend decides in the end, whatever this says. */
function useLinkError(token: string) {
  const link = useLoad(authApi.verifyPasswordReset, token && [token]);
  if (link.error !== undefined) return 'Unable to validate this reset link. Check your connection and try again.';
  if (link.data && !link.data.valid) return 'This reset link is invalid, expired, or has already been used.';
  return undefined;
}

type PasswordResetForm = { email: string; token: string; password: string; confirmation: string };

function passwordResetComplaint(
  step: keyof typeof guidance,
  { email, token, password, confirmation }: PasswordResetForm,
) {
  if (step === 'request') return normalizeEmail(email) ? undefined : 'Enter a valid email address.';
  if (!token.trim()) return 'Enter the reset token sent to your email.';
  return newPasswordComplaint(password, confirmation);
}

const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    alignSelf: 'center',
    justifyContent: 'center',
    width: 64,
    height: 64,
    borderRadius: radius.md,
    backgroundColor: colors.lime,
  },
  outcome: { textAlign: 'center' },
});
