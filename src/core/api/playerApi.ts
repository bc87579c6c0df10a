/*
 * Turns calls about player profiles, their handover and their attendance corrections into
 * requests, keeping no state between them. Each call takes the access token from its caller. Ids
 * go through `path`, so a blank one fails the request; for the history, a blank academy id
 * therefore fails too, and only an undefined one asks for all academies. The ids of claims and
 * corrections come from the records that the create and list calls return.
 */
import { apiRequest } from './client';
import { path, query } from './path';
import { type AccountClaim } from './records/accountClaim';
import { type AttendanceCorrectionRequest, type NewAttendanceCorrection } from './records/attendance';
import { type FoundPlayer, type NewPlayer, type PlayerChanges, type PlayerProfile } from './records/player';
import { type PlayerHistory } from './records/playerHistory';

export const playerApi = {
  // The players for whom the signed-in login may act
  listMine: (accessToken: string) => apiRequest<PlayerProfile[]>('/players/me', { accessToken }),
  create: (player: NewPlayer, accessToken: string) =>
    apiRequest<PlayerProfile>('/players', { method: 'POST', body: player, accessToken }),
  update: (playerId: string, changes: PlayerChanges, accessToken: string) =>
    apiRequest<PlayerProfile>(path`/players/${playerId}`, { method: 'PATCH', body: changes, accessToken }),
  // The caller supplies the password, while the confirmation word is fixed here, so asking the
  // user to confirm is left to the caller.
  delete: (playerId: string, currentPassword: string, accessToken: string) =>
    apiRequest<{ message: string }>(path`/players/${playerId}`, {
      method: 'DELETE',
      body: { current_password: currentPassword, confirmation: 'DELETE' },
      accessToken,
    }),
  // Blank text drops out of the query and leaves "?limit=25"; "ann lee" gives
  // "?q=ann+lee&limit=25".
  search: (text: string, accessToken: string) =>
    apiRequest<FoundPlayer[]>(`/players/search${query({ q: text, limit: 25 })}`, { accessToken }),
  /** Everywhere, or at one academy. */
  getHistory: (playerId: string, accessToken: string, { academy_id }: { academy_id?: string } = {}) =>
    apiRequest<PlayerHistory>(
      academy_id === undefined
        ? path`/players/${playerId}/history`
        : path`/players/${playerId}/academies/${academy_id}/history`,
      { accessToken },
    ),

  // How a guardian hands a profile over to its grown-up player
  getAccountClaim: (playerId: string, accessToken: string) =>
    apiRequest<AccountClaim | null>(path`/players/${playerId}/account-claims`, { accessToken }),
  createAccountClaim: (playerId: string, contacts: { email: string; phone: string }, accessToken: string) =>
    apiRequest<AccountClaim>(path`/players/${playerId}/account-claims`, {
      method: 'POST',
      body: contacts,
      accessToken,
    }),
  // Takes the id of the claim, not of the player, as does resending.
  cancelAccountClaim: (claimId: string, accessToken: string) =>
    apiRequest<AccountClaim>(path`/player-account-claims/${claimId}/cancel`, { method: 'POST', accessToken }),
  resendAccountClaim: (claimId: string, accessToken: string) =>
    apiRequest<AccountClaim>(path`/player-account-claims/${claimId}/resend`, { method: 'POST', accessToken }),

  // The player's requests to correct attendance
  createAttendanceCorrection: (request: NewAttendanceCorrection, accessToken: string) =>
    apiRequest<AttendanceCorrectionRequest>('/attendance-corrections', { method: 'POST', body: request, accessToken }),
  // Built with `path` rather than `query`, which would drop a blank player id and ask for a list
  // without that filter.
  listAttendanceCorrections: (playerId: string, accessToken: string) =>
    apiRequest<AttendanceCorrectionRequest[]>(path`/attendance-corrections?player_id=${playerId}`, { accessToken }),
  withdrawAttendanceCorrection: (requestId: string, accessToken: string) =>
    apiRequest<AttendanceCorrectionRequest>(path`/attendance-corrections/${requestId}/withdraw`, {
      method: 'POST',
      accessToken,
    }),
};
