import { playerApi } from '@/core/api/playerApi';
import { type PlayerProfile } from '@/core/api/records/player';
import { type Tournament } from '@/core/api/records/tournament';
import { type Field, useField } from '@/core/data/useFields';
import { useLoad } from '@/core/data/useLoad';
import { useSettledText } from '@/core/data/useSettledText';
import { getTeammateIssue } from '@/core/domain/tournamentEligibility';
import { isPaidFor } from '@/tournaments/shared/roster';
import { Notice } from '@/ui/form/Notice';
import { SearchField } from '@/ui/form/SearchField';
import { FailureCard } from '@/ui/loading/FailureCard';
import { StateCard } from '@/ui/loading/StateCard';
import { HeadingText } from '@/ui/text/HeadingText';

import { getRosterProgressText } from './entryRules';
import { CandidateCard, TeammateCard } from './TeammateCard';
import {
  foundCandidate,
  linkedCandidate,
  matchingCandidates,
  type TeamChange,
  type TeammateCandidate,
} from './teammates';
import { type Team } from './teamSetup';

/** The backend finds nothing by a single letter. */
const SHORTEST = 2;
const findPlayers = (accessToken: string, { q }: { q: string }) => playerApi.search(q, accessToken);

type TeamRosterProps = {
  team: Team;
  captain: PlayerProfile;
  /** The login's players, who may join without a search. */
  profiles: PlayerProfile[];
  tournament: Tournament;
  search: Field<string>;
  accessToken: string;
  isChanging: boolean;
  onAsk: (change: TeamChange) => void;
};

/** Who has been asked to join the captain, and the search for more. */
export function TeamRoster(props: TeamRosterProps) {
  const { team, captain, profiles, tournament, search, accessToken, isChanging, onAsk } = props;
  const { begun, teammates, limits, standing } = team;
  const fits = (player: TeammateCandidate) => getTeammateIssue(player, captain, tournament) === '';
  const [text, setText] = useField(search);
  const wanted = text.trim();
  const q = useSettledText(text);
  const found = useLoad(findPlayers, q.length >= SHORTEST && [accessToken, { q }], {
    failure: 'Unable to search players.',
  });
  const isSearching = wanted.length >= SHORTEST && (found.isLoading || q !== wanted);

  const known = [...profiles.map(linkedCandidate), ...(found.data ?? []).map(foundCandidate)];
  const shown = matchingCandidates(known, wanted).filter(
    (player) => player.id !== captain.id && !teammates.some(({ id }) => id === player.id) && fits(player),
  );

  const searchState = () => {
    if (found.error !== undefined) {
      return <FailureCard title="Could not search players" reason={found.error} onRetry={found.reload} />;
    }
    if (shown.length > 0) return null;
    if (isSearching) return <StateCard title="Loading players" />;
    if (wanted === '') {
      return (
        <Notice tone="neutral" icon="account-search-outline">
          Search eligible Kevrando players by name.
        </Notice>
      );
    }
    return (
      <StateCard
        icon="account-cancel-outline"
        title="No eligible players found"
        body="Try another name, or check if the player matches the tournament criteria."
      />
    );
  };

  return (
    <>
      <HeadingText look="sectionTitle">{limits.most > 2 ? 'Build Squad' : 'Select Teammate'}</HeadingText>
      {teammates.map((player) => (
        <TeammateCard
          key={player.id}
          player={player}
          isKept={player.status === 'approved' && begun !== undefined && isPaidFor(tournament, begun)}
          isMisfit={!fits(player)}
          disabled={isChanging}
          onAsk={onAsk}
        />
      ))}
      {standing.isFull ? (
        <Notice tone="neutral" icon="account-check-outline">
          Roster is full. Remove a player to search again.
        </Notice>
      ) : (
        <>
          <SearchField label="Search Kevrando players" value={text} onChange={setText} />
          {searchState()}
          {shown.map((player) => (
            <CandidateCard key={player.id} player={player} disabled={isChanging} onAsk={onAsk} />
          ))}
        </>
      )}
      {standing.hasRejected ? (
        <Notice tone="danger" icon="refresh-circle">
          A teammate rejected the invitation. Request again, or remove them and choose another player.
        </Notice>
      ) : (
        <Notice>{getRosterProgressText(team)}</Notice>
      )}
    </>
  );
}
