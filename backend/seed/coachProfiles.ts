/*
 * Writes profiles onto two coach logins: one with certificates and experiences, the other with
 * little more than a city and sports. Both start from the empty profile through `profile`. This
 * happens at once and not as an event of the past, so the logins must already be in the state.
 */
import { type CoachProfile } from '@/core/api/records/coachProfile';
import { EMPTY_COACH_PROFILE } from '@/core/domain/emptyCoachProfile';
import { recordOf, type State } from '@backend/state';

import { cast } from './logins';
import { seedId } from './seedId';

/**
 * The spread is shallow: a list given in `details` replaces the empty one as a whole, and a field
 * left out keeps the very value that EMPTY_COACH_PROFILE holds, shared with other profiles. Assign
 * a new list instead of changing one in place.
 */
const profile = (details: Partial<CoachProfile>): CoachProfile => ({ ...EMPTY_COACH_PROFILE, ...details });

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
    certifications: ['AIFF D License', 'Safeguarding children in sport'],
    certificates: [
      {
        id: seedId('certificate license'),
        name: 'AIFF D License',
        issuer: 'All India Football Federation',
        issued_at: 'Mar 2019',
        skills: [],
        document_name: 'd-license.jpg',
        document_url: '/media/football.jpg',
      },
      {
        id: seedId('certificate safeguarding'),
        name: 'Safeguarding children in sport',
        issuer: 'Pune District Sports Office',
        issued_at: null,
        skills: [],
        document_name: null,
        document_url: null,
      },
    ],
    experiences: [
      {
        id: seedId('experience independent'),
        experience_type: 'independent',
        title: 'Goalkeeping coach',
        organization: null,
        location: 'Satara',
        start_date: 'Jan 2018',
        end_date: 'Dec 2021',
        is_current: false,
        description: null,
      },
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

  // Certificates, experiences and texts such as the bio keep their empty values here.
  // `experience_years`, on the other hand, is set for this coach and not for the one above.
  recordOf(state.logins, cast.independentCoach.login.id).coach_profile = profile({
    city: 'Hyderabad',
    title: 'Badminton coach',
    primary_sport: 'Badminton',
    sports: ['Badminton', 'Table Tennis'],
    experience_years: 6,
  });
}
