/*
 * Plays through the daily work of an academy: sessions and attendance, corrections of past
 * attendance, batches with their members, and the validity of plans. The ground helper starts a
 * seeded backend with an owner and a coach signed in, and its send speaks for the owner unless it
 * gets another token. Most tests pair a change that succeeds with refusals around it, then read a
 * roster, an enrollment or the state again to see what really changed. Later steps rely on earlier
 * ones, so they can't be reordered freely.
 */
import assert from 'node:assert/strict';
import { type TestContext, test } from 'node:test';

import {
  type AttendanceRecord,
  type AttendanceRosterItem,
  type PastAttendanceRosterItem,
  type PastAttendanceSession,
  type TrainingSession,
} from '@/core/api/records/attendance';
import { type Batch, type BatchMembership, type PublicBatch } from '@/core/api/records/batch';
import { type Enrollment } from '@/core/api/records/enrollment';
import { addDays } from '@/core/calendar';
import { statusOf } from '@backend/domain/enrollments';
import { academyId } from '@backend/seed/academies';
import { batchId } from '@backend/seed/batches';
import { playerId } from '@backend/seed/players';
import { recordOf } from '@backend/state';
import { testBackend } from '@backend/testing/testBackend';

const academy_id = academyId('monsoon');
const batches = `/academies/${academy_id}/batches`;
const under16 = batchId('monsoon', 'Under 16, evening');

async function ground(t: TestContext) {
  const backend = await testBackend(t);
  const { access_token: token } = await backend.signIn('owner');
  const { access_token: coachsToken } = await backend.signIn('coach');
  const send = <Data>(request: string, body?: object, as = token) => backend.ask<Data>(request, { body, token: as });
  // The latest enrollment of a player, as the record in the state itself and not as an answer to a
  // request.
  const enrollmentOf = (player: string) =>
    backend.state.enrollments.findLast(({ player_id }) => player_id === playerId(player))!;
  return { ...backend, token, coachsToken, send, enrollmentOf };
}

test('a mark counts once, uses the last session of a plan, and gives it back when it is undone', async (t) => {
  const { send, coachsToken, state, enrollmentOf } = await ground(t);
  const day = state.clock.date(20);
  // Both spellings of a time are accepted, and the answer gives them back as they were sent.
  const today = { batch_id: under16, session_date: day, starts_at: '6:30', ends_at: '07:00:00' };
  const { data: session } = await send<TrainingSession>(`POST /academies/${academy_id}/sessions`, today);
  assert.deepEqual([session.starts_at, session.ends_at, session.status], ['6:30', '07:00:00', 'scheduled']);
  // The same batch at the same time of the same day can't have a second session.
  assert.equal((await send(`POST /academies/${academy_id}/sessions`, today)).status, 409);

  const enrollment = enrollmentOf('Zoya Sheikh');
  // Leaves exactly one session of the plan: with five marks so far, the count becomes six. The
  // plan is changed before the mark is made, so that this one mark uses it up.
  recordOf(state.plans, enrollment.plan_template_id).session_count =
    state.attendance.filter(({ enrollment_id }) => enrollment_id === enrollment.id).length + 1;
  const records = [{ session_id: session.id, enrollment_id: enrollment.id, status: 'present' }];
  // The batch is named apart from the session in the records, which lets the next step send two
  // that don't belong together.
  const mark = (batch_id: string) =>
    send<AttendanceRecord[]>('POST /attendance', { academy_id, batch_id, records }, coachsToken);
  assert.equal((await mark(batchId('monsoon', 'Sunday match'))).status, 404);
  const [record] = (await mark(under16)).data;
  // The mark exists already, so a repeated one is refused and uses no further session.
  assert.equal((await mark(under16)).status, 409);

  const roster = `GET ${batches}/${under16}/attendance-roster?session_id=${session.id}&q=zoya`;
  const [row] = (await send<AttendanceRosterItem[]>(roster)).data;
  // No session is left, and the enrollment counts as completed without anyone having closed it.
  assert.deepEqual(
    [row?.attendance_record_id, row?.remaining_sessions, row?.enrollment_status],
    [record?.id, 0, 'completed'],
  );
  assert.equal((await send(`DELETE /attendance/${record?.id}`)).status, 204);
  // The record is gone after the first deletion, so a second can't give back another session.
  assert.equal((await send(`DELETE /attendance/${record?.id}`)).status, 404);
  // The status follows the marks: with one taken away, the completed enrollment is active again.
  assert.equal(statusOf(state, enrollment), 'active');
});

test('nobody gets at another academy by an id in a body', async (t) => {
  const { send, state } = await ground(t);
  const { id: foreignBatch, academy_id: elsewhere } = state.batches.find((batch) => batch.academy_id !== academy_id)!;
  // The foreign batch may have no session. The made-up id serves as well then, since the request
  // has to end in 404 either way.
  const session_id = state.sessions.find(({ batch_id }) => batch_id === foreignBatch)?.id ?? 'none';
  const enrollment_id = state.enrollments.find((enrollment) => enrollment.academy_id === elsewhere)!.id;
  const own = state.sessions.find(({ batch_id }) => batch_id === under16)!;
  const before = state.attendance.length;
  // First everything is foreign, then only the enrollment, along with a batch and session of the
  // academy's own. The second case shows that the enrollment is checked for itself.
  for (const [batch_id, record] of [
    [foreignBatch, { session_id, enrollment_id }],
    [under16, { session_id: own.id, enrollment_id }],
  ] as const) {
    const body = { academy_id, batch_id, records: [{ ...record, status: 'present' }] };
    assert.equal((await send('POST /attendance', body)).status, 404);
  }
  const roster = { assigned_enrollment_ids: [enrollment_id] };
  assert.equal((await send(`PATCH ${batches}/${under16}`, roster)).status, 404);
  // A field that a batch doesn't let anyone change is refused, not silently dropped.
  assert.equal((await send(`PATCH ${batches}/${under16}`, { owner_id: 'x' })).status, 422);
  // None of the refused requests has left a mark behind.
  assert.equal(state.attendance.length, before);
});

test('past attendance changes as a whole or not at all, for as long as the role allows', async (t) => {
  const { send, coachsToken, state } = await ground(t);
  const { data: sessions } = await send<PastAttendanceSession[]>(
    `GET /academies/${academy_id}/attendance-sessions?batch_id=${under16}`,
  );
  // Old enough to be closed to the coach, while the owner can still change it, as the two answers
  // further down show.
  const old = sessions.find(({ session_date }) => session_date < state.clock.date(-2))!;
  // The newest session comes first. Days written as year, month and day sort as text in the order
  // of time, and toSorted leaves the answer itself untouched for the comparison.
  assert.deepEqual(
    sessions
      .map(({ session_date }) => session_date)
      .toSorted()
      .toReversed(),
    sessions.map((one) => one.session_date),
  );

  const roster = async () =>
    (
      await send<PastAttendanceRosterItem[]>(
        `GET ${batches}/${under16}/past-attendance-roster?session_date=${old.session_date}`,
      )
    ).data;
  const rows = await roster();
  // Turns every row that may change into its opposite: who was present is removed, and who wasn't
  // is marked.
  const changes = rows
    .filter(({ can_change }) => can_change)
    .map(({ enrollment_id, attendance_status }) => ({
      enrollment_id,
      action: attendance_status === 'present' ? 'remove_present' : 'mark_present',
    }));
  // The valid request with parts replaced. Without a token, send falls back to the owner's.
  const adjust = (body: object, as?: string) =>
    send<{ added_count: number; removed_count: number }>(
      `POST ${batches}/${under16}/past-attendance`,
      { session_date: old.session_date, reason: 'The register came late.', changes, ...body },
      as,
    );
  const removed = changes.filter(({ action }) => action === 'remove_present').length;

  assert.equal((await adjust({ reason: ' no ' })).status, 422);
  assert.equal((await adjust({ changes: [] })).status, 422);
  // A conflict and not a 403: the coach may correct attendance, but no longer for a day this far
  // back.
  assert.equal((await adjust({}, coachsToken)).status, 409);
  // One unknown enrollment among valid changes turns down the whole request, and the unchanged
  // roster on the next line proves that the valid ones weren't applied either.
  assert.equal((await adjust({ changes: [...changes, { enrollment_id: 'x', action: 'mark_present' }] })).status, 404);
  assert.deepEqual(await roster(), rows);
  const { data } = await adjust({});
  // Every change is counted once. Of eight changes with five removals, three are additions.
  assert.deepEqual(data, { added_count: changes.length - removed, removed_count: removed });
  // The same changes no longer fit, as they would remove marks that are gone and add marks that
  // exist.
  assert.equal((await adjust({})).status, 409);
});

test('a batch trains its members until it is open to all, and goes for good only without a history', async (t) => {
  const { send, coachsToken, enrollmentOf, state } = await ground(t);
  const details = {
    name: 'Dawn patrol',
    sport_type: 'Football',
    level: 'All levels',
    schedule_summary: 'Mon, Wed • 06:00 - 07:15',
    is_active: true,
    attendance_mode: 'assigned',
  };
  assert.equal((await send(`POST ${batches}`, details, coachsToken)).status, 403);
  const { data: batch } = await send<Batch>(`POST ${batches}`, details);
  const change = (body: object) => send<Batch>(`PATCH ${batches}/${batch.id}`, body);
  const { data: seen } = await send<PublicBatch>(`GET /academies/${academy_id}/public-batches/${batch.id}`);
  // Days and time are read out of the summary: "Mon, Wed • 06:00 - 07:15" gives two full names of
  // days and a start at 06:00.
  assert.deepEqual([seen.recurring_days, seen.starts_at], [['Monday', 'Wednesday'], '06:00']);

  const zoya = enrollmentOf('Zoya Sheikh').id;
  const before = (await send<BatchMembership[]>(`GET ${batches}/${under16}/memberships`)).data.length;
  assert.equal((await change({ assigned_enrollment_ids: [zoya] })).data.assigned_player_count, 1);
  // Assigning the player to the new batch took her out of the old one, so its membership shrinks
  // by one.
  assert.equal((await send<BatchMembership[]>(`GET ${batches}/${under16}/memberships`)).data.length, before - 1);
  await change({ is_active: false });
  // Inactive already, but a batch with members still can't be deleted.
  assert.match((await send(`DELETE ${batches}/${batch.id}`)).complaint!, /assigned/);
  // Opening the batch to all lets its members go. The details also make it active again, which is
  // what the refusal two steps on is about.
  assert.equal((await change({ ...details, attendance_mode: 'open' })).data.assigned_player_count, 0);
  // A batch that is open to all takes no assigned members.
  assert.equal((await change({ assigned_enrollment_ids: [zoya] })).status, 409);
  assert.match((await send(`DELETE ${batches}/${batch.id}`)).complaint!, /Deactivate/);
  await change({ is_active: false });
  // A copied correction gives the batch a past. It has to be taken out again, because with it the
  // last deletion would be refused too.
  state.attendanceCorrections.push({ ...state.attendanceCorrections[0]!, batch_id: batch.id });
  assert.match((await send(`DELETE ${batches}/${batch.id}`)).complaint!, /history/);
  state.attendanceCorrections.pop();
  assert.equal((await send(`DELETE ${batches}/${batch.id}`)).status, 204);
});

test('the validity of a plan moves by days, alone or with all others, and only by a manager', async (t) => {
  const { send, coachsToken, enrollmentOf, state, signIn } = await ground(t);
  const { id } = enrollmentOf('Zoya Sheikh');
  const { access_token: strangersToken } = await signIn('ownerOfTwo');
  // An owner of other academies gets 404, so the answer doesn't tell that the enrollment exists.
  assert.equal((await send(`GET /enrollments/${id}`, undefined, strangersToken)).status, 404);
  const enrollment = async () => (await send<Enrollment>(`GET /enrollments/${id}`)).data;
  // The end before any change, from which the dates below are reckoned.
  const { end_date: end } = await enrollment();
  const one = `PATCH /academies/${academy_id}/enrollments/${id}/validity`;
  const body = { days_delta: 7, reason: 'Rain' };

  assert.equal((await send(one, body, coachsToken)).status, 403);
  // Moving by no days is refused as invalid.
  assert.equal((await send(one, { ...body, days_delta: 0 })).status, 422);
  await send(one, body);
  assert.equal((await enrollment()).end_date, addDays(end!, 7));
  // The plan stays active after this large step back, and the sum below reckons with the seven
  // days alone.
  await send(one, { ...body, days_delta: -100 });
  assert.equal((await enrollment()).status, 'active');
  // The days since a future date are negative, hence the sign, and the seven were added above.
  // With 30 days left at first this gives 37, so the next step of -38 ends the plan one day too
  // early to be active.
  const daysLeft = -state.clock.daysSince(`${end}T00:00:00Z`) + 7;
  await send(one, { ...body, days_delta: -daysLeft - 1 });
  assert.equal((await enrollment()).status, 'expired');

  const all = `PATCH /academies/${academy_id}/enrollments/validity`;
  const { data: moved } = await send<Enrollment[]>(all, { ...body, scope: 'all_active' });
  // The plan that has just expired isn't moved with the active ones, nor is one of another
  // academy. The length is checked too, because every is true for an empty list.
  assert.ok(moved.length > 3 && moved.every((other) => other.academy_id === academy_id && other.id !== id));
});
