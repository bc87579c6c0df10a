import { playerApi } from '@/core/api/playerApi';
import { type NewAttendanceCorrection } from '@/core/api/records/attendance';
import { hasDetails } from '@/core/data/mergeDetails';
import { unlessDone } from '@/core/data/unlessDone';

/** Another try after a lost answer finds the request that is there, and adds none. */
export const sendCorrection = (request: NewAttendanceCorrection, accessToken: string) =>
  unlessDone(playerApi.createAttendanceCorrection(request, accessToken), async () => {
    const requests = await playerApi.listAttendanceCorrections(request.player_id, accessToken);
    return requests.find((sent) => sent.status === 'pending' && hasDetails(sent, request));
  });

/** A notification may be about another player of the login than the active one. Answers null when none has asked for it. */
export async function findCorrection(requestId: string, playerId: string, accessToken: string) {
  const findOf = async (player: string) =>
    (await playerApi.listAttendanceCorrections(player, accessToken)).find(({ id }) => id === requestId);
  const own = await findOf(playerId);
  if (own) return own;
  const players = await playerApi.listMine(accessToken);
  const found = await Promise.all(players.filter(({ id }) => id !== playerId).map(({ id }) => findOf(id)));
  return found.find(Boolean) ?? null;
}

export const withdrawCorrection = (requestId: string, playerId: string, accessToken: string) =>
  unlessDone(playerApi.withdrawAttendanceCorrection(requestId, accessToken), async () => {
    const request = await findCorrection(requestId, playerId, accessToken);
    return request?.status === 'cancelled' ? request : undefined;
  });
