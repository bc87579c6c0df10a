import { useRouter } from 'expo-router';
import { useState } from 'react';

import { academyApi } from '@/core/api/academyApi';
import { type AcademyOnboardingStatus } from '@/core/api/records/academy';
import { useAction } from '@/core/data/useAction';
import { useLoad } from '@/core/data/useLoad';
import { startRoute } from '@/core/navigation/access';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { useBackAction } from '@/core/navigation/useBackAction';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { refreshAcademy } from '@/core/session/openAcademy';
import { showAlert } from '@/platform/alertDialog';
import { SubmitButton } from '@/ui/button/SubmitButton';
import { TextLink } from '@/ui/button/TextLink';

import {
  type AcademyForm,
  academyFormOf,
  arePartnerApplicationSnapshotsEqual,
  getPartnerStepFromParam,
  NO_SPORT,
  stepComplaint,
  toAcademyChanges,
} from './academyForm';
import { AcademyWizard } from './AcademyWizard';
import { PublicVisual } from './PublicVisual';
import { useAcademyForm } from './useAcademyForm';
import { useBackgroundImage } from './useBackgroundImage';
import { useWizardSteps } from './useWizardSteps';

type Heading = { title: string; subtitle: string; button: string };

const profile: Heading = {
  title: 'EDIT ACADEMY APPLICATION',
  subtitle: 'Update the academy profile details. Reviewable changes will be sent to Kevrando before they go live.',
  button: 'SAVE CHANGES',
};
const headings: Partial<Record<AcademyOnboardingStatus, Heading>> = {
  pending_review: {
    title: 'REVIEW ACADEMY APPLICATION',
    subtitle:
      'Review the submitted details. Saving changes sends a new version to Kevrando and restarts the review wait time.',
    button: 'RESUBMIT CHANGES',
  },
  draft: {
    title: 'COMPLETE ACADEMY APPLICATION',
    subtitle: 'Your details are saved as a draft. Complete any changes and submit the application when you are ready.',
    button: 'SUBMIT FOR REVIEW',
  },
  rejected: {
    title: 'EDIT ACADEMY APPLICATION',
    subtitle: 'Update the requested details and resubmit the application for admin review.',
    button: 'SUBMIT FOR REVIEW',
  },
};

/** The academy in which the user works now. What was entered for another one never reaches it. */
export function AcademyEditorScreen() {
  const { session } = useAuth();
  if (!session?.academyId) return null;
  const { academyId, accessToken, academyOnboardingStatus: status } = session;
  return <AcademyEditor key={academyId} academyId={academyId} accessToken={accessToken} status={status} />;
}

type AcademyEditorProps = { academyId: string; accessToken: string; status?: AcademyOnboardingStatus };

function AcademyEditor({ academyId, accessToken, status }: AcademyEditorProps) {
  const router = useRouter();
  const { step: firstStep } = useRouteParams('/register');
  const steps = useWizardSteps(getPartnerStepFromParam(firstStep));
  const state = useAcademyForm();
  const { form, change, say } = state;

  const leave = () => navigateBack(router, undefined, startRoute());

  const academy = useLoad(academyApi.getManageableDetail, [academyId, accessToken], {
    failure: 'Unable to load submitted academy details.',
  });
  const [stored, setStored] = useState<AcademyForm>();
  if (academy.data && !stored) {
    // Once: from now on the form belongs to the user.
    const loaded = academyFormOf(academy.data);
    setStored(loaded);
    change(loaded);
  }
  const backgroundImage = useBackgroundImage(academyId, accessToken, {
    ...state,
    // An uploaded picture is neither saved nor gone without a save, even where there was none before.
    onUpload: () => setStored((before) => before && { ...before, backgroundImageUrl: 'replaced' }),
  });
  const hasChanged = stored !== undefined && !arePartnerApplicationSnapshotsEqual(form, stored);

  const complaint = () => {
    if (form.selectedSportIds.length === 0) return NO_SPORT;
    return status === 'approved' && !form.locationConfirmed
      ? 'Confirm the updated academy location before saving changes to an approved academy.'
      : undefined;
  };
  const save = async () => {
    if (!stored) return;
    await academyApi.update(academyId, toAcademyChanges(form, stored), accessToken);
    if (form.licenseDocument) {
      await academyApi.uploadLicenseDocument(academyId, form.licenseDocument, accessToken);
      change({ licenseDocument: undefined });
    }
    await refreshAcademy(academyId);
    setStored({ ...form, licenseDocument: undefined });
  };
  const saving = useAction(save, {
    check: () => stepComplaint(steps.step, form, 'edit') ?? complaint(),
    say,
    failure: 'Unable to save academy changes. Please try again.',
    onDone: leave,
  });

  const handleCancelEditing = () => {
    // What is being saved isn't lost.
    if (!hasChanged || saving.isRunning) {
      leave();
      return;
    }
    showAlert('Discard academy changes?', 'Your unsaved academy profile changes will be lost.', [
      { text: 'Continue editing', style: 'cancel' },
      { text: 'Discard', style: 'destructive', onPress: leave },
    ]);
  };

  useBackAction(hasChanged && !saving.isRunning, handleCancelEditing);

  const { title, subtitle, button } = (status && headings[status]) ?? profile;
  return (
    <AcademyWizard
      mode="edit"
      title={title}
      subtitle={subtitle}
      steps={steps}
      state={state}
      error={state.message ?? academy.error}
      isBusy={saving.isRunning}
      isReady={stored !== undefined}
      mainButton={
        <SubmitButton
          label={button}
          busyLabel="SAVING..."
          icon="check"
          isBusy={saving.isRunning}
          disabled={academy.isLoading || backgroundImage.isUploading || steps.isMoving || !hasChanged}
          onPress={saving.run}
        />
      }
      publicVisual={<PublicVisual image={backgroundImage} isSaving={saving.isRunning} />}
      footer={
        <TextLink accessibilityLabel="Cancel editing academy profile" onPress={handleCancelEditing}>
          Cancel editing
        </TextLink>
      }
    />
  );
}
