import { ApiError } from '@/core/api/client';
import { type StaffCandidate } from '@/core/api/records/staff';
import { staffApi } from '@/core/api/staffApi';
import { normalizeEmail } from '@/core/domain/contacts';
import { givenRoles } from '@/core/domain/staffRoles';

/** The login with this address. A link may name any, and the one who is invited must be seen under their own name. */
export async function findCandidate(academyId: string, email: string, accessToken: string): Promise<StaffCandidate> {
  for (const { value: role } of givenRoles) {
    const found = await staffApi.searchCandidates(academyId, { role, q: email }, accessToken);
    const candidate = found.find((one) => one.email && normalizeEmail(one.email) === normalizeEmail(email));
    if (candidate) return candidate;
  }
  throw new ApiError('No Kevrando Partner account has this email address.', 404);
}
