import { type Enrollment } from '@/core/api/records/enrollment';

import { type Target } from './adjustment';

type Scope = Target['scope'];

export const kickers: Record<Scope, string> = {
  academy: 'Academy-wide adjustment',
  plan: 'Plan-wide adjustment',
  enrollment: 'Individual adjustment',
};

/** Whose plans are adjusted, by what was loaded. Until then, `name` is what the opener calls the plan or the player. */
export function titleOf(scope: Scope, name: string | undefined, [first]: Enrollment[]) {
  if (scope === 'academy') return 'All active plans';
  return scope === 'plan'
    ? (first?.plan_name ?? name ?? 'Selected plan')
    : (first?.player_name ?? name ?? 'Selected player');
}
