import { Redirect, useRouter } from 'expo-router';

import { authApi } from '@/core/api/authApi';
import { playerApi } from '@/core/api/playerApi';
import { useAction } from '@/core/data/useAction';
import { useFields } from '@/core/data/useFields';
import { useAuth } from '@/core/session/AuthProvider';
import { AuthField } from '@/onboarding/forms/AuthField';
import { EmailField, NameField, PhoneField } from '@/onboarding/forms/contactFields';
import { FormCard } from '@/onboarding/forms/FormCard';
import { FormFrame } from '@/onboarding/forms/FormFrame';
import { FormHeading } from '@/onboarding/forms/FormHeading';
import { GenderSelect } from '@/onboarding/forms/GenderSelect';
import { LoginLink } from '@/onboarding/forms/LoginLink';
import { NewPasswordFields } from '@/onboarding/forms/NewPasswordFields';
import { SubmitButton } from '@/onboarding/forms/SubmitButton';
import { FormError } from '@/ui/FormError';
import { keepCaret } from '@/ui/keepCaret';

import { formatDateInput } from './dateOfBirth';
import { newLogin } from './newLogin';
import { type PlayerRegistration, playerRegistrationComplaint } from './playerRegistrationComplaint';

const empty: PlayerRegistration = {
  fullName: '',
  email: '',
  phone: '',
  dateOfBirth: '',
  password: '',
  confirmation: '',
  hasConsented: false,
};

export function PlayerRegisterScreen() {
  const router = useRouter();
  const { session, registerAndSignIn, setActivePlayer } = useAuth();
  const fields = useFields(empty);
  const { values, field, change } = fields;

  const register = async () => {
    const login = newLogin(values, 'player');
    // An earlier attempt may have ended between the login and its player.
    const account = session && (await authApi.me(session.accessToken));
    const isRegistered = account?.email === login.email && account.phone === login.phone;
    const { accessToken } = (isRegistered && session) || (await registerAndSignIn(login));
    // The profile may exist although its answer never came.
    const [existing] = isRegistered ? await playerApi.listMine(accessToken) : [];
    const profile = { full_name: login.full_name, date_of_birth: values.dateOfBirth.trim(), gender: values.gender! };
    const player = existing ?? (await playerApi.create(profile, accessToken));
    // An active player closes this screen, so the greeting comes first.
    router.replace({ pathname: '/setup-complete', params: { name: player.full_name } });
    await setActivePlayer(player);
  };
  const registration = useAction(register, {
    check: () => playerRegistrationComplaint(values),
    failure: 'Unable to create account. Please try again.',
  });

  if (session?.playerId && !registration.isRunning) return <Redirect href="/(player)/home" />;
  return (
    <FormFrame>
      <FormHeading logoSize={78} title="CREATE PLAYER ACCOUNT">
        Set up your profile to book courts, join teams, and track your stats.
      </FormHeading>

      <FormCard>
        <NameField placeholder="Enter your full name" {...field('fullName')} />
        <EmailField {...field('email')} />
        <PhoneField label="Phone number" placeholder="+91 9876543210" {...field('phone')} />
        <GenderSelect value={values.gender} onChange={(gender) => change({ gender })} />
        <AuthField
          required
          label="Date of birth"
          icon="calendar-outline"
          placeholder="YYYY-MM-DD"
          hint="Independent accounts are for players aged 18 or older. Minors must use a guardian-managed profile."
          keyboardType="number-pad"
          onChange={keepCaret}
          value={values.dateOfBirth}
          onChangeText={(text) => change({ dateOfBirth: formatDateInput(text) })}
        />
        <NewPasswordFields {...fields} confirmationSubject="confirm password" />
        <FormError>{registration.error}</FormError>
        <SubmitButton
          label="CREATE ACCOUNT"
          busyLabel="CREATING..."
          isBusy={registration.isRunning}
          onPress={registration.run}
        />
      </FormCard>

      <LoginLink />
    </FormFrame>
  );
}
