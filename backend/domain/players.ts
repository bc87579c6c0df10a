import { type NewPlayer, type PlayerProfile } from '@/core/api/records/player';
import { Refusal } from '@backend/refusal';
import { type State } from '@backend/state';

import { type Login } from './logins';

export type Player = Pick<PlayerProfile, 'id' | 'full_name' | 'date_of_birth' | 'gender' | 'email' | 'phone'> & {
  /** The player's own login. */
  login_id: string | null;
  /** The logins that act for a player without an own one; the first may hand the profile over. */
  guardian_ids: string[];
};

export const actsFor = ({ id }: Login, { login_id, guardian_ids }: Player) =>
  login_id === id || guardian_ids.includes(id);

export const playersOf = (state: State, login: Login) =>
  state.players.filter((player) => actsFor(login, player)).map((player) => profileFor(state, login, player));

/** A player's first profile is the own one; all others are of people for whom the login acts. */
export function createPlayer(state: State, login: Login, details: NewPlayer) {
  const isSelf = login.primary_role === 'player' && !state.players.some(({ login_id }) => login_id === login.id);
  const player: Player = {
    id: state.newId(),
    ...details,
    email: isSelf ? login.email : null,
    phone: isSelf ? login.phone : null,
    login_id: isSelf ? login.id : null,
    guardian_ids: isSelf ? [] : [login.id],
  };
  state.players.push(player);
  return profileFor(state, login, player);
}

export function playerWith(state: State, playerId: string) {
  const player = state.players.find(({ id }) => id === playerId);
  if (!player) throw new Refusal(404, 'This player profile is no longer available.');
  return player;
}

/** A player for whom the login may act. */
export function ownPlayer(state: State, login: Login, playerId: string) {
  const player = playerWith(state, playerId);
  if (!actsFor(login, player)) throw new Refusal(403, 'This player profile belongs to someone else.');
  return player;
}

/** A player as the login sees it that acts for the player. */
export function profileFor(state: State, login: Login, player: Player): PlayerProfile {
  const isSelf = player.login_id === login.id;
  const minor = isMinor(state, player);
  return {
    id: player.id,
    full_name: player.full_name,
    is_self: isSelf,
    has_login: isSelf,
    is_minor: minor,
    date_of_birth: player.date_of_birth,
    gender: player.gender,
    email: player.email,
    phone: player.phone,
    profile_image_url: photoOf(state, player),
    management_status: isSelf ? 'self_managed' : minor ? 'guardian_managed_minor' : 'guardian_managed_adult',
    can_start_account_claim: !isSelf && !minor && player.guardian_ids[0] === login.id,
  };
}

/** Photos of players without a login stay on their guardians' devices. */
export const photoOf = (state: State, player: Player) =>
  state.logins.find(({ id }) => id === player.login_id)?.profile_image_url ?? null;

export function isMinor(state: State, { date_of_birth }: Player) {
  const today = state.clock.date();
  const eighteenYearsAgo = `${Number(today.slice(0, 4)) - 18}${today.slice(4)}`;
  return date_of_birth !== null && date_of_birth > eighteenYearsAgo;
}
