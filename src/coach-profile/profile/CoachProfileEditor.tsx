import { type ReactNode } from 'react';
import { type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { openCertificateDocument } from '@/coach-profile/shared/openCertificateDocument';
import { authApi } from '@/core/api/authApi';
import { phoneErrorText } from '@/core/api/errorText';
import { type Account } from '@/core/api/records/account';
import { type CoachCertificate } from '@/core/api/records/coachProfile';
import { useAction } from '@/core/data/useAction';
import { useEditor } from '@/core/data/useEditor';
import { useField } from '@/core/data/useFields';
import { useTakeUp } from '@/core/data/useTakeUp';
import { useTime } from '@/core/data/useTime';
import { calculateExperienceMonths } from '@/core/domain/coachExperience';
import { countText, joinTexts } from '@/core/format';
import { Button } from '@/ui/button/Button';
import { IconButton } from '@/ui/button/IconButton';
import { FormField } from '@/ui/form/FormField';
import { useReloadAlert } from '@/ui/overlay/useReloadAlert';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { AppScreen } from '@/ui/screen/AppScreen';

import { CertificateSection } from './CertificateSection';
import { COACH_LANGUAGES } from './coachOptions';
import { coachProfileFormOf, coachProfileOf, comparedIn, toCoachProfileChanges } from './coachProfileForm';
import { CompletionCard } from './CompletionCard';
import { ExperienceSection } from './ExperienceSection';
import { MultiSelectDropdownSelector } from './MultiSelectDropdownSelector';
import { ProfessionalFields } from './ProfessionalFields';
import { ProfileSection } from './ProfileSection';
import { ToggleRow } from './ToggleRow';

type CoachProfileEditorProps = {
  header: ReactNode;
  contentStyle?: ViewStyle;
  /** Of the tab bar, where there is one. */
  barHeight: number;
  account: Account;
  load: { error?: string; put: (account: Account) => void };
  accessToken: string;
};

/** The lists of certificates and experience follow what is loaded; all else belongs to the user once it is changed. */
export function CoachProfileEditor({
  header,
  contentStyle,
  barHeight,
  account,
  load,
  accessToken,
}: CoachProfileEditorProps) {
  const insets = useSafeAreaInsets();
  const alert = useTopAlert();
  const now = useTime();
  const profile = coachProfileOf(account);
  const { certificates, experiences } = profile;

  const editor = useEditor(coachProfileFormOf(account), {
    save: async () => {
      // Another phone may have changed what this one hasn't.
      const newest = await authApi.me(accessToken);
      const changes = toCoachProfileChanges(mergedWith(coachProfileFormOf(newest)), coachProfileOf(newest));
      load.put(await authApi.updateCoachProfile(changes, accessToken));
    },
    sent: comparedIn,
    failure: 'Unable to update coach profile.',
    onFailure: alert.showError,
    onDone: () => alert.show('Coach profile updated.'),
  });
  const { fields, put, takeUp, mergedWith, giveUp, save, isSaving } = editor;
  const [languages, setLanguages] = useField(fields.languages);
  const [isFirstAider, setIsFirstAider] = useField(fields.first_aid_certified);

  useTakeUp(account, { hasChanged: false, isSaving }, (newest) => takeUp(coachProfileFormOf(newest)));
  useReloadAlert(load.error, alert);
  const refresh = useAction(
    async () => {
      const newest = await authApi.me(accessToken);
      load.put(newest);
      put(coachProfileFormOf(newest));
    },
    { failure: 'Unable to load coach profile.', failsQuietly: true, onFailure: alert.showError },
  );
  const view = useAction((certificate: CoachCertificate) => openCertificateDocument(certificate, accessToken), {
    explain: phoneErrorText,
    failure: 'Could not open document.',
    onFailure: alert.showError,
  });

  return (
    <>
      <AppScreen
        contentStyle={contentStyle}
        onRefresh={isSaving ? undefined : () => giveUp(refresh.run)}
        refreshing={refresh.isRunning}
      >
        {header}
        <CompletionCard account={account} form={editor} />
        <ProfileSection defaultExpanded title="Personal" icon="map-marker-outline">
          <FormField
            label="City / base location"
            icon="city-variant-outline"
            placeholder="Pune, Maharashtra"
            field={fields.city}
          />
          <MultiSelectDropdownSelector
            label="Languages spoken"
            icon="translate"
            options={COACH_LANGUAGES}
            selectedValues={languages}
            onChange={setLanguages}
            topInset={insets.top}
            bottomObstructionHeight={barHeight || insets.bottom}
          />
        </ProfileSection>
        <ProfileSection title="Professional" icon="whistle-outline">
          <ProfessionalFields form={editor} />
        </ProfileSection>
        <ProfileSection
          title="Experience"
          icon="briefcase-outline"
          subtitle={
            experiences.length > 0
              ? formatExperienceDuration(calculateExperienceMonths(experiences, now))
              : 'Add a dated role to start calculating experience'
          }
          action={<IconButton icon="plus" label="Add experience" href="/coach-experience-edit" />}
        >
          <ExperienceSection profile={profile} />
        </ProfileSection>
        <ProfileSection title="Qualifications" icon="school-outline">
          <FormField
            label="Education / qualifications"
            icon="school-outline"
            lines={4}
            placeholder="Diploma, degree, or sports qualification."
            field={fields.education}
          />
          <ToggleRow
            title="First-aid / safety certified"
            icon="medical-bag"
            active={isFirstAider}
            onPress={() => setIsFirstAider(!isFirstAider)}
          />
        </ProfileSection>
        <ProfileSection
          title="Certifications and Licences"
          icon="certificate-outline"
          subtitle={certificates.length > 0 ? `${certificates.length} added` : 'No certificates added'}
          action={<IconButton icon="plus" label="Add certificate" href="/coach-certificate-edit" />}
        >
          <CertificateSection certificates={certificates} onView={view.run} />
        </ProfileSection>
        <Button icon="content-save-outline" loading={isSaving} onPress={save}>
          SAVE COACH PROFILE
        </Button>
      </AppScreen>
      {alert.element}
    </>
  );
}

/** "1 yr 2 mos". */
function formatExperienceDuration(months: number) {
  const [years, rest] = [Math.floor(months / 12), months % 12];
  return (
    joinTexts([years > 0 ? countText(years, 'yr') : null, rest > 0 ? countText(rest, 'mo') : null], ' ') ||
    'Less than 1 month'
  );
}
