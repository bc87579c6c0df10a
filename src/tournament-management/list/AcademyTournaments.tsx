/*
 * Shows a manager all tournaments of the academy with search, filters, counts and a button to
 * create another. Two loads feed it: the tournaments together with the academy's details, and the
 * catalog of sports from which the sport filter is built. Filtering happens here on the loaded
 * list. Publishing and the card menu are handled by useTournamentLifecycle, which reports each
 * change back so that the loaded list can be altered in place of a new fetch.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { academyApi } from '@/core/api/academyApi';
import { type ManageableTournament } from '@/core/api/records/tournament';
import { tournamentApi } from '@/core/api/tournamentApi';
import { useLoad } from '@/core/data/useLoad';
import { useTime } from '@/core/data/useTime';
import { academyLabel } from '@/core/domain/academyViews';
import { toSportIds } from '@/core/domain/sports';
import { navigateBack, openRoute } from '@/core/navigation/routeHelpers';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { type AuthSession } from '@/core/session/authSession';
import { parseOfferedSportIds } from '@/staff/shared/academySports';
import { Button } from '@/ui/button/Button';
import { Figures } from '@/ui/card/Figures';
import { Tag } from '@/ui/card/Tag';
import { ChoiceRow } from '@/ui/form/ChoiceRow';
import { SearchField } from '@/ui/form/SearchField';
import { ActionBar } from '@/ui/screen/ActionBar';
import { ListScreen } from '@/ui/screen/ListScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { LabelText } from '@/ui/text/LabelText';
import { spacing } from '@/ui/theme/theme';

import { getTournamentDraftSetupIssue, getTournamentUiStatus } from './managementStatus';
import { countTournaments, isFound, sportFilters, type StatusFilter, statusFilters } from './tournamentList';
import { TournamentManagementCard } from './TournamentManagementCard';
import { previewOf } from './tournamentRoutes';
import { useTournamentLifecycle } from './useTournamentLifecycle';

async function loadTournaments(academyId: string, accessToken: string) {
  // The two requests run side by side and succeed or fail as one, so the tournaments are never
  // shown without the academy's details.
  const [tournaments, academy] = await Promise.all([
    tournamentApi.listForAcademy(academyId, accessToken),
    academyApi.getManageableDetail(academyId, accessToken),
  ]);
  return { tournaments, academy };
}

type AcademyTournamentsProps = { academyId: string; session: AuthSession };

/** All tournaments of an academy, drafts too, and what its managers do with them. */
export function AcademyTournaments({ academyId, session }: AcademyTournamentsProps) {
  const router = useRouter();
  const { from } = useRouteParams('/partner-tournaments');
  const { accessToken, academyName, academySportType } = session;
  // A deadline may pass while the list is open.
  const now = useTime();
  const [search, setSearch] = useState('');
  // Undefined means that no sport is chosen.
  const [chosenSport, setSport] = useState<string>();
  const [status, setStatus] = useState<StatusFilter>('all');

  const {
    data,
    isLoading,
    error,
    put,
    reload: reloadList,
  } = useLoad(loadTournaments, [academyId, accessToken], {
    failure: 'Unable to load tournaments.',
    when: useIsWanted(),
  });
  // The catalog does not depend on the academy, so it is loaded apart and takes no arguments.
  const {
    data: catalog,
    error: catalogError,
    reload: reloadCatalog,
  } = useLoad(tournamentApi.catalog, [], { failure: 'Unable to load tournament sport catalog.' });
  // The list is fetched each time, the catalog only while it is still missing. One retry thus
  // mends either failure, and the returned promise settles for both.
  const reload = () => Promise.all([reloadList(), catalog ? undefined : reloadCatalog()]);

  const tournaments = data?.tournaments;
  const { openMenu, publish, publishingId, element } = useTournamentLifecycle({
    tournaments,
    listFrom: from,
    reload,
    // flatMap lets one callback both replace and remove. With tournaments 1, 2 and 3, a changed
    // record for 2 takes its place, while undefined becomes an empty array and leaves 1 and 3. If
    // nothing is loaded yet, that value is handed back as it is.
    onChange: (id, changed) =>
      put(
        (loaded) =>
          loaded && {
            ...loaded,
            tournaments: loaded.tournaments.flatMap((one) => (one.id === id ? (changed ?? []) : one)),
          },
      ),
  });
  const preview = (tournament: ManageableTournament) => openRoute(router, previewOf(tournament, from));

  // Until the academy has loaded, its sport is taken from the session. The defaults stand in only
  // for undefined, so a null from the loaded record is kept.
  const { description = null, sport_type = academySportType } = data?.academy ?? {};
  // The choices are built from the catalog, the sports the academy offers and the first sport in
  // the session.
  const sports = sportFilters(catalog, parseOfferedSportIds(description, sport_type), toSportIds(academySportType)[0]);
  // The academy may have ceased to offer it.
  const sport = sports.find(({ value }) => value === chosenSport)?.value;

  // One value of now serves the filter, the card status, the setup check and the figures, so they
  // can't disagree about a deadline. The figures count all tournaments, not just those found.
  // Before the first load items is undefined rather than empty. Pressing the chosen sport again
  // clears it. The action bar and the lifecycle element stand outside ListScreen, so they are not
  // part of its content.
  return (
    <View style={styles.screen}>
      <ListScreen
        load={{ isLoading, error: error ?? catalogError, reload }}
        items={tournaments?.filter((tournament) => isFound(tournament, { search, sport, status }, now))}
        renderItem={(tournament) => (
          <TournamentManagementCard
            tournament={tournament}
            status={getTournamentUiStatus(tournament, now)}
            lacking={getTournamentDraftSetupIssue(tournament, now)?.label}
            isPublishing={tournament.id === publishingId}
            listFrom={from}
            onPreview={preview}
            onMenu={openMenu}
            onPublish={publish}
          />
        )}
        loading={{ icon: 'timer-sand', title: 'Loading tournaments', body: 'Fetching academy tournaments.' }}
        failure={{ title: 'Could not load tournaments', retryLabel: 'Retry' }}
        empty={{
          icon: 'trophy-outline',
          title: 'No tournaments found',
          body: tournaments?.length
            ? 'Try another sport, status, or search term.'
            : 'Create your first tournament once your academy content is ready.',
        }}
      >
        <ScreenHeader embedded title="TOURNAMENTS" onBack={() => navigateBack(router, from, '/(coach)/home')} />
        <View style={styles.academy}>
          <LabelText numberOfLines={2} style={styles.name}>
            {academyLabel(academyName)}
          </LabelText>
          <View style={styles.approval}>
            <Tag tone="accent">Approved</Tag>
          </View>
        </View>
        <Figures figures={countTournaments(tournaments, now)} />
        <SearchField label="Search tournaments..." value={search} onChange={setSearch} />
        <ChoiceRow
          choices={sports}
          chosen={sport}
          onChoose={(chosen) => setSport(chosen === sport ? undefined : chosen)}
        />
        <ChoiceRow compact choices={statusFilters} chosen={status} onChoose={setStatus} />
      </ListScreen>
      <ActionBar>
        <Button icon="plus" href={{ pathname: '/partner-tournament-draft', params: { listFrom: from } }}>
          Create tournament
        </Button>
      </ActionBar>
      {element}
    </View>
  );
}

/**
 * The academy's name may shrink and wrap to two lines, while the approval tag keeps its full
 * width.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  academy: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  name: { flexShrink: 1 },
  approval: { flexShrink: 0 },
});
