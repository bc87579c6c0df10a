import { tournamentApi } from '@/core/api/tournamentApi';

/** A tournament with all that have entered it. */
export async function loadEntries(tournamentId: string, accessToken: string) {
  const [tournament, entries] = await Promise.all([
    tournamentApi.getManageable(tournamentId, accessToken),
    tournamentApi.listManagedEntries(tournamentId, accessToken),
  ]);
  return { tournament, entries };
}
