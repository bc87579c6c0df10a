import { DocumentRow } from '@/coach-profile/shared/DocumentRow';
import { type CoachCertificate } from '@/core/api/records/coachProfile';
import { Text } from '@/ui/text/Text';

import { ProfileEntry } from './ProfileEntry';

type CertificateSectionProps = { certificates: CoachCertificate[]; onView: (certificate: CoachCertificate) => void };

/** Certificates and licences, in the backend's order. */
export const CertificateSection = ({ certificates, onView }: CertificateSectionProps) =>
  certificates.length > 0 ? (
    certificates.map((certificate, index) => (
      <CertificateCard
        key={certificate.id}
        certificate={certificate}
        isFirst={index === 0}
        onView={() => onView(certificate)}
      />
    ))
  ) : (
    <ProfileEntry icon="certificate-outline" title="No licenses or certificates added yet" />
  );

type CertificateCardProps = { certificate: CoachCertificate; isFirst: boolean; onView: () => void };

const CertificateCard = ({ certificate, isFirst, onView }: CertificateCardProps) => {
  const { id, name, issuer, issued_at, document_name, document_url } = certificate;
  return (
    <ProfileEntry
      icon="medal-outline"
      title={name}
      subtitle={issuer}
      lines={2}
      editor={{ pathname: '/coach-certificate-edit', params: { certificateId: id } }}
      isDivided={!isFirst}
    >
      {issued_at && <Text look="caption">{`Issued ${issued_at}`}</Text>}
      {document_name && <DocumentRow name={document_name} url={document_url} icon="open-in-new" onPress={onView} />}
    </ProfileEntry>
  );
};
