/*
 * Fills the state with players who have either a login of their own or guardians. seedPlayers adds
 * the cast and the children by hand, and sends the two lists of names through addAdult, which
 * makes a login first and then the player who owns it. The logins of the cast have to be in the
 * state by then, because email and phone are taken from there.
 */
import { type PlayerGender } from '@/core/api/records/player';
import { type Login } from '@backend/records/logins';
import { type Player } from '@backend/records/players';
import { recordOf, type State } from '@backend/state';

import { addLogin, cast } from './logins';
import { photo } from './photo';
import { seedId } from './seedId';

/**
 * The order counts: addAdult works out birthday and photo from the number of players so far, so a
 * name put in between shifts them for those after it, though not their ids.
 */
const women = [
  'Kavya Nair',
  'Ishita Banerjee',
  'Tanvi Joshi',
  'Lalrinpuii',
  'Zoya Sheikh',
  'Pooja Ramachandran',
  'Nandini Rao',
  'Gurleen Kaur Sandhu',
  'Shreya Mukherjee',
  'Ananya Pillai',
  'Fatima Zahra Siddiqui',
  'Divya Bhatt',
  'Rutuja Pawar',
  'Maria Fernandes',
  'Sneha Gowda',
  'Aditi Chauhan',
];

const men = [
  'Siddharth Menon',
  'Imran Shaikh',
  'Venkata Satyanarayana Raghavendra Subramaniam',
  'Kabir Anand',
  'Nikhil Jadhav',
  'Tenzin Dorjee',
  'Aditya Vaidya',
  'Manish Thakur',
  'Joel Mathew Kurian',
  'Om Prakash Yadav',
  'Rahul Sengupta',
  'Farhan Ali Khan',
  'Chirag Patel',
  'Sanjay Krishnamurthy Iyengar',
  'Yash Gaikwad',
  'Bharat Solanki',
];

/**
 * Built from the name alone, so no two players may share a full name.
 */
export const playerId = (full_name: string) => seedId(`player ${full_name}`);

/** The login that acts for a player. */
export function actingFor(state: State, full_name: string) {
  // The player's own login comes first, and otherwise that of the first guardian. One of the two
  // has to exist.
  const { login_id, guardian_ids } = recordOf(state.players, playerId(full_name));
  return recordOf(state.logins, login_id ?? guardian_ids[0]!);
}

export function seedPlayers(state: State) {
  const { guardian, guardianOfAdult, mother, player } = cast;
  // Years of birth counted from the clock keep the children young whenever the seed runs: the
  // first of them turns 12 in the year of the seeding.
  const thisYear = Number(state.clock.date().slice(0, 4));
  addPlayer(state, 'Aarav Iyer', 'male', `${thisYear - 12}-11-02`, { guardian_ids: [guardian.login.id] });
  addPlayer(state, player.login.full_name, 'male', '1999-08-21', ownedBy(recordOf(state.logins, player.login.id)));

  for (const name of women) addAdult(state, name, 'female');
  for (const name of men) addAdult(state, name, 'male');

  addPlayer(state, mother.login.full_name, 'female', '1988-02-17', ownedBy(recordOf(state.logins, mother.login.id)));
  addPlayer(state, 'Zara Kapoor', 'female', `${thisYear - 13}-05-09`, { guardian_ids: [mother.login.id] });
  addPlayer(state, 'Kabir Kapoor', 'male', `${thisYear - 9}-09-23`, { guardian_ids: [mother.login.id] });
  // These two are of age on any day of the year, at 18 or 19 and 20 or 21, and still have no login
  // of their own.
  addPlayer(state, 'Jacob Varghese', 'male', `${thisYear - 19}-01-15`, { guardian_ids: [guardianOfAdult.login.id] });
  addPlayer(state, 'Anna Varghese', 'female', `${thisYear - 21}-03-02`, { guardian_ids: [guardianOfAdult.login.id] });
}

/** A player with a login of their own; some have a photo. */
function addAdult(state: State, full_name: string, gender: PlayerGender) {
  const count = state.players.length;
  const profile_image_url = count % 3 === 0 ? photo((count % 12) + 1) : null;
  const login = addLogin(state, { full_name, primary_role: 'player', profile_image_url });
  // The month stays within 1 and 9, so the written zero fits, and the day within 10 and 28, which
  // every month has. With 18 players so far, the year is 1975 + 126 % 30 = 1981 and the whole
  // 1981-01-28.
  const birthday = `${1975 + ((count * 7) % 30)}-0${1 + (count % 9)}-${10 + (count % 19)}`;
  addPlayer(state, full_name, gender, birthday, ownedBy(login));
}

const ownedBy = ({ id, email, phone }: Login) => ({ login_id: id, email, phone });

/**
 * The details come last and replace the empty defaults, so a player added with empty details has
 * neither login nor guardian.
 */
export const addPlayer = (
  state: State,
  full_name: string,
  gender: PlayerGender,
  date_of_birth: string,
  details: Partial<Player>,
) =>
  state.players.push({
    id: playerId(full_name),
    full_name,
    gender,
    date_of_birth,
    email: null,
    phone: null,
    login_id: null,
    guardian_ids: [],
    ...details,
  });
