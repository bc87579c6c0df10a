import { useState } from 'react';

import { DateField } from '@/coach-profile/shared/DateField';
import { EntryForm } from '@/coach-profile/shared/EntryForm';
import { listEntries } from '@/coach-profile/shared/profileEntries';
import { type EntryEditorProps } from '@/coach-profile/shared/ProfileEntryScreen';
import { authApi } from '@/core/api/authApi';
import { type CoachExperience } from '@/core/api/records/coachProfile';
import { createOnce } from '@/core/data/createOnce';
import { hasDetails } from '@/core/data/mergeDetails';
import { removeOnce } from '@/core/data/removeOnce';
import { useAction } from '@/core/data/useAction';
import { useEditor } from '@/core/data/useEditor';
import { useField } from '@/core/data/useFields';
import { showAlert } from '@/platform/alertDialog';
import { Button } from '@/ui/button/Button';
import { CheckRow } from '@/ui/form/CheckRow';
import { FormField } from '@/ui/form/FormField';
import { useTopAlert } from '@/ui/overlay/useTopAlert';

import { experienceComplaint, experienceDetails, experienceFormOf } from './experienceForm';
import { ExperienceType } from './ExperienceType';

/** How far beyond this year a role may begin or end. */
const YEARS_AHEAD = 2;

/** The backend may have named a brand where the coach has none. */
const asEntered = (experience: CoachExperience) => ({
  ...experience,
  ...experienceDetails(experienceFormOf(experience)),
});

const noMonth = { month: '', year: '' };

export function ExperienceEditor({ header, entry: experience, accessToken, leave }: EntryEditorProps<CoachExperience>) {
  const alert = useTopAlert();
  const [create] = useState(createOnce<Omit<CoachExperience, 'id'>, CoachExperience>);
  const { fields, values, change, put, save, isSaving } = useEditor(experienceFormOf(experience), {
    check: experienceComplaint,
    save: (form) => {
      const details = experienceDetails(form);
      const update = (id: string) => authApi.updateCoachExperience(id, details, accessToken);
      if (experience) return update(experience.id);
      return create(details, {
        list: async () => (await listEntries('experiences', accessToken)).map(asEntered),
        isMade: hasDetails,
        create: () => authApi.createCoachExperience(details, accessToken),
        change: ({ id }) => update(id),
      });
    },
    failure: 'Unable to save experience.',
    onFailure: alert.showError,
    onDone: leave,
  });
  const [type] = useField(fields.type);
  const [isCurrent] = useField(fields.isCurrent);

  const removal = useAction((id: string) => removeOnce(() => authApi.deleteCoachExperience(id, accessToken)), {
    failure: 'Unable to remove experience.',
    onFailure: alert.showError,
    onDone: () => {
      // Nothing is left that could be saved.
      put(values());
      leave();
    },
  });
  const confirmRemove = (id: string) =>
    showAlert('Remove experience?', 'This experience will be removed from your coach profile.', [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Remove', style: 'destructive', onPress: () => void removal.run(id) },
    ]);

  return (
    <>
      <EntryForm
        header={header}
        saveLabel="SAVE EXPERIENCE"
        isSaving={isSaving}
        disabled={removal.isRunning}
        onSave={save}
        foot={
          experience && (
            <Button
              tone="danger"
              icon="trash-can-outline"
              disabled={isSaving}
              loading={removal.isRunning}
              onPress={() => confirmRemove(experience.id)}
            >
              REMOVE EXPERIENCE
            </Button>
          )
        }
      >
        <ExperienceType type={type} onChange={(chosen) => change({ type: chosen, organization: '' })} />
        <FormField required label="Role / coaching title" placeholder="Ex: Head Football Coach" field={fields.title} />
        {type === 'organization' ? (
          <FormField
            key={type}
            required
            label="Academy, club, or team"
            placeholder="Ex: North Star Academy"
            field={fields.organization}
          />
        ) : (
          <FormField key={type} label="Coaching brand" placeholder="Optional" field={fields.organization} />
        )}
        <FormField label="Location" placeholder="Ex: Pune, Maharashtra" field={fields.location} />
        <DateField required label="Start date" field={fields.start} yearsAhead={YEARS_AHEAD} />
        <CheckRow checked={isCurrent} onChange={(checked) => change({ isCurrent: checked, end: noMonth })}>
          I currently coach here
        </CheckRow>
        {!isCurrent && <DateField required label="End date" field={fields.end} yearsAhead={YEARS_AHEAD} />}
        <FormField
          label="Highlights"
          lines={4}
          placeholder="Teams coached, player development, tournament results, or responsibilities."
          field={fields.highlights}
        />
      </EntryForm>
      {alert.element}
    </>
  );
}
