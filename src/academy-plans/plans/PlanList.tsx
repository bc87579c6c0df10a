/*
 * Lists the plans under tabs for active, archived and all. The filter is kept here and works on
 * the plans already loaded, so changing tabs asks for nothing new. An academy without plans gets a
 * card in place of heading and tabs, while a tab without plans keeps the tabs, so that another can
 * be chosen.
 */
import { useState } from 'react';

import { type ManageablePlan } from '@/core/api/records/plan';
import { ChoiceRow } from '@/ui/form/ChoiceRow';
import { StateCard } from '@/ui/loading/StateCard';
import { HeadingText } from '@/ui/text/HeadingText';

import { PlanCard } from './PlanCard';

type PlanStatusFilter = 'active' | 'archived' | 'all';

const statuses: { value: PlanStatusFilter; label: string }[] = [
  { value: 'active', label: 'Active' },
  { value: 'archived', label: 'Archived' },
  { value: 'all', label: 'All' },
];

type PlanListProps = { plans: ManageablePlan[]; isManager: boolean; onPreview: (plan: ManageablePlan) => void };

export function PlanList({ plans, isManager, onPreview }: PlanListProps) {
  const [status, setStatus] = useState<PlanStatusFilter>('active');
  if (plans.length === 0) {
    return (
      <StateCard
        icon="clipboard-text-outline"
        title="No plans available"
        body="This academy has not added any training plans yet."
      />
    );
  }
  // The inner comparison turns the tab into the wanted is_active: 'active' gives true, 'archived'
  // gives false. Since there is at least one plan here, 'all' is never empty, and the last card
  // below can only appear for the active tab.
  const shown = plans.filter(({ is_active }) => status === 'all' || is_active === (status === 'active'));
  return (
    <>
      <HeadingText look="sectionTitle">{isManager ? 'Existing Plans' : 'Academy Plans'}</HeadingText>
      <ChoiceRow role="tab" choices={statuses} chosen={status} onChoose={setStatus} />
      {shown.map((plan) => (
        <PlanCard key={plan.id} plan={plan} isManager={isManager} onPreview={() => onPreview(plan)} />
      ))}
      {shown.length === 0 &&
        (status === 'archived' ? (
          <StateCard icon="archive-outline" title="No archived plans" body="Plans you archive will appear here." />
        ) : (
          <StateCard
            icon="clipboard-text-outline"
            title="No active plans"
            body="Choose Archived or All to view previous plans."
          />
        ))}
    </>
  );
}
