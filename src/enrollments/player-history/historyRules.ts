import { enrollmentsOf } from '@/checkout/shared/playerHistory';
import { type PlayerHistory } from '@/core/api/records/playerHistory';
import { sportKey } from '@/core/domain/sports';
import { isAcademyVisible } from '@/enrollments/shared/enrollmentStatus';
import { sportIcon, sportText } from '@/enrollments/shared/sportTexts';

type OfSport = { sport_type: string | null };

/** The sports of a history's plans and tournaments, each once, however it is written; in order of their names. */
export function sportsIn(history: PlayerHistory) {
  const sports = new Map(
    [...enrollmentsOf(history), ...history.tournaments].map(({ sport_type }: OfSport) => [
      sportKey(sport_type),
      sport_type,
    ]),
  );
  return Array.from(sports, ([value, sport]) => ({ value, label: sportText(sport), icon: sportIcon(sport) })).sort(
    (one, other) => one.label.localeCompare(other.label),
  );
}

/** What there is of one sport, by its key, or of all. */
export function historyOfSport(history: PlayerHistory, sport: string | undefined, today: string) {
  const isWanted = ({ sport_type }: OfSport) => sport === undefined || sportKey(sport_type) === sport;
  const plans = enrollmentsOf(history).filter(isWanted);
  const tournaments = history.tournaments.filter(isWanted);
  return {
    plans,
    tournaments,
    plansEnrolled: plans.filter(isAcademyVisible).length,
    tournamentsPlayed: tournaments.filter(({ status, start_date }) => status === 'registered' && start_date <= today)
      .length,
    sessionsAttended: history.recent_attendance.filter((mark) => mark.status === 'present' && isWanted(mark)).length,
  };
}

/** How much of a plan is left, from 0 to 1. */
export const shareLeft = ({
  remaining_sessions,
  session_count,
}: Record<'remaining_sessions' | 'session_count', number>) =>
  session_count > 0 ? Math.min(Math.max(remaining_sessions / session_count, 0), 1) : 0;
