import assert from 'node:assert/strict';
import { test } from 'node:test';

import { buildSession } from './buildSession';
import { sessionOf } from './testing/sessions';
import { createSessionWorld } from './testing/sessionWorld';

test('a session works in the academy it had while it is active there, else in the first active one', async () => {
  for (const [statuses, replaced, expected] of [
    [['inactive', 'active', 'active'], undefined, 'academy 1'],
    [['inactive', 'active', 'active'], 'academy 2', 'academy 2'],
    [['inactive', 'active', 'active'], 'academy 0', 'academy 1'],
    [['pending', 'inactive'], 'academy 1', 'academy 0'],
    [[], 'academy 0', undefined],
  ] as const) {
    const academies = statuses.map((staff_status, index) => ({ academy_id: `academy ${index}`, staff_status }));
    const { world } = createSessionWorld({ logins: { admin: { role: 'academy_admin', academies } } });
    const tokens = await world.authApi.login('admin', '');
    const session = await buildSession(tokens, world, sessionOf('coach', { academyId: replaced }));
    assert.equal(session.academyId, expected);
  }
});

test('without a list of players one gets in, without a list of academies one does not', async () => {
  const { world } = createSessionWorld({ logins: { guardian: { role: 'guardian' }, coach: { role: 'coach' } } });
  assert.equal((await buildSession(await world.authApi.login('guardian', ''), world)).playerId, undefined);
  await assert.rejects(buildSession(await world.authApi.login('coach', ''), world), /out of reach/);
});
