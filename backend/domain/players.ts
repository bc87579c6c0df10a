import { type FoundPlayer, type NewPlayer, type PlayerChanges, type PlayerProfile } from '@/core/api/records/player';
import { type Login } from '@backend/records/logins';
import { type Player } from '@backend/records/players';
import { Refusal } from '@backend/refusal';
import { itemsWith, type State } from '@backend/state';
import { contains } from '@backend/texts';

import { openClaimOf } from './accountClaimStatus';

export const actsFor = ({ id }: Login, { login_id, guardian_ids }: Player) =>
  login_id === id || guardian_ids.includes(id);

/** Those that the login itself is: two, where it has taken over another profile. */
export const ownPlayersOf = ({ players }: State, { id }: Login) => players.filter(({ login_id }) => login_id === id);

/** Whether somebody acts for both. */
export const shareLogin = ({ logins }: State, one: Player, other: Player) =>
  logins.some((login) => actsFor(login, one) && actsFor(login, other));

export const playersOf = (state: State, login: Login) =>
  state.players.filter((player) => actsFor(login, player)).map((player) => profileFor(state, login, player));

/**
 * A grown-up with the login's own name is the one who signs in. All others are people for whom the login acts: a child
 * must never count as its parent.
 */
export function createPlayer(state: State, login: Login, { full_name, ...details }: NewPlayer) {
  if (details.date_of_birth > state.clock.date()) throw new Refusal(422, 'Date of birth cannot be in the future.');
  const known = state.players.filter((player) => actsFor(login, player));
  const same = known.find(
    (player) => isSameName(player.full_name, full_name) && player.date_of_birth === details.date_of_birth,
  );
  if (same) {
    throw new Refusal(409, `${same.full_name} is already linked to your account.`, {
      code: 'DUPLICATE_LINKED_PLAYER',
      details: { existing_player_id: same.id },
    });
  }

  const isSelf =
    isSameName(full_name, login.full_name) &&
    !isMinor(state, details) &&
    !known.some(({ login_id }) => login_id === login.id);
  const player: Player = {
    id: state.newId(),
    full_name: full_name.trim(),
    ...details,
    email: isSelf ? login.email : null,
    phone: isSelf ? login.phone : null,
    login_id: isSelf ? login.id : null,
    guardian_ids: isSelf ? [] : [login.id],
  };
  state.players.push(player);
  return profileFor(state, login, player);
}

/** The contacts are those of the player; the login goes on signing in with its own. */
export function updatePlayer(state: State, login: Login, playerId: string, changes: PlayerChanges) {
  const player = ownPlayer(state, login, playerId);
  const { full_name, gender, email = player.email, phone = player.phone } = changes;
  if (!player.login_id && (email || phone)) {
    throw new Refusal(422, 'Only players who sign in themselves have contacts of their own.');
  }
  Object.assign(player, { full_name: full_name.trim(), gender, email, phone });
  return profileFor(state, login, player);
}

const isSameName = (...names: [string, string]) => {
  const [first, second] = names.map((name) => name.trim().replaceAll(/\s+/g, ' ').toLowerCase());
  return first === second;
};

const GONE = 'This player profile is no longer available.';

export const isDeleted = ({ login_id, guardian_ids }: Player) => !login_id && guardian_ids.length === 0;

export function playerWith(state: State, playerId: string) {
  const player = state.players.find(({ id }) => id === playerId);
  if (!player) throw new Refusal(404, GONE);
  return player;
}

/** A player whose profile hasn't been deleted. */
export function livePlayer(state: State, playerId: string) {
  const player = playerWith(state, playerId);
  if (isDeleted(player)) throw new Refusal(404, GONE);
  return player;
}

/** A player for whom the login may act. */
export function ownPlayer(state: State, login: Login, playerId: string) {
  const player = livePlayer(state, playerId);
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
    management_status: isSelf ? 'self_managed' : managementOf(state, player, minor),
    can_start_account_claim: !isSelf && !minor && player.guardian_ids[0] === login.id,
  };
}

function managementOf(state: State, { id }: Player, minor: boolean) {
  if (minor) return 'guardian_managed_minor';
  return openClaimOf(state, id) ? 'claim_pending' : 'guardian_managed_adult';
}

/** Anyone's players with these words in their name, by name. Nobody learns how to reach them, nor who manages them. */
export const findPlayers = (state: State, login: Login, text: string, limit: number): FoundPlayer[] =>
  state.players
    .filter((player) => !isDeleted(player) && contains(player.full_name, text))
    .toSorted((a, b) => a.full_name.localeCompare(b.full_name))
    .slice(0, limit)
    .map((player) => {
      const { management_status: _, ...profile } = profileFor(state, login, player);
      return { ...profile, email: null, phone: null, can_start_account_claim: false };
    });

/** Photos of players without a login stay on their guardians' devices. */
export const photoOf = (state: State, player: Player) =>
  (player.login_id && itemsWith(state.logins, 'id', player.login_id)[0]?.profile_image_url) || null;

export function isMinor(state: State, { date_of_birth }: Pick<Player, 'date_of_birth'>) {
  const today = state.clock.date();
  const eighteenYearsAgo = `${Number(today.slice(0, 4)) - 18}${today.slice(4)}`;
  return date_of_birth !== null && date_of_birth > eighteenYearsAgo;
}
