import { type Enrollment } from '@/core/api/records/enrollment';

import { type Target } from './adjustment';

type Scope = Target['scope'];

export const kickers: Record<Scope, string> = {
  academy: 'Academy-wide adjustment',
  plan: 'Plan-wide adjustment',
  enrollment: 'Individual adjustment',
};

/** Whose plans are adjusted; `name` is what the opener calls the plan or the player. */
export function titleOf(scope: Scope, name: string | undefined, enrollments: Enrollment[]) {
  if (scope === 'academy') return 'All active plans';
  return name ?? (scope === 'plan' ? 'Selected plan' : (enrollments[0]?.player_name ?? 'Selected player'));
}
