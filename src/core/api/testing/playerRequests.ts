import { playerApi } from '@/core/api/playerApi';
import { type NewAttendanceCorrection } from '@/core/api/records/attendance';
import { type NewPlayer } from '@/core/api/records/player';

import { accessToken, sends } from './expectedRequest';

const player: NewPlayer = { full_name: 'Isha Rao', date_of_birth: '2015-04-30', gender: 'female' };
const ownProfile = { full_name: 'Asha Rao', gender: 'female', email: 'asha@example.com', phone: null } as const;
const contacts = { email: 'isha@example.com', phone: '+919876543210' };
const correction: NewAttendanceCorrection = {
  player_id: 'p-1',
  enrollment_id: 'e-1',
  batch_id: 'b-1',
  session_date: '2026-05-04',
  issue_category: 'attendance_not_marked',
  description: 'I was there.',
};

export const playerRequests = [
  sends(playerApi.listMine, [accessToken], 'GET /players/me'),
  sends(playerApi.create, [player, accessToken], 'POST /players', player),
  sends(playerApi.update, ['p/1', ownProfile, accessToken], 'PATCH /players/p%2F1', ownProfile),
  sends(playerApi.delete, ['p/1', 'secret-1', accessToken], 'DELETE /players/p%2F1', {
    current_password: 'secret-1',
    confirmation: 'DELETE',
  }),
  sends(playerApi.search, ['asha r', accessToken], 'GET /players/search?q=asha+r&limit=25'),
  sends(playerApi.getHistory, ['p/1', accessToken], 'GET /players/p%2F1/history'),
  sends(
    playerApi.getHistory,
    ['p/1', accessToken, { academy_id: 'a/1' }],
    'GET /players/p%2F1/academies/a%2F1/history',
  ),

  sends(playerApi.getAccountClaim, ['p/1', accessToken], 'GET /players/p%2F1/account-claims'),
  sends(playerApi.createAccountClaim, ['p/1', contacts, accessToken], 'POST /players/p%2F1/account-claims', contacts),
  sends(playerApi.cancelAccountClaim, ['c/1', accessToken], 'POST /player-account-claims/c%2F1/cancel'),
  sends(playerApi.resendAccountClaim, ['c/1', accessToken], 'POST /player-account-claims/c%2F1/resend'),

  sends(playerApi.createAttendanceCorrection, [correction, accessToken], 'POST /attendance-corrections', correction),
  sends(playerApi.listAttendanceCorrections, ['p&1', accessToken], 'GET /attendance-corrections?player_id=p%261'),
  sends(playerApi.withdrawAttendanceCorrection, ['r/1', accessToken], 'POST /attendance-corrections/r%2F1/withdraw'),
];
