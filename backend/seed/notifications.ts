import { notify } from '@backend/domain/notifications';
import { type State } from '@backend/state';

import { academyId } from './academies';
import { cast } from './logins';
import { playerId } from './players';
import { seedId } from './seedId';

export function seedNotifications(state: State) {
  const { guardian, player, independentCoach, owner } = cast;
  const tell = (who: { login: { id: string } }, daysAgo: number, news: Parameters<typeof notify>[2]) => {
    const created_at = state.clock.instant({ days: daysAgo });
    notify(state, who.login.id, { created_at, read_at: daysAgo > 3 ? created_at : null, ...news });
  };
  const monsoon = academyId('monsoon');
  const enrollment = state.enrollments.find(
    ({ player_id, status }) => player_id === playerId('Aarav Iyer') && status === 'active',
  );

  // One training after the other.
  for (let day = 60; day > 0; day -= 2) {
    tell(guardian, day - 0.3, {
      notification_type: 'attendance_marked',
      title: 'Aarav was at training',
      body: 'Under 12, evening: marked present by Vikram Salunkhe.',
      academy_id: monsoon,
      player_id: playerId('Aarav Iyer'),
      enrollment_id: enrollment?.id,
    });
  }
  tell(guardian, 0.05, {
    notification_type: 'announcement',
    title: 'Friday starts at six',
    body: 'Important: the turf is being rolled on Friday afternoon.',
    academy_id: monsoon,
    action_url: `/announcement/${seedId('announcement Friday starts at six')}`,
  });
  tell(owner, 0.2, {
    notification_type: 'academy_review_received',
    title: 'A new review',
    body: 'Kavya Nair gave Monsoon Football Academy five stars.',
    academy_id: monsoon,
    action_url: '/partner-reviews',
  });

  const team = {
    id: seedId('entry Night Owls'),
    tournament_id: seedId('tournament Midnight Doubles'),
    captain_player_id: playerId('Sneha Gowda'),
    team_name: 'Night Owls',
    status: 'pending_team_confirmation' as const,
    payment_transaction_id: null,
  };
  const invitation = seedId('participant Rohan');
  state.tournamentEntries.push({
    ...team,
    participants: [
      { id: seedId('participant Sneha'), player_id: team.captain_player_id, role: 'captain', status: 'accepted' },
      { id: invitation, player_id: playerId('Rohan Kulkarni'), role: 'player', status: 'pending' },
    ],
  });
  tell(player, 0.1, {
    notification_type: 'tournament_invitation',
    title: 'Sneha wants you in the team',
    body: 'Night Owls, Midnight Doubles.',
    related_entity_type: 'tournament_entry_invitation',
    related_entity_id: invitation,
    action_url: `/tournament/${team.tournament_id}`,
  });

  const offer = seedId('invitation Sana');
  state.staffInvitations.push({
    id: offer,
    academy_id: academyId('nightShuttle'),
    user_id: independentCoach.login.id,
    staff_role: 'coach',
    assigned_sports: ['badminton'],
    permissions: {},
    expires_at: state.clock.at(6, '23:59'),
    status: 'pending',
    invited_by_id: owner.login.id,
  });
  tell(independentCoach, 0.1, {
    notification_type: 'staff_access_update',
    title: 'Night Shuttle Badminton invites you',
    body: 'Join the staff as a coach.',
    academy_id: academyId('nightShuttle'),
    related_entity_type: 'staff_invitation',
    related_entity_id: offer,
    action_url: `/staff-invitation?invitationId=${offer}`,
  });
}
