import assert from 'node:assert/strict';
import { test } from 'node:test';
import { setTimeout } from 'node:timers/promises';

import { type PlayerProfile } from '@/core/api/records/player';
import { type AcademyMembership } from '@/core/api/records/staff';
import { buildSession } from '@/core/session/buildSession';
import { getInitialAuthenticatedRoute } from '@/core/session/roles';

import { cast } from './seed/logins';
import { testBackend } from './testing/testBackend';

const beginnings: [who: keyof typeof cast, subject: string | undefined, route: string][] = [
  ['guardian', 'Aarav Iyer', '/(player)/home'],
  ['player', 'Rohan Kulkarni', '/(player)/home'],
  ['owner', 'Monsoon Football Academy', '/(coach)/home'],
  ['admin', 'Monsoon Football Academy', '/(coach)/home'],
  ['coach', 'Monsoon Football Academy', '/(coach)/home'],
  ['independentCoach', undefined, '/(coach)/home'],
  ['ownerUnderReview', 'Rising Palm Martial Arts', '/academy-under-review'],
  ['rejectedOwner', 'Lakeside Boxing Gym', '/academy-under-review'],
  ['closingOwner', 'Third Bounce Table Tennis', '/academy-closure'],
  ['formerOwner', undefined, '/account-settings'],
];

test('the cast begins in every place where the app can begin', async (t) => {
  const { ask, signIn } = await testBackend(t);
  const listMine = async (token: string) => (await ask<PlayerProfile[]>('GET /players/me', { token })).data;
  const listMyAcademies = async (token: string) =>
    (await ask<AcademyMembership[]>('GET /staff/me/academies', { token })).data;

  for (const [who, subject, route] of beginnings) {
    const sources = { playerApi: { listMine }, staffApi: { listMyAcademies }, now: Date.now };
    const session = await buildSession(await signIn(who), sources);
    assert.equal(session.playerName ?? session.academyName, subject);
    assert.equal(getInitialAuthenticatedRoute(session, cast[who].edition), route);
  }
});

test('a guardian acts for a child, and may hand the profile over once the child has grown up', async (t) => {
  const { ask, signIn, clock } = await testBackend(t);
  const child = async () => {
    const { access_token: token } = await signIn('guardian');
    const { data } = await ask<PlayerProfile[]>('GET /players/me', { token });
    assert.equal(data.length, 1);
    return data[0];
  };
  const today = await child();
  assert.deepEqual([today?.has_login, today?.is_minor, today?.can_start_account_claim], [false, true, false]);
  clock.advance({ days: 7 * 366 });
  const later = await child();
  assert.deepEqual([later?.has_login, later?.is_minor, later?.can_start_account_claim], [false, false, true]);
});

test('an operation that nobody has built yet says so', async (t) => {
  const { ask } = await testBackend(t);
  for (const request of ['GET /reports/finance', 'GET /tournaments/nearby'])
    assert.equal((await ask(request)).status, 501);
});

test('a test can keep requests waiting, refuse them, lose an answer, and see them come', async (t) => {
  const { ask, fail, hang, loseAnswer, requests } = await testBackend(t);

  const answerAll = hang('GET /academies*');
  const waiting = ask('GET /academies?q=clay');
  while (requests.length === 0) await setTimeout(5);
  const [request] = requests;
  assert.deepEqual([request?.path, request?.query, request?.status], ['/academies', { q: 'clay' }, undefined]);
  answerAll();
  assert.equal((await waiting).status, 200);
  assert.equal(request?.status, 200);

  const recover = fail('GET /academies', 503, 'Back soon.');
  const refused = await ask('GET /academies');
  assert.deepEqual([refused.status, refused.complaint], [503, 'Back soon.']);
  recover();

  loseAnswer('GET /academies');
  await assert.rejects(ask('GET /academies'));
  assert.equal(requests.at(-1)?.status, 200);
  assert.equal((await ask('GET /academies')).status, 200);
});
