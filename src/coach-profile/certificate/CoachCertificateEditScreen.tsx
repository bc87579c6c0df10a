import { loadCertificate } from '@/coach-profile/shared/profileEntries';
import { ProfileEntryScreen } from '@/coach-profile/shared/ProfileEntryScreen';
import { useRouteParams } from '@/core/navigation/useRouteParams';

import { CertificateEditor } from './CertificateEditor';

export function CoachCertificateEditScreen() {
  const { certificateId, from } = useRouteParams('/coach-certificate-edit');
  return (
    <ProfileEntryScreen
      title={certificateId ? 'EDIT CERTIFICATION OR LICENCE' : 'ADD CERTIFICATION OR LICENCE'}
      thing="certificate"
      purpose="Log in to manage certifications and licences."
      id={certificateId}
      from={from}
      load={loadCertificate}
      Editor={CertificateEditor}
    />
  );
}
