import {
  type MyTournamentItem,
  type ParticipationState,
  type TournamentEntryStatus,
} from '@/core/api/records/tournament';
import { type Login } from '@backend/records/logins';
import { type State } from '@backend/state';

import { playersOf } from './players';
import { myEntry } from './tournamentEntries';
import { myRegistration } from './tournamentRegistrations';
import { tournamentForPlayers } from './tournaments';

const participationStates: Partial<Record<TournamentEntryStatus, ParticipationState>> = {
  registered: 'registered',
  pending_payment: 'payment_due',
  pending_cash_approval: 'cash_approval_pending',
  pending_team_confirmation: 'in_progress',
};

/**
 * The tournaments in which players of the login take part, or are about to: those to come first, the next one before the
 * others, and then those that are over. Who hasn't answered an invitation takes no part yet.
 */
export function myTournaments(state: State, login: Login): MyTournamentItem[] {
  const own = playersOf(state, login).map(({ id }) => id);
  const today = state.clock.date();
  const items = state.tournaments.flatMap((tournament) => {
    const entry = myEntry(state, login, tournament.id);
    const isIn = entry?.participants.some(({ player_id, status }) => status === 'accepted' && own.includes(player_id));
    const place = (isIn && entry) || myRegistration(state, login, tournament.id);
    const participation_state = place && participationStates[place.status];
    return participation_state ? [{ tournament: tournamentForPlayers(state, tournament), participation_state }] : [];
  });
  const byStart = items.toSorted((a, b) => (a.tournament.start_date < b.tournament.start_date ? -1 : 1));
  const isOver = ({ tournament }: MyTournamentItem) => tournament.end_date < today;
  return [...byStart.filter((item) => !isOver(item)), ...byStart.filter(isOver).toReversed()];
}
