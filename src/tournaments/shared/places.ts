import { playerApi } from '@/core/api/playerApi';
import { type PaymentTarget } from '@/core/api/records/payment';
import { type PlayerProfile } from '@/core/api/records/player';
import { type Tournament, type TournamentRegistration } from '@/core/api/records/tournament';
import { tournamentApi } from '@/core/api/tournamentApi';
import { findAcademyClosure } from '@/core/data/findAcademyClosure';
import {
  confirmTakenPayment,
  type Goods,
  isOpen,
  PaymentTakenError,
  readPaymentFor,
  type ShownPayment,
  unlessRefunded,
  unlessSettled,
} from '@/payments/takenPayments';

import { toTakeOver } from './closure';

/** What was given up counts as nothing. */
export const unlessCancelled = <Place extends { status: string }>(place: Place | null) =>
  place && place.status !== 'cancelled' ? place : undefined;

/**
 * Why who has begun to enter can't pay any more. Nothing while the academy works as usual, nor for a free tournament,
 * which they still get into.
 */
export const loadAcademyClosure = (tournament: Promise<Tournament>) =>
  tournament.then(
    ({ status, academy_id, registration_fee_minor: fee }) =>
      status === 'closed' && fee > 0 ? findAcademyClosure(academy_id) : undefined,
    () => undefined,
  );

/** A tournament, and all that the login holds there, also what was given up. */
export async function loadPlaces(tournamentId: string, accessToken: string) {
  const asked = tournamentApi.get(tournamentId);
  const [tournament, entry, registration, profiles, academyClosure] = await Promise.all([
    asked,
    tournamentApi.getMyEntry(tournamentId, accessToken),
    tournamentApi.getMyRegistration(tournamentId, accessToken),
    playerApi.listMine(accessToken),
    loadAcademyClosure(asked),
  ]);
  return { tournament, entry, registration, profiles, academyClosure };
}

type Payments = { of: (goods: Goods) => ShownPayment | undefined };

/**
 * What this phone has paid, as long as it matters more than the login's place as it was loaded: the backend has yet to
 * hear of it, or had when the place was loaded.
 */
export function findTaken(
  payments: Payments,
  playerIds: string[],
  tournamentId: string,
  place?: { id: string; status: string } | null,
) {
  const forPlace =
    place && (payments.of({ tournament_entry_id: place.id }) ?? payments.of({ tournament_registration_id: place.id }));
  // One that went back has paid for nothing: the place awaits another.
  if (
    forPlace &&
    (isOpen(forPlace) || (unlessRefunded(forPlace) && !['registered', 'cancelled'].includes(place.status)))
  )
    return forPlace;
  // The place that it was for has ended since. What another login has paid for its own place is not told here.
  return playerIds
    .map((player_id) => unlessSettled(payments.of({ tournament_id: tournamentId, player_id })))
    .find((taken) => taken && taken.standing !== 'foreign');
}

type PlaceTarget = Exclude<PaymentTarget, { enrollment_id: string }>;

/** Lets the backend know what this phone has paid for a place without hearing that it arrived, before the place changes. */
export async function settlePlace(place: PlaceTarget, accessToken: string) {
  const taken = unlessSettled(await readPaymentFor(place));
  // What the backend has refused for good is for the support.
  if (!taken || taken.refusal !== undefined) return;
  await confirmTakenPayment(taken, accessToken).catch((failure: unknown) => {
    if (!(failure instanceof PaymentTakenError) || failure.standing !== 'refused') throw failure;
  });
}

/** Ends a team, or the login's registration. The backend gives back what it knows of. */
export async function giveUpPlace(tournamentId: string, place: PlaceTarget, accessToken: string) {
  await settlePlace(place, accessToken);
  return 'tournament_entry_id' in place
    ? tournamentApi.cancelEntry(tournamentId, place.tournament_entry_id, accessToken)
    : tournamentApi.cancelMyRegistration(tournamentId, accessToken);
}

type Registered = { tournament: Tournament; registration?: TournamentRegistration; profiles: PlayerProfile[] };

/** A login has one registration at a time. */
export function complaintAboutOther(
  { tournament, registration, profiles }: Registered,
  playerId: string | undefined,
  now: Date,
) {
  if (!registration || registration.player_id === playerId) return undefined;
  const name = profiles.find(({ id }) => id === registration.player_id)?.full_name ?? 'Another player';
  return `${name} is registered already. ${toTakeOver(tournament, now, 'Cancel that on the tournament’s page first.')}`;
}
