import { DocumentRow } from '@/coach-profile/shared/DocumentRow';
import { type CertificateDocument } from '@/coach-profile/shared/openCertificateDocument';
import { ProfileRow } from '@/coach-profile/shared/ProfileRow';
import { type CoachProfile } from '@/core/api/records/coachProfile';
import { RuledList } from '@/ui/card/RuledList';
import { Text } from '@/ui/text/Text';

import { TagGroup } from './TagGroup';

export const hasCredentials = (profile: CoachProfile) =>
  profile.certificates.length > 0 ||
  profile.certifications.length > 0 ||
  Boolean(profile.certificate_document_url ?? profile.certificate_document_name) ||
  profile.first_aid_certified;

type CredentialsProps = {
  profile: CoachProfile;
  /** Without it, the documents can't be opened here. */
  onOpen?: (document: CertificateDocument) => void;
};

export function Credentials({ profile, onOpen }: CredentialsProps) {
  const { certificates, certifications, certificate_document_name, certificate_document_url } = profile;
  const hasRecords = certificates.length > 0;
  const single = { document_name: certificate_document_name, document_url: certificate_document_url };
  return (
    <RuledList>
      {certificates.map((certificate) => {
        const { id, name, issuer, issued_at, document_name, document_url } = certificate;
        return (
          <ProfileRow key={id} icon="medal-outline" title={name} subtitle={issuer}>
            {issued_at && <Text look="caption">{`Issued ${issued_at}`}</Text>}
            {document_url && onOpen && (
              <DocumentRow
                role="link"
                aria-label={`View ${name} document`}
                name={document_name ?? 'View certificate'}
                url={document_url}
                icon="open-in-new"
                onPress={() => onOpen(certificate)}
              />
            )}
          </ProfileRow>
        );
      })}
      {!hasRecords && certifications.length > 0 && (
        <TagGroup icon="medal-outline" label="Certificates" values={certifications} />
      )}
      {!hasRecords &&
        Boolean(certificate_document_url ?? certificate_document_name) &&
        (certificate_document_url && onOpen ? (
          <DocumentRow
            role="link"
            name={certificate_document_name ?? 'View certificate document'}
            url={certificate_document_url}
            icon="open-in-new"
            onPress={() => onOpen(single)}
          />
        ) : (
          <ProfileRow icon="file-document-outline" title="Certificate document on file" />
        ))}
      {profile.first_aid_certified && (
        <ProfileRow icon="medical-bag" label="Safety" title="First-aid and safety certified" />
      )}
    </RuledList>
  );
}
