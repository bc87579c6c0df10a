import { type CoachProfile } from '@/core/api/records/coachProfile';

/** A coach's profile as others get it who don't work with the coach: what it names, but no way to the papers themselves. */
export const withoutDocuments = (profile: CoachProfile | null) =>
  profile && {
    ...profile,
    certificate_document_url: null,
    certificates: profile.certificates.map((certificate) => ({ ...certificate, document_url: null })),
  };
