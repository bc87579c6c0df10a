export type CoachProfile = {
  city: string | null;
  languages: string[];
  title: string | null;
  /** Display name, like those of `sports`. */
  primary_sport: string | null;
  sports: string[];
  /** Stated directly; the dated `experiences` take precedence. */
  experience_years: number | null;
  age_groups: string[];
  skill_levels: string[];
  bio: string | null;
  philosophy: string | null;
  /** Names alone. */
  certifications: string[];
  certificates: CoachCertificate[];
  /** A single document, offered when `certificates` is empty. */
  certificate_document_name: string | null;
  certificate_document_url: string | null;
  education: string | null;
  first_aid_certified: boolean;
  experiences: CoachExperience[];
  previous_clubs: string | null;
  achievements: string | null;
};

/** The part of a coach's profile that the profile editor writes. */
export type CoachProfileChanges = Pick<
  CoachProfile,
  | 'city'
  | 'languages'
  | 'title'
  | 'primary_sport'
  | 'sports'
  | 'age_groups'
  | 'skill_levels'
  | 'bio'
  | 'philosophy'
  | 'certifications'
  | 'education'
  | 'first_aid_certified'
  | 'previous_clubs'
  | 'achievements'
>;

export type CoachCertificate = {
  id: string;
  name: string;
  issuer: string | null;
  /** A month, as "Jan 2024". */
  issued_at: string | null;
  skills: string[];
  document_name: string | null;
  document_url: string | null;
};

export type CoachCertificateDetails = Pick<CoachCertificate, 'name' | 'issuer' | 'issued_at'>;

export type CoachExperience = {
  id: string;
  experience_type: 'organization' | 'independent';
  title: string;
  /** An independent coach may have none. */
  organization: string | null;
  location: string | null;
  /** A month, as "Jan 2024". */
  start_date: string;
  /** A month too; null while it lasts. */
  end_date: string | null;
  is_current: boolean;
  description: string | null;
};
