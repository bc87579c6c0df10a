import assert from 'node:assert/strict';
import { test } from 'node:test';

import {
  type Changes,
  isTime,
  lookOf,
  type PastRow,
  pendingChanges,
  togglePlayer,
  typedTime,
  withChanges,
} from './pastAttendanceRules';

const row = (changes: Partial<PastRow> = {}): PastRow => ({
  id: 'e',
  enrollment_id: 'e',
  player_id: 'p',
  player_name: 'Zoya',
  player_profile_image_url: null,
  plan_name: 'Evening 12',
  attendance_status: null,
  can_change: true,
  ineligibility_reason: null,
  pending_correction_id: null,
  ...changes,
});
const present = { attendance_status: 'present' } as const;

test('a row says how its mark stands and what is to become of it', () => {
  const cases: [Partial<PastRow>, Changes[string] | undefined, string, boolean, word?: string][] = [
    [{}, undefined, 'Not marked', false, 'MARK'],
    [{ can_change: false }, undefined, 'Not marked', false],
    [{}, 'mark_present', 'Will be marked present', true],
    [present, undefined, 'Present', true],
    [present, 'remove_present', 'Will be removed', false],
    [{ ineligibility_reason: 'No sessions left.' }, undefined, 'No sessions left.', false, 'MARK'],
    [{ ...present, can_change: false, ineligibility_reason: 'Too old.' }, undefined, 'Present', true],
    [{ ...present, pending_correction_id: 'c' }, undefined, 'Player correction pending', true],
  ];
  for (const [changes, action, status, isTicked, word] of cases) {
    const look = lookOf(row(changes), action);
    assert.deepEqual([look.status, look.isTicked, look.word], [status, isTicked, word]);
  }
});

test('a second press takes a change back, and a locked row takes none', () => {
  assert.deepEqual(togglePlayer({}, row()), { e: 'mark_present' });
  assert.deepEqual(togglePlayer({}, row(present)), { e: 'remove_present' });
  assert.deepEqual(togglePlayer({ e: 'mark_present' }, row()), {});
  assert.deepEqual(togglePlayer({}, row({ can_change: false })), {});
  assert.deepEqual(togglePlayer({}, row({ pending_correction_id: 'c' })), {});
});

test('a player is marked with one plan, and the others say with which', () => {
  const plans = [row(), row({ id: 'second', plan_name: 'Morning 8' }), row({ id: 'else', player_id: 'q' })];
  const looks = (changes: Changes) => withChanges(plans, changes).map((one) => lookOf(one, one.action));
  assert.deepEqual(
    looks({ e: 'mark_present' }).map(({ status }) => status),
    ['Will be marked present', 'Will be marked with the plan “Evening 12”', 'Not marked'],
  );
  assert.deepEqual(
    looks({ e: 'mark_present' }).map(({ isDisabled }) => isDisabled ?? false),
    [false, true, false],
  );
  assert.ok(looks({}).every(({ isDisabled }) => !isDisabled));
});

test('what a newer list shows as done is pending no more', () => {
  const changes: Changes = { e: 'mark_present', elsewhere: 'remove_present' };
  const ids = (rows: PastRow[]) => Object.keys(pendingChanges(changes, rows));
  assert.deepEqual(ids([row()]), ['e', 'elsewhere']);
  assert.deepEqual(ids([row(present)]), ['elsewhere']);
  assert.deepEqual(ids([row({ can_change: false })]), ['elsewhere']);
});

test('times are typed with two digits each', () => {
  for (const text of ['07:30', '23:59', '00:00']) assert.ok(isTime(text), text);
  for (const text of ['7:30', '24:00', '07:60', '07:30:00', '']) assert.ok(!isTime(text), text);
  assert.deepEqual(['6:30', '07:00:00', '', undefined].map(typedTime), ['06:30', '07:00', '', '']);
});
