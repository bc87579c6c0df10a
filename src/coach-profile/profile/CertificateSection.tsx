import { DocumentRow } from '@/coach-profile/shared/DocumentRow';
import { ProfileRow } from '@/coach-profile/shared/ProfileRow';
import { type CoachCertificate } from '@/core/api/records/coachProfile';
import { RuledList } from '@/ui/card/RuledList';
import { Text } from '@/ui/text/Text';

type CertificateSectionProps = { certificates: CoachCertificate[]; onView: (certificate: CoachCertificate) => void };

/** Certificates and licences, in the backend's order. */
export function CertificateSection({ certificates, onView }: CertificateSectionProps) {
  if (certificates.length === 0) {
    return <ProfileRow icon="certificate-outline" title="No licenses or certificates added yet" />;
  }
  return (
    <RuledList>
      {certificates.map((certificate) => {
        const { id, name, issuer, issued_at, document_name, document_url } = certificate;
        return (
          <ProfileRow
            key={id}
            icon="medal-outline"
            title={name}
            subtitle={issuer}
            editor={{ pathname: '/coach-certificate-edit', params: { certificateId: id } }}
          >
            {issued_at && <Text look="caption">{`Issued ${issued_at}`}</Text>}
            {document_name && (
              <DocumentRow
                name={document_name}
                url={document_url}
                icon="open-in-new"
                onPress={() => onView(certificate)}
              />
            )}
          </ProfileRow>
        );
      })}
    </RuledList>
  );
}
