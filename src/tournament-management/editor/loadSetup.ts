import { academyApi } from '@/core/api/academyApi';
import { tournamentApi } from '@/core/api/tournamentApi';

export const LOAD_FAILURE = 'Unable to load tournament catalog.';

/** What there is to choose from, and the tournament, if it is stored already. */
export async function loadSetup(academyId: string, tournamentId: string | undefined, accessToken: string) {
  const [catalog, academy, tournament] = await Promise.all([
    tournamentApi.catalog(),
    academyApi.getManageableDetail(academyId, accessToken),
    tournamentId ? tournamentApi.getManageable(tournamentId, accessToken) : undefined,
  ]);
  return { catalog, academy, tournament };
}

export type Setup = Awaited<ReturnType<typeof loadSetup>>;
