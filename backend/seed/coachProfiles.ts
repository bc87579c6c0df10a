import { type CoachProfile } from '@/core/api/records/coachProfile';
import { recordOf, type State } from '@backend/state';

import { cast } from './logins';
import { seedId } from './seedId';

const profile = (details: Partial<CoachProfile>): CoachProfile => ({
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
  ...details,
});

export function seedCoachProfiles(state: State) {
  recordOf(state.logins, cast.coach.login.id).coach_profile = profile({
    city: 'Pune',
    languages: ['Marathi', 'Hindi', 'English'],
    title: 'Youth football coach',
    primary_sport: 'Football',
    sports: ['Football'],
    bio: 'Played left back for eleven seasons, and has coached children in Pune since.',
    philosophy: 'First the ball, then the shape, then the result.',
    first_aid_certified: true,
    experiences: [
      {
        id: seedId('experience monsoon'),
        experience_type: 'organization',
        title: 'Head coach, under 14',
        organization: 'Monsoon Football Academy',
        location: 'Pune',
        start_date: 'Jun 2021',
        end_date: null,
        is_current: true,
        description: 'Four evenings a week, and matches on Sundays.',
      },
    ],
  });

  recordOf(state.logins, cast.independentCoach.login.id).coach_profile = profile({
    city: 'Hyderabad',
    title: 'Badminton coach',
    primary_sport: 'Badminton',
    sports: ['Badminton', 'Table Tennis'],
    experience_years: 6,
  });
}
