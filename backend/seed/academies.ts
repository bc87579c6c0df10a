import { type Branch } from '@/core/api/records/academy';
import { type AcademyRecord } from '@backend/domain/academies';
import { type State } from '@backend/state';

import { photo } from './photo';
import { seedId } from './seedId';

type Place = Pick<Branch, 'name' | 'address_line_1' | 'city' | 'state' | 'postal_code' | 'latitude' | 'longitude'>;
type SeededAcademy = Pick<AcademyRecord, 'name' | 'sport_type'> & Partial<AcademyRecord> & { place: Place };

const academies = {
  monsoon: {
    name: 'Monsoon Football Academy',
    sport_type: 'football',
    description:
      'Football under floodlights for children from six and for grown-ups who never stopped.\nWe train in the rain, too.',
    profile_image_url: photo(3),
    background_image_url: '/media/football.jpg',
    place: place('Baner Turf', '14 Sus Road, Baner', 'Pune', 'Maharashtra', '411045', [18.559, 73.7868]),
  },
  deccan: {
    name: 'Deccan All-Sport Academy for Football, Cricket and Athletics',
    sport_type: 'football, cricket, athletics',
    cash_payments_enabled: false,
    place: place('Kothrud Ground', '3 Karve Road, Kothrud', 'Pune', 'Maharashtra', '411038', [18.5074, 73.8077]),
  },
  blueLane: {
    name: 'Blue Lane Swim School',
    sport_type: 'swimming',
    description: 'Six lanes, warm water, and a coach in the pool with every beginner.',
    background_image_url: '/media/swimming.jpg',
    place: place('Adyar Pool', '27 Gandhi Nagar, Adyar', 'Chennai', 'Tamil Nadu', '600020', [13.0012, 80.2565]),
  },
  nightShuttle: {
    name: 'Night Shuttle Badminton',
    sport_type: 'badminton, table-tennis',
    description: 'Eight courts, open until midnight.',
    profile_image_url: photo(6),
    background_image_url: '/media/badminton.jpg',
    place: place('Gachibowli Hall', '8 Lake Road', 'Hyderabad', 'Telangana', '500032', [17.4401, 78.3489]),
  },
  sillyPoint: {
    name: 'Silly Point Cricket School',
    sport_type: 'cricket',
    description: 'Nets in the morning, matches on the maidan on Sundays.',
    background_image_url: '/media/cricket.jpg',
    place: place('Dadar Nets', '51 Park Lane, Dadar West', 'Mumbai', 'Maharashtra', '400028', [19.0269, 72.838]),
  },
  redClay: {
    name: 'Red Clay Tennis Centre',
    sport_type: 'tennis',
    description: 'Four clay courts under old rain trees.',
    background_image_url: '/media/tennis.jpg',
    place: place('Indiranagar Courts', '19 Defence Road', 'Bengaluru', 'Karnataka', '560038', [12.9784, 77.6408]),
  },
  hoopyard: {
    name: 'Hoopyard Basketball',
    sport_type: 'basketball',
    background_image_url: '/media/basketball.jpg',
    place: place('Dwarka Court', '6 Sector Road, Dwarka', 'New Delhi', 'Delhi', '110075', [28.5921, 77.046]),
  },
  sandline: {
    name: 'Sandline Volleyball Club',
    sport_type: 'volleyball',
    description: 'On the beach at low tide, indoors at high tide.',
    background_image_url: '/media/volleyball.jpg',
    place: place('Fort Kochi Beach', '2 Beach Road, Fort Kochi', 'Kochi', 'Kerala', '682001', [9.9658, 76.2421]),
  },
  thirdBounce: {
    name: 'Third Bounce Table Tennis',
    sport_type: 'table-tennis',
    operational_status: 'closing',
    background_image_url: '/media/table-tennis.jpg',
    place: place('Salt Lake Hall', '40 Third Avenue', 'Kolkata', 'West Bengal', '700091', [22.5867, 88.4171]),
  },
  risingPalm: {
    name: 'Rising Palm Martial Arts',
    sport_type: 'martial-arts',
    onboarding_status: 'pending_review',
    place: place('C-Scheme Dojo', '11 Ashok Marg, C-Scheme', 'Jaipur', 'Rajasthan', '302001', [26.9124, 75.8]),
  },
  lakeside: {
    name: 'Lakeside Boxing Gym',
    sport_type: 'boxing',
    onboarding_status: 'rejected',
    kyc_notes: 'The license cannot be read on the photo. Please add a sharper one.',
    place: place('Arera Gym', '5 Link Road, Arera Colony', 'Bhopal', 'Madhya Pradesh', '462016', [23.21, 77.43]),
  },
} satisfies Record<string, SeededAcademy>;

export type AcademyKey = keyof typeof academies;

export const academyId = (key: AcademyKey) => seedId(`academy ${key}`);

export function seedAcademies(state: State) {
  for (const [key, academy] of Object.entries<SeededAcademy>(academies)) {
    const { place: venue, ...details } = academy;
    state.academies.push({
      id: seedId(`academy ${key}`),
      description: null,
      onboarding_status: 'approved',
      operational_status: 'active',
      review_submission_version: 1,
      profile_image_url: null,
      background_image_url: null,
      cash_payments_enabled: true,
      license_registration_number: `SP-${4471 + state.academies.length}`,
      license_issuing_authority: 'State Sports Office',
      license_document_name: 'license.jpg',
      license_document_url: null,
      approved_at: academy.onboarding_status ? null : state.clock.at(-280, '10:00'),
      updated_at: state.clock.at(-280, '10:00'),
      kyc_notes: null,
      pending_profile_revision: null,
      branches: [
        {
          id: seedId(`branch ${venue.name}`),
          address_line_2: null,
          location_source: 'nominatim',
          location_confirmed_at: state.clock.at(-300, '11:00'),
          is_active: true,
          ...venue,
        },
      ],
      ...details,
    });
  }
}

function place(
  name: string,
  address_line_1: string,
  city: string,
  state: string,
  postal_code: string,
  [latitude, longitude]: [number, number],
): Place {
  return { name, address_line_1, city, state, postal_code, latitude, longitude };
}
