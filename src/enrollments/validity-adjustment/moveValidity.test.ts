import '@/platform/testing/browserStorage';
import assert from 'node:assert/strict';
import { mock, test } from 'node:test';

import { authApi } from '@/core/api/authApi';
import { ApiError } from '@/core/api/client';
import { operationsApi } from '@/core/api/operationsApi';
import { type Account } from '@/core/api/records/account';
import { type Enrollment } from '@/core/api/records/enrollment';
import { addDays } from '@/core/calendar';

import { type Target } from './adjustment';
import { forgetAttempt } from './attempts';
import { moveValidity, prepareAdjustment } from './moveValidity';

const noAnswer = new ApiError('Nobody answers.', 0);
const FIRST = '2026-03-05';
const done = { count: 2, days: 7 };

/** What becomes of a change: whether it is made, why there is no answer, and whether there are any from then on. */
type Fate = { isMade?: boolean; failure?: ApiError; isLast?: boolean };

/** An academy with three active plans, one of them without an end. */
function academyWhere(academyId: string, ...fates: Fate[]) {
  const all = [FIRST, FIRST, null].map(
    (end_date, index) => ({ id: `${index}`, player_name: `Runner ${index}`, end_date }) as Enrollment,
  );
  const network = { isDown: false, sent: 0, user_id: 'owner' };
  const move = (index: number, days: number) => {
    all[index]!.end_date = addDays(all[index]!.end_date!, days);
  };
  const listed = () => {
    if (network.isDown) throw noAnswer;
    return all.map((one) => ({ ...one }));
  };
  mock.method(authApi, 'me', async () => ({ user_id: network.user_id }) as Account);
  mock.method(operationsApi, 'listEnrollmentsPage', async (_id: string, _token: string, { status = '' }) => ({
    data: status === 'active' ? listed() : [],
  }));
  mock.method(operationsApi, 'bulkAdjustEnrollmentValidity', async () => {
    const { isMade, failure, isLast = false } = fates[network.sent]!;
    network.sent += 1;
    network.isDown = isLast;
    if (isMade) [0, 1].forEach((index) => move(index, 7));
    if (failure) throw failure;
    return all.slice(0, 2);
  });
  const target: Target = { academyId, scope: 'academy' };
  return {
    network,
    move,
    confirm: (shown = listed()) => moveValidity(target, { days_delta: 7, reason: 'Rain' }, shown, 'token'),
    open: (scope: Target['scope'] = 'academy') => prepareAdjustment({ academyId, scope, id: 'any' }, 'token'),
    hasMoved: (days: number, requests: number) =>
      assert.deepEqual([all[0]!.end_date, network.sent], [addDays(FIRST, days), requests]),
  };
}

test('a change is made once: whether an answer gets lost, or the change itself', async () => {
  const made = academyWhere('made', { isMade: true, failure: noAnswer }, { isMade: true });
  assert.deepEqual(await made.confirm(), done);
  made.hasMoved(7, 1);
  // The next one is meant.
  await made.confirm();
  made.hasMoved(14, 2);

  for (const status of [0, 409, 503]) {
    const failure = new ApiError('Not today.', status);
    const lost = academyWhere(`lost ${status}`, { failure }, { isMade: true });
    await assert.rejects(lost.confirm(), /Not today/);
    assert.deepEqual(await lost.confirm(), done);
    lost.hasMoved(7, 2);
  }
});

test('who has heard nothing of a change hears of it before any other one at that academy', async () => {
  const { network, confirm, open, hasMoved } = academyWhere('left', {
    isMade: true,
    failure: noAnswer,
    isLast: true,
  });
  await assert.rejects(confirm(), /Nobody answers. The change may have been made/);
  await assert.rejects(open('plan'), noAnswer);
  network.isDown = false;

  network.user_id = 'colleague';
  assert.equal((await open()).last, undefined);
  network.user_id = 'owner';
  const { last } = await open('plan');
  assert.deepEqual(last?.outcome, done);
  await assert.rejects(confirm(), /your last change/);
  await forgetAttempt(last.attempt);
  assert.equal((await open()).enrollments?.length, 3);
  hasMoved(7, 1);
});

test('a slow server may still make a change that was looked for in vain', async () => {
  const { confirm, open, move } = academyWhere('slow', { failure: noAnswer });
  await assert.rejects(confirm(), /Nobody answers. The change may have been made/);
  assert.equal((await open()).last, undefined);
  [0, 1].forEach((index) => move(index, 7));
  assert.deepEqual((await open()).last?.outcome, done);
});

test('a colleague’s change is not taken for one’s own, nor made once more unasked', async () => {
  const { network, confirm, open, move, hasMoved } = academyWhere(
    'shared',
    { failure: new ApiError('Busy.', 503) },
    { isMade: true, failure: noAnswer, isLast: true },
  );
  await assert.rejects(confirm(), /Busy/);
  move(1, 7);
  const { last } = await open();
  const lines = ['Extended: Runner 1.', 'Unchanged: Runner 0.'];
  assert.deepEqual(last?.doubt?.split('\n').slice(1), lines);
  await forgetAttempt(last.attempt);

  const { enrollments } = await open();
  move(0, 3);
  await assert.rejects(confirm(enrollments), /meanwhile: Runner 0\. /);
  hasMoved(3, 1);

  await assert.rejects(confirm(), /may have been made/);
  network.isDown = false;
  // On a screen further down that still tells of the first one.
  await forgetAttempt(last.attempt);
  assert.deepEqual((await open()).last?.outcome, done);
});
