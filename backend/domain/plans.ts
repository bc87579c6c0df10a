import { type Plan } from '@/core/api/records/plan';
import { sportsMatch } from '@/core/domain/sports';
import { type PlanRecord } from '@backend/records/training';
import { type State } from '@backend/state';

/** Those on sale. */
export const publishedPlans = (state: State, academyId: string) =>
  state.plans
    .filter((plan) => plan.academy_id === academyId && plan.is_active)
    .map((plan) => ({ ...plan, has_batch_coverage: hasBatchCoverage(state, plan) }));

export const hasBatchCoverage = (state: State, { academy_id, sport_type }: PlanRecord): Plan['has_batch_coverage'] =>
  state.batches.some(
    (batch) =>
      batch.academy_id === academy_id &&
      batch.is_active &&
      (batch.sport_type === null || sportsMatch(batch.sport_type, sport_type)),
  );
