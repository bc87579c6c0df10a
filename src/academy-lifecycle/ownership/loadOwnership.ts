import { academyApi } from '@/core/api/academyApi';
import { ApiError } from '@/core/api/client';

/** False for whom the academy doesn't belong to, or no longer. */
const ifOwner = <Answer>(request: Promise<Answer>) =>
  request.catch((failure: unknown) => {
    if (failure instanceof ApiError && failure.status === 403) return false as const;
    throw failure;
  });

export const loadReadiness = (academyId: string, accessToken: string) =>
  ifOwner(academyApi.getOwnershipTransferReadiness(academyId, accessToken));

/** Who has given an academy away no longer sees its requests, but still the invitations. */
export const loadRequests = async (academyId: string, accessToken: string) =>
  (await ifOwner(academyApi.listOwnershipTransferRequests(academyId, accessToken))) || [];
