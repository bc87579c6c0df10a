/*
 * Chooses what stands under the heading for training plans: the reason for a closure, a note that
 * nothing is for sale, or the cards of the plans. A press on a card reports the plan's id to the
 * parent, which sends the selection back as selectedId.
 */
import { ClosureCard } from '@/checkout/shared/ClosureCard';
import { type PlanView } from '@/core/domain/academyViews';
import { Notice } from '@/ui/form/Notice';
import { PieceBoundary } from '@/ui/loading/PieceBoundary';
import { StateCard } from '@/ui/loading/StateCard';

import { AcademyPlanCard } from './AcademyPlanCard';

type PlanSectionProps = {
  /** Those of the selected sport. */
  plans: PlanView[];
  /** The academy has plans, if perhaps for other sports. */
  hasPlans: boolean;
  /** Why the academy sells none any more. */
  closure?: string;
  selectedId?: string;
  onSelect: (planId: string) => void;
};

/**
 * A closure is checked first, so it hides even plans that still exist.
 */
export function PlanSection({ plans, hasPlans, closure, selectedId, onSelect }: PlanSectionProps) {
  if (closure !== undefined) return <ClosureCard>{closure}</ClosureCard>;
  if (!hasPlans) {
    return (
      <StateCard
        icon="clipboard-text-off-outline"
        title="No active plans yet"
        body="This academy has not published any purchasable plans yet."
      />
    );
  }
  // The length is checked because some() is false for an empty list, which would bring up the
  // notice with no plan below it. One covered plan among several is enough to leave it out.
  const isWaiting = plans.length > 0 && !plans.some(({ hasBatchCoverage }) => hasBatchCoverage);
  return (
    <>
      {isWaiting && (
        <Notice tone="warning" icon="calendar-clock-outline" title="Schedules coming soon">
          Enrollment opens after an active batch is published.
        </Notice>
      )}
      {plans.map((plan) => (
        <PieceBoundary key={plan.id}>
          <AcademyPlanCard
            plan={plan}
            selected={plan.id === selectedId}
            available={plan.hasBatchCoverage}
            onSelect={() => onSelect(plan.id)}
          />
        </PieceBoundary>
      ))}
    </>
  );
}
