import { z } from 'zod';

import { approvedAcademy, publicAcademy, searchAcademies } from '@backend/domain/academies';
import { publicRating, ratingsOf } from '@backend/domain/ratings';
import { anyone } from '@backend/http/operation';
import { pageFields, pageOf } from '@backend/http/page';

const text = z.string().optional();
const limit = z.coerce.number().int().min(1).max(100);

export const academyApi = [
  anyone(
    'GET /academies',
    { query: { sport_type: text, city: text, q: text, ...pageFields } },
    ({ state, query: { page, page_size, ...search } }) => pageOf(searchAcademies(state, search), { page, page_size }),
  ),
  anyone('GET /academies/:academyId', {}, ({ state, params }) =>
    publicAcademy(state, approvedAcademy(state, params.academyId)),
  ),
  anyone('GET /academies/:academyId/ratings', { query: { limit: limit.default(50) } }, ({ state, params, query }) =>
    ratingsOf(state, approvedAcademy(state, params.academyId).id)
      .slice(0, query.limit)
      .map((rating) => publicRating(state, rating)),
  ),
];
