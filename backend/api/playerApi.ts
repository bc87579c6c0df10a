import { playersOf } from '@backend/domain/players';
import { signedIn } from '@backend/http/operation';

export const playerApi = [signedIn('GET /players/me', {}, ({ state, login }) => playersOf(state, login))];
