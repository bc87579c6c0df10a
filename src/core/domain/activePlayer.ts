import { type PlayerProfile } from '@/core/api/records/player';

/** The player for whom the login acts: the one that was chosen, while it is among them. */
export const activePlayerOf = (players: PlayerProfile[], chosenId: string | undefined) =>
  players.find(({ id }) => id === chosenId) ?? players[0];
