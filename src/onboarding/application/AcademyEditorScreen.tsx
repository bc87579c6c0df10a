import { useRouter } from 'expo-router';
import { type ReactNode } from 'react';

import { academyApi } from '@/core/api/academyApi';
import { ApiError } from '@/core/api/client';
import { isUncertain } from '@/core/api/isUncertain';
import { type AcademyChanges, type AcademyOnboardingStatus, type ManageableAcademy } from '@/core/api/records/academy';
import { askToDiscard, useEditor } from '@/core/data/useEditor';
import { useField } from '@/core/data/useFields';
import { useLoad } from '@/core/data/useLoad';
import { startRoute } from '@/core/navigation/access';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { refreshAcademy } from '@/core/session/openAcademy';
import { TextLink } from '@/ui/button/TextLink';
import { FormFrame } from '@/ui/form/FormFrame';
import { FormHeading } from '@/ui/form/FormHeading';
import { LoadCard } from '@/ui/loading/LoadCard';

import { academyFormOf, buildPartnerApplicationSnapshot, createAcademyMerge, toAcademyChanges } from './academyForm';
import { AcademyWizard, SAVE_AS_DRAFT } from './AcademyWizard';
import { PublicVisual } from './PublicVisual';
import { useBackgroundImage } from './useBackgroundImage';
import { useWizardSteps } from './useWizardSteps';
import { getPartnerStepFromParam, NO_SPORT, wizardSteps } from './wizardSteps';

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

const UNLOCATED = 'Confirm the updated academy location before saving changes to an approved academy.';

/** The academy in which the user works now. What was entered for another one never reaches it. */
export function AcademyEditorScreen() {
  const router = useRouter();
  const { session } = useAuth();
  const { academyId, accessToken = '', academyOnboardingStatus: status } = session ?? {};
  const academy = useLoad(academyApi.getManageableDetail, academyId && [academyId, accessToken], {
    failure: 'Unable to load submitted academy details.',
  });

  const leave = () => navigateBack(router, undefined, startRoute());
  const cancelLink = (
    <TextLink aria-label="Cancel editing academy profile" onPress={leave}>
      Cancel editing
    </TextLink>
  );

  if (academy.data) {
    const { data } = academy;
    return <AcademyEditor key={data.id} {...{ academy: data, accessToken, status, cancelLink, leave }} />;
  }
  const { title, subtitle } = (status && headings[status]) ?? profile;
  return (
    <FormFrame>
      <FormHeading title={title}>{subtitle}</FormHeading>
      <LoadCard load={academy} loading="Loading form" failure="Could not load academy" />
      {cancelLink}
    </FormFrame>
  );
}

type AcademyEditorProps = {
  academy: ManageableAcademy;
  accessToken: string;
  cancelLink: ReactNode;
  leave: () => void;
};

function AcademyEditor({ academy, accessToken, cancelLink, leave }: AcademyEditorProps) {
  const { onboarding_status: status } = academy;
  const { step: firstStep } = useRouteParams('/register');
  const steps = useWizardSteps(getPartnerStepFromParam(firstStep));

  const editor = useEditor(academyFormOf(academy), {
    save: async (form, stored) => {
      const update = (changes: AcademyChanges) =>
        academyApi.update(academy.id, changes, accessToken).catch((reason) => {
          // Only the step that is shown has been checked.
          const open = isUncertain(reason) ? -1 : wizardSteps.findIndex(({ complaint }) => complaint(form, 'edit'));
          steps.goTo(open, 'message');
          throw reason;
        });
      const current = await academyApi.getManageableDetail(academy.id, accessToken);
      const newest = academyFormOf(current);
      const merged = mergedWith(newest);
      // It may have been approved since the form was opened.
      if (current.onboarding_status === 'approved' && !merged.locationConfirmed) throw new ApiError(UNLOCATED, 409);
      await update(toAcademyChanges(merged, newest));
      if (form.licenseDocument && form.licenseDocument !== stored.licenseDocument) {
        await academyApi.uploadLicenseDocument(academy.id, form.licenseDocument, accessToken);
      }
      await refreshAcademy(academy.id);
    },
    merge: createAcademyMerge,
    sent: buildPartnerApplicationSnapshot,
    check: (form) => {
      const complaint = wizardSteps[steps.step]!.complaint(form, 'edit');
      if (complaint) return complaint;
      return form.selectedSportIds.length === 0 ? NO_SPORT : undefined;
    },
    failure: 'Unable to save academy changes. Please try again.',
    onDone: leave,
    ask: (discard) =>
      askToDiscard(discard, 'Discard academy changes?', 'Your unsaved academy profile changes will be lost.'),
  });
  const { fields, mergedWith, hasChanged, save, isSaving } = editor;
  const backgroundImage = useBackgroundImage(academy.id, accessToken, editor);

  const application = headings[status];
  const { title, subtitle, button } = application ?? profile;
  const [isLocated] = useField(fields.locationConfirmed);
  const isDraft = Boolean(application) && !isLocated;
  // What was withdrawn can be sent again as it is.
  const isReady = hasChanged || (status === 'draft' && isLocated);
  return (
    <AcademyWizard
      mode="edit"
      title={title}
      subtitle={subtitle}
      steps={steps}
      editor={editor}
      isDraft={isDraft}
      mainButton={{
        children: isDraft ? SAVE_AS_DRAFT : button,
        icon: 'check',
        loading: isSaving,
        loadingLabel: 'SAVING...',
        disabled: backgroundImage.isUploading || steps.isMoving || !isReady,
        onPress: save,
      }}
      publicVisual={<PublicVisual image={backgroundImage} isSaving={isSaving} />}
      footer={cancelLink}
    />
  );
}
