import { type AcademyDashboardStats } from '@/core/api/records/academy';
import { addDays } from '@/core/calendar';
import { recordOf, type State } from '@backend/state';

import { enrollmentsAt } from './enrollments';
import { invitationStatus } from './staffInvitations';
import { countEntries, isOpen } from './tournamentPlaces';

/** A plan runs out soon when it has so many days or sessions left. */
const FEW_DAYS = 7;
const FEW_SESSIONS = 2;

export function dashboardStats(state: State, academyId: string, asOfDate: string): AcademyDashboardStats {
  const own = <Item extends { academy_id: string }>(items: Item[]) =>
    items.filter(({ academy_id }) => academy_id === academyId);
  const players = (items: { player_id: string }[]) => new Set(items.map(({ player_id }) => player_id)).size;

  const staff = own(state.staff);
  const tournaments = own(state.tournaments);
  const present = own(state.attendance).filter(
    ({ status, session_id }) => status === 'present' && recordOf(state.sessions, session_id).session_date === asOfDate,
  );
  const expiring = enrollmentsAt(state, academyId, { status: 'active' }).filter(
    ({ end_date, remaining_sessions }) =>
      remaining_sessions <= FEW_SESSIONS || (end_date !== null && end_date <= addDays(asOfDate, FEW_DAYS)),
  );
  const invited = state.staffInvitations.filter(
    (invitation) =>
      staff.some(({ id }) => id === invitation.staff_id) && invitationStatus(state, invitation) === 'pending',
  );
  return {
    plans: own(state.plans).length,
    staff: staff.filter(({ status }) => status === 'active').length,
    tournaments: tournaments.length,
    announcements: own(state.announcements).length,
    present_today: players(present.map(({ enrollment_id }) => recordOf(state.enrollments, enrollment_id))),
    pending_corrections: own(state.attendanceCorrections).filter(({ status }) => status === 'pending').length,
    expiring_plans: players(expiring),
    tournament_entries: tournaments.reduce((sum, tournament) => sum + countEntries(state, tournament), 0),
    open_tournaments: tournaments.filter((tournament) => isOpen(state, tournament)).length,
    pending_invites: invited.length,
  };
}
