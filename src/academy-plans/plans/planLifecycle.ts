import { academyApi } from '@/core/api/academyApi';
import { ApiError } from '@/core/api/client';
import { type ManageablePlan } from '@/core/api/records/plan';

type Step = {
  label: string;
  question: string;
  explain: (name: string) => string;
  confirmLabel: string;
  destructive?: boolean;
  /** Answers the changed plan, if it is still there. */
  send: (academyId: string, planId: string, accessToken: string) => Promise<ManageablePlan | undefined>;
  news: (name: string) => string;
};

/** Between on sale, archived and gone: what a manager is asked, and told afterwards. */
export const lifecycle = {
  delete: {
    label: 'Delete Plan',
    question: 'Delete Plan?',
    explain: (name) => `${name} has no enrollments, so it can be deleted permanently. This cannot be undone.`,
    confirmLabel: 'Delete',
    destructive: true,
    send: async (academyId, planId, accessToken) => {
      try {
        await academyApi.deletePlan(academyId, planId, accessToken);
      } catch (reason) {
        // An earlier try may have deleted it, although its answer was lost.
        if (!(reason instanceof ApiError && reason.status === 404)) throw reason;
      }
      return undefined;
    },
    news: (name) => `${name} deleted.`,
  },
  archive: {
    label: 'Archive Plan',
    question: 'Archive Plan?',
    explain: (name) =>
      `${name} has player enrollments. It will be hidden from new purchases, but enrolled players will keep access until their sessions or validity end.`,
    confirmLabel: 'Archive',
    destructive: true,
    send: (academyId, planId, accessToken) =>
      academyApi.updatePlan(academyId, planId, { is_active: false }, accessToken),
    news: (name) => `${name} archived. View it under Archived plans.`,
  },
  reactivate: {
    label: 'Reactivate Plan',
    question: 'Reactivate Plan?',
    explain: (name) =>
      `${name} will become visible for new player purchases again. Existing player history stays unchanged.`,
    confirmLabel: 'Reactivate',
    send: (academyId, planId, accessToken) =>
      academyApi.updatePlan(academyId, planId, { is_active: true }, accessToken),
    news: (name) => `${name} reactivated.`,
  },
} satisfies Record<string, Step>;

export type PlanLifecycleAction = keyof typeof lifecycle;

/** The one thing that can be done with a plan as a whole. */
export function getLifecycleAction({ can_delete, is_active }: ManageablePlan): PlanLifecycleAction {
  if (can_delete) return 'delete';
  return is_active ? 'archive' : 'reactivate';
}
