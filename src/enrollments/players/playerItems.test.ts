import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type Enrollment } from '@/core/api/records/enrollment';

import { buildPlayerItems, findPlayers, isEnrollmentExpiring, statusBadge } from './playerItems';

const enrollment = (changes: Partial<Enrollment> = {}) =>
  ({
    id: 'a',
    player_id: 'asha',
    player_name: 'Asha',
    player_is_minor: false,
    status: 'active',
    remaining_sessions: 5,
    end_date: null,
    ...changes,
  }) as Enrollment;

test('a player stands once in the list, by the plan in force that ends last', () => {
  const items = buildPlayerItems([
    enrollment({ id: 'zoya', player_id: 'zoya', player_name: 'Zoya', status: 'pending_payment' }),
    enrollment({ id: 'undated' }),
    enrollment({ id: 'over', status: 'completed', end_date: '2026-12-01' }),
    enrollment({ id: 'dated', end_date: '2026-03-05' }),
    enrollment({ id: 'later', end_date: '2026-03-09' }),
    enrollment({ id: 'new', player_id: 'amit', player_name: 'Amit', player_is_minor: true, status: 'expired' }),
    enrollment({
      id: 'cancelled',
      player_id: 'amit',
      player_name: 'Amit',
      status: 'cancelled',
      end_date: '2027-01-01',
    }),
  ]);
  assert.deepEqual(
    items.map(({ name, primaryEnrollment }) => [name, primaryEnrollment.id]),
    [
      ['Amit', 'new'],
      ['Asha', 'later'],
    ],
  );
  const found = (search: string, type: 'all' | 'adult' | 'minor') =>
    findPlayers(items, { search, type }).map(({ name }) => name);
  assert.deepEqual(
    [found(' a', 'all'), found('', 'minor'), found('', 'adult')],
    [['Amit', 'Asha'], ['Amit'], ['Asha']],
  );
});

test('a plan expires soon within seven days of the calendar, or with two sessions left', () => {
  const today = '2026-03-25';
  const cases: [Partial<Enrollment>, boolean][] = [
    [{ end_date: '2026-03-24' }, false],
    [{ end_date: '2026-03-25' }, true],
    // The clocks change in between.
    [{ end_date: '2026-04-01' }, true],
    [{ end_date: '2026-04-02' }, false],
    [{ end_date: null }, false],
    [{ remaining_sessions: 2 }, true],
    [{ remaining_sessions: 2, status: 'expired' }, false],
  ];
  for (const [changes, expected] of cases) {
    assert.equal(isEnrollmentExpiring(enrollment(changes), today), expected, JSON.stringify(changes));
  }
  assert.deepEqual(statusBadge(enrollment({ end_date: today }), today), { label: 'Expiring soon', tone: 'neutral' });
  assert.equal(statusBadge(enrollment({ remaining_sessions: 1 }), today).tone, 'warning');
  assert.equal(statusBadge(enrollment({ status: 'expired' }), today).label, 'expired');
});
