import { tournamentApi } from '@/core/api/tournamentApi';
import { APP_VARIANT } from '@/core/config';
import { useLoad } from '@/core/data/useLoad';
import { useTime } from '@/core/data/useTime';
import { isUuid } from '@/core/domain/isUuid';
import { type Route } from '@/core/navigation/routes';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { getTournamentRegistrationBlock } from '@/tournaments/shared/closure';
import { Notice } from '@/ui/form/Notice';

import { OrganizerPreview } from './OrganizerPreview';
import { PlayerTournament } from './PlayerTournament';
import { TournamentPage } from './TournamentPage';

export function TournamentDetailScreen() {
  const { id, from, invitationId, preview } = useRouteParams('/tournament/[id]');
  if (!isUuid(id)) return <TournamentPage load={invalidLink} from={from} />;
  if (preview) return <OrganizerPreview id={id} from={from} />;
  if (APP_VARIANT === 'partner') return <PartnerTournament id={id} from={from} />;
  return <PlayerTournament id={id} from={from} invitationId={invitationId} />;
}

const invalidLink = {
  isLoading: false,
  error: 'This tournament link is invalid. Return to events and choose an available tournament.',
};

/** For an academy's staff, who read a tournament but don't enter it. */
function PartnerTournament({ id, from }: { id: string; from?: Route }) {
  const tournament = useLoad(tournamentApi.get, [id], { failure: 'Unable to load tournament.', when: useIsWanted() });
  const now = useTime();
  const block = tournament.data && getTournamentRegistrationBlock(tournament.data, now);
  return (
    <TournamentPage
      load={tournament}
      reload={tournament.reload}
      from={from}
      notices={block && <Notice tone="danger">{block.message}</Notice>}
    />
  );
}
