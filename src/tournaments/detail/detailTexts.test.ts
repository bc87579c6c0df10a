import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type Tournament } from '@/core/api/records/tournament';

import {
  buildDetailCards,
  getDeadline,
  getEligibilityText,
  getEntryFee,
  getOrganizerContact,
  getRules,
} from './detailTexts';

const tournament = {
  sport_type: 'padel',
  tournament_type: 'doubles',
  format: 'group_stage_plus_knockout',
  age_category: ' ',
  gender_category: '',
  start_date: '2026-03-05',
  end_date: '2026-03-07',
  registration_closes_at: null,
  registration_fee_minor: 0,
  min_players_per_entry: 2,
  max_players_per_entry: 4,
  substitute_limit: 0,
  eligibility_rules_json: null,
  scoring_rules_json: null,
  venue_details_json: null,
} as Tournament;

test('what the organiser left open reads as what it means', () => {
  assert.deepEqual(
    buildDetailCards(tournament).map(({ value }) => value),
    ['Doubles', 'Group Stage Plus Knockout', 'Open', 'Open'],
  );
  assert.equal(getDeadline(tournament), 'Mar 5, 2026 - Mar 7, 2026');
  assert.equal(getEligibilityText(tournament), 'Requires 2-4 confirmed Kevrando player profiles per entry.');
  assert.match(getRules(tournament)[0]!, /follows Group Stage Plus Knockout rules/);
  assert.equal(
    getOrganizerContact({ ...tournament, venue_details_json: { phone: ' ', organizer_name: 'A' } }),
    undefined,
  );
  const told = {
    eligibility_rules_json: { summary: 'Members only' },
    scoring_rules_json: { summary: 'Best of three' },
  };
  assert.equal(getEligibilityText({ ...tournament, ...told }), 'Members only');
  assert.equal(getRules({ ...tournament, ...told })[0], 'Best of three');
});

test('fees in rupees have two decimals, others those they need', () => {
  for (const [registration_fee_minor, currency_code, expected] of [
    [0, 'INR', 'Free'],
    [50_000, null, '₹500.00'],
    [15_000_000, 'INR', '₹1,50,000.00'],
    [1_250, 'USD', '$12.50'],
  ] as const) {
    assert.equal(getEntryFee({ ...tournament, registration_fee_minor, currency_code }), expected);
  }
});

test('substitutes are counted', () => {
  const rule = (substitute_limit: number | null) => getRules({ ...tournament, substitute_limit }).at(-1);
  assert.equal(rule(1), '1 substitute is allowed per entry.');
  assert.equal(rule(3), '3 substitutes are allowed per entry.');
  assert.equal(rule(null), 'Substitutes are not allowed for this tournament type.');
});
