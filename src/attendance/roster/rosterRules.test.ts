import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type TrainingSession } from '@/core/api/records/attendance';
import { addDays, todayIso } from '@/core/calendar';

import { collapsePlayerEnrollments, formatSessionContext, type RosterRow } from './rosterRules';

const row = (id: string, changes: Partial<RosterRow> = {}) =>
  ({
    id,
    player_id: id,
    player_name: id,
    sport_type: 'table-tennis',
    enrollment_status: 'active',
    remaining_sessions: 1,
    end_date: todayIso(),
    attendance_record_id: null,
    ...changes,
  }) as RosterRow;

test('the list holds who can be marked and who is, each player once', () => {
  const usedUp = { enrollment_status: 'completed', remaining_sessions: 0 } as const;
  const cases: [string, RosterRow[], string | undefined, string[]][] = [
    ['by name', [row('Zoya'), row('anvi'), row('Émile')], undefined, ['anvi', 'Émile', 'Zoya']],
    ['a plan that ended', [row('a', { end_date: addDays(todayIso(), -1) })], undefined, []],
    ['a plan without sessions', [row('a', usedUp)], undefined, []],
    ['a mark that took the last one', [row('a', { ...usedUp, attendance_record_id: 'm' })], undefined, ['a']],
    ['the first of two plans', [row('1', { player_id: 'p' }), row('2', { player_id: 'p' })], undefined, ['1']],
    [
      'the marked one of two plans',
      [row('1', { player_id: 'p' }), row('2', { player_id: 'p', attendance_record_id: 'm' })],
      undefined,
      ['2'],
    ],
    ['another spelling of the sport', [row('a')], 'Table Tennis', ['a']],
    ['another sport', [row('a'), row('b', { attendance_record_id: 'm' })], 'Tennis', ['b']],
    ['a batch for every sport', [row('a')], 'General', ['a']],
    ['a batch without a sport', [row('a')], '', ['a']],
  ];
  for (const [name, rows, sport, expected] of cases) {
    const ids = collapsePlayerEnrollments(rows, todayIso(), sport).map(({ id }) => id);
    assert.deepEqual(ids, expected, name);
  }
});

test('a session is named by its day and time, however the backend writes that', () => {
  const session = { session_date: '2026-12-18', starts_at: '6:30', ends_at: '07:45:00' } as TrainingSession;
  assert.equal(formatSessionContext(session, '2026-12-19'), 'Friday, 18 Dec • 6:30 - 07:45');
  assert.equal(formatSessionContext({ ...session, ends_at: null }, '2026-12-19'), 'Friday, 18 Dec • 6:30');
  assert.equal(formatSessionContext({ ...session, starts_at: null }, '2026-12-19'), 'Friday, 18 Dec');
  assert.equal(
    formatSessionContext(undefined, '2026-12-19', 'Mon • 17:00 - 18:15'),
    'Saturday, 19 Dec • 17:00 - 18:15',
  );
});
