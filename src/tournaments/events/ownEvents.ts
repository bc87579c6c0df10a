import { tournamentApi } from '@/core/api/tournamentApi';
import { isOpen, readTakenPayments } from '@/payments/takenPayments';

/** What the login's players have to do with tournaments: anew for each sport, as all that is shown with it. */
export async function loadOwn(accessToken: string, _filters: { sport?: string }) {
  const [catalog, mine] = await Promise.all([tournamentApi.catalog(), tournamentApi.listMine(accessToken)]);
  return { catalog, mine };
}

/** The tournaments for which this phone has paid without the backend's knowing. It may list them no more. */
export async function loadPaidFor(_accessToken: string, { playerIds }: { playerIds: string[] }) {
  const goods = (await readTakenPayments()).filter(isOpen).map((taken) => taken.goods);
  const own = goods.filter(({ player_id = '' }) => playerIds.includes(player_id));
  const ids = new Set(own.flatMap(({ tournament_id }) => tournament_id ?? []));
  const found = await Promise.allSettled([...ids].map((id) => tournamentApi.get(id)));
  return found.flatMap((result) => (result.status === 'fulfilled' ? result.value : []));
}
