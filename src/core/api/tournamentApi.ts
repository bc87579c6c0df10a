import { apiRequest, apiRequestWithMeta } from './client';
import { type PageOptions, path, query } from './path';
import { type Page } from './records/page';
import {
  type TournamentCancelResult,
  type EntryDetails,
  type ManageableTournament,
  type ManagedEntry,
  type MyTournamentItem,
  type NewTournamentEntry,
  type Tournament,
  type TournamentCatalog,
  type TournamentDetails,
  type TournamentEntry,
  type TournamentRegistration,
} from './records/tournament';
import { type ImageUpload } from './records/upload';

export type TournamentFilters = PageOptions & {
  academy_id?: string;
  /** Of the tournament catalogue, like `tournament_type`. */
  sport_type?: string;
  start_from?: string;
  end_from?: string;
  start_to?: string;
  tournament_type?: string;
  age_category?: string;
  gender_category?: string;
  /** Asks for those alone that the home screen may show. */
  home_eligible?: boolean;
};

const listPage = ({ page = 1, page_size = 100, ...filters }: TournamentFilters = {}) =>
  apiRequestWithMeta<Page<Tournament>>(`/tournaments${query({ ...filters, page, page_size })}`);

export const tournamentApi = {
  // What everyone sees
  catalog: () => apiRequest<TournamentCatalog>('/tournament-catalog'),
  listPage,
  list: async (options?: TournamentFilters) => (await listPage(options)).data,
  get: (tournamentId: string) => apiRequest<Tournament>(path`/tournaments/${tournamentId}`),

  // The player who takes part: alone, or with a team
  listMine: (accessToken: string) => apiRequest<MyTournamentItem[]>('/tournaments/mine', { accessToken }),
  register: (tournamentId: string, playerId: string, accessToken: string, details: EntryDetails) =>
    apiRequest<TournamentRegistration>(path`/tournaments/${tournamentId}/registrations`, {
      method: 'POST',
      body: { player_id: playerId, registration_details_json: details },
      accessToken,
    }),
  getMyRegistration: (tournamentId: string, accessToken: string) =>
    apiRequest<TournamentRegistration | null>(path`/tournaments/${tournamentId}/registrations/mine`, { accessToken }),
  cancelMyRegistration: (tournamentId: string, accessToken: string) =>
    apiRequest(path`/tournaments/${tournamentId}/registrations/mine/cancel`, { method: 'POST', accessToken }),
  createEntry: (tournamentId: string, entry: NewTournamentEntry, accessToken: string) =>
    apiRequest<TournamentEntry>(path`/tournaments/${tournamentId}/entries`, {
      method: 'POST',
      body: entry,
      accessToken,
    }),
  getMyEntry: (tournamentId: string, accessToken: string) =>
    apiRequest<TournamentEntry | null>(path`/tournaments/${tournamentId}/entries/mine`, { accessToken }),
  inviteParticipant: (tournamentId: string, entryId: string, invitation: { player_id: string }, accessToken: string) =>
    apiRequest<TournamentEntry>(path`/tournaments/${tournamentId}/entries/${entryId}/participants/invite`, {
      method: 'POST',
      body: invitation,
      accessToken,
    }),
  withdrawParticipant: (tournamentId: string, entryId: string, playerId: string, accessToken: string) =>
    apiRequest<TournamentEntry>(
      path`/tournaments/${tournamentId}/entries/${entryId}/participants/${playerId}/withdraw`,
      { method: 'POST', accessToken },
    ),
  cancelEntry: (tournamentId: string, entryId: string, accessToken: string) =>
    apiRequest(path`/tournaments/${tournamentId}/entries/${entryId}/cancel`, { method: 'POST', accessToken }),
  /** Declines it when `accept` is false. */
  acceptInvitation: (participantId: string, accept: boolean, accessToken: string) =>
    apiRequest<TournamentEntry>(path`/tournament-entry-invitations/${participantId}/accept`, {
      method: 'POST',
      body: { accept },
      accessToken,
    }),

  // The academy that organises it
  create: (academyId: string, tournament: TournamentDetails, accessToken: string) =>
    apiRequest<ManageableTournament>(path`/academies/${academyId}/tournaments`, {
      method: 'POST',
      body: { ...tournament, currency_code: 'INR' },
      accessToken,
    }),
  listForAcademy: (academyId: string, accessToken: string) =>
    apiRequest<ManageableTournament[]>(path`/academies/${academyId}/tournaments`, { accessToken }),
  getManageable: (tournamentId: string, accessToken: string) =>
    apiRequest<ManageableTournament>(path`/tournaments/${tournamentId}/manage`, { accessToken }),
  /** Replaces the whole tournament: what is left out is lost. */
  update: (tournamentId: string, tournament: TournamentDetails, accessToken: string) =>
    apiRequest<ManageableTournament>(path`/tournaments/${tournamentId}`, {
      method: 'PUT',
      body: { ...tournament, currency_code: 'INR' },
      accessToken,
    }),
  uploadCoverImage: (tournamentId: string, image: Omit<ImageUpload, 'file_name'>, accessToken: string) =>
    apiRequest<ManageableTournament>(path`/tournaments/${tournamentId}/cover-image`, {
      method: 'POST',
      body: image,
      accessToken,
    }),
  unpublish: (tournamentId: string, accessToken: string) =>
    apiRequest<ManageableTournament>(path`/tournaments/${tournamentId}/unpublish`, { method: 'POST', accessToken }),
  cancel: (tournamentId: string, reason: string, accessToken: string) =>
    apiRequest<TournamentCancelResult>(path`/tournaments/${tournamentId}/cancel`, {
      method: 'POST',
      body: { reason },
      accessToken,
    }),
  deleteDraft: (tournamentId: string, accessToken: string) =>
    apiRequest(path`/tournaments/${tournamentId}`, { method: 'DELETE', accessToken }),
  listManagedEntries: (tournamentId: string, accessToken: string) =>
    apiRequest<ManagedEntry[]>(path`/tournaments/${tournamentId}/managed-entries`, { accessToken }),
};
