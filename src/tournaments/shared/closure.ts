import { type Tournament, type TournamentEntry, type TournamentRegistration } from '@/core/api/records/tournament';

import { getPlayerTournamentDisplayStatus, type PlayerTournamentDisplayStatus } from './tournamentStatus';

type Block = { label: string; message: string };

const registrationBlocks: Record<PlayerTournamentDisplayStatus['id'], Block | undefined> = {
  cancelled: {
    label: 'TOURNAMENT CANCELLED',
    message: 'This tournament was cancelled by the organizer. Registration is closed.',
  },
  completed: { label: 'TOURNAMENT COMPLETED', message: 'This tournament has already been completed.' },
  in_progress: {
    label: 'TOURNAMENT IN PROGRESS',
    message: 'This tournament has started. New registration is closed.',
  },
  full: { label: 'TOURNAMENT FULL', message: 'All available entries have been filled.' },
  registration_closed: { label: 'REGISTRATION CLOSED', message: 'Registration is closed for this tournament.' },
  registration_upcoming: {
    label: 'REGISTRATION UPCOMING',
    message: 'Registration has not opened yet for this tournament.',
  },
  draft: { label: 'UNAVAILABLE', message: 'This tournament is not available for registration.' },
  registration_open: undefined,
};

type Place = Pick<TournamentEntry | TournamentRegistration, 'status'>;

/** Whether a place is taken: it is paid for, or will be in cash. */
export const isIn = ({ status }: Place) => status === 'registered' || status === 'pending_cash_approval';

/** What a login holds in a tournament, be it that it was merely invited to a team. */
type Places = {
  entry?: Place;
  registration?: Place;
  /** Why the academy takes no more payments. */
  academyClosure?: string;
};

/**
 * Why nobody gets in any more. Who has begun in time goes on until play begins, as long as there is a place and the
 * academy takes payments; a team that has a place may still grow.
 */
export function getTournamentRegistrationBlock(
  tournament: Tournament,
  now: Date,
  { entry, registration, academyClosure }: Places = {},
) {
  const { id } = getPlayerTournamentDisplayStatus(tournament, now);
  const places = [entry, registration].filter((place) => place !== undefined);
  const mustBeIn = id === 'full' || academyClosure !== undefined;
  const goesOn =
    ['full', 'registration_closed', 'registration_upcoming'].includes(id) &&
    places.some((place) => !mustBeIn || isIn(place));
  if (goesOn) return undefined;
  const block = registrationBlocks[id];
  return block && academyClosure && id === 'registration_closed' ? { ...block, message: academyClosure } : block;
}

/** The same in words, for whoever isn't registered already. */
export const getClosure = (tournament: Tournament, now: Date, places: Places = {}) =>
  [places.entry, places.registration].some((place) => place?.status === 'registered')
    ? undefined
    : getTournamentRegistrationBlock(tournament, now, places)?.message;

/** Whoever gives up a place after the deadline can't begin again, also where that place is the only free one. */
export const isGivenUpForGood = (tournament: Tournament, now: Date) =>
  getPlayerTournamentDisplayStatus({ ...tournament, capacity: null }, now).id === 'registration_closed';

export const FOR_GOOD = 'Registration is closed: you can’t enter again.';

/** What to do for a place that another player has: nobody is told to give one up that nobody else gets. */
export const toTakeOver = (tournament: Tournament, now: Date, advice: string) =>
  getClosure({ ...tournament, capacity: null }, now) ?? advice;

/** From then on a place is kept, and a team stays as it is. */
export const hasBegun = (tournament: Tournament, now: Date) =>
  ['in_progress', 'completed'].includes(getPlayerTournamentDisplayStatus(tournament, now).id);
