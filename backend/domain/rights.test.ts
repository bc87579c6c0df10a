import assert from 'node:assert/strict';
import { randomUUID } from 'node:crypto';
import { test } from 'node:test';

import { type TournamentDetails } from '@/core/api/records/tournament';
import { academyId } from '@backend/seed/academies';
import { cast } from '@backend/seed/logins';
import { recordOf } from '@backend/state';
import { testBackend } from '@backend/testing/testBackend';

import { createTournament } from './tournamentManagement';

test("an academy's staff may do what their role or their permissions entitle them to", async (t) => {
  const { ask, signIn, state } = await testBackend(t);
  const monsoon = academyId('monsoon');
  const statusFor = async (who: keyof typeof cast, request: string) =>
    (await ask(request, { token: (await signIn(who)).access_token })).status;
  const read = `GET /academies/${monsoon}/manage`;
  // It lacks its fields, which only those get to hear who may send them.
  const change = `PATCH /academies/${monsoon}`;

  for (const [who, reading, changing] of [
    ['owner', 200, 422],
    ['admin', 200, 422],
    ['coach', 403, 403],
    ['closingOwner', 403, 403],
    ['guardian', 403, 403],
  ] as const) {
    assert.deepEqual([who, await statusFor(who, read), await statusFor(who, change)], [who, reading, changing]);
  }
  assert.equal((await ask(read)).status, 401);
  assert.equal(await statusFor('owner', read.replace(monsoon, randomUUID())), 404);

  const admin = state.staff.find(({ user_id }) => user_id === cast.admin.login.id)!;
  admin.permissions.edit_academy_profile = false;
  assert.deepEqual([await statusFor('admin', read), await statusFor('admin', change)], [200, 403]);
  admin.status = 'inactive';
  assert.equal(await statusFor('admin', read), 403);
});

test('an academy that nobody has approved yet neither finds coaches nor announces a tournament', async (t) => {
  const { ask, signIn, state } = await testBackend(t);
  const { access_token: token } = await signIn('rejectedOwner');
  const lakeside = recordOf(state.academies, academyId('lakeside'));
  const search = `GET /academies/${lakeside.id}/staff/candidates?role=coach`;
  assert.equal((await ask(search, { token })).status, 404);
  assert.throws(() => createTournament(state, lakeside, {} as TournamentDetails), /not approved/);
});
