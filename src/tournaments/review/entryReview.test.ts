import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type PlayerProfile } from '@/core/api/records/player';
import { type Tournament, type TournamentEntry, type TournamentRegistration } from '@/core/api/records/tournament';

import {
  type EntryReview,
  getEntryDetails,
  getFeeBreakdown,
  getObstacle,
  getRoster,
  getTeamObstacle,
} from './entryReview';

const now = new Date();
const singles = { min_players_per_entry: 1, max_players_per_entry: 1 } as Tournament;
const teams = { min_players_per_entry: 2, max_players_per_entry: 4, min_squad_size: 3 } as Tournament;
const profiles = [{ id: 'zara', full_name: 'Zara' }] as PlayerProfile[];
const review = (tournament: Tournament, more: Partial<EntryReview> = {}) =>
  ({ tournament, profiles, ...more }) as EntryReview;

const team = (...statuses: string[]) =>
  ({
    captain_player_id: 'zara',
    participants: statuses.map((status, index) => ({
      player_id: index === 0 ? 'zara' : `mate ${index}`,
      player_name: `Player ${index}`,
      role: index === 0 ? 'captain' : 'player',
      status,
    })),
  }) as TournamentEntry;

test('the roster is who has accepted, else who was chosen; alone, it is the one who registers', () => {
  const names = (...args: Parameters<typeof getRoster>) => getRoster(...args).map(({ player_name }) => player_name);
  const entry = team('accepted', 'pending', 'accepted', 'declined');
  assert.deepEqual(names(review(teams, { entry }), { playerIds: ['x'] }), ['Player 0', 'Player 2']);
  const playerIds = ['zara', 'omar', 'asha'];
  assert.deepEqual(names(review(teams), { playerIds }), ['Zara', 'Player 2', 'Player 3']);
  assert.deepEqual(names(review(singles), { playerIds, playerName: 'Somebody' }), ['Zara']);
  assert.deepEqual(names(review(singles), { playerId: 'omar', playerName: 'Omar' }), ['Omar']);
  const registration = { player_id: 'zara' } as TournamentRegistration;
  assert.deepEqual(names(review(singles, { registration }), {}), ['Zara']);
  assert.deepEqual(names(review(singles), {}), []);
});

test('a team is paid for by its captain, when all have accepted and they are enough', () => {
  assert.match(getTeamObstacle(teams, undefined)!, /incomplete/);
  assert.match(getTeamObstacle(teams, team('accepted', 'accepted', 'accepted', 'pending'))!, /must accept/);
  assert.match(getTeamObstacle(teams, team('accepted', 'accepted', 'declined'))!, /changed/);
  const entry = team('accepted', 'accepted', 'cancelled', 'accepted');
  assert.equal(getObstacle(review(teams, { entry }), {}, now), undefined);
  assert.match(getObstacle(review(teams, { entry, profiles: [] }), {}, now)!, /captain/);
  assert.equal(getObstacle(review(singles), {}, now), undefined);
  const registration_fields = [{ name: 'shirt', label: 'Shirt', type: 'text', required: true } as const];
  const asking = review({ ...singles, eligibility_rules_json: { registration_fields } });
  assert.match(getObstacle(asking, {}, now)!, /^Complete the required entry details/);
  assert.equal(getObstacle(asking, { answers: { shirt: 'Blue' } }, now), undefined);
});

test('nobody is told to give up a place that nobody else gets', () => {
  const registration = { player_id: 'zara' } as TournamentRegistration;
  const told = (status: Tournament['status']) =>
    getObstacle(review({ ...singles, status }, { registration }), { playerId: 'omar' }, now);
  assert.match(told('published')!, /^Zara is registered already. Cancel that/);
  assert.equal(told('closed'), 'Zara is registered already. Registration is closed for this tournament.');
});

test('answers and amounts are written as a person would', () => {
  const answers = { weight_class: 'Under 60 kg', has_insurance: true, days: ['Sat', 'Sun'], shirts: 3, odd: null };
  assert.deepEqual(
    getEntryDetails(answers).map(({ label, value }) => `${label}: ${value}`),
    ['Weight Class: Under 60 kg', 'Has Insurance: Confirmed', 'Days: Sat, Sun', 'Shirts: 3', 'Odd: -'],
  );
  const total = (price_minor: number, currency_code?: string) => getFeeBreakdown({ price_minor, currency_code }).total;
  assert.deepEqual([total(15_000_000), total(0), total(2500, 'USD')], ['₹1,50,000.00', '₹0.00', '$25.00']);
});
