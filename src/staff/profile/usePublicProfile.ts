import { authApi } from '@/core/api/authApi';
import { type StaffCandidate } from '@/core/api/records/staff';
import { staffApi } from '@/core/api/staffApi';
import { useLoad } from '@/core/data/useLoad';
import { type RouteParams } from '@/core/navigation/routes';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useAuth } from '@/core/session/AuthProvider';

import { personOfAccount, personOfCandidate } from './person';
import { useMember } from './useMember';

/** Whom an address means. Anybody can write one: it says no more than where to look, and what is found there shows. */
export function usePublicProfile({
  staffId,
  userId,
  role = 'coach',
  query,
}: RouteParams<'/partner-public-staff-profile'>) {
  const { academyId = '', accessToken = '' } = useAuth().session ?? {};
  const options = { failure: 'Unable to load this profile.', when: useIsWanted() };
  const isOwn = !staffId && !userId;
  const isMeant = (candidate: StaffCandidate) => candidate.user_id === userId;

  const member = useMember(staffId);
  // The same call as that of the search below, which has the answer.
  const search = useLoad(
    staffApi.searchCandidates,
    !staffId && userId && [academyId, { role, q: query }, accessToken],
    { ...options, accepts: (found) => found.some(isMeant) },
  );
  const own = useLoad(loadOwnProfile, isOwn && [academyId, accessToken], options);

  if (staffId) return { ...member, isOwn };
  if (isOwn) return { ...own, isOwn, person: own.data };
  const candidate = search.data?.find(isMeant);
  return { ...search, isOwn, person: candidate && personOfCandidate(candidate) };
}

async function loadOwnProfile(academyId: string, accessToken: string) {
  const [account, workspaces] = await Promise.all([authApi.me(accessToken), staffApi.listMyAcademies(accessToken)]);
  return personOfAccount(account, workspaces.find(({ academy_id }) => academy_id === academyId) ?? workspaces[0]);
}
