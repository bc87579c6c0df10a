import { academyApi } from '@/core/api/academyApi';
import { type TournamentCatalog } from '@/core/api/records/tournament';
import { tournamentApi } from '@/core/api/tournamentApi';

export const LOAD_FAILURE = 'Unable to load tournament catalog.';

/** A list that the backend leaves out is an empty one. */
const wholeCatalog = ({ sports, ...catalog }: TournamentCatalog): TournamentCatalog => ({
  ...catalog,
  sports: (sports ?? []).map((sport) => ({ ...sport, tournament_types: sport.tournament_types ?? [] })),
});

/** What there is to choose from, and the tournament, if it is stored already. */
export async function loadSetup(academyId: string, tournamentId: string | undefined, accessToken: string) {
  const [catalog, academy, tournament] = await Promise.all([
    tournamentApi.catalog(),
    academyApi.getManageableDetail(academyId, accessToken),
    tournamentId ? tournamentApi.getManageable(tournamentId, accessToken) : undefined,
  ]);
  return { catalog: wholeCatalog(catalog), academy, tournament };
}

export type Setup = Awaited<ReturnType<typeof loadSetup>>;
