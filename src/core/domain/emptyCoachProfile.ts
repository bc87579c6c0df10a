import { type CoachProfile } from '@/core/api/records/coachProfile';

/** Of a login that has none yet. */
export const EMPTY_COACH_PROFILE: CoachProfile = {
  city: null,
  languages: [],
  title: null,
  primary_sport: null,
  sports: [],
  experience_years: null,
  age_groups: [],
  skill_levels: [],
  bio: null,
  philosophy: null,
  certifications: [],
  certificates: [],
  certificate_document_name: null,
  certificate_document_url: null,
  education: null,
  first_aid_certified: false,
  experiences: [],
  previous_clubs: null,
  achievements: null,
};
