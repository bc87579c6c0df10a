import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type Enrollment } from '@/core/api/records/enrollment';

import { complaintAbout, emptyForm, oneDayLess, oneDayMore, outcomeText, type Target } from './adjustment';

test('the form says what is wrong, the days first', () => {
  const enrollment = { status: 'active', remaining_sessions: 1 } as Enrollment;
  const complaint = (days: string, note: string, changes: Partial<Enrollment> = {}, scope: Target['scope'] = 'plan') =>
    complaintAbout({ ...emptyForm, days, note }, [{ ...enrollment, ...changes }], { academyId: '', scope });
  const wrongDays = 'Enter a whole number of days between 1 and 365.';
  assert.deepEqual(
    ['', '0', '366'].map((days) => complaint(days, '')),
    [wrongDays, wrongDays, wrongDays],
  );
  assert.equal(complaint('365', ' no '), 'Add a short reason for the audit log.');
  assert.equal(complaint('1', 'Rain'), undefined);
  const alone = (changes: Partial<Enrollment>) => complaint('1', 'Rain', changes, 'enrollment');
  assert.equal(alone({ status: 'expired' }), undefined);
  for (const changes of [{ status: 'completed' }, { remaining_sessions: 0 }] as const) {
    assert.equal(alone(changes), 'There are no eligible enrollments to update.');
  }
});

test('a step stays between one day and a year', () => {
  assert.deepEqual(['', '0', '1', '365', '500'].map(oneDayMore), ['1', '1', '2', '365', '365']);
  assert.deepEqual(['', '0', '1', '365', '500'].map(oneDayLess), ['1', '1', '1', '364', '499']);
});

test('the outcome is told in a sentence', () => {
  assert.equal(outcomeText({ count: 1, days: -1 }), '1 enrollment was reduced by 1 day.');
  assert.equal(outcomeText({ count: 0, days: 5 }), '0 enrollments were extended by 5 days.');
});
