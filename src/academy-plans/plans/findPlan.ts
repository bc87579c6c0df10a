import { academyApi } from '@/core/api/academyApi';

/** As the backend has it by now, which gives all of an academy's together. */
export const findPlan = async (academyId: string, planId: string, accessToken: string) =>
  (await academyApi.listManageablePlans(academyId, accessToken)).find(({ id }) => id === planId);
