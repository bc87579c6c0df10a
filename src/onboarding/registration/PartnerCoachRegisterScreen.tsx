import { useRouter } from 'expo-router';

import { useAction } from '@/core/data/useAction';
import { useFields } from '@/core/data/useFields';
import { useAuth } from '@/core/session/AuthProvider';
import { EmailField, NameField, PhoneField } from '@/onboarding/forms/contactFields';
import { FormCard } from '@/onboarding/forms/FormCard';
import { FormFrame } from '@/onboarding/forms/FormFrame';
import { FormHeading } from '@/onboarding/forms/FormHeading';
import { Hint } from '@/onboarding/forms/Hint';
import { LoginLink } from '@/onboarding/forms/LoginLink';
import { NewPasswordFields } from '@/onboarding/forms/NewPasswordFields';
import { SubmitButton } from '@/onboarding/forms/SubmitButton';
import { FormError } from '@/ui/FormError';
import { HeadingText } from '@/ui/HeadingText';

import { newLogin } from './newLogin';
import { partnerLoginComplaint } from './partnerLoginComplaint';

const empty = { fullName: '', email: '', phone: '', password: '', confirmation: '', hasConsented: false };

export function PartnerCoachRegisterScreen() {
  const router = useRouter();
  const { registerAndSignIn } = useAuth();
  const fields = useFields(empty);
  const { values, field } = fields;

  const register = async () => {
    await registerAndSignIn(newLogin(values, 'coach'));
    router.replace('/(coach)/profile');
  };
  const registration = useAction(register, {
    check: () => partnerLoginComplaint('coach', values),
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
        <NameField icon="whistle-outline" placeholder="Enter coach name" {...field('fullName')} />
        <EmailField {...field('email')} />
        <PhoneField {...field('phone')} />
        <NewPasswordFields {...fields} />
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
