import { useState } from 'react';

import { academyApi } from '@/core/api/academyApi';
import { authApi } from '@/core/api/authApi';
import { ApiError } from '@/core/api/client';
import { useAction } from '@/core/data/useAction';
import { useLoad } from '@/core/data/useLoad';
import { useBackAction } from '@/core/navigation/useBackAction';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { newLogin } from '@/onboarding/registration/newLogin';
import { LoginLink } from '@/onboarding/signIn/LoginLink';
import { showAlert } from '@/platform/alertDialog';
import { SubmitButton } from '@/ui/button/SubmitButton';

import { firstOpenStep, getPartnerStepFromParam, ownerOf, stepComplaint } from './academyForm';
import { AcademyWizard } from './AcademyWizard';
import { submitAcademy } from './submitAcademy';
import { useAcademyForm } from './useAcademyForm';
import { useWizardSteps, wizardSteps } from './useWizardSteps';

const isDuplicateContactError = (reason: unknown) =>
  reason instanceof ApiError && /email or (phone|mobile number) already exists/i.test(reason.message);

/** An owner applies with a new academy, and gets a login with it where there is none. */
export function NewAcademyScreen() {
  const { session, registerAndSignIn, setActiveAcademy } = useAuth();
  const { step: firstStep } = useRouteParams('/register');
  const steps = useWizardSteps(getPartnerStepFromParam(firstStep));
  const [triedNames, setTriedNames] = useState<string[]>([]);
  // A lost answer's academy can become the active one meanwhile.
  const [formerAcademyId] = useState(session?.academyId);

  const owner = session?.primaryRole === 'academy_owner' ? session : undefined;
  const mode = owner ? 'existing owner' : 'new login';
  const account = useLoad(authApi.me, owner && [owner.accessToken], {
    failure: 'Unable to load your account details.',
  });
  const state = useAcademyForm(account.data && ownerOf(account.data));
  const { form, say } = state;

  const submit = async () => {
    try {
      const { accessToken } = owner ?? (await registerAndSignIn(newLogin(form, 'academy_owner')));
      setTriedNames([...triedNames, form.academyName.trim()]);
      const membership = await submitAcademy(form, accessToken, triedNames, formerAcademyId);
      // The application has ended: this route now leads on to where it stands.
      await setActiveAcademy(membership);
      if (form.licenseDocument) {
        await academyApi
          .uploadLicenseDocument(membership.academy_id, form.licenseDocument, accessToken)
          .catch(() =>
            showAlert(
              'License document not uploaded',
              'Your academy is saved, but its license document could not be uploaded. Edit the academy and add the document again in the step “License”.',
            ),
          );
      }
    } catch (reason) {
      if (isDuplicateContactError(reason)) steps.goTo(0, 'message');
      throw reason;
    }
  };
  const submission = useAction(submit, {
    check: () => {
      const open = firstOpenStep(form, mode);
      if (open === undefined) return undefined;
      steps.goTo(open, 'message');
      return stepComplaint(open, form, mode);
    },
    say,
    failure: 'Unable to register academy. Please try again.',
  });

  const goOn = () => {
    const complaint = stepComplaint(steps.step, form, mode);
    say(complaint);
    if (!complaint) steps.goTo(steps.step + 1);
  };

  useBackAction(steps.step > 0 && !submission.isRunning, () => steps.goTo(steps.step - 1));

  const isLast = steps.step === wizardSteps.length - 1;
  const isBlocked = steps.isMoving || account.isLoading;
  return (
    <AcademyWizard
      mode={mode}
      title="REGISTER YOUR ACADEMY"
      subtitle={
        owner
          ? 'Register a new academy workspace using your existing Kevrando account. Your academy details will be reviewed before approval.'
          : 'Create your owner account and academy workspace. Email and academy details are reviewed separately.'
      }
      steps={steps}
      state={state}
      error={state.message ?? (steps.step === 0 ? account.error : undefined)}
      isBusy={submission.isRunning}
      mainButton={
        isLast ? (
          <SubmitButton
            label={form.locationConfirmed ? 'SUBMIT ACADEMY' : 'SAVE AS DRAFT'}
            busyLabel="CREATING..."
            icon="check"
            isBusy={submission.isRunning}
            disabled={isBlocked}
            onPress={submission.run}
          />
        ) : (
          <SubmitButton label="NEXT STEP" disabled={isBlocked} onPress={goOn} />
        )
      }
      footer={!session && <LoginLink />}
    />
  );
}
