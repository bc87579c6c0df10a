import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type StaffInvite, type StaffMember } from '@/core/api/records/staff';
import { staffApi } from '@/core/api/staffApi';
import { useLoad } from '@/core/data/useLoad';
import { academyLabel } from '@/core/domain/academyViews';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { hasAcademyPermission } from '@/core/session/roles';
import { InviteGeneratedModal } from '@/staff/shared/InviteGeneratedModal';
import { canRemove } from '@/staff/shared/removeMember';
import { openInviteSetup, openStaffProfile } from '@/staff/shared/staffRoutes';
import { useUnseenInvite } from '@/staff/shared/unseenInvites';
import { Button } from '@/ui/button/Button';
import { SignInCard } from '@/ui/loading/SignInCard';
import { StateCard } from '@/ui/loading/StateCard';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { ActionBar } from '@/ui/screen/ActionBar';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ListScreen } from '@/ui/screen/ListScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { HeadingText } from '@/ui/text/HeadingText';
import { spacing } from '@/ui/theme/theme';

import { contactOf, countStaff, listedStaff } from './rosterRules';
import { StaffFigures } from './StaffFigures';
import { StaffRosterCard } from './StaffRosterCard';
import { useStaffMenu } from './useStaffMenu';

/** The staff of an academy, and all ways to add, change and remove them. */
export function PartnerStaffScreen() {
  const { session } = useAuth();
  if (!session?.academyId) {
    return (
      <AppScreen>
        <SignInCard title="Partner access needed">
          Sign in with an academy owner or admin account to manage staff.
        </SignInCard>
      </AppScreen>
    );
  }
  if (!hasAcademyPermission(session, 'manage_staff_invites')) {
    return (
      <AppScreen>
        <StateCard
          icon="shield-lock-outline"
          title="Staff permission needed"
          body="Ask the academy owner to enable Manage staff and invites for this workspace."
          actionLabel="Back to profile"
          actionIcon="arrow-left"
          actionHref="/(coach)/profile"
        />
      </AppScreen>
    );
  }
  return <Roster key={session.academyId} />;
}

function Roster() {
  const router = useRouter();
  const { from } = useRouteParams('/partner-staff');
  const {
    academyId,
    accessToken,
    academyName,
    academyOnboardingStatus = 'approved',
    staffRole,
  } = useAuth().session ?? {};
  const staff = useLoad(staffApi.listStaff, academyId && accessToken && [academyId, accessToken], {
    failure: 'Unable to load staff members.',
    when: useIsWanted(),
  });
  const { open: openMenu, element: menu } = useStaffMenu(from, staff);
  const alert = useTopAlert();
  const unseen = useUnseenInvite(academyId);
  const [shown, setShown] = useState<StaffInvite>();
  const members = staff.data && listedStaff(staff.data);
  const isApproved = academyOnboardingStatus === 'approved';

  const open = (member: StaffMember) =>
    member.status === 'pending' ? openInviteSetup(router, member, from) : openStaffProfile(router, member, from);

  return (
    <View style={styles.screen}>
      <ListScreen
        load={staff}
        items={members}
        renderItem={(member) => (
          <StaffRosterCard
            member={member}
            hasFewOptions={member.status !== 'pending' && !canRemove(staffRole, member)}
            onPress={open}
            onMenu={openMenu}
          />
        )}
        loading={{ title: 'Loading staff', body: 'Fetching your academy staff list.' }}
        failure={{ title: 'Could not load staff' }}
        empty={noStaff}
      >
        <ScreenHeader
          embedded
          title="STAFF"
          subtitle={`${academyLabel(academyName)} · ${isApproved ? 'Approved' : 'Pending review'}`}
          onBack={() => navigateBack(router, from, isApproved ? '/(coach)/home' : '/academy-under-review')}
        />
        {unseen && (
          <StateCard
            icon="key-outline"
            title="Invite token ready"
            body={`It is for ${contactOf(unseen.invited)}, came after you had left the form, and can be seen once.`}
            actionLabel="Show token"
            actionIcon="eye-outline"
            onAction={() => setShown(unseen.invite)}
          />
        )}
        <StaffFigures {...(members && countStaff(members))} />
        <HeadingText look="sectionTitle">Roster</HeadingText>
      </ListScreen>
      <ActionBar>
        <View style={styles.actions}>
          <Button
            small
            style={styles.action}
            icon="account-search-outline"
            href={{ pathname: '/partner-staff-search', params: { staffFrom: from } }}
          >
            Find registered staff
          </Button>
          <Button
            small
            tone="outline"
            style={styles.action}
            icon="account-plus-outline"
            href={{ pathname: '/partner-staff-invite', params: { staffFrom: from } }}
          >
            Invite new staff
          </Button>
        </View>
      </ActionBar>
      {menu}
      <InviteGeneratedModal
        invite={shown}
        onCopy={() => alert.show('Invite token copied.')}
        onDone={() => setShown(undefined)}
      />
      {alert.element}
    </View>
  );
}

const noStaff = {
  icon: 'account-group-outline',
  title: 'No staff yet',
  body: 'Find registered Kevrando staff or invite someone new to activate their Partner login.',
} as const;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  // One below the other on a narrow phone, where their words would take three lines.
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  action: { flexGrow: 1, flexBasis: 200 },
});
