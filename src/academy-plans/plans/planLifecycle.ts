/*
 * Describes the three steps that concern a whole plan: deleting, archiving and reactivating. Each
 * step carries its question, its news and the request that it sends. getLifecycleAction picks one
 * by the flags of the plan.
 */
import { deletion, type LifecycleStep } from '@/academy-plans/shared/useLifecycle';
import { academyApi } from '@/core/api/academyApi';
import { type ManageablePlan } from '@/core/api/records/plan';
import { changeOnce } from '@/core/data/changeOnce';

import { findPlan } from './findPlan';

type Step = LifecycleStep<ManageablePlan>;

/**
 * Archiving and reactivating differ only in this flag. The same { is_active } goes to the backend
 * and to changeOnce, along with a way to read the plan again.
 */
const offer =
  (is_active: boolean): Step['send'] =>
  (academyId, planId, accessToken) =>
    changeOnce(academyApi.updatePlan(academyId, planId, { is_active }, accessToken), { is_active }, () =>
      findPlan(academyId, planId, accessToken),
    );

const deletePlan: Step = {
  label: 'Delete Plan',
  question: 'Delete Plan?',
  explain: (name) => `${name} has no enrollments, so it can be deleted permanently. This cannot be undone.`,
  confirmLabel: 'Delete',
  destructive: true,
  send: deletion(academyApi.deletePlan),
  news: (name) => `${name} deleted.`,
};

const archivePlan: Step = {
  label: 'Archive Plan',
  question: 'Archive Plan?',
  explain: (name) =>
    `${name} has player enrollments. It will be hidden from new purchases, but enrolled players will keep access until their sessions or validity end.`,
  confirmLabel: 'Archive',
  destructive: true,
  send: offer(false),
  news: (name) => `${name} archived. View it under Archived plans.`,
};

const reactivatePlan: Step = {
  label: 'Reactivate Plan',
  question: 'Reactivate Plan?',
  explain: (name) =>
    `${name} will become visible for new player purchases again. Existing player history stays unchanged.`,
  confirmLabel: 'Reactivate',
  send: offer(true),
  news: (name) => `${name} reactivated.`,
};

/** The one thing that can be done with a plan as a whole. */
export function getLifecycleAction({ can_delete, is_active }: ManageablePlan) {
  // Comes before is_active, so an inactive plan that can be deleted is offered deletion and not
  // reactivation.
  if (can_delete) return deletePlan;
  return is_active ? archivePlan : reactivatePlan;
}
