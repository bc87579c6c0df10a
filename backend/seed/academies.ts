/*
 * Fills the state with example academies by running the real application and review functions at
 * moments in the past. A table describes each academy, and `seedAcademies` turns every entry into
 * an application by its owner, then into an approval or a rejection unless the entry is still
 * waiting. Ids derive from the table's keys, so other seeds and tests can refer to an academy
 * without searching for it. The owners' logins have to exist by the time an application runs.
 */
import { approveAcademy, createAcademy, rejectAcademy } from '@backend/domain/academyApplications';
import { type AcademyRecord } from '@backend/records/academies';
import { recordOf, type State } from '@backend/state';

import { type Past } from './past';
import { photo } from './photo';
import { seedId } from './seedId';

type Place = ReturnType<typeof place>;
/**
 * Name and sport are required; any other field of the record may be given and then overrides what
 * `createAcademy` has set.
 */
type SeededAcademy = Pick<AcademyRecord, 'name' | 'sport_type'> &
  Partial<AcademyRecord> & {
    /**
     * The full name of a login, by which the owner is looked up. One owner may have several
     * academies, as Sunita Patil does.
     */
    owner: string;
    place: Place;
    /** What its reviewer said, unless it was approved or is still waiting. */
    rejection?: string;
    /**
     * Such an academy is created later than the others and gets no review, which leaves it for the
     * operator to decide.
     */
    isWaiting?: boolean;
  };

/**
 * The order matters: licence numbers count up from it, so monsoon gets SP-4471 and deccan SP-4472,
 * and an entry put in between shifts all that follow. `satisfies` checks the entries yet keeps the
 * exact keys for `AcademyKey`.
 */
const academies = {
  monsoon: {
    name: 'Monsoon Football Academy',
    owner: 'Arjun Deshmukh',
    sport_type: 'football',
    description:
      'Football under floodlights for children from six and for grown-ups who never stopped.\nWe train in the rain, too.',
    profile_image_url: photo(3),
    background_image_url: '/media/football.jpg',
    place: place('Baner Turf', '14 Sus Road, Baner', 'Pune', 'Maharashtra', '411045', [18.559, 73.7868]),
  },
  deccan: {
    name: 'Deccan All-Sport Academy for Football, Cricket and Athletics',
    owner: 'Sunita Patil',
    sport_type: 'football, cricket, athletics',
    place: place('Kothrud Ground', '3 Karve Road, Kothrud', 'Pune', 'Maharashtra', '411038', [18.5074, 73.8077]),
  },
  blueLane: {
    name: 'Blue Lane Swim School',
    owner: 'Lakshmi Menon',
    sport_type: 'swimming',
    description: 'Six lanes, warm water, and a coach in the pool with every beginner.',
    background_image_url: '/media/swimming.jpg',
    place: place('Adyar Pool', '27 Gandhi Nagar, Adyar', 'Chennai', 'Tamil Nadu', '600020', [13.0012, 80.2565]),
  },
  nightShuttle: {
    name: 'Night Shuttle Badminton',
    owner: 'Srinivas Reddy',
    sport_type: 'badminton, table-tennis',
    description: 'Eight courts, open until midnight.',
    profile_image_url: photo(6),
    background_image_url: '/media/badminton.jpg',
    place: place('Gachibowli Hall', '8 Lake Road', 'Hyderabad', 'Telangana', '500032', [17.4401, 78.3489]),
  },
  sillyPoint: {
    name: 'Silly Point Cricket School',
    owner: 'Farokh Daruwala',
    sport_type: 'cricket',
    description: 'Nets in the morning, matches on the maidan on Sundays.',
    background_image_url: '/media/cricket.jpg',
    place: place('Dadar Nets', '51 Park Lane, Dadar West', 'Mumbai', 'Maharashtra', '400028', [19.0269, 72.838]),
  },
  redClay: {
    name: 'Red Clay Tennis Centre',
    owner: 'Nalini Shetty',
    sport_type: 'tennis',
    cash_payments_enabled: false,
    description: 'Four clay courts under old rain trees.',
    background_image_url: '/media/tennis.jpg',
    place: place('Indiranagar Courts', '19 Defence Road', 'Bengaluru', 'Karnataka', '560038', [12.9784, 77.6408]),
  },
  hoopyard: {
    name: 'Hoopyard Basketball',
    owner: 'Sunita Patil',
    sport_type: 'basketball',
    background_image_url: '/media/basketball.jpg',
    place: place('Dwarka Court', '6 Sector Road, Dwarka', 'New Delhi', 'Delhi', '110075', [28.5921, 77.046]),
  },
  sandline: {
    name: 'Sandline Volleyball Club',
    owner: 'George Kurian',
    sport_type: 'volleyball',
    description: 'On the beach at low tide, indoors at high tide.',
    background_image_url: '/media/volleyball.jpg',
    place: place('Fort Kochi Beach', '2 Beach Road, Fort Kochi', 'Kochi', 'Kerala', '682001', [9.9658, 76.2421]),
  },
  thirdBounce: {
    name: 'Third Bounce Table Tennis',
    owner: 'Anita Bose',
    sport_type: 'table-tennis',
    background_image_url: '/media/table-tennis.jpg',
    place: place('Salt Lake Hall', '40 Third Avenue', 'Kolkata', 'West Bengal', '700091', [22.5867, 88.4171]),
  },
  risingPalm: {
    name: 'Rising Palm Martial Arts',
    owner: 'Harpreet Gill',
    sport_type: 'martial-arts',
    isWaiting: true,
    place: place('C-Scheme Dojo', '11 Ashok Marg, C-Scheme', 'Jaipur', 'Rajasthan', '302001', [26.9124, 75.8]),
  },
  lakeside: {
    name: 'Lakeside Boxing Gym',
    owner: 'Dev Malhotra',
    sport_type: 'boxing',
    rejection: 'The license cannot be read on the photo. Please add a sharper one.',
    place: place('Arera Gym', '5 Link Road, Arera Colony', 'Bhopal', 'Madhya Pradesh', '462016', [23.21, 77.43]),
  },
} satisfies Record<string, SeededAcademy>;

export type AcademyKey = keyof typeof academies;

/**
 * Has to build the same text as `seedAcademies` does, or the id finds no record. Renaming a key
 * changes the id.
 */
export const academyId = (key: AcademyKey) => seedId(`academy ${key}`);

export function seedAcademies(state: State, { happened }: Past) {
  // The type argument widens the entries to `SeededAcademy`, so that `rejection` and `isWaiting`
  // can be read from those that lack them.
  for (const [index, [key, academy]] of Object.entries<SeededAcademy>(academies).entries()) {
    // Whatever is taken out by name here stays out of `details`, and so out of the academy's
    // record.
    const { owner, place: branch, rejection, isWaiting, ...details } = academy;
    // A function, because the record exists only after `createAcademy` has run. That call is given
    // no id, yet the record is found by the text that `happened` gets as its label, so keep the
    // two alike.
    const record = () => recordOf(state.academies, seedId(`academy ${key}`));

    happened(isWaiting ? 2 : 300, '11:00', `academy ${key}`, () => {
      // The `!` rests on the table: an owner's name that matches no login would hand undefined to
      // `createAcademy`.
      const login = state.logins.find(({ full_name }) => full_name === owner)!;
      createAcademy(state, login, {
        name: academy.name,
        sport_type: academy.sport_type,
        license_registration_number: `SP-${4471 + index}`,
        license_issuing_authority: 'State Sports Office',
        owner_declaration_accepted: true,
        submit_for_review: true,
        branches: [{ ...branch, location_confirmed: true, location_source: 'nominatim' }],
      });
      // `details` comes last so that an entry beats the defaults: redClay sets
      // cash_payments_enabled to false and keeps it, while the others end up with true.
      Object.assign(record(), { cash_payments_enabled: true, license_document_name: 'license.jpg', ...details });
    });
    if (!isWaiting) {
      // 280 against 300 puts the review after the application, which it needs to find. Only
      // lakeside has a rejection, so the other reviewed academies are approved.
      happened(280, '10:00', `review of ${key}`, () =>
        rejection ? rejectAcademy(state, record(), rejection) : approveAcademy(state, record()),
      );
    }
  }
}

/**
 * Being a hoisted function declaration, it can be called by the table above. The coordinates come
 * as one pair, latitude first: [18.559, 73.7868] gives latitude 18.559. The field names are those
 * of a branch, since the result is spread into one.
 */
function place(
  name: string,
  address_line_1: string,
  city: string,
  state: string,
  postal_code: string,
  [latitude, longitude]: [number, number],
) {
  return { name, address_line_1, city, state, postal_code, latitude, longitude };
}
