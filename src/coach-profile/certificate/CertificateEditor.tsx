/*
 * Edits a stored certificate or creates a new one, depending on whether `entry` is given. The form
 * is checked first, then split into details and an optional picture. A stored certificate is
 * updated directly, while a new one goes through `create`. Success calls `leave`; a failure shows
 * in the alert and the form stays.
 */
import { useState } from 'react';

import { DateField } from '@/coach-profile/shared/DateField';
import { EntryForm } from '@/coach-profile/shared/EntryForm';
import { listEntries } from '@/coach-profile/shared/profileEntries';
import { type EntryEditorProps } from '@/coach-profile/shared/ProfileEntryScreen';
import { authApi } from '@/core/api/authApi';
import { type CoachCertificate, type CoachCertificateDetails } from '@/core/api/records/coachProfile';
import { createOnce } from '@/core/data/createOnce';
import { hasDetails } from '@/core/data/mergeDetails';
import { useEditor } from '@/core/data/useEditor';
import { documentUpload } from '@/core/device/pickedImage';
import { FormField } from '@/ui/form/FormField';
import { useTopAlert } from '@/ui/overlay/useTopAlert';

import { CertificateDocument } from './CertificateDocument';
import { certificateComplaint, certificateDetails, certificateFormOf } from './certificateForm';

export function CertificateEditor({
  header,
  entry: certificate,
  accessToken,
  leave,
}: EntryEditorProps<CoachCertificate>) {
  const alert = useTopAlert();
  // `useState` calls `createOnce` on the first render only, so repeated saves on this screen go
  // through the same function.
  const [create] = useState(createOnce<CoachCertificateDetails, CoachCertificate>);
  const { fields, save, isSaving } = useEditor(certificateFormOf(certificate), {
    // The second argument tells the check that the certificate is new.
    check: (form) => certificateComplaint(form, !certificate),
    save: (form) => {
      const details = certificateDetails(form);
      const picture = form.document && documentUpload(form.document);
      // Without a newly picked image `picture` is undefined and spreads to nothing, so the update
      // carries the details alone.
      const update = (id: string) => authApi.updateCoachCertificate(id, { ...details, ...picture }, accessToken);
      if (certificate) return update(certificate.id);
      return create(details, {
        list: () => listEntries('certificates', accessToken),
        isMade: hasDetails,
        // Relies on the check to have demanded a document for a new certificate: the `!` tests
        // nothing at run time, and an undefined picture would just be left out of the upload.
        create: () => authApi.uploadCoachCertificateDocument({ ...details, ...picture! }, accessToken),
        change: ({ id }) => update(id),
      });
    },
    failure: 'Unable to save certification or licence.',
    onFailure: alert.showError,
    onDone: leave,
  });

  return (
    <>
      <EntryForm header={header} saveLabel="SAVE" isSaving={isSaving} onSave={save}>
        <FormField required label="Name" placeholder="Ex: AIFF D License" field={fields.name} />
        <FormField
          required
          label="Issuing organisation"
          placeholder="Ex: All India Football Federation"
          field={fields.issuer}
        />
        <DateField label="Issue date" field={fields.issued} yearsAhead={5} />
        <CertificateDocument
          field={fields.document}
          certificate={certificate}
          accessToken={accessToken}
          complain={alert.showError}
        />
      </EntryForm>
      {alert.element}
    </>
  );
}
