import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type AuthTokens } from '@/core/api/records/account';
import { type PlayerProfile } from '@/core/api/records/player';
import { type AcademyMembership } from '@/core/api/records/staff';
import { type AppVariant } from '@/core/buildConfig';

import { buildSession } from './buildSession';
import { createSession } from './session';
import { sessionOf } from './testing/sessions';

type Login = {
  role: AuthTokens['primary_role'];
  players?: Partial<PlayerProfile>[];
  academies?: Partial<AcademyMembership>[];
};

async function list<Item>(items?: Partial<Item>[]) {
  if (!items) throw new Error('out of reach');
  return items as Item[];
}

/** A backend that knows this one login; a list that is left out can't be loaded. */
function backendWith({ role, players, academies }: Login) {
  const requests: string[][] = [];
  const tokens: AuthTokens = { access_token: 'access', refresh_token: 'refresh', expires_in: 900, primary_role: role };
  return {
    requests,
    tokens,
    authApi: {
      login: async (...login: [string, string]) => {
        requests.push(['login', ...login]);
        return tokens;
      },
      logout: async (refreshToken: string) => {
        requests.push(['logout', refreshToken]);
        throw new Error('out of reach');
      },
    },
    playerApi: { listMine: () => list(players) },
    staffApi: { listMyAcademies: () => list(academies) },
    now: () => 1000,
  };
}

const sessionFor = (edition: AppVariant, login: Login) => {
  const backend = backendWith(login);
  return { backend, session: createSession({ ...backend, edition }) };
};

test('who signs in is published before the sign-in ends, as a login of its own', async () => {
  const { backend, session } = sessionFor('player', {
    role: 'guardian',
    players: [{ id: 'asha', full_name: 'Asha Rao' }, { id: 'dev' }],
  });
  const published: unknown[] = [];
  session.subscribe(() => published.push(session.getState()));

  const signedIn = await session.signIn(' asha@example.com ', ' secret ');
  assert.deepEqual(backend.requests, [['login', 'asha@example.com', ' secret ']]);
  assert.deepEqual(published, [{ session: signedIn, login: 1, isLoading: false }]);
  assert.deepEqual(signedIn, {
    ...sessionOf('guardian', { expiresAt: 901_000, formerAcademyOwner: undefined }),
    playerId: 'asha',
    playerName: 'Asha Rao',
    playerProfileImageUrl: null,
  });

  await session.signOut();
  assert.deepEqual(session.getState(), { session: undefined, login: 1, isLoading: false });
  assert.deepEqual(backend.requests.at(-1), ['logout', 'refresh']);

  await session.signIn('asha@example.com', 'secret');
  assert.equal(session.getState().login, 2);
});

test('a login that belongs elsewhere is logged out again and leaves nothing behind', async () => {
  const { backend, session } = sessionFor('partner', { role: 'guardian', players: [] });
  const before = session.getState();
  await assert.rejects(session.signIn('asha@example.com', 'secret'), { status: 403, code: 'incompatible_app_role' });
  assert.deepEqual(backend.requests.at(-1), ['logout', 'refresh']);
  assert.equal(session.getState(), before);
});

test('a session works in the academy it had while it is active there, else in the first active one', async () => {
  for (const [statuses, replaced, expected] of [
    [['inactive', 'active', 'active'], undefined, 'academy 1'],
    [['inactive', 'active', 'active'], 'academy 2', 'academy 2'],
    [['inactive', 'active', 'active'], 'academy 0', 'academy 1'],
    [['pending', 'inactive'], 'academy 1', 'academy 0'],
    [[], 'academy 0', undefined],
  ] as const) {
    const academies = statuses.map((staff_status, index) => ({ academy_id: `academy ${index}`, staff_status }));
    const backend = backendWith({ role: 'academy_admin', academies });
    const session = await buildSession(backend.tokens, backend, sessionOf('coach', { academyId: replaced }));
    assert.equal(session.academyId, expected);
  }
});

test('without a list of players one gets in, without a list of academies one does not', async () => {
  const guardian = backendWith({ role: 'guardian' });
  assert.equal((await buildSession(guardian.tokens, guardian)).playerId, undefined);
  const coach = backendWith({ role: 'coach' });
  await assert.rejects(buildSession(coach.tokens, coach), /out of reach/);
});
