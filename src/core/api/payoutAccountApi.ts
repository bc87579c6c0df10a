/*
 * Reads and writes an academy's payout account at one address; an academy id that `path` turns
 * down fails both calls.
 */
import { apiRequest } from './client';
import { path } from './path';
import { type PayoutAccount, type PayoutAccountSubmission } from './records/payoutAccount';

export const payoutAccountApi = {
  // Null is a regular answer here, so callers must handle it.
  get: (academyId: string, accessToken: string) =>
    apiRequest<PayoutAccount | null>(path`/academies/${academyId}/payout-account`, { accessToken }),
  upsert: (academyId: string, submission: PayoutAccountSubmission, accessToken: string) =>
    apiRequest<PayoutAccount>(path`/academies/${academyId}/payout-account`, {
      method: 'PUT',
      body: submission,
      accessToken,
    }),
};
