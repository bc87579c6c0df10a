import { StyleSheet } from 'react-native';

import { type CoachProfile } from '@/core/api/records/coachProfile';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { ProfileRow } from './ProfileRow';
import { RuledList } from './RuledList';
import { TagGroup } from './TagGroup';

export const hasCredentials = (profile: CoachProfile) =>
  profile.certificates.length > 0 ||
  profile.certifications.length > 0 ||
  profile.certificate_document_url !== null ||
  profile.first_aid_certified;

export type OpenDocument = (url: string, fileName: string | null) => void;

type CredentialsProps = {
  profile: CoachProfile;
  /** Without it, the documents can't be opened here. */
  onOpen?: OpenDocument;
};

export function Credentials({ profile, onOpen }: CredentialsProps) {
  const { certificates, certifications, certificate_document_name, certificate_document_url } = profile;
  const hasRecords = certificates.length > 0;
  return (
    <RuledList>
      {certificates.map(({ id, name, issuer, issued_at, document_name, document_url }) => (
        <ProfileRow key={id} icon="medal-outline" title={name}>
          {issuer && <Text look="cardText">{issuer}</Text>}
          {issued_at && <Text look="caption">{`Issued ${issued_at}`}</Text>}
          {document_url && onOpen && (
            <DocumentLink label={`View ${name} document`} onPress={() => onOpen(document_url, document_name)}>
              {document_name ?? 'View certificate'}
            </DocumentLink>
          )}
        </ProfileRow>
      ))}
      {!hasRecords && certifications.length > 0 && (
        <TagGroup icon="medal-outline" label="Certificates" values={certifications} />
      )}
      {!hasRecords && certificate_document_url && (
        <ProfileRow icon="file-document-outline" title={onOpen ? undefined : 'Certificate document on file'}>
          {onOpen && (
            <DocumentLink
              label="View certificate document"
              onPress={() => onOpen(certificate_document_url, certificate_document_name)}
            >
              {certificate_document_name ?? 'View certificate document'}
            </DocumentLink>
          )}
        </ProfileRow>
      )}
      {profile.first_aid_certified && (
        <ProfileRow icon="medical-bag" label="Safety" title="First-aid and safety certified" />
      )}
    </RuledList>
  );
}

type DocumentLinkProps = { label: string; children: string; onPress: () => void };

const DocumentLink = ({ label, children, onPress }: DocumentLinkProps) => (
  <DimmingPressable role="link" aria-label={label} onPress={onPress} style={styles.link}>
    <Text look="value" color="lime" numberOfLines={1} adjustsFontSizeToFit={false} style={styles.name}>
      {children}
    </Text>
    <Icon name="open-in-new" size={16} color={colors.lime} />
  </DimmingPressable>
);

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: 44 },
  name: { flexShrink: 1 },
});
