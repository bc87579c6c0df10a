import { type ManageablePlan, type NewPlan, type Plan, type PlanChanges } from '@/core/api/records/plan';
import { type PlanRecord } from '@backend/records/training';
import { Refusal } from '@backend/refusal';
import { type State } from '@backend/state';

import { statusOf } from './enrollments';
import { hasBatchCoverage } from './plans';

/** As the academy's staff see it. */
function manageablePlan(state: State, plan: PlanRecord): ManageablePlan {
  const enrollments = state.enrollments.filter(({ plan_template_id }) => plan_template_id === plan.id);
  return {
    ...plan,
    has_batch_coverage: hasBatchCoverage(state, plan),
    can_edit_entitlements: enrollments.length === 0,
    can_delete: enrollments.length === 0,
    enrollment_count: enrollments.length,
    active_enrollment_count: enrollments.filter((enrollment) => statusOf(state, enrollment) === 'active').length,
  };
}

/** Those no longer on sale, too. */
export const manageablePlans = (state: State, academyId: string) =>
  state.plans.filter(({ academy_id }) => academy_id === academyId).map((plan) => manageablePlan(state, plan));

export function createPlan(state: State, academy_id: string, details: NewPlan & Pick<Plan, 'currency_code'>) {
  const plan: PlanRecord = { id: state.newId(), academy_id, ...details, is_active: true };
  checkName(state, plan);
  state.plans.push(plan);
  return manageablePlan(state, plan);
}

export function updatePlan(state: State, planId: string, changes: PlanChanges) {
  const plan = planWith(state, planId);
  if (
    !manageablePlan(state, plan).can_edit_entitlements &&
    ('session_count' in changes || 'validity_days' in changes)
  ) {
    throw new Refusal(409, 'Players have bought this plan. Its sessions and days can no longer change.');
  }
  checkName(state, { ...plan, ...changes });
  Object.assign(plan, changes);
  return manageablePlan(state, plan);
}

export function deletePlan(state: State, planId: string) {
  const plan = planWith(state, planId);
  if (!manageablePlan(state, plan).can_delete) {
    throw new Refusal(409, 'Players have bought this plan. Archive it to take it off sale.');
  }
  state.plans.splice(state.plans.indexOf(plan), 1);
}

function planWith(state: State, planId: string) {
  const plan = state.plans.find(({ id }) => id === planId);
  if (!plan) throw new Refusal(404, 'This plan is no longer available.');
  return plan;
}

/** Players tell an academy's plans by their names. */
function checkName(state: State, { id, academy_id, name, is_active }: PlanRecord) {
  const hasSameName = (other: PlanRecord) =>
    other.id !== id &&
    other.academy_id === academy_id &&
    other.is_active &&
    other.name.trim().toLowerCase() === name.trim().toLowerCase();
  if (is_active && state.plans.some(hasSameName))
    throw new Refusal(409, 'An active plan with this name exists already.');
}
