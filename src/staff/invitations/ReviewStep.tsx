import { useRouter } from 'expo-router';

import { InvitedAccount, useOtherAccount } from '@/accounts/shared/InvitedAccount';
import { authApi } from '@/core/api/authApi';
import { ApiError } from '@/core/api/client';
import { type StaffInvitePreview } from '@/core/api/records/staff';
import { useAction } from '@/core/data/useAction';
import { useEntered, useFields } from '@/core/data/useFields';
import { CONSENT_MISSING, legalConsent, newPasswordComplaint } from '@/core/domain/newPassword';
import { startRoute } from '@/core/navigation/access';
import { popToRoute } from '@/core/navigation/routeHelpers';
import { type Route } from '@/core/navigation/routes';
import { useSessionChange } from '@/core/navigation/useSessionChange';
import { useAuth } from '@/core/session/AuthProvider';
import { openAcademy } from '@/core/session/openAcademy';
import { showAlert } from '@/platform/alertDialog';
import { Button } from '@/ui/button/Button';
import { FormCard } from '@/ui/form/FormCard';
import { FormError } from '@/ui/form/FormError';
import { NewPasswordFields } from '@/ui/form/NewPasswordFields';
import { HeadingText } from '@/ui/text/HeadingText';
import { Text } from '@/ui/text/Text';

import { InvitationPanel } from './InvitationPanel';
import { isTakenAlready, joinOnce, worksAsInvited } from './joining';
import { PasswordRules } from './PasswordRules';

type ReviewStepProps = { token: string; invitation: StaffInvitePreview; onCancel: () => void };

/** What the token offers, and the way in for whom it invites. */
export function ReviewStep({ token, invitation, onCancel }: ReviewStepProps) {
  const { isAuthenticated } = useAuth();
  const way = invitation.has_account ? (isAuthenticated ? ways.accept : ways.logIn) : ways.create;
  const { other } = useOtherAccount(invitation);
  const { nextStep } = way === ways.accept && other ? ways.logIn : way;
  return (
    <>
      <InvitationPanel
        invitation={invitation}
        nextStep={nextStep}
        unknown={{ account: 'Invited staff account', expiry: invitation.expires_at }}
      />
      {way === ways.accept ? (
        <InvitedAccount invitation={invitation} signIn={signInFor(token)}>
          <way.Form token={token} invitation={invitation} />
        </InvitedAccount>
      ) : (
        <way.Form token={token} invitation={invitation} />
      )}
      <Button tone="ghost" icon="pencil-outline" onPress={onCancel}>
        Use a different token
      </Button>
    </>
  );
}

type FormProps = Omit<ReviewStepProps, 'onCancel'>;

function AcceptForm({ token, invitation }: FormProps) {
  const { accessToken = '' } = useAuth().session ?? {};
  const router = useRouter();
  const { run, isRunning, error } = useAction(
    async () => {
      await joinOnce(authApi.acceptStaffInvite(token, accessToken), invitation, accessToken);
      await openAcademy(invitation.academy_id);
    },
    { failure: 'Unable to accept invite.', onDone: () => popToRoute(router, startRoute()) },
  );
  return (
    <FormCard>
      <HeadingText look="sectionTitle">Existing Kevrando account</HeadingText>
      <Text look="cardText">
        Accepting adds this academy to the invited account. Your other academy workspaces remain available.
      </Text>
      <FormError>{error}</FormError>
      <Button icon="check" loading={isRunning} onPress={run}>
        Accept academy invite
      </Button>
    </FormCard>
  );
}

/** It leads back to the invitation. */
const signInFor = (token: string) => ({ returnTo: 'staff-activate', inviteToken: token }) as const;

const LogInForm = ({ token }: FormProps) => (
  <FormCard>
    <HeadingText look="sectionTitle">Existing Kevrando account</HeadingText>
    <Text look="cardText">Log in using the invited email address or mobile number, then return here to accept.</Text>
    <Button icon="login" href={{ pathname: '/sign-in', params: signInFor(token) }}>
      Log in to accept
    </Button>
  </FormCard>
);

const noPassword = { password: '', confirmation: '', hasConsented: false };

const complaintAbout = ({ password, confirmation, hasConsented }: typeof noPassword) =>
  newPasswordComplaint(password, confirmation) ?? (hasConsented ? undefined : CONSENT_MISSING);

function CreateForm({ token, invitation }: FormProps) {
  const { invited_email, invited_phone } = invitation;
  const { signIn } = useAuth();
  const changeSession = useSessionChange();
  const form = useFields(noPassword);
  const { values } = form;
  const isComplete = useEntered(form, (entered) => complaintAbout(entered) === undefined);

  /** Goes on from an earlier try, which has made the login although nobody heard of it. */
  const activate = async (password: string): Promise<Route> => {
    const refusal = await authApi.activateStaff(token, password, legalConsent).then(
      () => undefined,
      (failure) => {
        if (isTakenAlready(failure)) return failure as ApiError;
        throw failure;
      },
    );
    const contact = invited_email ?? invited_phone;
    if (!contact) {
      showAlert('Invite accepted. Log in to continue.');
      return '/sign-in';
    }
    const { accessToken } = await signIn(contact, password).catch((failure) => {
      throw refusal && failure instanceof ApiError && failure.status === 401 ? refusal : failure;
    });
    const isIn = !refusal || (await worksAsInvited(invitation, accessToken));
    return isIn ? startRoute() : { pathname: '/staff-activate', params: { token } };
  };

  const { run, isRunning, error } = useAction(() => changeSession(() => activate(values().password)), {
    check: () => complaintAbout(values()),
    failure: 'Unable to accept invite.',
  });
  return (
    <FormCard onSubmit={run}>
      <HeadingText look="sectionTitle">Create your Kevrando login</HeadingText>
      <Text look="cardText">Choose a password for the invited account to activate academy access.</Text>
      <NewPasswordFields fields={form.fields} from={{ pathname: '/staff-activate', params: { token } }}>
        <PasswordRules form={form} />
      </NewPasswordFields>
      <FormError>{error}</FormError>
      <Button icon="check" disabled={!isComplete} loading={isRunning} onPress={run}>
        Create login and accept
      </Button>
    </FormCard>
  );
}

const ways = {
  accept: { nextStep: 'Accept with your signed-in account', Form: AcceptForm },
  logIn: { nextStep: 'Log in to the invited account', Form: LogInForm },
  create: { nextStep: 'Create a password and activate access', Form: CreateForm },
};
