/*
 * Takes the wanted tournament from the route and the academy from the session, loads the setup and
 * hands it to the editor. The outer component settles whose form it is, the inner one loads and
 * chooses between editor and load card.
 */
import { useRouter } from 'expo-router';

import { useLoad } from '@/core/data/useLoad';
import { useSubject } from '@/core/data/useSubject';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { LoadCard } from '@/ui/loading/LoadCard';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { LOAD_FAILURE, loadSetup } from './loadSetup';
import { TournamentEditor } from './TournamentEditor';
import { type TournamentWorkplace } from './useTournamentEditor';

/** Drafts a new tournament, or changes one. The screen stays on the stack when it is opened for another. */
export function PartnerTournamentDraftScreen() {
  const { session } = useAuth();
  const { params, key } = useSubject(useRouteParams('/partner-tournament-draft'), (wanted) => wanted.tournamentId);
  // Without an academy nothing is drawn, and below this line its id is certain to be set.
  if (!session?.academyId) return null;
  // A different academy or tournament changes the key, which remounts the setup, so nothing typed
  // for one carries over to the other.
  return (
    <TournamentSetup
      key={`${session.academyId} ${key}`}
      academyId={session.academyId}
      tournamentId={params.tournamentId || undefined}
      session={session}
    />
  );
}

/** A new tournament can be written down before there is anything to choose from. */
function TournamentSetup(workplace: Omit<TournamentWorkplace, 'load'>) {
  const router = useRouter();
  const { academyId, tournamentId, session } = workplace;
  const load = useLoad(loadSetup, [academyId, tournamentId, session.accessToken], { failure: LOAD_FAILURE });
  const header = (
    <ScreenHeader
      title={tournamentId ? 'EDIT TOURNAMENT' : 'TOURNAMENT DRAFT'}
      onBack={() => navigateBack(router, undefined, '/partner-tournaments')}
    />
  );
  // An existing tournament has to wait for its record: without one the editor would take it for a
  // draft.
  if (!tournamentId || load.data) {
    return <TournamentEditor {...workplace} header={header} load={load} />;
  }
  return (
    <AppScreen header={header}>
      <LoadCard load={load} loading="Loading tournament form" failure="Could not load draft setup" />
    </AppScreen>
  );
}
