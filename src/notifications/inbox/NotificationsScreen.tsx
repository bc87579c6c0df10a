import { useNavigation, useRouter } from 'expo-router';
import { type ReactNode, useEffect, useEffectEvent } from 'react';

import { type Notification } from '@/core/api/records/notification';
import { IS_PARTNER_APP } from '@/core/config';
import { useTime } from '@/core/data/useTime';
import { startRoute } from '@/core/navigation/access';
import { navigateBack, openRoute, showRoute } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { destinationFor, INBOX } from '@/notifications/destinations';
import { inTime } from '@/notifications/inTime';
import { takeAcceptedAcademy } from '@/notifications/notificationResponses';
import { SignInCard } from '@/ui/loading/SignInCard';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ListScreen } from '@/ui/screen/ListScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { CompactPushPermissionBanner } from './CompactPushPermissionBanner';
import { NotificationFilters } from './NotificationFilters';
import { NotificationRow } from './NotificationRow';
import { NotificationSectionHeader } from './NotificationSectionHeader';
import { buildNotificationSections } from './notificationTexts';
import { useInbox } from './useInbox';
import { useInvitationAnswers } from './useInvitationAnswers';

export function NotificationsScreen() {
  const router = useRouter();
  const { from } = useRouteParams('/notifications');
  const { session, login } = useAuth();
  const header = (
    <ScreenHeader
      title="NOTIFICATIONS"
      onBack={() => navigateBack(router, from, IS_PARTNER_APP ? startRoute() : '/(player)/home')}
    />
  );
  return session ? (
    <NotificationList key={login} header={header} accessToken={session.accessToken} />
  ) : (
    <AppScreen header={header}>
      <SignInCard>Sign in to see academy updates, payments, attendance, and tournament alerts.</SignInCard>
    </AppScreen>
  );
}

function NotificationList({ header, accessToken }: { header: ReactNode; accessToken: string }) {
  const router = useRouter();
  const navigation = useNavigation();
  const { session } = useAuth();
  const alert = useTopAlert();
  const inbox = useInbox(accessToken);
  const { notifications, filter, unreadCount, load, reload, markRead, markAllRead } = inbox;
  const { answering, enter, answerTournament, answerStaff } = useInvitationAnswers(inbox, alert, accessToken);
  useAnswersFromOutside(alert, (academyId) => enter(academyId).then(reload));

  const open = async (notification: Notification) => {
    const destination = destinationFor(notification, session);
    const hasDestination = destination !== INBOX;
    if (hasDestination) openRoute(router, destination);
    if (hasDestination && notification.read_at != null) return;
    const answer = await inTime(markRead(notification.id));
    if (hasDestination || !answer || !navigation.isFocused()) return;
    // The backend's copy may lead further than the one listed.
    const further = destinationFor(answer, session);
    if (further !== INBOX) showRoute(router, further);
  };

  const now = useTime();
  const sections = buildNotificationSections(notifications, now);

  return (
    <>
      <ListScreen
        header={header}
        load={{ ...load, reload }}
        isDense
        showsEveryLoad
        sections={sections}
        renderItem={(notification, { isFirst, isLast }) => (
          <NotificationRow
            notification={notification}
            now={now}
            isFirst={isFirst}
            isLast={isLast}
            isProcessing={answering.includes(notification.related_entity_id ?? '')}
            onPress={() => void open(notification)}
            onInvitationResponse={(accept) => void answerTournament(notification, accept)}
            onStaffInvitationResponse={(accept) => void answerStaff(notification, accept)}
          />
        )}
        renderHeading={(section) => (
          <NotificationSectionHeader
            section={section}
            showMarkAll={section === sections[0] && unreadCount > 0}
            isMarkingAllRead={markAllRead.isRunning}
            onMarkAllRead={() => void markAllRead.run()}
          />
        )}
        loading={{ title: 'Loading updates', body: 'Checking your latest Kevrando notifications.' }}
        failure={{
          title: notifications.length > 0 ? 'Could not refresh notifications' : 'Could not load notifications',
          retryLabel: 'Retry',
        }}
        empty={filter === 'unread' ? nothingUnread : nothingYet}
        more={{
          loading: 'Loading older notifications...',
          failure: 'Could not load older notifications',
          end: "You're all caught up",
        }}
      >
        <CompactPushPermissionBanner />
        <NotificationFilters
          active={filter}
          unreadCount={unreadCount}
          disabled={markAllRead.isRunning}
          onChange={inbox.show}
        />
      </ListScreen>
      {alert.element}
    </>
  );
}

const nothingUnread = {
  icon: 'check-all',
  title: "You're all caught up",
  body: 'You have no unread notifications.',
} as const;
const nothingYet = {
  icon: 'bell-sleep-outline',
  title: 'No notifications yet',
  body: 'Academy updates, payments, attendance, and tournament alerts will appear here.',
} as const;

/** Tells how an invitation was answered from the notification itself, which has opened this screen. */
function useAnswersFromOutside(
  alert: ReturnType<typeof useTopAlert>,
  onAccepted: (academyId: string) => Promise<void>,
) {
  const { acceptedStaffAcademyId, staffInviteDeclined, staffInviteResponseError } = useRouteParams('/notifications');
  const showDeclined = useEffectEvent(() => alert.show('Staff invite rejected.'));
  const showFailure = useEffectEvent(() =>
    alert.showError('Unable to respond to the staff invite. Open it below to try again.'),
  );
  const enter = useEffectEvent(onAccepted);

  useEffect(() => {
    if (staffInviteResponseError === '1') showFailure();
  }, [staffInviteResponseError]);
  useEffect(() => {
    if (staffInviteDeclined === '1') showDeclined();
  }, [staffInviteDeclined]);
  useEffect(() => {
    if (acceptedStaffAcademyId && takeAcceptedAcademy(acceptedStaffAcademyId)) void enter(acceptedStaffAcademyId);
  }, [acceptedStaffAcademyId]);
}
