import { type StaffMember } from '@/core/api/records/staff';
import { staffApi } from '@/core/api/staffApi';
import { useKept } from '@/core/data/useKept';
import { useLoad } from '@/core/data/useLoad';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useAuth } from '@/core/session/AuthProvider';

import { personOfMember } from './person';

/** One of the academy's staff, at once where the screen below has listed them. */
export function useMember(staffId: string | undefined) {
  const { academyId = '', accessToken = '' } = useAuth().session ?? {};
  const isMeant = ({ id }: StaffMember) => id === staffId;
  const { data, ...load } = useLoad(staffApi.listStaff, staffId && [academyId, accessToken], {
    failure: 'Unable to load staff profile.',
    when: useIsWanted(),
    accepts: (staff) => staff.some(isMeant),
  });
  const found = data?.find(isMeant);
  // Who has been removed meanwhile stays in sight, with the reason.
  const member = useKept(found, `${academyId} ${staffId}`);
  const isRemoved = member && !found && !load.isLoading;
  const error = load.error ?? (isRemoved ? 'This staff member is no longer linked to this academy.' : undefined);
  return { ...load, error, userId: member?.user_id, person: member && personOfMember(member) };
}
