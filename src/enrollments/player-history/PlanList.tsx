import { useState } from 'react';

import { type EnrollmentSummary } from '@/core/api/records/playerHistory';
import { useAuth } from '@/core/session/AuthProvider';
import { isAcademyManager } from '@/core/session/roles';
import { type AcademyPlayer } from '@/enrollments/shared/useAcademyHistory';
import { Button } from '@/ui/button/Button';
import { StateCard } from '@/ui/loading/StateCard';
import { CountedTitle } from '@/ui/text/CountedTitle';

import { PlanCard } from './PlanCard';

const FEW = 3;

type PlanListProps = { plans: EnrollmentSummary[]; player: AcademyPlayer; playerName: string };

export function PlanList({ plans, player: { playerId, academyId }, playerName }: PlanListProps) {
  const isManager = isAcademyManager(useAuth().session);
  const [isExpanded, setIsExpanded] = useState(false);
  return (
    <>
      <CountedTitle count={plans.length}>Enrolled plans</CountedTitle>
      {plans.length === 0 && (
        <StateCard
          icon="clipboard-text-outline"
          title="No plan history"
          body="Plans will appear here after this player enrols with the academy."
        />
      )}
      {(isExpanded ? plans : plans.slice(0, FEW)).map((plan) => (
        <PlanCard
          key={plan.enrollment_id}
          plan={plan}
          // What follows is open to managers alone.
          attendance={
            isManager
              ? {
                  pathname: '/partner-plan-attendance',
                  params: { playerId, playerName, academyId, enrollmentId: plan.enrollment_id },
                }
              : undefined
          }
        />
      ))}
      {plans.length > FEW && (
        <Button
          tone="outline"
          icon={isExpanded ? 'chevron-up' : 'chevron-down'}
          onPress={() => setIsExpanded(!isExpanded)}
        >
          {isExpanded ? 'Show fewer plans' : `View all ${plans.length} plans`}
        </Button>
      )}
    </>
  );
}
