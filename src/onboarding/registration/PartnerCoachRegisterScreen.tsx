import { useRouter } from 'expo-router';

import { useAction } from '@/core/data/useAction';
import { useFields } from '@/core/data/useFields';
import { replaceRoute } from '@/core/navigation/routeHelpers';
import { useAuth } from '@/core/session/AuthProvider';
import { LoginLink } from '@/onboarding/signIn/LoginLink';
import { SubmitButton } from '@/ui/button/SubmitButton';
import { EmailField, NameField, PhoneField } from '@/ui/form/contactFields';
import { FormCard } from '@/ui/form/FormCard';
import { FormError } from '@/ui/form/FormError';
import { FormFrame } from '@/ui/form/FormFrame';
import { FormHeading } from '@/ui/form/FormHeading';
import { Hint } from '@/ui/form/Hint';
import { NewPasswordFields } from '@/ui/form/NewPasswordFields';
import { HeadingText } from '@/ui/text/HeadingText';

import { newLogin } from './newLogin';
import { partnerLoginComplaint } from './partnerLoginComplaint';

const empty = { fullName: '', email: '', phone: '', password: '', confirmation: '', hasConsented: false };

export function PartnerCoachRegisterScreen() {
  const router = useRouter();
  const { registerAndSignIn } = useAuth();
  const { fields, values } = useFields(empty);

  const register = async () => {
    await registerAndSignIn(newLogin(values(), 'coach'));
    replaceRoute(router, '/(coach)/profile');
  };
  const registration = useAction(register, {
    check: () => partnerLoginComplaint('coach', values()),
    failure: 'Unable to create coach account. Please try again.',
  });

  return (
    <FormFrame>
      <FormHeading logoSize={68} eyebrow="Partner account" title="CREATE COACH ACCOUNT">
        Create your Kevrando Partner login. Academies can search and add you to their roster after your account is
        ready.
      </FormHeading>

      <FormCard>
        <HeadingText>Coach profile</HeadingText>
        <NameField icon="whistle-outline" placeholder="Enter coach name" field={fields.fullName} />
        <EmailField field={fields.email} />
        <PhoneField field={fields.phone} />
        <NewPasswordFields fields={fields} />
        <Hint>You will not get academy access until an academy owner or admin adds you to their staff roster.</Hint>
        <FormError>{registration.error}</FormError>
        <SubmitButton
          label="CREATE COACH ACCOUNT"
          busyLabel="CREATING..."
          isBusy={registration.isRunning}
          onPress={registration.run}
        />
      </FormCard>

      <LoginLink />
    </FormFrame>
  );
}
