import { useNavigation, useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';
import { ActivityIndicator, SectionList, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { type Notification } from '@/core/api/records/notification';
import { IS_PARTNER_APP } from '@/core/config';
import { startRoute } from '@/core/navigation/access';
import { navigateBack, openRoute, showRoute } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { destinationFor, INBOX } from '@/notifications/destinations';
import { FailureCard } from '@/ui/loading/FailureCard';
import { StateCard } from '@/ui/loading/StateCard';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { PullToRefresh } from '@/ui/screen/PullToRefresh';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { Text } from '@/ui/text/Text';
import { colors, fonts, screen, spacing } from '@/ui/theme/theme';

import { CompactPushPermissionBanner } from './CompactPushPermissionBanner';
import { createInbox } from './inbox';
import { NotificationFilters } from './NotificationFilters';
import { NotificationRow } from './NotificationRow';
import { NotificationSectionHeader } from './NotificationSectionHeader';
import { buildNotificationSections } from './notificationTexts';
import { useInvitationAnswers } from './useInvitationAnswers';

export function NotificationsScreen() {
  const router = useRouter();
  const { from } = useRouteParams('/notifications');
  const { session, login } = useAuth();
  return (
    <SafeAreaView style={styles.screen}>
      <ScreenHeader
        title="NOTIFICATIONS"
        onBack={() => navigateBack(router, from, IS_PARTNER_APP ? startRoute() : '/(player)/home')}
      />
      {session ? (
        <NotificationList key={login} accessToken={session.accessToken} />
      ) : (
        <View style={styles.column}>
          <StateCard
            icon="lock-outline"
            title="Login needed"
            body="Sign in to see academy updates, payments, attendance, and tournament alerts."
            actionLabel="Login"
            actionHref="/sign-in"
          />
        </View>
      )}
    </SafeAreaView>
  );
}

function NotificationList({ accessToken }: { accessToken: string }) {
  const router = useRouter();
  const navigation = useNavigation();
  const { session } = useAuth();
  const alert = useTopAlert();
  const [inbox] = useState(createInbox);
  const { notifications, filter, unreadCount, isLoading, isMarkingAllRead, error, ...older } = useSyncExternalStore(
    inbox.subscribe,
    inbox.getState,
  );
  const answers = useInvitationAnswers(inbox, alert, accessToken);
  const reload = () => inbox.load(accessToken);

  const load = useEffectEvent(reload);
  useEffect(() => void load(), []);
  useAnswersFromOutside(alert, (academyId) => answers.enter(academyId).then(reload));

  const open = async (notification: Notification) => {
    const destination = destinationFor(notification, session);
    const hasDestination = destination !== INBOX;
    if (hasDestination) openRoute(router, destination);
    if (hasDestination && notification.read_at !== null) return;
    const answer = await inbox.markRead(notification, accessToken).catch(() => undefined);
    if (hasDestination || !answer || !navigation.isFocused()) return;
    // The backend's copy may lead further than the one listed.
    const further = destinationFor(answer, session);
    if (further !== INBOX) showRoute(router, further);
  };

  const sections = buildNotificationSections(notifications);
  const failure = (title: string, reason: string) => (
    <FailureCard title={title} reason={reason} retryLabel="Retry" onRetry={() => void reload()} />
  );

  const placeholder = () => {
    if (isLoading) {
      return (
        <StateCard icon="timer-sand" title="Loading updates" body="Checking your latest Kevrando notifications." />
      );
    }
    if (error !== undefined) return failure('Could not load notifications', error);
    return filter === 'unread' ? (
      <StateCard icon="check-all" title="You're all caught up" body="You have no unread notifications." />
    ) : (
      <StateCard
        icon="bell-sleep-outline"
        title="No notifications yet"
        body="Academy updates, payments, attendance, and tournament alerts will appear here."
      />
    );
  };

  const footer = () => {
    if (older.isLoadingOlder) {
      return (
        <View style={styles.loading}>
          <ActivityIndicator size="small" color={colors.lime} />
          <Text style={styles.hint}>Loading older notifications...</Text>
        </View>
      );
    }
    if (older.olderError !== undefined) {
      return (
        <FailureCard
          title="Could not load older notifications"
          reason={older.olderError}
          onRetry={() => void inbox.loadOlder(accessToken)}
        />
      );
    }
    return notifications.length > 0 && !older.cursor && <Text style={styles.end}>{"You're all caught up"}</Text>;
  };

  return (
    <>
      <SectionList
        sections={sections}
        keyExtractor={({ id }) => id}
        renderItem={({ item, index, section }) => (
          <NotificationRow
            notification={item}
            isFirst={index === 0}
            isLast={index === section.data.length - 1}
            isProcessing={answers.answering.includes(item.related_entity_id ?? '')}
            onPress={() => void open(item)}
            onInvitationResponse={(accept) => void answers.answerTournament(item, accept)}
            onStaffInvitationResponse={(accept) => void answers.answerStaff(item, accept)}
          />
        )}
        renderSectionHeader={({ section }) => (
          <NotificationSectionHeader
            section={section}
            showMarkAll={section === sections[0] && unreadCount > 0}
            isMarkingAllRead={isMarkingAllRead}
            onMarkAllRead={() => void inbox.markAllRead(accessToken)}
          />
        )}
        ListHeaderComponent={
          <View style={styles.header}>
            <CompactPushPermissionBanner />
            <NotificationFilters
              active={filter}
              unreadCount={unreadCount}
              disabled={isMarkingAllRead}
              onChange={(wanted) => void inbox.show(wanted, accessToken)}
            />
            {notifications.length > 0 && error !== undefined && failure('Could not refresh notifications', error)}
          </View>
        }
        ListEmptyComponent={<View style={styles.placeholder}>{placeholder()}</View>}
        ListFooterComponent={<View style={[styles.footer, isLoading && styles.loadingFooter]}>{footer()}</View>}
        refreshControl={
          <PullToRefresh onRefresh={reload} refreshing={isLoading && notifications.length > 0} showsEveryLoad />
        }
        onEndReached={() => {
          // The message about a failure moves the end, which counts as reaching it again.
          if (older.olderError === undefined) void inbox.loadOlder(accessToken);
        }}
        onEndReachedThreshold={0.45}
        initialNumToRender={12}
        maxToRenderPerBatch={10}
        windowSize={7}
        stickySectionHeadersEnabled={false}
        contentContainerStyle={styles.column}
      />
      {alert.element}
    </>
  );
}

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
    if (acceptedStaffAcademyId) void enter(acceptedStaffAcademyId);
  }, [acceptedStaffAcademyId]);
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.background },
  column: { width: '100%', maxWidth: screen.maxWidth, alignSelf: 'center', padding: spacing.lg },
  header: { gap: spacing.md },
  placeholder: { paddingTop: spacing.lg },
  footer: { paddingTop: spacing.lg, paddingBottom: spacing.xl },
  // The list tells once for each of its heights that its end is near. A load must not use that up.
  loadingFooter: { paddingBottom: spacing.xl + 1 },
  loading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: spacing.sm },
  hint: { color: colors.muted, fontFamily: fonts.body, fontSize: 12 },
  end: {
    color: colors.muted,
    fontFamily: fonts.heading,
    fontSize: 10,
    letterSpacing: 1.2,
    textAlign: 'center',
    textTransform: 'uppercase',
  },
});
