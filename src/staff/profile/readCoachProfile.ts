import { type CoachCertificate, type CoachExperience, type CoachProfile } from '@/core/api/records/coachProfile';
import { type Unchecked } from '@/core/navigation/parameterKinds';

const readText = (value: unknown) => (typeof value === 'string' && value !== '' ? value : null);

const readTexts = (value: unknown) =>
  Array.isArray(value) ? value.filter((one): one is string => typeof one === 'string' && one !== '') : [];

const readRecords = <Fields extends object>(value: unknown): Unchecked<Fields>[] =>
  Array.isArray(value) ? value.filter((one) => typeof one === 'object' && one && !Array.isArray(one)) : [];

/** A coach's profile as it came, with every field: what is missing there, or isn't what it should be, counts as empty. */
export const readCoachProfile = (given: Unchecked<CoachProfile> | null | undefined): CoachProfile => ({
  city: readText(given?.city),
  languages: readTexts(given?.languages),
  title: readText(given?.title),
  primary_sport: readText(given?.primary_sport),
  sports: readTexts(given?.sports),
  experience_years: typeof given?.experience_years === 'number' ? given.experience_years : null,
  age_groups: readTexts(given?.age_groups),
  skill_levels: readTexts(given?.skill_levels),
  bio: readText(given?.bio),
  philosophy: readText(given?.philosophy),
  certifications: readTexts(given?.certifications),
  certificates: readCertificates(given?.certificates),
  certificate_document_name: readText(given?.certificate_document_name),
  certificate_document_url: readText(given?.certificate_document_url),
  education: readText(given?.education),
  first_aid_certified: given?.first_aid_certified === true,
  experiences: readExperiences(given?.experiences),
  previous_clubs: readText(given?.previous_clubs),
  achievements: readText(given?.achievements),
});

const readCertificates = (value: unknown) =>
  readRecords<CoachCertificate>(value)
    .map((one) => ({
      id: readText(one.id) ?? '',
      name: readText(one.name) ?? '',
      issuer: readText(one.issuer),
      issued_at: readText(one.issued_at),
      skills: readTexts(one.skills),
      document_name: readText(one.document_name),
      document_url: readText(one.document_url),
    }))
    .filter(({ id, name }) => id && name);

/** Only who coaches on their own may name no organization. */
const readExperiences = (value: unknown) =>
  readRecords<CoachExperience>(value)
    .map((one) => ({
      id: readText(one.id) ?? '',
      experience_type: one.experience_type === 'independent' ? ('independent' as const) : ('organization' as const),
      title: readText(one.title) ?? '',
      organization: readText(one.organization),
      location: readText(one.location),
      start_date: readText(one.start_date) ?? '',
      end_date: readText(one.end_date),
      is_current: one.is_current === true,
      description: readText(one.description),
    }))
    .filter(
      ({ id, title, organization, experience_type }) =>
        id && title && (organization || experience_type === 'independent'),
    );
