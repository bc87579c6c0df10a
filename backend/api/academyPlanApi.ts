/*
 * Answers the requests about an academy's plans: it checks who asks and what the body holds, then
 * leaves the work to the plan functions of the domain. Anyone may list the published plans, staff
 * may list the manageable ones, and creating, changing or deleting one takes an academy_admin.
 */
import { z } from 'zod';

import { type academyApi as client } from '@/core/api/academyApi';
import { approvedAcademy } from '@backend/domain/academies';
import { isOpenToPlayers } from '@backend/domain/academyStatus';
import { createPlan, deletePlan, manageablePlans, updatePlan } from '@backend/domain/planManagement';
import { publishedPlans } from '@backend/domain/plans';
import { type Answers, anyone, staffWith } from '@backend/http/operation';

import { filledText, sportId } from './fields';

/**
 * Shared by creating and updating. A price of 0 passes and a fraction does not; plan_tier may be
 * null but not left out.
 */
const details = {
  name: filledText('Enter a plan name.'),
  sport_type: sportId,
  price_minor: z.int().min(0, 'Enter a valid rupee amount.'),
  plan_tier: z.enum(['standard', 'pro', 'elite', 'monthly', 'custom']).nullable(),
  benefits: z.array(z.string()),
};
/**
 * Both are required for a new plan. An update may leave them out, but a count that is sent must
 * still be at least 1.
 */
const entitlements = {
  session_count: z.int().min(1, 'Enter the number of sessions.'),
  validity_days: z.int().min(1, 'Enter the number of days.'),
};

const manager = staffWith('academy_admin');

/**
 * The body of updatePlan is either is_active alone or the details. Both shapes are strict, so a
 * body that mixes them, such as a name with is_active, fits neither and is refused.
 */
export const academyPlanApi = {
  listPlans: anyone('GET /academies/:academyId/plans', {}, ({ state, params }) => {
    const academy = approvedAcademy(state, params.academyId);
    // One that closes sells nothing more.
    return isOpenToPlayers(academy) ? publishedPlans(state, academy.id) : [];
  }),
  listManageablePlans: staffWith()('GET /academies/:academyId/plans/manage', {}, ({ state, academy }) =>
    manageablePlans(state, academy.id),
  ),
  createPlan: manager(
    'POST /academies/:academyId/plans',
    { body: { ...details, ...entitlements, currency_code: z.literal('INR') } },
    ({ state, academy, body }) => createPlan(state, academy.id, body),
  ),
  updatePlan: manager(
    'PATCH /academies/:academyId/plans/:planId',
    {
      body: z.union([
        z.strictObject({ is_active: z.boolean() }),
        z.strictObject({ ...details, ...z.object(entitlements).partial().shape }),
      ]),
    },
    ({ state, params, body }) => updatePlan(state, params.planId, body),
  ),
  deletePlan: manager('DELETE /academies/:academyId/plans/:planId', {}, ({ state, params }) =>
    deletePlan(state, params.planId),
  ),
} satisfies Answers<typeof client>;
