import { playerApi } from '@/core/api/playerApi';
import { useLoad } from '@/core/data/useLoad';
import { type LoadOptions } from '@/core/data/useLoadKey';

const loadHistory = (playerId: string, academyId: string, accessToken: string) =>
  playerApi.getHistory(playerId, accessToken, { academy_id: academyId });

export type AcademyPlayer = { playerId: string; academyId: string; accessToken: string };

/** What a player has done at one academy. */
export const useAcademyHistory = ({ playerId, academyId, accessToken }: AcademyPlayer, options: LoadOptions) =>
  useLoad(loadHistory, [playerId, academyId, accessToken], options);
