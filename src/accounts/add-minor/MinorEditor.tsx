/*
 * Links a minor to the signed-in account, or opens the profile that exists already. Submitting
 * first tries to link; if the failure names an existing player, its id is kept with the name and
 * date that led to it. While those two stay as entered, the button opens that profile instead of
 * linking again. Both ways end by activating the player, and useEditor handles checks, errors and
 * leaving.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { existingPlayerIn } from '@/accounts/shared/duplicatePlayer';
import { useActivatePlayer } from '@/accounts/shared/useActivatePlayer';
import { ApiError } from '@/core/api/client';
import { errorText } from '@/core/api/errorText';
import { parseIsoDate } from '@/core/calendar';
import { useEditor } from '@/core/data/useEditor';
import { useEntered, useField } from '@/core/data/useFields';
import { useToday } from '@/core/data/useTime';
import { readPlayerProfilePhoto, savePlayerProfilePhoto } from '@/core/device/playerPhotos';
import { toNewPlayer } from '@/core/domain/playerDetails';
import { popToRoute } from '@/core/navigation/routeHelpers';
import { Button } from '@/ui/button/Button';
import { SupportLink } from '@/ui/button/SupportLink';
import { CheckRow } from '@/ui/form/CheckRow';
import { NameField } from '@/ui/form/contactFields';
import { FormCard } from '@/ui/form/FormCard';
import { FormError } from '@/ui/form/FormError';
import { GenderSelect } from '@/ui/form/GenderSelect';
import { KevrandoDateInput } from '@/ui/form/KevrandoDateInput';

import { createLinking, findPlayer } from './linkMinor';
import { emptyMinorForm, getEarliestMinorDateOfBirth, minorComplaint, type MinorForm } from './minorForm';
import { MinorPhoto } from './MinorPhoto';

/** Who has been linked with these details already. */
type Duplicate = Pick<MinorForm, 'fullName' | 'dateOfBirth'> & { playerId: string; message: string };

type MinorEditorProps = { accessToken: string; onLinked: () => void };

export function MinorEditor({ accessToken, onLinked }: MinorEditorProps) {
  const router = useRouter();
  const activate = useActivatePlayer();
  // React calls createLinking once and keeps the function it returns, so repeated tries use the
  // same one across renders.
  const [createMinor] = useState(createLinking);
  const [duplicate, setDuplicate] = useState<Duplicate>();

  const link = async (form: MinorForm) => {
    const minor = await createMinor(toNewPlayer(form), accessToken).catch((failure) => {
      // Only a failure that names an existing player leads to the offer to open it; others are
      // just reported.
      const playerId = existingPlayerIn(failure);
      const { fullName, dateOfBirth } = form;
      if (playerId) setDuplicate({ playerId, fullName, dateOfBirth, message: errorText(failure, '') });
      // Thrown again so that the editor reports it and the lines below don't run without a minor.
      throw failure;
    });
    // One that was linked long ago keeps the photo that it has.
    if (form.photo && !(await readPlayerProfilePhoto(minor.id))) await savePlayerProfilePhoto(minor.id, form.photo);
    // Comes last: if the photo can't be saved, the player isn't activated and the form stays for
    // another try.
    await activate(minor);
  };
  // Looks the player up anew, because the link may have been removed since the duplicate was
  // found.
  const open = async ({ playerId }: Duplicate) => {
    const minor = await findPlayer(playerId, accessToken);
    if (!minor) {
      // Forgetting the duplicate turns the button back to linking, so the next try doesn't look
      // for the same missing profile.
      setDuplicate(undefined);
      throw new ApiError('This profile is no longer linked to your account. Please try again or contact Support.', 404);
    }
    await activate(minor);
  };

  // The optional duplicate given to save decides the whole course: with it a profile is opened,
  // without it one is linked.
  const editor = useEditor(emptyMinorForm, {
    save: async (form, _stored, existing?: Duplicate) => {
      // When an existing profile is opened, nothing from the form is sent, not even a chosen
      // photo.
      await (existing ? open(existing) : link(form));
      return { form, isExisting: Boolean(existing) };
    },
    // An existing profile needs no complete form, so a missing consent, for instance, doesn't hold
    // it up.
    check: (form, existing) => (existing ? undefined : minorComplaint(form)),
    failure: (existing) => `Unable to ${existing ? 'open the existing' : 'link minor'} profile. Please try again.`,
    // Opening an existing profile returns to the profile route itself, while a new link leaves as
    // the caller decides.
    onDone: ({ isExisting }) => (isExisting ? popToRoute(router, '/(player)/profile') : onLinked()),
    newsAfterLeaving: ({ form: { fullName }, isExisting }) => {
      // Clears the entered details, so the form no longer counts them as unsaved. Only a new link
      // is announced.
      editor.put(emptyMinorForm);
      return isExisting ? undefined : `${fullName.trim()} has been linked to your account.`;
    },
  });
  const { fields, save, isSaving, error, say } = editor;
  const today = useToday();
  const [dateOfBirth, setDateOfBirth] = useField(fields.dateOfBirth);
  const [gender, setGender] = useField(fields.gender);
  const [isGuardian, setIsGuardian] = useField(fields.isGuardian);
  // Compared exactly, spaces included. Changing the name hides the offer and typing the old one
  // again brings it back, because the duplicate is kept until the next submit. Without a
  // duplicate, a text never equals undefined.
  const isDuplicate = useEntered(
    editor,
    (entered) => entered.fullName === duplicate?.fullName && entered.dateOfBirth === duplicate.dateOfBirth,
  );

  const submit = () => {
    // The details have changed since, so the old finding no longer applies to what is submitted
    // now.
    if (!isDuplicate) setDuplicate(undefined);
    // Goes by isDuplicate of this render, as the state set above changes only with the next one.
    void save(isDuplicate ? duplicate : undefined);
  };

  // An error of the latest try takes precedence over the stored message, which remains while the
  // details still match the duplicate.
  return (
    <FormCard onSubmit={submit}>
      <MinorPhoto fields={fields} say={say} />
      <NameField placeholder="Enter minor's full name" field={fields.fullName} />
      <KevrandoDateInput
        required
        label="Date of birth"
        icon="calendar-outline"
        value={dateOfBirth}
        onChange={setDateOfBirth}
        minDate={parseIsoDate(getEarliestMinorDateOfBirth(today))}
        maxDate={parseIsoDate(today)}
        errorMessages={{
          invalid: 'Enter date of birth as DD/MM/YYYY.',
          beforeMin: 'Minor must be under 18 years old.',
          afterMax: 'Date of birth cannot be in the future.',
        }}
      />
      <GenderSelect value={gender} onChange={setGender} />
      <CheckRow title="I am the legal guardian of this minor" checked={isGuardian} onChange={setIsGuardian}>
        By checking this box, you confirm legal authority to link and manage this profile.
      </CheckRow>
      <FormError>{error ?? (isDuplicate ? duplicate?.message : undefined)}</FormError>
      <Button
        icon={isDuplicate ? 'arrow-right' : 'link-variant'}
        loading={isSaving}
        loadingLabel={isDuplicate ? 'OPENING...' : 'LINKING...'}
        onPress={submit}
      >
        {isDuplicate ? 'OPEN EXISTING PROFILE' : 'LINK PROFILE'}
      </Button>
      {isDuplicate && (
        <SupportLink subject="Different children with matching profile details">
          Different children with the same details? Contact Support
        </SupportLink>
      )}
    </FormCard>
  );
}
