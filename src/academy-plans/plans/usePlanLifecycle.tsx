/*
 * Asks before a plan is changed as a whole and reports how it went. ask stores the plan with its
 * action, which makes the dialog visible; confirming clears that and runs the change. The caller
 * has to render element, or the question is never seen.
 */
import { useState } from 'react';

import { type ManageablePlan } from '@/core/api/records/plan';
import { useAction } from '@/core/data/useAction';
import { ConfirmationDialog } from '@/ui/overlay/ConfirmationDialog';
import { type useTopAlert } from '@/ui/overlay/useTopAlert';

import { getLifecycleAction, lifecycle, type PlanLifecycleAction } from './planLifecycle';
import { type AcademySession } from './usePlans';

type LifecycleOptions = {
  session: AcademySession;
  alert: ReturnType<typeof useTopAlert>;
  /** Gets the changed plan; none when it was deleted. */
  onChange: (planId: string, changed: ManageablePlan | undefined) => void;
};

/** Archives, brings back or deletes a plan, once the user has agreed. */
export function usePlanLifecycle({ session, alert, onChange }: LifecycleOptions) {
  const { academyId, accessToken } = session;
  // Holds the plan as it was when the question was asked; undefined means that no dialog is open.
  const [asked, setAsked] = useState<{ plan: ManageablePlan; action: PlanLifecycleAction }>();

  const { run, isRunning } = useAction(
    async ({ id, name }: ManageablePlan, action: PlanLifecycleAction) => {
      const changed = await lifecycle[action].send(academyId, id, accessToken);
      // The id is passed separately because a deleted plan leaves no record to take it from.
      onChange(id, changed);
      // The name in the answer wins, as it may have changed meanwhile; after a deletion the
      // earlier one is used.
      return lifecycle[action].news(changed?.name ?? name);
    },
    {
      failure: 'Unable to update this plan.',
      onFailure: (body) => alert.showError('Could not update plan', { body }),
      onDone: alert.show,
    },
  );

  const confirm = () => {
    // Closes the dialog at once. asked keeps its value for the rest of this call, so the next line
    // still knows what was agreed to.
    setAsked(undefined);
    if (asked) void run(asked.plan, asked.action);
  };
  const step = asked && lifecycle[asked.action];
  return {
    isRunning,
    ask: (plan: ManageablePlan) => setAsked({ plan, action: getLifecycleAction(plan) }),
    element: (
      <ConfirmationDialog
        visible={step !== undefined}
        title={step?.question ?? ''}
        confirmLabel={step?.confirmLabel ?? ''}
        destructive={step && 'destructive' in step}
        onConfirm={confirm}
        onCancel={() => setAsked(undefined)}
      >
        {asked && step?.explain(asked.plan.name)}
      </ConfirmationDialog>
    ),
  };
}
