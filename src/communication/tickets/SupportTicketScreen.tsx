import { useRouter } from 'expo-router';
import { StyleSheet } from 'react-native';

import { ifFound } from '@/core/api/ifFound';
import { type SupportCase } from '@/core/api/records/support';
import { supportApi } from '@/core/api/supportApi';
import { useLoad } from '@/core/data/useLoad';
import { isUuid } from '@/core/domain/isUuid';
import { supportCategoryLabel } from '@/core/domain/supportTopics';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { SectionCard } from '@/ui/card/SectionCard';
import { FailureCard } from '@/ui/loading/FailureCard';
import { LoadMoreButton } from '@/ui/loading/LoadMoreButton';
import { StateCard } from '@/ui/loading/StateCard';
import { KevrandoScrollView } from '@/ui/screen/KevrandoScrollView';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { HeadingText } from '@/ui/text/HeadingText';
import { Text } from '@/ui/text/Text';
import { screen, spacing } from '@/ui/theme/theme';

import { shouldGroupWithPrevious } from './conversation';
import { MessageBubble } from './MessageBubble';
import { ReplyComposer } from './ReplyComposer';
import { SignInFirst } from './SignInFirst';
import { TicketSummary } from './TicketSummary';
import { useConversation } from './useConversation';
import { useReply } from './useReply';

export function SupportTicketScreen() {
  const { session, login } = useAuth();
  const { id } = useRouteParams('/support-ticket');
  return session ? (
    <Conversation key={`${login} ${id}`} accessToken={session.accessToken} />
  ) : (
    <SignInFirst reason="Sign in to view this support ticket." />
  );
}

const loadTicket = (id: string, accessToken: string) => ifFound(supportApi.get(id, accessToken));

function Conversation({ accessToken }: { accessToken: string }) {
  const router = useRouter();
  const { id = '', from } = useRouteParams('/support-ticket');
  const {
    data: ticket,
    isLoading,
    error,
    reload,
    put,
  } = useLoad(loadTicket, isUuid(id) && [id, accessToken], {
    failure: 'Unable to load this support ticket.',
    when: useIsWanted(),
  });
  const reply = useReply({ ticket, accessToken, onAnswer: put, onRefusal: () => void reload() });
  const { scrollView, scrolling, ...messages } = useConversation(ticket?.messages);
  const isClosed = ticket?.status === 'closed';

  return (
    <ScreenFrame
      header={
        <ScreenHeader
          title={ticket?.reference ?? 'SUPPORT TICKET'}
          subtitle={ticket ? supportCategoryLabel(ticket.category) : 'Conversation with Kevrando Support'}
          onBack={() => navigateBack(router, from, '/help-support')}
        />
      }
    >
      <KevrandoScrollView
        {...scrolling}
        externalScrollRef={scrollView}
        onRefresh={isUuid(id) ? reload : undefined}
        refreshing={isLoading}
        style={styles.scroller}
        contentContainerStyle={styles.column}
      >
        {error !== undefined && (
          <FailureCard title="Could not load ticket" reason={error} retryLabel="Retry" onRetry={() => void reload()} />
        )}
        {!ticket && isLoading && <StateCard title="Loading ticket" />}
        {!ticket && !isLoading && error === undefined && <StateCard {...notFound} />}
        {ticket && <Messages ticket={ticket} {...messages} accessToken={accessToken} />}
        {isClosed && <StateCard {...closed} />}
      </KevrandoScrollView>
      {/* What somebody has written stays in sight, even if the ticket was closed meanwhile. */}
      {ticket && (!isClosed || reply.hasChanged) && (
        <ReplyComposer reply={reply} isResolved={ticket.status === 'resolved'} />
      )}
    </ScreenFrame>
  );
}

type MessagesProps = Omit<ReturnType<typeof useConversation>, 'scrollView' | 'scrolling'> & {
  ticket: SupportCase;
  accessToken: string;
};

const Messages = ({ ticket, shown, earlier, showEarlier, accessToken }: MessagesProps) => (
  <>
    <TicketSummary ticket={ticket} />
    {ticket.resolution_summary ? (
      <SectionCard icon="check-decagram-outline" title="RESOLUTION">
        <Text look="cardText">{ticket.resolution_summary}</Text>
      </SectionCard>
    ) : null}
    <HeadingText look="label">CONVERSATION</HeadingText>
    {earlier > 0 && (
      <LoadMoreButton list={{ loadMore: showEarlier }}>{`SHOW EARLIER MESSAGES (${earlier})`}</LoadMoreButton>
    )}
    {shown.map((message, index) => (
      <MessageBubble
        key={message.id}
        message={message}
        isGrouped={shouldGroupWithPrevious(message, shown[index - 1])}
        accessToken={accessToken}
      />
    ))}
  </>
);

const notFound = {
  icon: 'ticket-outline',
  title: 'Ticket not found',
  body: 'Return to Help & Support and select another ticket.',
  actionLabel: 'My tickets',
  actionIcon: 'arrow-right',
  actionHref: '/help-support',
} as const;

const closed = {
  icon: 'lock-outline',
  title: 'This ticket is closed',
  body: 'Create a new support ticket if you still need help.',
  actionLabel: 'Create ticket',
  actionIcon: 'plus',
  actionHref: '/support-ticket-create',
} as const;

const styles = StyleSheet.create({
  scroller: { flex: 1 },
  column: { width: '100%', maxWidth: screen.maxWidth, alignSelf: 'center', gap: spacing.lg, padding: spacing.lg },
});
