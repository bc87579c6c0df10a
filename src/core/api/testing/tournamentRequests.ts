import { type TournamentDetails } from '@/core/api/records/tournament';
import { tournamentApi } from '@/core/api/tournamentApi';

import { accessToken, sends } from './expectedRequest';

const tournament: TournamentDetails = {
  name: 'Summer Cup',
  venue: 'North Star Courts',
  sport_type: 'table_tennis',
  tournament_type: 'doubles',
  format: 'knockout',
  age_category: 'U14',
  gender_category: 'open',
  min_players_per_entry: 2,
  max_players_per_entry: 2,
  substitute_limit: 0,
  start_date: '2026-06-01',
  end_date: '2026-06-02',
  registration_fee_minor: 50_000,
  venue_details_json: { phone: '+919876543210', draft_mode: false, table_count: ['4'] },
  status: 'published',
};
const cover = { content_type: 'image/jpeg', image_base64: 'AAAA' };
const details = { weight_class: 'Under 50 kg', has_insurance: true };
const entry = {
  captain_player_id: 'p-1',
  team_name: 'Smashers',
  entry_details_json: details,
  captain_details_json: details,
};

export const tournamentRequests = [
  sends(tournamentApi.catalog, [], 'GET /tournament-catalog'),
  sends(tournamentApi.listPage, [], 'GET /tournaments?page=1&page_size=100'),
  sends(
    tournamentApi.listPage,
    [{ academy_id: 'a&1', sport_type: 'table_tennis', end_from: '2026-05-04', home_eligible: true, page_size: 3 }],
    'GET /tournaments?academy_id=a%261&sport_type=table_tennis&end_from=2026-05-04&home_eligible=true&page=1&page_size=3',
  ),
  sends(tournamentApi.list, [{ q: '', home_eligible: false }], 'GET /tournaments?page=1&page_size=100'),
  sends(tournamentApi.get, ['t/1'], 'GET /tournaments/t%2F1'),

  sends(tournamentApi.listMine, [accessToken], 'GET /tournaments/mine'),
  sends(tournamentApi.register, ['t/1', 'p-1', accessToken, details], 'POST /tournaments/t%2F1/registrations', {
    player_id: 'p-1',
    registration_details_json: details,
  }),
  sends(tournamentApi.getMyRegistration, ['t/1', accessToken], 'GET /tournaments/t%2F1/registrations/mine'),
  sends(tournamentApi.cancelMyRegistration, ['t/1', accessToken], 'POST /tournaments/t%2F1/registrations/mine/cancel'),
  sends(tournamentApi.createEntry, ['t/1', entry, accessToken], 'POST /tournaments/t%2F1/entries', entry),
  sends(tournamentApi.getMyEntry, ['t/1', accessToken], 'GET /tournaments/t%2F1/entries/mine'),
  sends(
    tournamentApi.inviteParticipant,
    ['t/1', 'e/1', { player_id: 'p-2' }, accessToken],
    'POST /tournaments/t%2F1/entries/e%2F1/participants/invite',
    { player_id: 'p-2' },
  ),
  sends(
    tournamentApi.withdrawParticipant,
    ['t/1', 'e/1', 'p/2', accessToken],
    'POST /tournaments/t%2F1/entries/e%2F1/participants/p%2F2/withdraw',
  ),
  sends(tournamentApi.cancelEntry, ['t/1', 'e/1', accessToken], 'POST /tournaments/t%2F1/entries/e%2F1/cancel'),
  sends(
    tournamentApi.acceptInvitation,
    ['i/1', false, accessToken],
    'POST /tournament-entry-invitations/i%2F1/accept',
    { accept: false },
  ),

  sends(tournamentApi.create, ['a/1', tournament, accessToken], 'POST /academies/a%2F1/tournaments', {
    ...tournament,
    currency_code: 'INR',
  }),
  sends(tournamentApi.listForAcademy, ['a/1', accessToken], 'GET /academies/a%2F1/tournaments'),
  sends(tournamentApi.getManageable, ['t/1', accessToken], 'GET /tournaments/t%2F1/manage'),
  sends(tournamentApi.update, ['t/1', tournament, accessToken], 'PUT /tournaments/t%2F1', {
    ...tournament,
    currency_code: 'INR',
  }),
  sends(tournamentApi.uploadCoverImage, ['t/1', cover, accessToken], 'POST /tournaments/t%2F1/cover-image', cover),
  sends(tournamentApi.unpublish, ['t/1', accessToken], 'POST /tournaments/t%2F1/unpublish'),
  sends(tournamentApi.cancel, ['t/1', 'Rain', accessToken], 'POST /tournaments/t%2F1/cancel', { reason: 'Rain' }),
  sends(tournamentApi.deleteDraft, ['t/1', accessToken], 'DELETE /tournaments/t%2F1'),
  sends(tournamentApi.listManagedEntries, ['t/1', accessToken], 'GET /tournaments/t%2F1/managed-entries'),
];
