/*
 * Creates the accounts that other seeds refer to. `cast` is built when the module loads, so its
 * ids are known before any state exists; seedLogins then passes its logins and a few more owners
 * through addLogin, which fills in the missing fields. seedFamilies calls addLogin too, for the
 * parents.
 */
import { type PrimaryRole } from '@/core/api/records/account';
import { type AppVariant } from '@/core/buildConfig';
import { sealPassword } from '@backend/domain/passwords';
import { type Login } from '@backend/records/logins';
import { type State } from '@backend/state';

import { photo } from './photo';
import { seedId } from './seedId';

/** Of every seeded login. */
export const PASSWORD = 'kevrando';
/**
 * Sealed once, when the module loads, and shared by the logins as their default.
 */
const sealed_password = sealPassword(PASSWORD);

const member = (full_name: string, primary_role: PrimaryRole, about: string, details: Partial<Login> = {}) => {
  // Only the first name goes into the address, and the id is derived from that, so first names in
  // `cast` must differ.
  const email = `${full_name.split(' ')[0]?.toLowerCase()}@example.com`;
  const edition: AppVariant = ['guardian', 'player'].includes(primary_role) ? 'player' : 'partner';
  // `details` is spread first, so that it can't replace the id, name, role or address.
  return { about, edition, login: { ...details, id: seedId(`login ${email}`), full_name, primary_role, email } };
};

/** One login for each way into the app, with a line on who it is. */
export const cast = {
  guardian: member('Meera Iyer', 'guardian', 'guardian of Aarav, who plays football', { profile_image_url: photo(9) }),
  mother: member('Neha Kapoor', 'player', 'plays badminton, and acts for her two children', {
    profile_image_url: photo(5),
  }),
  guardianOfAdult: member('Thomas Varghese', 'guardian', 'still manages the profile of his grown-up son'),
  newcomer: member('Farida Merchant', 'player', 'has not said yet who plays, nor verified the e-mail address', {
    email_verified: false,
  }),
  player: member('Rohan Kulkarni', 'player', 'plays for himself'),
  owner: member('Arjun Deshmukh', 'academy_owner', 'owns Monsoon Football Academy', { profile_image_url: photo(3) }),
  ownerOfTwo: member('Sunita Patil', 'academy_owner', 'owns a large academy, and one that has just begun'),
  admin: member('Priya Nambiar', 'academy_admin', 'administrator there, but not of its staff and payouts'),
  coach: member('Vikram Salunkhe', 'coach', 'coach there', { profile_image_url: photo(10) }),
  independentCoach: member('Sana Qureshi', 'coach', 'coach without an academy', { profile_image_url: photo(2) }),
  ownerUnderReview: member('Harpreet Gill', 'academy_owner', 'waits for an academy to be approved'),
  rejectedOwner: member('Dev Malhotra', 'academy_owner', 'applied for an academy and was rejected'),
  closingOwner: member('Anita Bose', 'academy_owner', 'is closing an academy for good'),
  formerOwner: member("Joseph D'Souza", 'academy_owner', 'gave an academy away', { gave_up_academy: true }),
};

const otherOwners = ['Lakshmi Menon', 'Srinivas Reddy', 'Farokh Daruwala', 'Nalini Shetty', 'George Kurian'];

export function seedLogins(state: State) {
  // The order matters: phone numbers follow from how many logins there are already, so an entry
  // added in the middle of `cast` shifts the numbers of those after it.
  for (const { login } of Object.values(cast)) addLogin(state, login);
  for (const full_name of otherOwners) addLogin(state, { full_name, primary_role: 'academy_owner' });
}

export function addLogin(state: State, person: Pick<Login, 'full_name' | 'primary_role'> & Partial<Login>) {
  // Unlike in `member`, the whole name is used, with each run of other characters turned into one
  // dot. For the cast it has no effect, because `person` is spread last and brings its own address
  // and id.
  const email = `${person.full_name.toLowerCase().replaceAll(/[^a-z]+/g, '.')}@example.com`;
  const login: Login = {
    id: seedId(`login ${email}`),
    email,
    email_verified: true,
    phone: `+91${9_000_000_001 + state.logins.length}`,
    profile_image_url: null,
    coach_profile: null,
    sealed_password,
    gave_up_academy: false,
    ...person,
  };
  state.logins.push(login);
  return login;
}
