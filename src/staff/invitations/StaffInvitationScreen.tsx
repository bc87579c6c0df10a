import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { authApi } from '@/core/api/authApi';
import { ApiError } from '@/core/api/client';
import { ifFound } from '@/core/api/ifFound';
import { type StaffInvitation } from '@/core/api/records/staff';
import { useAction } from '@/core/data/useAction';
import { useLoad } from '@/core/data/useLoad';
import { startRoute } from '@/core/navigation/access';
import { navigateBack, popToRoute, replaceRoute } from '@/core/navigation/routeHelpers';
import { type Route } from '@/core/navigation/routes';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { openAcademy } from '@/core/session/openAcademy';
import { acceptInvitation, declineInvitation } from '@/staff/shared/answerInvitation';
import { SportTags } from '@/staff/shared/SportTags';
import { Button } from '@/ui/button/Button';
import { CheckList } from '@/ui/card/CheckList';
import { SectionCard } from '@/ui/card/SectionCard';
import { StatusCard } from '@/ui/card/StatusCard';
import { FailureCard } from '@/ui/loading/FailureCard';
import { LoadCard } from '@/ui/loading/LoadCard';
import { StateCard } from '@/ui/loading/StateCard';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { ActionBar } from '@/ui/screen/ActionBar';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

import { InvitationPanel } from './InvitationPanel';
import { getPermissionLabels, invitationStanding } from './invitationTexts';

/** An academy's request to a login, which accepts or rejects it here. */
export function StaffInvitationScreen() {
  const { invitationId = '', from } = useRouteParams('/staff-invitation');
  return <Invitation key={invitationId} id={invitationId} from={from} />;
}

const loadInvitation = (id: string, accessToken: string) => ifFound(authApi.getStaffInviteDetails(id, accessToken));

function Invitation({ id, from }: { id: string; from?: Route }) {
  const router = useRouter();
  const alert = useTopAlert();
  const { accessToken = '' } = useAuth().session ?? {};
  const load = useLoad(loadInvitation, id && accessToken && [id, accessToken], {
    failure: 'Unable to load the staff invitation.',
    when: useIsWanted(),
  });
  const invitation = load.data;

  const onFailure = (reason: string) => {
    alert.showError(reason);
    void load.reload();
  };
  const accept = useAction(
    async () => {
      const academyId = await acceptInvitation(id, accessToken);
      if (!academyId || !(await openAcademy(academyId))) {
        throw new ApiError('Invite accepted, but the academy workspace is not available yet.', 404);
      }
    },
    { failure: 'Unable to accept the invitation.', onFailure, onDone: () => popToRoute(router, startRoute()) },
  );
  const decline = useAction(() => declineInvitation(id, accessToken), {
    failure: 'Unable to reject the invitation.',
    onFailure,
    onDone: () => {
      popToRoute(router, '/notifications');
      // The list from which this was opened still asks for an answer.
      replaceRoute(router, '/notifications');
    },
  });
  /** The academy has heard of it, but this phone hasn't got there. */
  const isOnTheWay = invitation?.status === 'accepted' && (accept.isRunning || accept.error !== undefined);

  return (
    <View style={styles.screen}>
      <AppScreen>
        <ScreenHeader embedded title="ACADEMY INVITE" onBack={() => navigateBack(router, from, '/notifications')} />
        {isOnTheWay && (
          <LoadCard
            load={{ error: accept.error, reload: accept.run }}
            loading="Loading academy"
            failure="Could not open the academy"
          />
        )}
        {load.error !== undefined && (
          <FailureCard title="Could not load the invitation" reason={load.error} onRetry={load.reload} />
        )}
        {invitation && <Offer invitation={invitation} />}
        {!invitation && load.isLoading && <StateCard title="Loading invitation" />}
        {!invitation && !load.isLoading && load.error === undefined && (
          <StateCard
            icon="account-alert-outline"
            title="Invitation unavailable"
            body="This invitation could not be loaded or does not belong to this account."
            actionLabel="Back to notifications"
            actionIcon="bell-outline"
            actionHref="/notifications"
          />
        )}
      </AppScreen>
      {invitation?.status === 'pending' && (
        <ActionBar>
          <View style={styles.actions}>
            <Button
              style={styles.action}
              icon="check"
              disabled={decline.isRunning}
              loading={accept.isRunning}
              loadingLabel="ACCEPTING..."
              onPress={accept.run}
            >
              ACCEPT
            </Button>
            <Button
              tone="danger"
              style={styles.action}
              disabled={accept.isRunning}
              loading={decline.isRunning}
              loadingLabel="REJECTING..."
              onPress={decline.run}
            >
              REJECT
            </Button>
          </View>
        </ActionBar>
      )}
      {alert.element}
    </View>
  );
}

function Offer({ invitation }: { invitation: StaffInvitation }) {
  const { nextStep, ...standing } = invitationStanding(invitation);
  const rights = getPermissionLabels(invitation.staff_role, invitation.permissions);
  return (
    <>
      <StatusCard {...standing} title="Review your invitation">
        Confirm the academy, role, assignments, and permissions before responding.
      </StatusCard>
      <InvitationPanel
        invitation={invitation}
        nextStep={nextStep}
        unknown={{ account: invitation.invited_name, expiry: 'Expiry unavailable' }}
      />
      <SectionCard icon="shield-check-outline" title="Your academy access">
        <Text look="cardText">These assignments and permissions take effect only after you accept.</Text>
        <Text look="fieldLabel">Assigned sports</Text>
        <SportTags sports={invitation.assigned_sports ?? []} none="Sports will be assigned later." />
        <CheckList title="Permissions" items={rights} />
        {rights.length === 0 && <Text look="cardText">No academy permissions assigned.</Text>}
      </SectionCard>
    </>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  actions: { flexDirection: 'row', gap: spacing.md },
  action: { flex: 1 },
});
