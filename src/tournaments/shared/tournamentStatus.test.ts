import assert from 'node:assert/strict';
import { test } from 'node:test';

import { getPlayerTournamentDisplayStatus } from './tournamentStatus';

const tournament = {
  status: 'published',
  start_date: '2026-03-05',
  end_date: '2026-03-07',
  capacity: 16,
  active_entry_count: 3,
  registration_opens_at: '2026-02-01',
  registration_closes_at: '2026-03-01',
} as const;

const atNoon = (day: string) => new Date(`${day}T12:00`);

test('the first thing that keeps a player out says how a tournament stands', () => {
  for (const [day, changes, expected] of [
    ['2026-02-10', {}, 'registration_open'],
    ['2026-02-10', { registration_opens_at: null, registration_closes_at: 'soon' }, 'registration_open'],
    ['2026-01-20', {}, 'registration_upcoming'],
    ['2026-03-02', {}, 'registration_closed'],
    ['2026-03-04', { registration_closes_at: null }, 'registration_open'],
    ['2026-01-20', { status: 'closed' }, 'registration_closed'],
    ['2026-01-20', { status: 'closed', active_entry_count: 16 }, 'full'],
    ['2026-02-10', { capacity: 0, active_entry_count: 0 }, 'full'],
    ['2026-02-10', { capacity: null, active_entry_count: 900 }, 'registration_open'],
    ['2026-03-05', { active_entry_count: 16 }, 'in_progress'],
    ['2026-03-07', { status: 'closed' }, 'in_progress'],
    ['2026-03-08', {}, 'completed'],
    ['2026-03-08', { status: 'draft' }, 'draft'],
    ['2026-03-05', { status: 'cancelled' }, 'cancelled'],
    ['2026-02-10', { status: 'completed' }, 'completed'],
  ] as const) {
    const { id } = getPlayerTournamentDisplayStatus({ ...tournament, ...changes }, atNoon(day));
    assert.equal(id, expected, `${day} ${JSON.stringify(changes)}`);
  }
});

test('registration is open at its first and at its last moment, and a day begins at 00:00 UTC', () => {
  const status = (instant: string) => getPlayerTournamentDisplayStatus(tournament, new Date(instant)).label;
  assert.equal(status('2026-01-31T23:59:59.999Z'), 'Registration Upcoming');
  assert.equal(status('2026-02-01T00:00:00.000Z'), 'Registration Open');
  assert.equal(status('2026-03-01T00:00:00.000Z'), 'Registration Open');
  assert.equal(status('2026-03-01T00:00:00.001Z'), 'Registration Closed');
});
