import { useRouter } from 'expo-router';

import { authApi } from '@/core/api/authApi';
import { playerApi } from '@/core/api/playerApi';
import { useAction } from '@/core/data/useAction';
import { useField, useFields } from '@/core/data/useFields';
import { Redirect } from '@/core/navigation/Redirect';
import { replaceRoute } from '@/core/navigation/routeHelpers';
import { useAuth } from '@/core/session/AuthProvider';
import { LoginLink } from '@/onboarding/signIn/LoginLink';
import { Button } from '@/ui/button/Button';
import { EmailField, NameField, PhoneField } from '@/ui/form/contactFields';
import { FormCard } from '@/ui/form/FormCard';
import { FormError } from '@/ui/form/FormError';
import { FormField } from '@/ui/form/FormField';
import { FormFrame } from '@/ui/form/FormFrame';
import { FormHeading } from '@/ui/form/FormHeading';
import { GenderSelect } from '@/ui/form/GenderSelect';
import { keepCaret } from '@/ui/form/keepCaret';
import { NewPasswordFields } from '@/ui/form/NewPasswordFields';

import { formatDateInput } from './dateOfBirth';
import { newLogin } from './newLogin';
import { type PlayerRegistration, playerRegistrationComplaint } from './playerRegistrationComplaint';

const empty: PlayerRegistration = {
  fullName: '',
  email: '',
  phone: '',
  gender: undefined,
  dateOfBirth: '',
  password: '',
  confirmation: '',
  hasConsented: false,
};

export function PlayerRegisterScreen() {
  const router = useRouter();
  const { session, registerAndSignIn, setActivePlayer } = useAuth();
  const { fields, values, change } = useFields(empty);
  const [gender, setGender] = useField(fields.gender);

  const register = async () => {
    const entered = values();
    const login = newLogin(entered, 'player');
    // An earlier attempt may have ended between the login and its player.
    const account = session && (await authApi.me(session.accessToken));
    const isRegistered = account?.email === login.email && account.phone === login.phone;
    const { accessToken } = (isRegistered && session) || (await registerAndSignIn(login));
    // The profile may exist although its answer never came.
    const [existing] = isRegistered ? await playerApi.listMine(accessToken) : [];
    const profile = { full_name: login.full_name, date_of_birth: entered.dateOfBirth.trim(), gender: entered.gender! };
    const player = existing ?? (await playerApi.create(profile, accessToken));
    // An active player closes this screen, so the greeting comes first.
    replaceRoute(router, { pathname: '/setup-complete', params: { name: player.full_name } });
    await setActivePlayer(player, accessToken);
  };
  const registration = useAction(register, {
    check: () => playerRegistrationComplaint(values()),
    failure: 'Unable to create account. Please try again.',
  });

  if (session?.playerId && !registration.isRunning) return <Redirect to="/(player)/home" />;
  return (
    <FormFrame>
      <FormHeading logoSize={78} title="CREATE PLAYER ACCOUNT">
        Set up your profile to book courts, join teams, and track your stats.
      </FormHeading>

      <FormCard onSubmit={registration.run}>
        <NameField placeholder="Enter your full name" field={fields.fullName} />
        <EmailField field={fields.email} />
        <PhoneField label="Phone number" placeholder="+91 9876543210" field={fields.phone} />
        <GenderSelect value={gender} onChange={setGender} />
        <FormField
          required
          label="Date of birth"
          icon="calendar-outline"
          placeholder="YYYY-MM-DD"
          hint="Independent accounts are for players aged 18 or older. Minors must use a guardian-managed profile."
          keyboardType="number-pad"
          onChange={keepCaret}
          field={fields.dateOfBirth}
          onChangeText={(text) => change({ dateOfBirth: formatDateInput(text) })}
        />
        <NewPasswordFields fields={fields} confirmationSubject="confirm password" />
        <FormError>{registration.error}</FormError>
        <Button
          icon="arrow-right"
          loading={registration.isRunning}
          loadingLabel="CREATING..."
          onPress={registration.run}
        >
          CREATE ACCOUNT
        </Button>
      </FormCard>

      <LoginLink />
    </FormFrame>
  );
}
