import { type StaffMember } from '@/core/api/records/staff';
import { staffApi } from '@/core/api/staffApi';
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
  const member = data?.find(isMeant);
  return { ...load, userId: member?.user_id, person: member && personOfMember(member) };
}
