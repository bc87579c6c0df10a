import { type Tournament } from '@/core/api/records/tournament';
import { toIsoDate } from '@/core/calendar';

type StatusTone = 'danger' | 'info' | 'muted' | 'success' | 'warning';

/** How a tournament stands for players. */
export type PlayerTournamentDisplayStatus = { id: keyof typeof statuses; label: string; tone: StatusTone };

const statuses = {
  cancelled: { label: 'Cancelled', tone: 'danger' },
  completed: { label: 'Completed', tone: 'info' },
  draft: { label: 'Draft', tone: 'muted' },
  in_progress: { label: 'In Progress', tone: 'success' },
  full: { label: 'Full', tone: 'warning' },
  registration_closed: { label: 'Registration Closed', tone: 'warning' },
  registration_upcoming: { label: 'Registration Upcoming', tone: 'info' },
  registration_open: { label: 'Registration Open', tone: 'success' },
} satisfies Record<string, { label: string; tone: StatusTone }>;

type Timed = Pick<
  Tournament,
  | 'status'
  | 'start_date'
  | 'end_date'
  | 'capacity'
  | 'active_entry_count'
  | 'registration_opens_at'
  | 'registration_closes_at'
>;

export function getPlayerTournamentDisplayStatus(tournament: Timed, now: Date): PlayerTournamentDisplayStatus {
  const id = statusId(tournament, now);
  return { id, ...statuses[id] };
}

/** The days of play outrank the places, and those outrank the days of registration. */
function statusId(tournament: Timed, now: Date) {
  const { status, start_date: start, end_date: end, capacity, active_entry_count: entries } = tournament;
  if (status === 'cancelled' || status === 'completed' || status === 'draft') return status;
  const today = toIsoDate(now);
  if (end && today > end) return 'completed';
  if (end && start && start <= today) return 'in_progress';
  if (capacity != null && entries >= capacity) return 'full';
  if (status === 'closed') return 'registration_closed';
  // Nothing is earlier or later than a text that is no date.
  if (now.getTime() < Date.parse(tournament.registration_opens_at ?? '')) return 'registration_upcoming';
  if (now.getTime() > Date.parse(tournament.registration_closes_at ?? '')) return 'registration_closed';
  return 'registration_open';
}
