/*
 * Posts an owner's payout request for one academy; no result type is named, so callers get no
 * typed record.
 */
import { apiRequest } from './client';
import { path } from './path';
import { type PayoutRequest } from './records/finance';

export const payoutApi = {
  requestOwner: (academyId: string, request: PayoutRequest, accessToken: string) =>
    apiRequest(path`/academies/${academyId}/payouts`, { method: 'POST', body: request, accessToken }),
};
