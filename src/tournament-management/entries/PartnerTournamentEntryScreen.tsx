/*
 * Finds one entry by the id in the route and shows its header and members, or a card that says why
 * it can't. It loads the tournament with its whole entry list through loadEntries and picks the
 * entry out of that, so pulling to refresh fetches the full list again.
 */
import { useRouter } from 'expo-router';

import { useLoad } from '@/core/data/useLoad';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { FailureCard } from '@/ui/loading/FailureCard';
import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { EntryHeader } from './EntryHeader';
import { EntryMembers } from './EntryMembers';
import { loadEntries } from './loadEntries';

/** One entry of a tournament for its organiser: a team with its members, or a single player. */
export function PartnerTournamentEntryScreen() {
  const router = useRouter();
  const { tournamentId, entryId, from } = useRouteParams('/partner-tournament-entry');
  const { accessToken } = useAuth().session ?? {};
  // entryId only decides whether there are arguments at all; it is not among them, since the load
  // is for the whole tournament.
  const { data, isLoading, error, reload } = useLoad(
    loadEntries,
    tournamentId && entryId && accessToken && [tournamentId, accessToken],
    { failure: 'Unable to load entry details.' },
  );
  const entry = data?.entries.find(({ id }) => id === entryId);

  // The order of the checks matters. Missing route ids come first, as a retry could not supply
  // them, and an error goes before any data. An entry in hand is drawn before loading is looked
  // at, so it stays visible while isLoading is true.
  const content = () => {
    if (!tournamentId || !entryId) return <FailureCard title={FAILURE} reason="Entry access is unavailable." />;
    if (error !== undefined) return <FailureCard title={FAILURE} reason={error} onRetry={reload} />;
    if (data && entry) {
      return (
        <>
          <EntryHeader entry={entry} tournamentName={data.tournament.name} />
          <EntryMembers entry={entry} />
        </>
      );
    }
    // Having no data counts as loading even when isLoading is false. "Not found" is thus said only
    // when a list has arrived, no load is running and the id is not in it.
    if (isLoading || !data) {
      return <StateCard icon="progress-clock" title="Loading entry" body="Fetching the latest team details." />;
    }
    return <FailureCard title={FAILURE} reason="This entry could not be found." onRetry={reload} />;
  };

  return (
    <AppScreen onRefresh={reload} refreshing={isLoading}>
      <ScreenHeader embedded title="ENTRY DETAILS" onBack={() => navigateBack(router, from, '/partner-tournaments')} />
      {content()}
    </AppScreen>
  );
}

const FAILURE = 'Could not load entry';
