import { useNavigation, useRouter } from 'expo-router';

import { playerApi } from '@/core/api/playerApi';
import { useAction } from '@/core/data/useAction';
import { useField, useFields } from '@/core/data/useFields';
import { toNewPlayer } from '@/core/domain/playerDetails';
import { Redirect } from '@/core/navigation/Redirect';
import { replaceRoute } from '@/core/navigation/routeHelpers';
import { useAuth } from '@/core/session/AuthProvider';
import { isUpToDate } from '@/core/session/buildSession';
import { Button } from '@/ui/button/Button';
import { BirthDateField } from '@/ui/form/BirthDateField';
import { EmailField, NameField, PhoneField } from '@/ui/form/contactFields';
import { FormCard } from '@/ui/form/FormCard';
import { FormError } from '@/ui/form/FormError';
import { FormFrame } from '@/ui/form/FormFrame';
import { FormHeading } from '@/ui/form/FormHeading';
import { GenderSelect } from '@/ui/form/GenderSelect';
import { NewPasswordFields } from '@/ui/form/NewPasswordFields';
import { Notice } from '@/ui/form/Notice';
import { FailureCard } from '@/ui/loading/FailureCard';

import { FreshForm, type FreshFormProps, useOtherLogin } from './FreshForm';
import { newLogin } from './newLogin';
import { OtherLoginLink } from './OtherLoginLink';
import { type PlayerRegistration, playerRegistrationComplaint } from './playerRegistrationComplaint';
import { useCreatedLogin } from './useCreatedLogin';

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

export const PlayerRegisterScreen = () => <FreshForm Form={PlayerRegistrationForm} />;

function PlayerRegistrationForm({ startAfresh }: FreshFormProps) {
  const router = useRouter();
  const screen = useNavigation();
  const { session, registerOrGoOn, setActivePlayer } = useAuth();
  const { fields, values, change } = useFields(empty);
  const [gender, setGender] = useField(fields.gender);

  const register = async () => {
    const entered = values();
    const applicant = session ?? (await registerOrGoOn(newLogin(entered, 'player')));
    const { accessToken, playerId } = applicant;
    // A login that was complete already goes home by itself.
    if (playerId) return;
    // The profile may exist although its answer never came.
    const isCertain = !session && isUpToDate(applicant);
    const [existing] = isCertain ? [] : await playerApi.listMine(accessToken);
    const player = existing ?? (await playerApi.create(toNewPlayer(entered), accessToken));
    // An active player closes this screen, so the greeting comes first. Who has gone on already isn't called back.
    if (screen.isFocused()) replaceRoute(router, '/setup-complete');
    await setActivePlayer(player, accessToken);
  };
  const registration = useAction(register, {
    check: () => playerRegistrationComplaint(values(), !session),
    failure: 'Unable to create account. Please try again.',
  });
  useOtherLogin(registration.isRunning && !session, startAfresh);
  const account = useCreatedLogin(session, change, !registration.isRunning);
  // The form stays as it is while it is being sent.
  const isNew = !account.data && (!session || registration.isRunning);

  if (session?.playerId && !registration.isRunning) return <Redirect to="/(player)/home" />;
  return (
    <FormFrame>
      <FormHeading logoSize={78} title="CREATE PLAYER ACCOUNT">
        Set up your profile to book courts, join teams, and track your stats.
      </FormHeading>

      {account.error !== undefined && (
        <FailureCard title="Could not load your details" reason={account.error} onRetry={account.reload} />
      )}
      <FormCard onSubmit={registration.run}>
        {!isNew && <Notice>Your login has been created. Complete your player profile to continue.</Notice>}
        <NameField placeholder="Enter your full name" field={fields.fullName} editable={isNew} />
        <EmailField field={fields.email} editable={isNew} />
        <PhoneField label="Phone number" placeholder="+91 9876543210" field={fields.phone} editable={isNew} />
        <GenderSelect value={gender} onChange={setGender} />
        <BirthDateField
          field={fields.dateOfBirth}
          hint="Independent accounts are for players aged 18 or older. Minors must use a guardian-managed profile."
        />
        {isNew && <NewPasswordFields fields={fields} confirmationSubject="confirm password" />}
        <FormError>{registration.error}</FormError>
        <Button
          icon="arrow-right"
          loading={registration.isRunning}
          disabled={!isNew && !account.data}
          loadingLabel="CREATING..."
          onPress={registration.run}
        >
          CREATE ACCOUNT
        </Button>
      </FormCard>

      {!registration.isRunning && <OtherLoginLink />}
    </FormFrame>
  );
}
