/*
 * Binds the HTTP operations on tournaments to the domain functions that carry them out. An entry
 * of the table names a method and path, the schemas for its query or body, and a handler that
 * unpacks the request and passes it on; rules about tournaments themselves are left to the domain.
 * The wrapper around an entry decides who may call it: anyone, a signed-in login or academy staff.
 * Handlers work on the state that arrives with the request, so nothing is kept here between calls.
 * Of the app's client just the type is used, to have the compiler compare the table with it.
 */
import { z } from 'zod';

import { type tournamentApi as client } from '@/core/api/tournamentApi';
import { myTournaments } from '@backend/domain/myTournaments';
import { tournamentCatalog } from '@backend/domain/tournamentCatalog';
import {
  answerInvitation,
  cancelEntry,
  createEntry,
  inviteParticipant,
  myEntry,
  withdrawParticipant,
} from '@backend/domain/tournamentEntries';
import {
  academyTournaments,
  cancelTournament,
  createTournament,
  deleteDraft,
  managedEntries,
  replaceCover,
  unpublishTournament,
  updateTournament,
} from '@backend/domain/tournamentManagement';
import { cancelRegistration, myRegistration, registerForTournament } from '@backend/domain/tournamentRegistrations';
import { manageableTournament, searchTournaments, tournamentFor } from '@backend/domain/tournaments';
import { type Answers, anyone, signedIn, staffWith } from '@backend/http/operation';
import { pageFields, pageOf } from '@backend/page';

import { day, filledText, filter, flag, imageUpload } from './fields';

/** What a player answers to a tournament's questions, by their names. */
const entryDetails = z.record(z.string(), z.union([z.boolean(), z.string(), z.array(z.string())]));

/**
 * Wraps the operations of organisers. None of the domain functions called under it receives the
 * login, so they can't tell who is asking: whatever protects a tournament from other people's
 * changes has to happen in this wrapper, before the handler runs. That differs from the signedIn
 * operations, which pass the login on and leave it to the domain to judge what belongs to it.
 * Where the path has an :academyId, the handlers here take the academy itself and not its id.
 */
const manager = staffWith('academy_admin');

/**
 * A whole number from 0 up: 0 and 12 pass, while -1, 2.5 and the text "12" are refused. It also
 * serves for the fee, which is in minor units, so ₹400 is sent as 40000 and a free tournament as
 * 0. The squad sizes may be left out altogether. The substitute limit may not: its key has to be
 * there, with null as a value of its own beside 0.
 */
const count = z.int().min(0);
/** A draft may have none yet. */
const dayOrNone = day.or(z.literal(''));

/** What an organiser sends of a tournament, always whole. */
const tournamentDetails = z.strictObject({
  name: filledText('Give the tournament a name.'),
  description: z.string().optional(),
  venue: z.string(),
  sport_type: z.string(),
  tournament_type: z.string(),
  format: z.enum(['knockout', 'round_robin', 'league', 'group_stage_plus_knockout']),
  age_category: z.string(),
  gender_category: z.enum(['male', 'female', 'mixed', 'open', '']),
  min_players_per_entry: z.int().min(1),
  max_players_per_entry: z.int().min(1),
  min_squad_size: count.optional(),
  max_squad_size: count.optional(),
  substitute_limit: count.nullable(),
  registration_opens_at: dayOrNone.or(z.iso.datetime()).optional(),
  registration_closes_at: dayOrNone.or(z.iso.datetime()).optional(),
  start_date: dayOrNone,
  end_date: dayOrNone,
  registration_fee_minor: count,
  currency_code: z.literal('INR'),
  capacity: z.int().min(2, 'A tournament needs room for 2 entries or more.').optional(),
  eligibility_rules_json: z
    .strictObject({
      derived_from_tournament_type: z.string().optional(),
      academy_status: z.literal('approved').optional(),
      registration_fields: z.array(z.looseObject({ name: z.string() })).optional(),
      summary: z.string().optional(),
    })
    .optional(),
  scoring_rules_json: z.strictObject({ summary: z.string().optional() }).optional(),
  venue_details_json: z.record(z.string(), z.unknown()).optional(),
  status: z.enum(['draft', 'published', 'closed']),
});

/**
 * Create and update share one strict schema, so an update that leaves out the venue, or brings a
 * key the schema doesn't know, is refused and not merged. The page fields are split off before the
 * search, because searchTournaments gets just the filters and pageOf cuts its result afterwards.
 * "GET /tournaments/mine" also fits the pattern "GET /tournaments/:tournamentId", with "mine" as
 * the id, so the two rely on fixed words winning over parameters. The reason for a cancellation is
 * trimmed before it is measured: "  ab " counts as 2 characters and fails.
 */
export const tournamentApi = {
  catalog: anyone('GET /tournament-catalog', {}, () => tournamentCatalog),
  listPage: anyone(
    'GET /tournaments',
    {
      query: {
        academy_id: filter,
        sport_type: filter,
        start_from: day.optional(),
        end_from: day.optional(),
        start_to: day.optional(),
        tournament_type: filter,
        age_category: filter,
        gender_category: filter,
        q: filter,
        home_eligible: flag,
        ...pageFields,
      },
    },
    ({ state, query: { page, page_size, ...search } }) => pageOf(searchTournaments(state, search), { page, page_size }),
  ),
  get: anyone('GET /tournaments/:tournamentId', {}, ({ state, params }) => tournamentFor(state, params.tournamentId)),
  getManageable: manager('GET /tournaments/:tournamentId/manage', {}, ({ state, params }) =>
    manageableTournament(state, params.tournamentId),
  ),

  listMine: signedIn('GET /tournaments/mine', {}, ({ state, login }) => myTournaments(state, login)),
  getMyEntry: signedIn('GET /tournaments/:tournamentId/entries/mine', {}, ({ state, login, params }) =>
    myEntry(state, login, params.tournamentId),
  ),
  createEntry: signedIn(
    'POST /tournaments/:tournamentId/entries',
    {
      body: {
        captain_player_id: z.string(),
        team_name: z.string().optional(),
        entry_details_json: entryDetails.optional(),
        captain_details_json: entryDetails.optional(),
      },
    },
    ({ state, login, params, body }) => createEntry(state, login, params.tournamentId, body),
  ),
  inviteParticipant: signedIn(
    'POST /tournaments/:tournamentId/entries/:entryId/participants/invite',
    { body: { player_id: z.string() } },
    ({ state, login, params, body }) => inviteParticipant(state, login, params, body.player_id),
  ),
  withdrawParticipant: signedIn(
    'POST /tournaments/:tournamentId/entries/:entryId/participants/:playerId/withdraw',
    {},
    ({ state, login, params }) => withdrawParticipant(state, login, params, params.playerId),
  ),
  cancelEntry: signedIn('POST /tournaments/:tournamentId/entries/:entryId/cancel', {}, ({ state, login, params }) =>
    cancelEntry(state, login, params),
  ),
  register: signedIn(
    'POST /tournaments/:tournamentId/registrations',
    { body: { player_id: z.string(), registration_details_json: entryDetails } },
    ({ state, login, params, body }) => registerForTournament(state, login, params.tournamentId, body),
  ),
  getMyRegistration: signedIn('GET /tournaments/:tournamentId/registrations/mine', {}, ({ state, login, params }) =>
    myRegistration(state, login, params.tournamentId),
  ),
  cancelMyRegistration: signedIn(
    'POST /tournaments/:tournamentId/registrations/mine/cancel',
    {},
    ({ state, login, params }) => cancelRegistration(state, login, params.tournamentId),
  ),
  acceptInvitation: signedIn(
    'POST /tournament-entry-invitations/:participantId/accept',
    { body: { accept: z.boolean() } },
    ({ state, login, params, body }) => answerInvitation(state, login, params.participantId, body.accept),
  ),

  listForAcademy: manager('GET /academies/:academyId/tournaments', {}, ({ state, academy }) =>
    academyTournaments(state, academy),
  ),
  create: manager('POST /academies/:academyId/tournaments', { body: tournamentDetails }, ({ state, academy, body }) =>
    createTournament(state, academy, body),
  ),
  update: manager('PUT /tournaments/:tournamentId', { body: tournamentDetails }, ({ state, params, body }) =>
    updateTournament(state, params.tournamentId, body),
  ),
  uploadCoverImage: manager(
    'POST /tournaments/:tournamentId/cover-image',
    { body: { content_type: imageUpload.content_type, image_base64: imageUpload.image_base64 } },
    ({ state, params, body }) => replaceCover(state, params.tournamentId, body),
  ),
  unpublish: manager('POST /tournaments/:tournamentId/unpublish', {}, ({ state, params }) =>
    unpublishTournament(state, params.tournamentId),
  ),
  cancel: manager(
    'POST /tournaments/:tournamentId/cancel',
    { body: { reason: z.string().trim().min(3) } },
    ({ state, params, body }) => cancelTournament(state, params.tournamentId, body.reason),
  ),
  deleteDraft: manager('DELETE /tournaments/:tournamentId', {}, ({ state, params }) =>
    deleteDraft(state, params.tournamentId),
  ),
  listManagedEntries: manager('GET /tournaments/:tournamentId/managed-entries', {}, ({ state, params }) =>
    managedEntries(state, params.tournamentId),
  ),
} satisfies Answers<typeof client>;
