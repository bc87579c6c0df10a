import { z } from 'zod';

import { type academyApi as client } from '@/core/api/academyApi';
import { approvedAcademy, homeAcademies, publicAcademy, searchAcademies } from '@backend/domain/academies';
import { publicBatchOf, publicBatchPage } from '@backend/domain/batches';
import { deleteRating, publicRating, rate, ratingBy, ratingsOf } from '@backend/domain/ratings';
import { type Answers, anyone, signedIn, staffWith } from '@backend/http/operation';
import { pageFields, pageOf } from '@backend/page';

import { academyApplicationApi } from './academyApplicationApi';
import { academyPlanApi } from './academyPlanApi';
import { filter } from './fields';
import { ownershipRequestApi } from './ownershipTransferApi';

const limit = z.coerce.number().int().min(1).max(100);
const degrees = z.coerce.number().min(-180).max(180).optional();
const ofPlayer = { query: { player_id: z.string() } };

export const academyApi = {
  list: anyone(
    'GET /academies',
    { query: { sport_type: filter, city: filter, q: filter, ...pageFields } },
    ({ state, query: { page, page_size, ...search } }) => pageOf(searchAcademies(state, search), { page, page_size }),
  ),
  listHome: anyone(
    'GET /academies/home',
    { query: { sport_type: filter, latitude: degrees, longitude: degrees, limit: limit.default(6) } },
    ({ state, query }) => homeAcademies(state, query),
  ),
  get: anyone('GET /academies/:academyId', {}, ({ state, params }) =>
    publicAcademy(state, approvedAcademy(state, params.academyId)),
  ),
  listPublicBatches: anyone(
    'GET /academies/:academyId/public-batches',
    { query: { sport_type: filter, ...pageFields } },
    ({ state, params, query }) => publicBatchPage(state, approvedAcademy(state, params.academyId).id, query),
  ),
  getPublicBatch: anyone('GET /academies/:academyId/public-batches/:batchId', {}, ({ state, params }) =>
    publicBatchOf(state, approvedAcademy(state, params.academyId).id, params.batchId),
  ),
  listBranches: staffWith()('GET /academies/:academyId/branches', {}, ({ academy }) => academy.branches),
  listRatings: anyone(
    'GET /academies/:academyId/ratings',
    { query: { limit: limit.default(50) } },
    ({ state, params, query }) =>
      ratingsOf(state, approvedAcademy(state, params.academyId).id)
        .slice(0, query.limit)
        .map((rating) => publicRating(state, rating)),
  ),
  getMyRating: signedIn('GET /academies/:academyId/ratings/me', ofPlayer, ({ state, login, params, query }) =>
    ratingBy(state, login, query.player_id, params.academyId),
  ),
  upsertMyRating: signedIn(
    'PUT /academies/:academyId/ratings/me',
    {
      body: {
        player_id: z.string(),
        enrollment_id: z.string(),
        rating: z.int('Choose 1 to 5 stars.').min(1, 'Choose 1 to 5 stars.').max(5, 'Choose 1 to 5 stars.'),
        comment: z.string().max(800, 'Write at most 800 characters.').nullable(),
      },
    },
    ({ state, login, params, body }) => rate(state, login, params.academyId, body),
  ),
  deleteMyRating: signedIn('DELETE /academies/:academyId/ratings/me', ofPlayer, ({ state, login, params, query }) =>
    deleteRating(state, login, query.player_id, params.academyId),
  ),
  getPaymentSettings: staffWith('view_revenue_payments')(
    'GET /academies/:academyId/payment-settings',
    {},
    ({ academy: { cash_payments_enabled } }) => ({ cash_payments_enabled }),
  ),
  /** New requests alone: those that are open stay. */
  updatePaymentSettings: staffWith('view_revenue_payments')(
    'PATCH /academies/:academyId/payment-settings',
    { body: { cash_payments_enabled: z.boolean() } },
    ({ academy, body }) => {
      Object.assign(academy, body);
      return body;
    },
  ),
  ...academyApplicationApi,
  ...academyPlanApi,
  ...ownershipRequestApi,
} satisfies Answers<typeof client>;
