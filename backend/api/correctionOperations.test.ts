/*
 * Follows requests to correct attendance between a guardian and an academy's owner, and checks
 * after each decision how many sessions the plan has left. One long scenario shares its state:
 * yesterday's session is first missing, then marked, then unmarked again. The order of the steps
 * therefore matters, since each request starts from the mark the one before left behind. A copied
 * enrolment covers the player with two plans, and the end checks who was notified.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type AttendanceCorrectionRequest } from '@/core/api/records/attendance';
import { academyEnrollment } from '@backend/domain/enrollments';
import { paymentsFor } from '@backend/domain/payments';
import { academyId } from '@backend/seed/academies';
import { batchId } from '@backend/seed/batches';
import { cast } from '@backend/seed/logins';
import { playerId } from '@backend/seed/players';
import { testBackend } from '@backend/testing/testBackend';

test("an approved correction changes the mark and the plan's balance once, and both sides hear of it", async (t) => {
  const { ask, signIn, state } = await testBackend(t);
  const [guardian, stranger, owner] = await Promise.all([signIn('guardian'), signIn('player'), signIn('owner')]);
  const token = guardian.access_token;
  const player_id = playerId('Aarav Iyer');
  // Taken before the copy is pushed further down, so it keeps pointing at the original plan.
  const enrollment = state.enrollments.findLast((one) => one.player_id === player_id)!;
  // Worked out anew at each call, so comparing it with before shows the effect of the latest
  // decision.
  const balance = () => academyEnrollment(state, enrollment).remaining_sessions;
  const before = balance();
  const batch_id = batchId('monsoon', 'Sunday match');
  const body = {
    player_id,
    enrollment_id: enrollment.id,
    batch_id,
    session_date: state.clock.date(-1),
    issue_category: 'attendance_not_marked',
    description: 'He was there.',
  };
  const requests = 'POST /attendance-corrections';
  const reviews = `POST /attendance-corrections/academy/${academyId('monsoon')}`;
  const request = (changes = {}, as = token) =>
    ask<AttendanceCorrectionRequest>(requests, { body: { ...body, ...changes }, token: as });
  const decide = (id: string, decision: string, resolution_notes: string | null) =>
    ask<AttendanceCorrectionRequest>(`${reviews}/${id}/${decision}`, {
      body: { resolution_notes },
      token: owner.access_token,
    });

  assert.equal((await request({}, stranger.access_token)).status, 403);
  // The batch belongs to the other academy and does not fit the enrolment, which gives 404.
  assert.equal((await request({ batch_id: batchId('deccan', 'Football group 1') })).status, 404);
  const { data: missing } = await request();
  // The same request is still undecided, so a second one for that day is a conflict.
  assert.equal((await request()).status, 409);
  const { data: approved } = await decide(missing.id, 'approve', null);
  // Approving a missing mark uses up one session: with 8 left before, 7 remain, both in the answer
  // and in the plan.
  assert.deepEqual([approved.status, approved.remaining_sessions, balance()], ['approved', before - 1, before - 1]);
  // A decided request cannot be decided again, which keeps a repeated click from taking a second
  // session.
  assert.equal((await decide(missing.id, 'approve', null)).status, 409);

  // The other plan keeps its sessions for days on which the player trains once more.
  const [payment] = paymentsFor(state, enrollment.id);
  const enrollment_id = state.newId();
  state.enrollments.push({ ...enrollment, id: enrollment_id });
  // The payment is copied too and points at the new enrolment through purchase_id, so that the
  // copy has a payment of its own.
  state.payments.push({ ...payment!, id: state.newId(), purchase_id: enrollment_id });
  const { data: twice } = await request({ enrollment_id });
  const isRefused = async (id: string) => {
    // The day already counts against the first plan. The refused approval leaves the request open,
    // which is why the rejection on the next line still works.
    assert.equal((await decide(id, 'approve', null)).complaint, 'Marked present with another plan, “Evening 12”.');
    assert.equal((await decide(id, 'reject', 'It was the other plan.')).data.status, 'rejected');
  };
  await isRefused(twice.id);
  const { data: elsewhere } = await request({ enrollment_id, issue_category: 'marked_incorrect_attendance' });
  await isRefused(elsewhere.id);
  // Neither of the two refused requests touched the first plan.
  assert.equal(balance(), before - 1);
  assert.equal((await ask(`${requests}/${missing.id}/withdraw`, { token })).status, 409);

  const { data: wrong } = await request({ issue_category: 'marked_incorrect_attendance' });
  // Trimmed, " n " is a single character and too short for a reason. The request stays open and is
  // approved next.
  assert.equal((await decide(wrong.id, 'reject', ' n ')).status, 422);
  await decide(wrong.id, 'approve', null);
  // Taking the wrong mark away gives the session back, from before - 1 to before.
  assert.equal(balance(), before);

  // Somebody has taken the mark away meanwhile, and the player was right all the same.
  const { data: late } = await request({ issue_category: 'marked_incorrect_attendance' });
  assert.equal((await decide(late.id, 'approve', null)).data.status, 'approved');
  // No mark was left to remove, so no session is returned a second time; before + 1 would be wrong
  // here.
  assert.equal(balance(), before);

  const { data: last } = await request({ issue_category: 'marked_incorrect_attendance' });
  assert.equal(
    (await ask<AttendanceCorrectionRequest>(`${requests}/${last.id}/withdraw`, { token })).data.status,
    'cancelled',
  );
  const told = (id: string, who: keyof typeof cast) =>
    state.notifications.some((news) => news.related_entity_id === id && news.login_id === cast[who].login.id);
  // The guardian hears of the decision but not of the own withdrawal, whereas the owner has news
  // about the withdrawn request.
  assert.deepEqual(
    [told(missing.id, 'guardian'), told(last.id, 'guardian'), told(last.id, 'owner')],
    [true, false, true],
  );
});
