import { z } from 'zod';

import { type operationsApi as client } from '@/core/api/operationsApi';
import { sessionsOf } from '@backend/domain/attendance';
import { batchesOf } from '@backend/domain/batches';
import { enrollmentsAt } from '@backend/domain/enrollments';
import { type Answers, staffWith } from '@backend/http/operation';
import { pageFields, pageOf } from '@backend/page';

import { day, filter } from './fields';

const staff = staffWith();

export const operationsApi = {
  listBatches: staff('GET /academies/:academyId/batches', {}, ({ state, academy }) => batchesOf(state, academy.id)),
  listSessions: staff(
    'GET /academies/:academyId/sessions',
    {
      query: {
        batch_id: filter,
        session_date: day.optional(),
        status: z.enum(['scheduled', 'completed', 'cancelled']).optional(),
      },
    },
    ({ state, academy, query }) => sessionsOf(state, academy.id, query),
  ),
  listEnrollmentsPage: staff(
    'GET /academies/:academyId/enrollments',
    {
      query: {
        status: z
          .enum(['pending_payment', 'pending_cash_approval', 'active', 'completed', 'expired', 'cancelled'])
          .optional(),
        plan_template_id: filter,
        assignment_batch_id: filter,
        q: filter,
        ...pageFields,
      },
    },
    ({ state, academy, query: { page, page_size, ...search } }) =>
      pageOf(enrollmentsAt(state, academy.id, search), { page, page_size }),
  ),
} satisfies Answers<typeof client>;
