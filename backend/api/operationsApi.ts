/*
 * Binds the batch and enrollment routes of an academy to the domain functions that do the work.
 * Each entry pairs a guard (signedIn, staff or manager) with a route, the zod schemas for its body
 * or query, and a handler that hands the checked values to the domain together with the shared
 * state. Reading one enrollment or the list of batches passes the login along, so the domain can
 * answer according to who asks. The attendance and correction routes are merged into the same
 * table, and the closing satisfies makes the compiler compare the whole with the client's own API.
 */
import { z } from 'zod';

import { type operationsApi as client } from '@/core/api/operationsApi';
import { batchesFor, createBatch, deleteBatch, membershipsOf, updateBatch } from '@backend/domain/batchManagement';
import { adjustAllValidity, adjustValidity, enrollmentFor, enrollmentsAt } from '@backend/domain/enrollments';
import { type Answers, signedIn, staffWith } from '@backend/http/operation';
import { pageFields, pageOf } from '@backend/page';
import { recordOf } from '@backend/state';

import { attendanceOperations } from './attendanceOperations';
import { academyCorrections } from './correctionOperations';
import { filledText, filter } from './fields';

/**
 * Names no permission, unlike manager below. It guards the two reading routes for batch rosters
 * and enrollment pages.
 */
const staff = staffWith();
/**
 * Guards each route written out in this table that changes something: batches as well as the
 * validity of enrollments.
 */
const manager = staffWith('academy_admin');

/**
 * Being strict matters in updateBatch, where this is the first of four alternatives. A body of
 * just is_active fails here because the other fields are missing and matches the third, while
 * is_active together with coach_user_id matches none and is refused. Nullable fields must still be
 * sent, as null.
 */
const batch = z.strictObject({
  name: filledText('Enter a batch name.'),
  sport_type: z.string().nullable(),
  level: z.enum(['All levels', 'Beginner', 'Intermediate', 'Advanced']).nullable(),
  schedule_summary: z.string().nullable(),
  is_active: z.boolean(),
  attendance_mode: z.enum(['open', 'assigned']),
});

/** By how many days plans end later, or earlier. */
const shift = {
  days_delta: z
    .int()
    .min(-365, 'Choose at most 365 days.')
    .max(365, 'Choose at most 365 days.')
    .refine((days) => days !== 0, 'Choose at least 1 day.'),
  reason: z.string().trim().min(3, 'Give a reason of at least 3 characters.'),
};

/**
 * The two spreads come first, so an entry below with the same key would replace theirs. In a bulk
 * shift the scope picks the schema: 'plan' needs a plan_template_id, and 'all_active' is refused
 * if it carries one.
 */
export const operationsApi = {
  ...attendanceOperations,
  ...academyCorrections,
  listBatches: signedIn('GET /academies/:academyId/batches', {}, ({ state, login, params }) =>
    batchesFor(state, login, params.academyId),
  ),
  createBatch: manager('POST /academies/:academyId/batches', { body: batch }, ({ state, academy, body }) =>
    createBatch(state, academy.id, body),
  ),
  updateBatch: manager(
    'PATCH /academies/:academyId/batches/:batchId',
    {
      body: z.union([
        batch,
        z.strictObject({ assigned_enrollment_ids: z.array(z.string()) }),
        z.strictObject({ is_active: z.boolean() }),
        z.strictObject({ coach_user_id: z.string().nullable() }),
      ]),
    },
    ({ state, params, body }) => updateBatch(state, params.batchId, body),
  ),
  deleteBatch: manager('DELETE /academies/:academyId/batches/:batchId', {}, ({ state, params }) =>
    deleteBatch(state, params.batchId),
  ),
  listBatchRoster: staff('GET /academies/:academyId/batches/:batchId/memberships', {}, ({ state, params }) =>
    membershipsOf(state, params.batchId),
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
  getEnrollment: signedIn('GET /enrollments/:enrollmentId', {}, ({ state, login, params }) =>
    enrollmentFor(state, login, params.enrollmentId),
  ),
  adjustEnrollmentValidity: manager(
    'PATCH /academies/:academyId/enrollments/:enrollmentId/validity',
    { body: shift },
    ({ state, params, body }) => void adjustValidity(state, recordOf(state.enrollments, params.enrollmentId), body),
  ),
  bulkAdjustEnrollmentValidity: manager(
    'PATCH /academies/:academyId/enrollments/validity',
    {
      body: z.discriminatedUnion('scope', [
        z.strictObject({ scope: z.literal('all_active'), ...shift }),
        z.strictObject({ scope: z.literal('plan'), plan_template_id: z.string(), ...shift }),
      ]),
    },
    ({ state, academy, body }) => adjustAllValidity(state, academy.id, body),
  ),
} satisfies Answers<typeof client>;
