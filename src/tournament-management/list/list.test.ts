import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type ManageableTournament, type TournamentCatalog } from '@/core/api/records/tournament';

import { buildCancellationImpactText, lifecycleStepOf } from './lifecycleSteps';
import { getTournamentDraftSetupIssue, getTournamentUiStatus } from './managementStatus';
import { countTournaments, isFound, sportFilters, type StatusFilter } from './tournamentList';

const tournament = {
  name: 'Night Cup',
  venue: 'Baner Turf',
  sport_type: 'table_tennis',
  tournament_type: 'five_a_side',
  status: 'published',
  cover_image_url: '/cover.jpg',
  capacity: 2,
  start_date: '2026-03-05',
  end_date: '2026-03-06',
  registration_opens_at: '2026-02-01',
  registration_closes_at: '2026-03-01',
  venue_details_json: { full_address: '14 Sus Road', phone: '0 90000-00006' },
  active_entry_count: 0,
  captured_payment_count: 0,
  pending_payment_count: 0,
  refundable_amount_minor: 0,
} as ManageableTournament;

const having = (changes: Partial<ManageableTournament>) => ({ ...tournament, ...changes });

const now = new Date('2026-03-06T00:00:01Z');

test('a tournament is open until its deadline, or until its last day begins', () => {
  for (const [changes, expected] of [
    [{}, 'Registration Closed'],
    [{ registration_closes_at: '2026-03-07' }, 'Registration Open'],
    [{ registration_closes_at: null }, 'Registration Closed'],
    [{ registration_closes_at: '' }, 'Registration Open'],
    [{ status: 'closed', registration_closes_at: '2026-03-07' }, 'Registration Closed'],
    [{ status: 'cancelled' }, 'Cancelled'],
    [{ status: 'draft' }, 'Draft'],
  ] as const) {
    assert.equal(getTournamentUiStatus(having(changes), now).label, expected, JSON.stringify(changes));
  }
});

test('a draft says what it lacks first', () => {
  const venue_details_json = tournament.venue_details_json;
  const draft = having({
    status: 'draft',
    registration_closes_at: '2026-03-07T12:00:00Z',
    start_date: '2026-03-08',
    end_date: '2026-03-08',
  });
  for (const [changes, expected] of [
    [{}, undefined],
    [{ registration_closes_at: now.toISOString() }, 'Deadline has passed'],
    [{ start_date: '2026-03-06' }, 'Deadline has passed'],
    [{ start_date: '2026-03-07' }, undefined],
    [{ registration_closes_at: '2026-03-09T12:00:00Z' }, 'Dates out of order'],
    [{ cover_image_url: null, capacity: 1 }, 'Cover image needed'],
    [{ venue: ' ' }, 'Venue details needed'],
    [{ venue_details_json: null }, 'Venue details needed'],
    [{ capacity: 1 }, 'Registration setup needed'],
    [{ registration_opens_at: null }, 'Registration setup needed'],
    [{ venue_details_json: { ...venue_details_json, phone: '12345' } }, 'Organizer contact needed'],
  ] as const) {
    assert.equal(getTournamentDraftSetupIssue({ ...draft, ...changes }, now)?.label, expected, JSON.stringify(changes));
  }
});

test('what nobody has entered is taken back, and anything else called off', () => {
  for (const [changes, expected] of [
    [{ status: 'draft' }, 'DELETE'],
    [{}, 'UNPUBLISH'],
    [{ pending_payment_count: 1 }, 'CANCEL'],
    [{ captured_payment_count: undefined }, 'CANCEL'],
    [{ status: 'closed' }, 'CANCEL'],
    [{ status: 'completed' }, undefined],
    [{ status: 'cancelled' }, undefined],
  ] as [Partial<ManageableTournament>, string | undefined][]) {
    assert.equal(lifecycleStepOf(having(changes))?.label, expected, JSON.stringify(changes));
  }
  const impact = { active_entry_count: 3, pending_payment_count: 1, refundable_amount_minor: 15_000_000 };
  assert.equal(
    buildCancellationImpactText(having(impact)),
    'This will cancel 3 active entries. 1 pending payment will be voided. ₹1,50,000 will be refunded. Players will be notified with your reason.',
  );
});

test('the list counts all, and finds by status, sport and words', () => {
  const far = { registration_closes_at: '2026-03-07' };
  const all = [
    having({ name: 'Open', ...far }),
    having({ name: 'Past' }),
    having({ name: 'Off', status: 'cancelled' }),
    having({ name: 'Idea', status: 'draft', sport_type: 'padel' }),
    having({ name: 'Done', status: 'completed' }),
  ];
  assert.deepEqual(
    countTournaments(all, now).map(({ label, value }) => `${label} ${value}`),
    ['Total 5', 'Drafts 1', 'Published 2', 'Open 1', 'Closed 2', 'Completed 1'],
  );
  const found = (status: StatusFilter, search = '', sport?: string) =>
    all
      .filter((one) => isFound(one, { status, search, sport }, now))
      .map(({ name }) => name)
      .join();
  assert.equal(found('all', ' Table TENNIS'), 'Open,Past,Off,Done');
  assert.equal(found('all', 'five a side', 'padel'), 'Idea');
  assert.equal(found('published'), 'Open,Past');
  assert.equal(found('registration_closed'), 'Past,Off');
});

test('the sports are those of the academy, as the catalogue calls them', () => {
  const catalog = {
    sports: ['padel', 'table_tennis', 'football'].map((id) => ({ id, name: `The ${id}`, tournament_types: [] })),
  } satisfies TournamentCatalog;
  const values = (...asked: Parameters<typeof sportFilters>) =>
    sportFilters(...asked)
      .slice(1)
      .map(({ value }) => value)
      .join();
  assert.equal(values(catalog, ['football', 'table-tennis'], undefined), 'table_tennis,football');
  assert.equal(values(catalog, ['tennis'], 'football'), 'football');
  assert.equal(values(catalog, ['tennis'], undefined), 'padel');
  assert.equal(values(undefined, ['table-tennis', 'tennis'], undefined), 'tennis,table_tennis');
});
