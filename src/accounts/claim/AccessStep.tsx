/*
 * The last step of a claim: the player sets or confirms a password, declares to be an adult,
 * consents and accepts. Accepting sends one request, whose tokens become the session and whose
 * player id then picks the active player from the refreshed list. When the invited person already
 * has an account, the step also offers to sign in with it, and the invitation token travels along
 * to the sign-in screen. The entries live in a form owned by the caller, and the shared step keeps
 * accepting and declining from being started side by side from these buttons.
 */
import { useState } from 'react';

import { playerAccountClaimApi } from '@/core/api/playerAccountClaimApi';
import { type AccountClaimPreview } from '@/core/api/records/accountClaim';
import { type Form, useEntered, useField } from '@/core/data/useFields';
import { PRIVACY_NOTICE_VERSION, TERMS_VERSION } from '@/core/legal';
import { useSessionChange } from '@/core/navigation/useSessionChange';
import { useAuth } from '@/core/session/AuthProvider';
import { Button } from '@/ui/button/Button';
import { CheckRow } from '@/ui/form/CheckRow';
import { FormError } from '@/ui/form/FormError';
import { LegalConsentRow } from '@/ui/form/LegalConsentRow';
import { Notice } from '@/ui/form/Notice';
import { PasswordField } from '@/ui/form/PasswordField';

import { type Access, canAccept, hasPassword } from './claimRules';
import { StepCard } from './StepCard';
import { type ClaimStep } from './useClaimStep';

type AccessStepProps = {
  token: string;
  preview: AccountClaimPreview;
  step: ClaimStep;
  /** Stays as it is while another token is looked for. */
  form: Form<Access>;
  /**
   * Called after the session has been set up, and also when the player could not be found in the
   * list.
   */
  onAccepted: () => void;
};

/** Connects the profile with a new login, or with the one that the player has. */
export function AccessStep({ token, preview, step, form, onAccepted }: AccessStepProps) {
  const { session, signOut, completePlayerAccountClaim, refreshPlayerAccess, setActivePlayer } = useAuth();
  const changeSession = useSessionChange();
  // Whether an account exists decides the sign-in notice, the wording and autofill of the password
  // fields, and whether the request carries an access token.
  const { has_existing_account: hasAccount, requires_evidence } = preview;
  const { fields, values } = form;
  // Shared by both password fields, so showing one shows the other.
  const visibility = useState(false);
  const [isAdult, setIsAdult] = useField(fields.isAdult);
  const [hasConsented, setHasConsented] = useField(fields.hasConsented);
  const isReady = useEntered(form, (entered) => canAccept(preview, entered, Boolean(session)));
  // An empty confirmation is no mismatch yet, so no error appears while the first password is
  // still being typed.
  const isMismatch = useEntered(form, (entered) => entered.confirmation !== '' && !hasPassword(entered));

  // Sends terms_accepted as a fixed true and does not look at the form's checkboxes, so it must be
  // reached only through the controls that isReady guards.
  const accept = async () => {
    // Not awaited here: the pending request itself is handed on, and a failure surfaces in the
    // awaits below. The current access token goes along only for an existing account; for a new
    // one it is left out even if somebody is signed in.
    const request = playerAccountClaimApi.accept(
      {
        token,
        password: values().password,
        terms_accepted: true,
        terms_version: TERMS_VERSION,
        privacy_notice_version: PRIVACY_NOTICE_VERSION,
      },
      hasAccount ? session?.accessToken : undefined,
    );
    // Takes a promise of the tokens, not the tokens. The access token that comes back belongs to
    // the new session and replaces the one in session, which this closure still holds from before.
    const { accessToken } = await completePlayerAccountClaim(request.then(({ tokens }) => tokens));
    // The same promise again, so nothing is sent a second time; only the player id is read from
    // its answer.
    const { player_id } = await request;
    // The profile is the player's by now, whether or not the app can begin with it.
    const players = await refreshPlayerAccess().catch(() => []);
    // After a failed refresh the list is empty and nobody is found. Activation is then skipped,
    // but the claim still counts as accepted.
    const player = players.find(({ id }) => id === player_id);
    if (player) await setActivePlayer(player, accessToken);
    onAccepted();
    return undefined;
  };
  // Signs out first, if need be, then goes to sign-in. The invitation token and returnTo travel as
  // parameters, since the sign-in screen has no other way here to learn of the invitation.
  const signInAsInvited = () =>
    changeSession(async () => {
      // A failed sign-out is ignored, so that it does not bar the way to the sign-in screen.
      if (session) await signOut().catch(() => undefined);
      return { pathname: '/sign-in', params: { returnTo: 'adult-account-claim', inviteToken: token } };
    });
  // The name "accept" must be the one that isRunning is asked for below; otherwise the button
  // would show no progress and would be disabled by its own run.
  const submit = () => step.start('accept', accept);

  return (
    <StepCard
      number={requires_evidence ? 3 : 2}
      title="CREATE YOUR ACCESS"
      onSubmit={isReady && !step.isBusy ? submit : undefined}
    >
      {hasAccount && (
        <>
          <Notice icon="account-check-outline" title="Existing Kevrando account found">
            {session
              ? 'You are signed in. Kevrando will verify this is the exact invited account when you accept.'
              : 'Sign in with the exact invited account before accepting. Your other linked dependants remain available.'}
          </Notice>
          <Button tone="outline" icon="login" disabled={step.isBusy} onPress={() => void signInAsInvited()}>
            {session ? 'USE A DIFFERENT LOGIN' : 'SIGN IN'}
          </Button>
        </>
      )}
      <PasswordField
        label={hasAccount ? 'Confirm account password' : 'Create password'}
        placeholder="At least 8 characters"
        autoComplete={hasAccount ? 'current-password' : 'new-password'}
        maxLength={256}
        visibility={visibility}
        field={fields.password}
      />
      <PasswordField
        label="Confirm password"
        placeholder="At least 8 characters"
        autoComplete={hasAccount ? 'current-password' : 'new-password'}
        maxLength={256}
        visibility={visibility}
        field={fields.confirmation}
      />
      <FormError>{isMismatch ? 'Passwords must match and contain at least 8 characters.' : undefined}</FormError>
      <CheckRow checked={isAdult} onChange={setIsAdult}>
        I confirm I am at least 18 and this is my player identity.
      </CheckRow>
      <LegalConsentRow from="/adult-account-claim" checked={hasConsented} onChange={setHasConsented}>
        I accept the Terms & Conditions and acknowledge the Privacy Notice.
      </LegalConsentRow>
      <Notice tone="warning">
        Acceptance removes every guardian’s access to your identity and signs you into the same player profile with all
        previous history.
      </Notice>
      <Button
        icon="check"
        disabled={!isReady || (step.isBusy && !step.isRunning('accept'))}
        loading={step.isRunning('accept')}
        onPress={submit}
      >
        ACCEPT AND TAKE CONTROL
      </Button>
    </StepCard>
  );
}
