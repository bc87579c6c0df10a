import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type Batch } from '@/core/api/records/batch';
import { type Enrollment } from '@/core/api/records/enrollment';
import { futureIso, todayIso } from '@/core/calendar';

import { assignmentOf, enrollmentToPlayer, isEligibleForBatchAssignment, rosterRows } from './rosterPlayers';

const batch = { id: 'a', name: 'Spin', sport_type: 'Table Tennis' } as Batch;

const enrollmentOf = (player_name: string, details: Partial<Enrollment> = {}) =>
  ({
    id: player_name,
    player_name,
    plan_name: 'Rally 8',
    sport_type: 'table-tennis',
    status: 'active',
    remaining_sessions: 1,
    end_date: todayIso(),
    assigned_batch_id: null,
    assigned_batch_name: null,
    ...details,
  }) as Enrollment;

test('only a plan of its sport that still runs lets a player join a batch', () => {
  const cases: [Partial<Enrollment>, boolean][] = [
    [{}, true],
    [{ end_date: null }, true],
    [{ end_date: futureIso(-1) }, false],
    [{ remaining_sessions: 0 }, false],
    [{ status: 'expired' }, false],
    [{ sport_type: 'tennis' }, false],
  ];
  for (const [details, expected] of cases) {
    const isEligible = isEligibleForBatchAssignment(enrollmentOf('Asha', details), batch, todayIso());
    assert.equal(isEligible, expected, JSON.stringify(details));
  }
  const anySport = { sport_type: null };
  assert.ok(isEligibleForBatchAssignment(enrollmentOf('Asha', { sport_type: 'tennis' }), anySport, todayIso()));
});

test('each tab shows its players by name, and where they will train', () => {
  const here = { assigned_batch_id: 'a', assigned_batch_name: 'Spin' };
  const elsewhere = { assigned_batch_id: 'b', assigned_batch_name: 'Serve' };
  const [kept, removed] = [enrollmentOf('Kiran', here), enrollmentOf('Farah', { ...here, remaining_sessions: 0 })];
  const [moved, added] = [enrollmentOf('Zoya', elsewhere), enrollmentOf('Bela')];
  const view = {
    batch,
    today: todayIso(),
    savedIds: ['Kiran', 'Farah'],
    selectedIds: ['Kiran', 'Zoya', 'Bela'],
    known: [kept, removed, moved, added].map(enrollmentToPlayer),
    // They arrive without the one that was added from another page.
    enrollments: [
      enrollmentOf('Omar', elsewhere),
      enrollmentOf('Lata'),
      moved,
      enrollmentOf('Old', { status: 'expired' }),
    ],
  };
  const shown = (tab: 'browse' | 'added', search = '') =>
    rosterRows({ ...view, tab, search }).map((row) => `${row.playerName}: ${assignmentOf(row, 'a').label}`);
  assert.deepEqual(shown('added'), ['Farah: Will be removed from this batch', 'Kiran: Currently in this batch']);
  assert.deepEqual(shown('browse'), [
    'Bela: Will be added to this batch',
    'Lata: Not currently assigned',
    'Omar: Current batch: Serve',
    'Zoya: Will move from Serve',
  ]);
  assert.deepEqual(shown('browse', ' ZOY'), ['Zoya: Will move from Serve']);
});
