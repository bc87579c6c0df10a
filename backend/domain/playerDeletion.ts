import { type Login } from '@backend/records/logins';
import { type Player } from '@backend/records/players';
import { Refusal } from '@backend/refusal';
import { itemsWith, recordOf, type State } from '@backend/state';

import { closeClaim, handoverOf, openClaimOf } from './accountClaimStatus';
import { endPlans, planPurchase } from './enrollments';
import { checkCurrentPassword } from './passwords';
import { paymentsFor, keptAmount, voidPayments } from './payments';
import { isDeleted, isMinor, ownPlayer, ownPlayersOf } from './players';
import { leaveTeam } from './tournamentEntries';
import { cancelPlace, hasBegun, placesOf, playersIn } from './tournamentPlaces';

/** Who is deleted gives up the places in tournaments that haven't begun. */
export function leavePlaces(state: State, player: Player) {
  for (const place of placesAhead(state, player)) {
    if ('participants' in place) leaveTeam(state, place, player.id);
    else cancelPlace(state, place);
  }
}

/** The lists of academies refer to the record, so it stays, without anything that tells who it was. */
function emptyPlayer(state: State, player: Player) {
  leavePlaces(state, player);
  endPlans(state, player);
  for (const { purchase_id } of state.payments.filter(({ player_id }) => player_id === player.id)) {
    voidPayments(state, purchase_id, 'Cancelled: the player’s profile was deleted');
  }
  const claim = openClaimOf(state, player.id);
  if (claim) closeClaim(state, claim, 'cancelled');
  if (isMinor(state, player)) state.ratings = state.ratings.filter(({ player_id }) => player_id !== player.id);
  Object.assign(player, {
    full_name: 'Deleted player',
    date_of_birth: null,
    gender: null,
    email: null,
    phone: null,
    login_id: null,
    guardian_ids: [],
  } satisfies Partial<Player>);
}

/** In tournaments that haven't begun. Who has played stays in, without the name. */
const placesAhead = (state: State, player: Player) =>
  placesOf(state, player).filter(({ tournament_id }) => !hasBegun(state, recordOf(state.tournaments, tournament_id)));

/** What a player gives up by being deleted: "Zara Kapoor’s place in Spin City. The fee goes back." */
export const lossesOf = (state: State, player: Player, whose: string) => [
  ...plansLost(state, player, whose),
  ...placesLost(state, player, whose),
];

const plansLost = (state: State, { id }: Player, whose: string) =>
  itemsWith(state.enrollments, 'player_id', id).flatMap((enrollment) => {
    const { label, status } = planPurchase(state, enrollment.id);
    if (status === 'active') return `${whose} plan ${label}, without money back`;
    return status === 'pending_cash_approval' ? `${whose} request to pay for ${label} in cash` : [];
  });

const placesLost = (state: State, player: Player, whose: string) =>
  placesAhead(state, player)
    .filter((place) => playersIn(place).includes(player.id))
    .map((place) => {
      const { name } = recordOf(state.tournaments, place.tournament_id);
      const [first] = playersIn(place);
      const payment = paymentsFor(state, place.id).find((one) => keptAmount(one) > 0);
      const lost = `${whose} ${'participants' in place && first === player.id ? 'team' : 'place'} in ${name}`;
      if (!payment || first !== player.id) return lost;
      return `${lost}. ${payment.provider === 'cash' ? 'The academy hands the fee back in cash.' : 'The fee goes back.'}`;
    });

export function deletePlayer(state: State, login: Login, playerId: string, password: string) {
  const player = ownPlayer(state, login, playerId);
  checkCurrentPassword(login, password);
  if (player.login_id && ownPlayersOf(state, login).length === 1) {
    throw new Refusal(409, 'This player signs in too. Delete the account instead, in the account settings.');
  }
  const handover = handoverOf(state, player);
  if (handover) throw new Refusal(409, handover);
  const message = `${player.full_name}’s profile and personal data have been deleted.`;
  emptyPlayer(state, player);
  return { message };
}

/** For a login that takes over another profile: its own goes, unless there is something in it. */
export function leaveUnusedPlayers(state: State, login: Login) {
  for (const player of ownPlayersOf(state, login)) {
    const isOwn = ({ player_id }: { player_id: string }) => player_id === player.id;
    // Whoever has paid or written a review has one of these, too.
    const isUsed =
      state.enrollments.some(isOwn) ||
      state.tournamentRegistrations.some(isOwn) ||
      state.tournamentEntries.some(({ participants }) => participants.some(isOwn));
    if (!isUsed) emptyPlayer(state, player);
  }
}

/** For a login that ends. A player whom nobody acts for any more goes with it. */
export function leavePlayer(state: State, player: Player, login: Login) {
  player.guardian_ids = player.guardian_ids.filter((id) => id !== login.id);
  if (player.login_id === login.id || isDeleted(player)) emptyPlayer(state, player);
}
