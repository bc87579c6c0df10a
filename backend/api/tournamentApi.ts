import { z } from 'zod';

import { type tournamentApi as client } from '@/core/api/tournamentApi';
import { answerInvitation } from '@backend/domain/tournamentEntries';
import { searchTournaments, tournamentFor } from '@backend/domain/tournaments';
import { type Answers, anyone, signedIn } from '@backend/http/operation';
import { pageFields, pageOf } from '@backend/page';

import { day, filter, flag } from './fields';

export const tournamentApi = {
  acceptInvitation: signedIn(
    'POST /tournament-entry-invitations/:participantId/accept',
    { body: { accept: z.boolean() } },
    ({ state, login, params, body }) => answerInvitation(state, login, params.participantId, body.accept),
  ),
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
} satisfies Answers<typeof client>;
