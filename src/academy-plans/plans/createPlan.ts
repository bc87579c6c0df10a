import { replaceEqualDeep } from '@tanstack/react-query';

import { academyApi } from '@/core/api/academyApi';
import { ApiError } from '@/core/api/client';
import { type NewPlan } from '@/core/api/records/plan';

/**
 * The answer to a first try may get lost, and the second is then refused for the plan's name. A plan that is the same in
 * every detail, and that nobody has bought, is the one.
 */
export async function createPlan(academyId: string, plan: NewPlan, accessToken: string) {
  try {
    return await academyApi.createPlan(academyId, plan, accessToken);
  } catch (reason) {
    if (!(reason instanceof ApiError && reason.status === 409)) throw reason;
    const plans = await academyApi.listManageablePlans(academyId, accessToken);
    const wanted = { ...plan, is_active: true, enrollment_count: 0 };
    const made = plans.find((known) => replaceEqualDeep(known, { ...known, ...wanted }) === known);
    if (!made) throw reason;
    return made;
  }
}
