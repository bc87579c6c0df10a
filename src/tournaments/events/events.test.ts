import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type MyTournamentItem, type Tournament } from '@/core/api/records/tournament';

import { getTournamentTiming } from './cardTexts';
import { eventsIn, getSportRouteParam, sportChips } from './eventList';

const tournament = (id: string, details: Partial<Tournament> = {}) =>
  ({
    id,
    name: `The ${id}`,
    venue: 'Dadar Nets',
    sport_type: 'table_tennis',
    tournament_type: 'singles',
    ...details,
  }) as Tournament;

test('the best known sports come first, and without a catalogue there are three', () => {
  const labels = (...ids: string[]) =>
    sportChips({ sports: ids.map((id) => ({ id, name: id, tournament_types: [] })) }).map(({ label }) => label);
  assert.deepEqual(labels('badminton', 'swimming', 'tennis', 'boxing'), [
    'All Sports',
    'tennis',
    'badminton',
    'swimming',
    'boxing',
  ]);
  assert.deepEqual(labels(), ['All Sports', 'Tennis', 'Padel', 'Squash']);
  assert.deepEqual([' Table-Tennis', '  '].map(getSportRouteParam), ['table_tennis', undefined]);
});

test('both tabs say how the player takes part, and follow the sport and the search', () => {
  const open = tournament('City Open');
  const other = tournament('Relay', { sport_type: 'athletics' });
  const mine: MyTournamentItem[] = [
    { tournament: other, participation_state: 'in_progress' },
    { tournament: open, participation_state: 'in_progress' },
    { tournament: open, participation_state: 'registered' },
  ];
  const found = (tab: 'discover' | 'my_events', search = '', sport?: string) =>
    eventsIn({ tournaments: [open, tournament('Cup'), other], mine }, tab, { search, sport }).map((event) => [
      event.tournament.id,
      event.participation,
    ]);
  assert.deepEqual(found('my_events'), [
    ['Relay', 'in_progress'],
    ['City Open', 'registered'],
  ]);
  assert.deepEqual(found('discover', ' OPEN '), [['City Open', 'registered']]);
  assert.deepEqual(found('discover', 'dadar nets table_', 'table_tennis').length, 2);
  assert.deepEqual(found('my_events', 'singles', 'tennis'), []);
});

test('a deadline warns in its last three days', () => {
  const now = new Date('2026-03-01T12:00:00Z');
  const timing = (registration_closes_at: string | null, id: 'registration_open' | 'registration_closed') => {
    const { label, color } = getTournamentTiming(tournament('Cup', { registration_closes_at }), { id }, now);
    return `${color}: ${label.replace(/\w+ \d+, \d+:\d+ .M/, 'TIME')}`;
  };
  for (const [closesAt, expected] of [
    [null, 'textSoft: Registration deadline: To be announced'],
    ['2026-03-01T12:00:00Z', 'danger: Registration closed TIME'],
    ['2026-03-02', 'warning: Closes today, TIME'],
    ['2026-03-03T13:00:00Z', 'warning: Closes in 3 days'],
    ['2026-03-04T20:00:00Z', 'textSoft: Register by TIME'],
    ['soon', 'textSoft: Register by soon'],
  ] as const) {
    assert.equal(timing(closesAt, 'registration_open'), expected);
  }
  assert.equal(timing('2026-03-09', 'registration_closed'), 'warning: Registration closed TIME');
  assert.equal(timing(null, 'registration_closed'), 'warning: Registration is closed');
});
