import { useRouter } from 'expo-router';

import { tournamentApi } from '@/core/api/tournamentApi';
import { useLoad } from '@/core/data/useLoad';
import { replaceRoute } from '@/core/navigation/routeHelpers';
import { type Route } from '@/core/navigation/routes';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useAuth } from '@/core/session/AuthProvider';
import { Button } from '@/ui/button/Button';
import { ActionBar } from '@/ui/screen/ActionBar';

import { TournamentPage } from './TournamentPage';

/** A tournament as players will see it, for its organiser, also while it is a draft. */
export function OrganizerPreview({ id, from }: { id: string; from?: Route }) {
  const router = useRouter();
  const { session } = useAuth();
  const tournament = useLoad(tournamentApi.getManageable, session && [id, session.accessToken], {
    failure: 'Unable to load tournament.',
    when: useIsWanted(),
  });
  const edit = () => replaceRoute(router, { pathname: '/partner-tournament-draft', params: { tournamentId: id } });
  return (
    <TournamentPage
      isPreview
      load={tournament}
      reload={tournament.reload}
      from={from}
      bar={
        <ActionBar>
          <Button icon="pencil" aria-label="Edit tournament draft" onPress={edit}>
            {tournament.data?.status === 'draft' ? 'EDIT DRAFT' : 'MANAGE TOURNAMENT'}
          </Button>
        </ActionBar>
      }
    />
  );
}
