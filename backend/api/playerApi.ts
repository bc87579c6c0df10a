import { z } from 'zod';

import { type playerApi as client } from '@/core/api/playerApi';
import { historyOf } from '@backend/domain/playerHistory';
import { createPlayer, playersOf } from '@backend/domain/players';
import { type Answers, signedIn } from '@backend/http/operation';

import { day, filledText } from './fields';

export const playerApi = {
  listMine: signedIn('GET /players/me', {}, ({ state, login }) => playersOf(state, login)),
  create: signedIn(
    'POST /players',
    {
      body: {
        full_name: filledText('Enter the player’s full name.'),
        date_of_birth: day,
        gender: z.enum(['male', 'female', 'other', 'prefer_not_to_say']),
      },
    },
    ({ state, login, body }) => createPlayer(state, login, body),
  ),
  getHistory: [
    signedIn('GET /players/:playerId/history', {}, ({ state, login, params }) =>
      historyOf(state, login, params.playerId),
    ),
    signedIn('GET /players/:playerId/academies/:academyId/history', {}, ({ state, login, params }) =>
      historyOf(state, login, params.playerId, params.academyId),
    ),
  ],
} satisfies Answers<typeof client>;
