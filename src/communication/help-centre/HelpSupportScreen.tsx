import { useRouter } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';

import { SignInFirst } from '@/communication/tickets/SignInFirst';
import { type SupportCase } from '@/core/api/records/support';
import { supportApi } from '@/core/api/supportApi';
import { IS_PARTNER_APP } from '@/core/config';
import { useLoad } from '@/core/data/useLoad';
import { useToday } from '@/core/data/useTime';
import { PARTNER_FAQS, PLAYER_FAQS, type QuickHelp } from '@/core/domain/quickHelp';
import { navigateBack, openRoute } from '@/core/navigation/routeHelpers';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { Button } from '@/ui/button/Button';
import { ChoiceRow } from '@/ui/form/ChoiceRow';
import { ListScreen } from '@/ui/screen/ListScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { HeadingText } from '@/ui/text/HeadingText';
import { Text } from '@/ui/text/Text';

import { EmailFallbackCard } from './EmailFallbackCard';
import { QuestionCard } from './QuestionCard';
import { sortSupportTickets } from './sortSupportTickets';
import { TicketRow } from './TicketRow';

/** How many tickets show at first. */
const FEW = 3;

const { questions, icons, subtitle, home } = IS_PARTNER_APP
  ? ({
      questions: PARTNER_FAQS,
      icons: ['clipboard-check-outline', 'bank-outline', 'account-key-outline'],
      subtitle: 'Support for your academy workspace',
      home: '/(coach)/profile',
    } as const)
  : ({
      questions: PLAYER_FAQS,
      icons: ['cash-refund', 'calendar-check-outline', 'office-building-outline'],
      subtitle: 'Support for players and guardians',
      home: '/(player)/profile',
    } as const);

export function HelpSupportScreen() {
  const { session } = useAuth();
  return session ? (
    <HelpCentre accessToken={session.accessToken} />
  ) : (
    <SignInFirst reason="Sign in to view your support tickets.">
      <EmailFallbackCard>Use email when sign-in or password recovery is unavailable.</EmailFallbackCard>
    </SignInFirst>
  );
}

function HelpCentre({ accessToken }: { accessToken: string }) {
  const router = useRouter();
  const { from } = useRouteParams('/help-support');
  const tickets = useLoad(supportApi.listMine, [accessToken], {
    failure: 'Unable to load support tickets.',
    when: useIsWanted(),
  });
  const today = useToday();
  const [tab, setTab] = useState<'tickets' | 'quick-help'>('tickets');
  const [openQuestion, setOpenQuestion] = useState<string>();
  const [showsAll, setShowsAll] = useState(false);
  const { data: all = [], isLoading, error, reload } = tickets;
  const isQuickHelp = tab === 'quick-help';
  const shown = sortSupportTickets(all).slice(0, showsAll ? undefined : FEW);

  const ticketsFoot = all.length > FEW && (
    <Button tone="ghost" icon={showsAll ? 'chevron-up' : 'chevron-down'} onPress={() => setShowsAll(!showsAll)}>
      {showsAll ? 'SHOW FEWER TICKETS' : `VIEW ALL ${all.length} TICKETS`}
    </Button>
  );

  return (
    <ListScreen<SupportCase | QuickHelp>
      // The answers are part of the app, and show whatever becomes of the tickets.
      load={{ isLoading, error: isQuickHelp ? undefined : error, reload }}
      items={isQuickHelp ? questions : shown}
      keyOf={(item) => ('id' in item ? item.id : item.title)}
      renderItem={(item) =>
        'id' in item ? (
          <TicketRow
            ticket={item}
            today={today}
            onPress={() =>
              openRoute(router, { pathname: '/support-ticket', params: { id: item.id, from: '/help-support' } })
            }
          />
        ) : (
          <QuestionCard
            {...item}
            icon={icons[questions.indexOf(item)] ?? 'help-circle-outline'}
            isOpen={item.title === openQuestion}
            onPress={() => setOpenQuestion(item.title === openQuestion ? undefined : item.title)}
          />
        )
      }
      loading={{ title: 'Loading support requests' }}
      failure={{ title: 'Could not load tickets', retryLabel: 'Retry' }}
      empty={noTickets}
      foot={
        isQuickHelp ? (
          <EmailFallbackCard>Use email only when you cannot open your tickets.</EmailFallbackCard>
        ) : (
          ticketsFoot
        )
      }
    >
      <ScreenHeader
        embedded
        title="HELP & SUPPORT"
        subtitle={subtitle}
        onBack={() => navigateBack(router, from, home)}
      />
      <Button
        icon="plus"
        aria-label="Create a new support ticket"
        href={{ pathname: '/support-ticket-create', params: { from: '/help-support' } }}
      >
        NEW SUPPORT TICKET
      </Button>
      <ChoiceRow
        role="tab"
        choices={[
          { value: 'tickets', label: 'Tickets', note: all.length },
          { value: 'quick-help', label: 'Quick help', note: questions.length },
        ]}
        chosen={tab}
        onChoose={setTab}
      />
      {isQuickHelp ? (
        <Heading title="Common questions">Find a quick answer without opening a ticket.</Heading>
      ) : (
        <Heading title="Your support requests">Track updates and continue conversations with Kevrando Support.</Heading>
      )}
    </ListScreen>
  );
}

const Heading = ({ title, children }: { title: string; children: string }) => (
  <View>
    <HeadingText look="sectionTitle">{title}</HeadingText>
    <Text look="cardText" color="muted">
      {children}
    </Text>
  </View>
);

const noTickets = {
  icon: 'ticket-outline',
  title: 'No support tickets',
  body: 'Your conversations with Kevrando Support will appear here.',
} as const;
