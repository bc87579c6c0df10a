/*
 * Checks the rules of managedEntries with small made-up records: the wording of status and
 * payment, the order and counts of entries, and the display status over time. The records are cast
 * to the full types and carry only the fields that the tested functions read. The current time is
 * passed in, so no test depends on the day it runs.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type ManageableTournament, type ManagedEntry } from '@/core/api/records/tournament';

import {
  getEntryStats,
  getEntryStatus,
  getEntryStatusLabel,
  getManagedParticipants,
  getTournamentDisplayStatus,
  groupEntries,
  paymentLabel,
} from './managedEntries';

/**
 * The status doubles as the id, which lets a test read the order of a group straight from its ids.
 * There is no participants field, so the names are what getManagedParticipants falls back to.
 */
const entry = (status?: string, payment_status?: string) =>
  ({ id: status, status, payment_status, participant_names: ['Asha', 'Ravi'] }) as ManagedEntry;

test('an entry says what it waits for, and its own screen tells the payment apart', () => {
  // The columns are status, payment, label in the list, label on the entry's own screen, and
  // payment label. Only the fourth row has two different status labels: the cash approval is still
  // unpaid. "REGISTERED" in capitals shows that case is ignored.
  for (const [status, payment, inList, alone, paid] of [
    ['REGISTERED', 'captured', 'Confirmed', 'Confirmed', 'Paid'],
    ['pending_team_confirmation', 'not_required', 'Team incomplete', 'Team incomplete', 'No fee'],
    ['pending_payment', 'pending', 'Payment due', 'Payment due', 'Pending'],
    ['pending_cash_approval', 'pending', 'Payment due', 'Pending Cash Approval', 'Pending'],
    ['pending_cash_approval', 'captured', 'Pending Cash Approval', 'Pending Cash Approval', 'Paid'],
    ['cancelled', 'refunded', 'Cancelled', 'Cancelled', 'Voided'],
    ['registered', 'partially_refunded', 'Confirmed', 'Confirmed', 'Partially Refunded'],
    [undefined, undefined, 'Pending', 'Pending', 'Unknown'],
  ] as const) {
    const one = entry(status, payment);
    assert.deepEqual(
      [getEntryStatusLabel(one).label, getEntryStatus(one).label, paymentLabel(one)],
      [inList, alone, paid],
      `${status} ${payment}`,
    );
  }
});

test('who waits stands before who is in, and the backend may count more than it lists', () => {
  const entries = ['registered', 'pending_payment', 'cancelled', 'pending_team_confirmation'].map((status) =>
    entry(status),
  );
  // The confirmed entry goes in first and has to come out last, while the two waiting ones keep
  // their order.
  const { current, cancelled } = groupEntries(entries);
  assert.deepEqual(
    [current, cancelled].map((group) => group.map(({ id }) => id).join()),
    ['pending_payment,pending_team_confirmation,registered', 'cancelled'],
  );
  // Of the three current entries one is registered. A backend count of 0 gives way to that 1, and
  // a count of 5 wins over it; the 2 pending come from the list in both cases.
  const stats = (active_entry_count: number) => getEntryStats({ active_entry_count } as ManageableTournament, current);
  assert.deepEqual(stats(0), { confirmed: 1, pending: 2 });
  assert.deepEqual(stats(5), { confirmed: 5, pending: 2 });
  assert.deepEqual(
    getManagedParticipants(entry('registered')).map(({ player_id }) => player_id),
    ['registered-0', 'registered-1'],
  );
});

test('without a deadline, registration ends with the first day of play', () => {
  // Times without a zone are read as local time, and so is the end of the first day that the code
  // builds, so these limits hold in whatever zone the test runs.
  const status = (now: string, changes: Partial<ManageableTournament> = {}) =>
    getTournamentDisplayStatus(
      {
        status: 'published',
        start_date: '2026-03-05',
        registration_opens_at: '2026-02-01',
        registration_closes_at: null,
        ...changes,
      } as ManageableTournament,
      new Date(now),
    ).label;
  assert.equal(status('2026-01-31T12:00'), 'Registration upcoming');
  // The last second of the first day equals the deadline and still counts as open; the next check,
  // one second later, is closed.
  assert.equal(status('2026-03-05T23:59:59'), 'Registration open');
  assert.equal(status('2026-03-06T00:00'), 'Registration closed');
  // "soon" is not null, so the start date is not used in its place. It parses to NaN, and no
  // comparison with NaN is true, so registration stays open.
  assert.equal(status('2026-03-06T00:00', { registration_closes_at: 'soon' }), 'Registration open');
  // The dates alone would make this open, but a fixed status is settled before any date is read.
  assert.equal(status('2026-02-10T00:00', { status: 'closed' }), 'Registration closed');
});
