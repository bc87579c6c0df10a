import assert from 'node:assert/strict';
import { mock, test } from 'node:test';

import { ApiError } from '@/core/api/client';
import { operationsApi } from '@/core/api/operationsApi';
import { type Enrollment } from '@/core/api/records/enrollment';
import { addDays } from '@/core/calendar';

import { type Target } from './adjustment';
import { moveValidity, prepareAdjustment } from './moveValidity';

const noAnswer = new ApiError('Nobody answers.', 0);
const week = { days_delta: 7, reason: 'Rain' };

/** An academy with two active plans, one of them without an end, whose backend answers each change in its own way. */
function academyWhere(answers: ((move: () => void) => void)[], academyId: string) {
  const enrollments = ['2026-03-05', null].map((end_date, index) => ({ id: `${index}`, end_date }) as Enrollment);
  let sent = 0;
  mock.method(operationsApi, 'listEnrollmentsPage', async (_id: string, _token: string, { status = '' }) => ({
    data: status === 'active' ? enrollments.map((one) => ({ ...one })) : [],
  }));
  mock.method(operationsApi, 'bulkAdjustEnrollmentValidity', async () => {
    const answer = answers[sent]!;
    sent += 1;
    answer(() => {
      for (const one of enrollments) if (one.end_date) one.end_date = addDays(one.end_date, 7);
    });
    return [enrollments[0]];
  });
  const target: Target = { academyId, scope: 'academy' };
  const before = enrollments.map((one) => ({ ...one }));
  return {
    confirm: () => moveValidity(target, week, before, 'token'),
    open: () => prepareAdjustment(target, 'token'),
    hasMoved: (days: number, requests: number) => {
      assert.deepEqual([enrollments[0]?.end_date, sent], [addDays('2026-03-05', days), requests]);
    },
    enrollments,
  };
}

const moves = (move: () => void) => move();
const movesSilently = (move: () => void) => {
  move();
  throw noAnswer;
};
const isLost = () => {
  throw noAnswer;
};
const done = { count: 1, days: 7 };

test('a change whose answer got lost is never made twice, and one that never arrived is made once', async () => {
  const made = academyWhere([movesSilently, moves], 'made');
  await assert.rejects(made.confirm, noAnswer);
  assert.deepEqual(await made.confirm(), done);
  made.hasMoved(7, 1);
  // The next one is meant.
  await made.confirm();
  made.hasMoved(14, 2);

  const lost = academyWhere([isLost, moves], 'lost');
  await assert.rejects(lost.confirm, noAnswer);
  assert.deepEqual(await lost.confirm(), done);
  lost.hasMoved(7, 2);
});

test('who leaves before the answer is lost learns of the change when the screen opens again', async () => {
  const { confirm, open, hasMoved } = academyWhere([movesSilently], 'left');
  const first = confirm();
  const opened = open();
  await assert.rejects(first, noAnswer);
  assert.deepEqual((await opened).outcome, done);
  hasMoved(7, 1);
  const { outcome, enrollments } = await open();
  assert.deepEqual([outcome, enrollments.length], [undefined, 2]);
});

test('nothing is sent again while the dates tell something else', async () => {
  const { confirm, enrollments, hasMoved } = academyWhere([isLost, moves], 'moved by others');
  await assert.rejects(confirm, noAnswer);
  enrollments[0]!.end_date = addDays('2026-03-05', 3);
  await assert.rejects(confirm, /Look at a player/);
  hasMoved(3, 1);
});

test('a refused change can be sent again at once', async () => {
  const refusal = new ApiError('Not today.', 409);
  const { confirm, hasMoved } = academyWhere(
    [
      () => {
        throw refusal;
      },
      moves,
    ],
    'refused',
  );
  await assert.rejects(confirm, refusal);
  assert.deepEqual(await confirm(), done);
  hasMoved(7, 2);
});
