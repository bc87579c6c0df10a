import { historyOf } from '@backend/domain/enrollments';
import { playersOf } from '@backend/domain/players';
import { signedIn } from '@backend/http/operation';

export const playerApi = [
  signedIn('GET /players/me', {}, ({ state, login }) => playersOf(state, login)),
  signedIn('GET /players/:playerId/history', {}, ({ state, login, params }) =>
    historyOf(state, login, params.playerId),
  ),
  signedIn('GET /players/:playerId/academies/:academyId/history', {}, ({ state, login, params }) =>
    historyOf(state, login, params.playerId, params.academyId),
  ),
];
