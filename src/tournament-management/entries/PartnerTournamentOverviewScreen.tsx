/*
 * Shows an organiser one tournament with its summary and its entries, split into a current and a
 * cancelled tab. A single load brings both the tournament and the entries; the groups, the counts
 * and the text for an empty list are derived from it at each render. Pressing a row opens the
 * entry's own screen with the ids of tournament and entry, and that screen loads for itself.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type ManagedEntry } from '@/core/api/records/tournament';
import { useLoad } from '@/core/data/useLoad';
import { navigateBack, openRoute } from '@/core/navigation/routeHelpers';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { IconButton } from '@/ui/button/IconButton';
import { ChoiceRow } from '@/ui/form/ChoiceRow';
import { Notice } from '@/ui/form/Notice';
import { ListScreen } from '@/ui/screen/ListScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { HeadingText } from '@/ui/text/HeadingText';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { EntryRow } from './EntryRow';
import { loadEntries } from './loadEntries';
import { getEntryStats, groupEntries } from './managedEntries';
import { TournamentSummaryHero } from './TournamentSummaryHero';

/** One tournament for its organiser: how many have entered, who they are, and what they wait for. */
export function PartnerTournamentOverviewScreen() {
  // The stack holds this screen once: another tournament starts afresh.
  const { tournamentId = '' } = useRouteParams('/partner-tournament-overview');
  // A new key makes React drop the old Overview together with its state, so the chosen tab goes
  // back to "current" and is not carried over to the next tournament.
  return <Overview key={tournamentId} tournamentId={tournamentId} />;
}

/**
 * These names are also the keys of what groupEntries returns and of emptyTabs, so a new tab needs
 * an entry in both.
 */
type Tab = 'current' | 'cancelled';

function Overview({ tournamentId }: { tournamentId: string }) {
  const router = useRouter();
  const { listFrom, mode } = useRouteParams('/partner-tournament-overview');
  const { accessToken, academyOperationalStatus } = useAuth().session ?? {};
  const [tab, setTab] = useState<Tab>('current');
  // The rest pattern gathers everything but data into load, which goes to ListScreen as one piece.
  // The arguments are falsy unless both the tournament id and the access token are there.
  const { data, ...load } = useLoad(loadEntries, tournamentId && accessToken && [tournamentId, accessToken], {
    failure: 'Unable to load tournament details.',
    when: useIsWanted(),
  });

  // Until data arrives tournament is undefined and entries is an empty list, so the code below can
  // group and count without checks, and the hero and the tabs are left out.
  const { tournament, entries = [] } = data ?? {};
  // Both groups are made from the same loaded list, so changing tabs only picks another array and
  // fetches nothing.
  const groups = groupEntries(entries);
  const isDraft = tournament?.status === 'draft';
  const open = ({ id: entryId }: ManagedEntry) =>
    openRoute(router, { pathname: '/partner-tournament-entry', params: { tournamentId, entryId } });

  // The empty text depends on the whole list first: with three cancelled entries and no current
  // one, the current tab says "No current entries". Only without any entries does it matter
  // whether the tournament is a draft. The hero's numbers may exceed the heading's: if the backend
  // counts 5 and the list has 1 confirmed and 2 pending, the hero shows 5 and 2 while the heading
  // says "3 current".
  return (
    <ListScreen
      load={tournamentId ? load : { ...load, error: 'Tournament access is unavailable.' }}
      items={groups[tab]}
      renderItem={(entry) => <EntryRow entry={entry} onPress={open} />}
      loading={{ icon: 'progress-clock', title: 'Loading tournament', body: 'Fetching tournament and entry details.' }}
      failure={{ title: 'Could not load tournament' }}
      empty={entries.length > 0 ? emptyTabs[tab] : isDraft ? notOpen : noEntries}
    >
      <ScreenHeader
        embedded
        title={mode === 'preview' ? 'TOURNAMENT PREVIEW' : 'TOURNAMENT ENTRIES'}
        onBack={() => navigateBack(router, listFrom, '/partner-tournaments')}
        rightSlot={
          tournament && (
            <IconButton
              framed
              icon="pencil-outline"
              color={colors.lime}
              label={isDraft ? 'Edit tournament draft' : 'Manage tournament'}
              href={{ pathname: '/partner-tournament-draft', params: { tournamentId, listFrom } }}
            />
          )
        }
      />
      {tournament && (
        <>
          <TournamentSummaryHero tournament={tournament} {...getEntryStats(tournament, groups.current)} />
          {academyOperationalStatus === 'closing' && tournament.status === 'published' && (
            <Notice tone="warning" icon="office-building-remove-outline">
              {`Your academy is closing. Nobody new can enter${tournament.registration_fee_minor > 0 ? ', and who hasn’t paid yet can’t pay any more' : ''}.`}
            </Notice>
          )}
          <View style={styles.heading}>
            <View style={styles.texts}>
              <HeadingText look="sectionTitle">ENTRIES</HeadingText>
              <Text look="caption">Select an entry to view its members</Text>
            </View>
            <Text look="value">{`${groups.current.length} current`}</Text>
          </View>
        </>
      )}
      {entries.length > 0 && (
        <ChoiceRow
          role="tab"
          choices={[
            { value: 'current', label: 'Current', note: `${groups.current.length}` },
            { value: 'cancelled', label: 'Cancelled', note: `${groups.cancelled.length}` },
          ]}
          chosen={tab}
          onChoose={setTab}
        />
      )}
    </ListScreen>
  );
}

/**
 * Shown for a draft without entries, where waiting alone would bring none.
 */
const notOpen = {
  icon: 'lock-outline',
  title: 'Registration not open',
  body: 'Publish the tournament after academy approval to begin accepting entries.',
} as const;
const noEntries = {
  icon: 'account-group-outline',
  title: 'No entries yet',
  body: 'New player and team registrations will appear here.',
} as const;
/**
 * Used when the tournament has entries but the chosen tab has none. The const assertion keeps the
 * icon names as literal types; without it they would widen to plain strings.
 */
const emptyTabs = {
  current: {
    icon: 'account-group-outline',
    title: 'No current entries',
    body: 'Confirmed and pending entries will appear here.',
  },
  cancelled: {
    icon: 'archive-outline',
    title: 'No cancelled entries',
    body: 'Cancelled entries are retained here for reference.',
  },
} as const;

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: spacing.xs },
});
