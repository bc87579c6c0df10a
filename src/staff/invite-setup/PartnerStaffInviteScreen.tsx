import { useRouter } from 'expo-router';

import { academyApi } from '@/core/api/academyApi';
import { useLoad } from '@/core/data/useLoad';
import { useSubject } from '@/core/data/useSubject';
import { academyLabel } from '@/core/domain/academyViews';
import { givenRoleOf } from '@/core/domain/staffRoles';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { type RouteParams } from '@/core/navigation/routes';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { parseOfferedSportIds } from '@/staff/shared/academySports';
import { loadMember } from '@/staff/shared/loadMember';
import { inviteStep } from '@/staff/shared/nextStep';
import { getStaffListRoute, openManageStaff } from '@/staff/shared/staffRoutes';
import { LoadCard } from '@/ui/loading/LoadCard';
import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { findCandidate } from './findCandidate';
import { InviteEditor } from './InviteEditor';
import { InviteManagement } from './InviteManagement';

/** Invites somebody new, or looks after the invitation of who is on the list already. */
export function PartnerStaffInviteScreen() {
  const { academyId = '' } = useAuth().session ?? {};
  const { params, key } = useSubject(useRouteParams('/partner-staff-invite'), (wanted) => wanted.staffId);
  return params.staffId ? (
    <KnownMember key={`${academyId} ${key}`} staffId={params.staffId} {...params} />
  ) : (
    <NewMember key={`${academyId} ${key}`} {...params} />
  );
}

function NewMember({ candidateEmail, staffFrom }: RouteParams<'/partner-staff-invite'>) {
  const router = useRouter();
  const {
    academyId = '',
    accessToken = '',
    academyName,
    academySportType,
    academyOnboardingStatus,
  } = useAuth().session ?? {};
  const status = (academyOnboardingStatus ?? 'pending_review').replaceAll('_', ' ');
  const academy = useLoad(academyApi.getManageableDetail, [academyId, accessToken]);
  const search = useLoad(findCandidate, candidateEmail && [academyId, candidateEmail, accessToken], {
    failure: 'Unable to find this profile.',
  });
  const { description = null, sport_type = academySportType } = academy.data ?? {};
  const header = (
    <ScreenHeader
      embedded
      title="INVITE STAFF"
      subtitle={`${academyLabel(academyName)} · ${status}`}
      onBack={() => navigateBack(router, undefined, getStaffListRoute(staffFrom))}
    />
  );
  if (candidateEmail && !search.data) {
    return (
      <AppScreen>
        {header}
        <LoadCard load={search} loading="Loading profile" failure="Could not load this profile" />
      </AppScreen>
    );
  }
  return academy.data || academy.error !== undefined ? (
    <InviteEditor
      header={header}
      academyId={academyId}
      accessToken={accessToken}
      found={search.data}
      staffFrom={staffFrom}
      offeredSports={parseOfferedSportIds(description, sport_type)}
    />
  ) : (
    <AppScreen>
      {header}
      <StateCard title="Loading staff form" />
    </AppScreen>
  );
}

function KnownMember({ staffId, staffFrom }: RouteParams<'/partner-staff-invite'> & { staffId: string }) {
  const router = useRouter();
  const { academyId = '', accessToken = '', academyName } = useAuth().session ?? {};
  const load = useLoad(loadMember, [academyId, staffId, accessToken], {
    failure: 'Unable to load staff members.',
    when: useIsWanted(),
  });
  const member = load.data;
  const isPending = member?.status === 'pending';
  const header = (
    <ScreenHeader
      embedded
      title={isPending ? inviteStep(member).toUpperCase() : 'MANAGE INVITE'}
      subtitle={academyLabel(academyName)}
      onBack={() => navigateBack(router, undefined, getStaffListRoute(staffFrom))}
    />
  );

  if (isPending) {
    return (
      <InviteManagement
        header={header}
        academyId={academyId}
        accessToken={accessToken}
        member={{ ...member, staff_role: givenRoleOf(member.staff_role) }}
        staffFrom={staffFrom}
        load={load}
      />
    );
  }
  return (
    <AppScreen onRefresh={load.reload} refreshing={load.isLoading}>
      {header}
      {!member && <LoadCard load={load} loading="Loading staff" failure="Could not load this invitation" />}
      {member?.status === 'active' && (
        <StateCard
          icon="account-check-outline"
          title="Invitation accepted"
          body={`${member.full_name} works at your academy now.`}
          actionLabel="Manage staff"
          actionIcon="account-cog-outline"
          onAction={() => openManageStaff(router, member, staffFrom)}
        />
      )}
      {member?.status === 'inactive' && (
        <StateCard
          icon="account-off-outline"
          title="No longer at your academy"
          body={`${member.full_name} needs a new invitation to come back.`}
          actionLabel="Find registered staff"
          actionIcon="account-search-outline"
          actionHref={{ pathname: '/partner-staff-search', params: { staffFrom } }}
        />
      )}
    </AppScreen>
  );
}
