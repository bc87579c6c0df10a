import { useRouter } from 'expo-router';

import { useLoad } from '@/core/data/useLoad';
import { useSubject } from '@/core/data/useSubject';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { parseAcademySportIds } from '@/staff/shared/academySports';
import { getStaffListRoute } from '@/staff/shared/staffRoutes';
import { LoadCard } from '@/ui/loading/LoadCard';
import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { loadStaffWork } from './loadStaffWork';
import { StaffEditor } from './StaffEditor';

/** Begins with what the academy holds now: who opens it may know an older state. */
export function PartnerManageStaffScreen() {
  const router = useRouter();
  const { academyId = '', accessToken = '', academySportType } = useAuth().session ?? {};
  const { params, key } = useSubject(useRouteParams('/partner-manage-staff'), (wanted) => wanted.staffId);
  const { staffId = '', staffFrom } = params;
  const load = useLoad(loadStaffWork, staffId && [academyId, staffId, accessToken], {
    failure: 'Unable to load batch assignments.',
    when: useIsWanted(),
  });
  const work = load.data;

  if (work?.member.status === 'active' && work.member.staff_role !== 'academy_owner') {
    return (
      <StaffEditor
        key={`${academyId} ${key}`}
        academyId={academyId}
        accessToken={accessToken}
        academySports={parseAcademySportIds(academySportType)}
        staffFrom={staffFrom}
        reload={load.reload}
        work={work}
      />
    );
  }
  return (
    <AppScreen>
      <ScreenHeader
        embedded
        title="MANAGE STAFF"
        onBack={() => navigateBack(router, undefined, getStaffListRoute(staffFrom))}
      />
      {staffId && !work ? (
        <LoadCard load={load} loading="Loading staff" failure="Could not load this staff member" />
      ) : (
        <StateCard
          icon="account-question-outline"
          title="No active staff member"
          body="Only somebody who works at your academy now can be managed here."
          actionLabel="Back to staff"
          actionIcon="arrow-left"
          actionHref={getStaffListRoute(staffFrom)}
        />
      )}
    </AppScreen>
  );
}
