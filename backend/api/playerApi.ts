/*
 * Binds the routes for players, their histories and the claims on their accounts to the domain.
 * Every route written out here needs a login and passes it on, so the domain functions decide
 * which players that login may see or change. A claim is created and looked up through the player,
 * but resent and cancelled by its own id.
 */
import { z } from 'zod';

import { type playerApi as client } from '@/core/api/playerApi';
import { cancelClaim, createClaim, latestClaim, resendClaim } from '@backend/domain/accountClaims';
import { deletePlayer } from '@backend/domain/playerDeletion';
import { historyOf } from '@backend/domain/playerHistory';
import { createPlayer, findPlayers, playersOf, updatePlayer } from '@backend/domain/players';
import { type Answers, signedIn } from '@backend/http/operation';

import { playerCorrections } from './correctionOperations';
import { day, deletion, email, filledText, phone } from './fields';

/**
 * Required when creating and also when updating, so an edit of the contacts alone must still send
 * name and gender.
 */
const person = {
  full_name: filledText('Enter the player’s full name.'),
  gender: z.enum(['male', 'female', 'other', 'prefer_not_to_say']),
};

/**
 * On update, email and phone may be left out or sent as null, and null clears the contact. The
 * search limit arrives as text and is turned into a number first: '25' passes, '26' does not.
 * History has two routes for one client method; without an academy in the path, historyOf gets no
 * fourth argument. Deleting hands on only the password, so the rest of the deletion body is
 * checked by its schema alone.
 */
export const playerApi = {
  listMine: signedIn('GET /players/me', {}, ({ state, login }) => playersOf(state, login)),
  create: signedIn('POST /players', { body: { ...person, date_of_birth: day } }, ({ state, login, body }) =>
    createPlayer(state, login, body),
  ),
  update: signedIn(
    'PATCH /players/:playerId',
    { body: { ...person, email: email.nullish(), phone: phone.nullish() } },
    ({ state, login, params, body }) => updatePlayer(state, login, params.playerId, body),
  ),
  delete: signedIn('DELETE /players/:playerId', { body: deletion }, ({ state, login, params, body }) =>
    deletePlayer(state, login, params.playerId, body.current_password),
  ),
  search: signedIn(
    'GET /players/search',
    { query: { q: z.string().min(2), limit: z.coerce.number().int().min(1).max(25) } },
    ({ state, login, query }) => findPlayers(state, login, query.q, query.limit),
  ),
  getHistory: [
    signedIn('GET /players/:playerId/history', {}, ({ state, login, params }) =>
      historyOf(state, login, params.playerId),
    ),
    signedIn('GET /players/:playerId/academies/:academyId/history', {}, ({ state, login, params }) =>
      historyOf(state, login, params.playerId, params.academyId),
    ),
  ],
  getAccountClaim: signedIn('GET /players/:playerId/account-claims', {}, ({ state, login, params }) =>
    latestClaim(state, login, params.playerId),
  ),
  createAccountClaim: signedIn(
    'POST /players/:playerId/account-claims',
    { body: { email, phone } },
    ({ state, login, params, body }) => createClaim(state, login, params.playerId, body),
  ),
  resendAccountClaim: signedIn('POST /player-account-claims/:claimId/resend', {}, ({ state, login, params }) =>
    resendClaim(state, login, params.claimId),
  ),
  cancelAccountClaim: signedIn('POST /player-account-claims/:claimId/cancel', {}, ({ state, login, params }) =>
    cancelClaim(state, login, params.claimId),
  ),
  ...playerCorrections,
} satisfies Answers<typeof client>;
