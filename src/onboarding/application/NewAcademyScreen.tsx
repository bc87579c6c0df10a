import { academyApi } from '@/core/api/academyApi';
import { ApiError } from '@/core/api/client';
import { askToDiscard, useEditor } from '@/core/data/useEditor';
import { useField } from '@/core/data/useFields';
import { useBackAction } from '@/core/navigation/useBackAction';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { FreshForm, type FreshFormProps, useOtherLogin } from '@/onboarding/registration/FreshForm';
import { newLogin } from '@/onboarding/registration/newLogin';
import { OtherLoginLink } from '@/onboarding/registration/OtherLoginLink';
import { useCreatedLogin } from '@/onboarding/registration/useCreatedLogin';
import { showAlert } from '@/platform/alertDialog';
import { FailureCard } from '@/ui/loading/FailureCard';

import { type AcademyForm, emptyForm } from './academyForm';
import { AcademyWizard, SAVE_AS_DRAFT } from './AcademyWizard';
import { submitAcademy } from './submitAcademy';
import { useWizardSteps } from './useWizardSteps';
import { getPartnerStepFromParam, wizardSteps } from './wizardSteps';

const isDuplicateContactError = (reason: unknown) =>
  reason instanceof ApiError &&
  (reason.code === 'phone_taken' || /email or (phone|mobile number) already exists/i.test(reason.message));

/** An owner applies with a new academy, and gets a login with it where there is none. */
export const NewAcademyScreen = () => <FreshForm Form={Application} />;

function Application({ startAfresh }: FreshFormProps) {
  const { session, registerOrGoOn, setActiveAcademy } = useAuth();
  const { step: firstStep } = useRouteParams('/register');
  const steps = useWizardSteps(getPartnerStepFromParam(firstStep));
  const { step, isLast, isMoving, goTo } = steps;

  const owner = session?.primaryRole === 'academy_owner' ? session : undefined;
  const mode = owner ? 'existing owner' : 'new login';

  const submit = async (form: AcademyForm) => {
    const applicant = owner ?? (await registerOrGoOn(newLogin(form, 'academy_owner')));
    const { accessToken } = applicant;
    const membership = await submitAcademy(form, applicant);
    // The application has ended: this route now leads on to where it stands.
    if (!membership) return;
    await setActiveAcademy(membership, accessToken);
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
  };
  const editor = useEditor(emptyForm, {
    save: (form) =>
      submit(form).catch((reason) => {
        if (isDuplicateContactError(reason)) goTo(0, 'message');
        throw reason;
      }),
    check: (form) => {
      const open = wizardSteps.findIndex(({ complaint }) => complaint(form, mode));
      if (open === -1) return undefined;
      goTo(open, 'message');
      return wizardSteps[open]!.complaint(form, mode);
    },
    failure: 'Unable to register academy. Please try again.',
    ask: (discard) => askToDiscard(discard, 'Discard this application?', 'What you have entered will be lost.'),
  });
  const { fields, values, put, save, isSaving, say } = editor;
  const [isLocated] = useField(fields.locationConfirmed);
  const isDraft = isLast && !isLocated;
  useOtherLogin(isSaving && !owner, () => {
    // Nobody is asked about what somebody else has entered.
    put(emptyForm);
    startAfresh();
  });

  const account = useCreatedLogin(owner, put);

  const goOn = () => {
    const complaint = wizardSteps[step]!.complaint(values(), mode);
    say(complaint);
    if (!complaint) goTo(step + 1);
  };

  useBackAction(step > 0 && !isSaving, () => goTo(step - 1));

  const isBlocked = isMoving || account.isLoading;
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
      editor={editor}
      isDraft={isDraft}
      mainButton={
        isLast
          ? {
              children: isDraft ? SAVE_AS_DRAFT : 'SUBMIT ACADEMY',
              icon: 'check',
              loading: isSaving,
              loadingLabel: 'CREATING...',
              disabled: isBlocked,
              onPress: save,
            }
          : { children: 'NEXT STEP', icon: 'arrow-right', disabled: isBlocked, onPress: goOn }
      }
      footer={!isSaving && <OtherLoginLink />}
    >
      {step === 0 && account.error !== undefined && (
        <FailureCard title="Could not load your details" reason={account.error} onRetry={account.reload} />
      )}
    </AcademyWizard>
  );
}
