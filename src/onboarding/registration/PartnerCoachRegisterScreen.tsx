import { useAction } from '@/core/data/useAction';
import { useFields } from '@/core/data/useFields';
import { useAuth } from '@/core/session/AuthProvider';
import { LoginLink } from '@/onboarding/signIn/LoginLink';
import { Button } from '@/ui/button/Button';
import { EmailField, NameField, PhoneField } from '@/ui/form/contactFields';
import { FormCard } from '@/ui/form/FormCard';
import { FormError } from '@/ui/form/FormError';
import { FormFrame } from '@/ui/form/FormFrame';
import { FormHeading } from '@/ui/form/FormHeading';
import { NewPasswordFields } from '@/ui/form/NewPasswordFields';
import { HeadingText } from '@/ui/text/HeadingText';
import { Text } from '@/ui/text/Text';

import { newLogin } from './newLogin';
import { partnerLoginComplaint } from './partnerLoginComplaint';

const empty = { fullName: '', email: '', phone: '', password: '', confirmation: '', hasConsented: false };

export function PartnerCoachRegisterScreen() {
  const { registerOrGoOn } = useAuth();
  const { fields, values } = useFields(empty);

  // Once the coach is signed in, this route leads on by itself.
  const registration = useAction(() => registerOrGoOn(newLogin(values(), 'coach')), {
    check: () => partnerLoginComplaint('coach', values()),
    failure: 'Unable to create coach account. Please try again.',
  });

  return (
    <FormFrame>
      <FormHeading logoSize={68} eyebrow="Partner account" title="CREATE COACH ACCOUNT">
        Create your Kevrando Partner login. Academies can search and add you to their roster after your account is
        ready.
      </FormHeading>

      <FormCard onSubmit={registration.run}>
        <HeadingText>Coach profile</HeadingText>
        <NameField icon="whistle-outline" placeholder="Enter coach name" field={fields.fullName} />
        <EmailField field={fields.email} />
        <PhoneField field={fields.phone} />
        <NewPasswordFields fields={fields} />
        <Text look="caption">
          You will not get academy access until an academy owner or admin adds you to their staff roster.
        </Text>
        <FormError>{registration.error}</FormError>
        <Button
          icon="arrow-right"
          loading={registration.isRunning}
          loadingLabel="CREATING..."
          onPress={registration.run}
        >
          CREATE COACH ACCOUNT
        </Button>
      </FormCard>

      <LoginLink />
    </FormFrame>
  );
}
