import { playerApi } from '@/core/api/playerApi';
import { useLoad } from '@/core/data/useLoad';
import { useIsWanted } from '@/core/navigation/useIsWanted';

const loadHistory = (playerId: string, academyId: string, accessToken: string) =>
  playerApi.getHistory(playerId, accessToken, { academy_id: academyId });

export type AcademyPlayer = { playerId: string; academyId: string; accessToken: string };

/** What a player has done at one academy. Who returns may have moved the validity of a plan meanwhile. */
export const useAcademyHistory = ({ playerId, academyId, accessToken }: AcademyPlayer, failure: string) =>
  useLoad(loadHistory, [playerId, academyId, accessToken], { failure, when: useIsWanted() });
