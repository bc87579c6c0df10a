import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type ManageablePlan, type Plan } from '@/core/api/records/plan';
import { academyId } from '@backend/seed/academies';
import { playerId } from '@backend/seed/players';
import { testBackend } from '@backend/testing/testBackend';

const monsoon = academyId('monsoon');
const plans = `/academies/${monsoon}/plans`;

test('a plan is sold under a name of its own, and keeps its sessions once somebody has bought it', async (t) => {
  const { ask, signIn } = await testBackend(t);
  const { access_token: token } = await signIn('owner');
  const { access_token: coachsToken } = await signIn('coach');
  const details = { name: 'Monsoon 10', sport_type: 'football', price_minor: 250, plan_tier: 'pro', benefits: [] };
  const plan = { ...details, session_count: 10, validity_days: 30, currency_code: 'INR' };
  const change = (id: string, body: object) => ask<ManageablePlan>(`PATCH ${plans}/${id}`, { body, token });

  assert.equal((await ask(`POST ${plans}`, { body: plan, token: coachsToken })).status, 403);
  const { data: created } = await ask<ManageablePlan>(`POST ${plans}`, { body: plan, token });
  assert.deepEqual([created.is_active, created.has_batch_coverage, created.can_delete], [true, true, true]);
  assert.match((await ask(`POST ${plans}`, { body: plan, token })).complaint!, /plan with this name/);
  assert.equal((await change(created.id, { ...details, session_count: 12 })).data.session_count, 12);

  const buyer = await signIn('player');
  const purchase = { academy_id: monsoon, player_id: playerId('Rohan Kulkarni'), plan_template_id: created.id };
  assert.equal((await ask('POST /enrollments', { body: purchase, token: buyer.access_token })).status, 200);
  assert.equal((await change(created.id, { ...details, session_count: 14 })).status, 409);
  assert.equal((await ask(`DELETE ${plans}/${created.id}`, { token })).status, 409);

  const { data: archived } = await change(created.id, { is_active: false });
  assert.deepEqual([archived.enrollment_count, archived.active_enrollment_count], [1, 0]);
  const isListed = async (path: string) =>
    (await ask<Plan[]>(`GET ${path}`, { token })).data.some(({ id }) => id === created.id);
  assert.deepEqual([await isListed(plans), await isListed(`${plans}/manage`)], [false, true]);

  const { data: successor } = await ask<ManageablePlan>(`POST ${plans}`, { body: plan, token });
  assert.match((await change(created.id, { is_active: true })).complaint!, /plan with this name/);
  assert.equal((await ask(`DELETE ${plans}/${successor.id}`, { token })).status, 204);
});
