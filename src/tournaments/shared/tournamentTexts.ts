import { type SportId } from '@/core/api/records/academy';
import { type Tournament } from '@/core/api/records/tournament';
import { formatDate } from '@/core/calendar';
import { formatPrice } from '@/core/format';

/** Tournaments name their sports in another spelling. */
export const toApiSportType = (sport?: SportId) => sport?.replaceAll('-', '_');

type Registration = Pick<
  Tournament,
  'capacity' | 'active_entry_count' | 'registration_opens_at' | 'registration_closes_at'
>;

const hasClosed = ({ registration_closes_at }: Pick<Tournament, 'registration_closes_at'>, now: Date) =>
  Date.parse(registration_closes_at ?? '') < now.getTime();

/** Neither full nor closed. */
export const isTournamentEligibleForHome = (tournament: Registration, now: Date) =>
  (tournament.capacity == null || tournament.active_entry_count < tournament.capacity) && !hasClosed(tournament, now);

export function getTournamentRegistrationLabel(tournament: Registration, now: Date) {
  const { registration_opens_at: opensAt } = tournament;
  if (opensAt && Date.parse(opensAt) > now.getTime()) return `Opens ${formatDate(opensAt, 'MMM D')}`;
  return hasClosed(tournament, now) ? 'Registration closed' : 'Registration open';
}

export const entryFee = ({ registration_fee_minor: fee, currency_code }: Tournament) =>
  fee === 0 ? 'Free' : formatPrice(fee, currency_code, 'needed');

/** "Mar 5 - Mar 9", with both days also when they are the same. */
export const formatDateRange = (start: string, end?: string | null) =>
  [start, end].flatMap((date) => (date ? formatDate(date, 'MMM D') : [])).join(' - ');

/** An instant, or a day, which stands for its first moment in UTC. Other text comes back as it is. */
export const formatInstant = (instant: string, pattern: string) => formatDate(Date.parse(instant) || instant, pattern);
