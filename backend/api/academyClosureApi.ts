import { z } from 'zod';

import { type academyClosureApi as client } from '@/core/api/academyClosureApi';
import {
  closurePreview,
  closuresOf,
  endClosure,
  openClosureOf,
  publicClosure,
  requestClosure,
} from '@backend/domain/academyClosures';
import { checkCurrentPassword } from '@backend/domain/passwords';
import { type Answers, staffWith } from '@backend/http/operation';
import { recordOf } from '@backend/state';

import { day } from './fields';

const owner = staffWith('academy_owner');
const manager = staffWith('academy_owner', 'academy_admin');

export const academyClosureApi = {
  getPreview: owner('GET /academies/:academyId/closure-preview', {}, ({ state, academy }) =>
    closurePreview(state, academy),
  ),
  getCurrent: owner('GET /academies/:academyId/closure', {}, ({ state, academy }) => {
    const closure = openClosureOf(state, academy.id);
    return closure ? publicClosure(state, closure) : null;
  }),
  listHistory: manager('GET /academies/:academyId/closure-requests', {}, ({ state, academy }) =>
    closuresOf(state, academy.id).map((closure) => publicClosure(state, closure)),
  ),
  getRequest: manager('GET /academies/:academyId/closure-requests/:closureId', {}, ({ state, params }) =>
    publicClosure(state, recordOf(state.closures, params.closureId)),
  ),
  request: owner(
    'POST /academies/:academyId/closure-requests',
    {
      body: {
        current_password: z.string(),
        confirmation_name: z.string(),
        reason: z.string().trim().min(10, 'Explain why, in at least 10 characters.'),
        last_service_date: day,
      },
    },
    ({ state, login, academy, body: { current_password, ...wish } }) => {
      checkCurrentPassword(login, current_password);
      return publicClosure(state, requestClosure(state, login, academy, wish));
    },
  ),
  cancel: owner(
    'POST /academies/:academyId/closure/cancel',
    { body: { current_password: z.string(), reason: z.string().trim().min(3, 'Explain why.') } },
    ({ state, login, academy, body }) => {
      checkCurrentPassword(login, body.current_password);
      endClosure(state, academy, { status: 'cancelled', reason: body.reason, by: login.full_name });
    },
  ),
} satisfies Answers<typeof client>;
