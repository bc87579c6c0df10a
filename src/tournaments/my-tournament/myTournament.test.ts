import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type Payment } from '@/core/api/records/payment';
import { type PlayerProfile } from '@/core/api/records/player';
import { type Tournament, type TournamentEntry, type TournamentRegistration } from '@/core/api/records/tournament';
import { buildRoster } from '@/tournaments/shared/roster';

import { getEntryStatus, getNextStep, getPaymentLabel, type MyTournament } from './myTournament';

const tournament = { id: 't', name: 'Cup', status: 'published', registration_fee_minor: 150_000 } as Tournament;
const squads = { ...tournament, min_squad_size: 3, max_squad_size: 5 };
const played = { start_date: '2020-01-01', end_date: '2020-01-02' };
const zara = { id: 'zara', full_name: 'Zara', profile_image_url: '/zara.jpg' } as PlayerProfile;
const participant = (player_id: string, status: string, role = 'player') => ({
  player_id,
  player_name: player_id,
  role,
  status,
});
const entry = {
  id: 'e',
  captain_player_id: 'zara',
  team_name: 'Salt & Pepper',
  status: 'pending_payment',
  payment_transaction_id: 'p',
  participants: [
    participant('omar', 'pending'),
    participant('asha', 'accepted'),
    participant('bo', 'declined'),
    participant('zara', 'accepted', 'captain'),
  ],
} as TournamentEntry;
const registration = { id: 'r', player_id: 'zara', status: 'pending_payment' } as TournamentRegistration;
const mine: MyTournament = { tournament, entry: null, registration: null, profiles: [zara] };

test('a place leads to what is left to do, and a team’s only for its captain’s login', () => {
  const inStatus = (status: TournamentEntry['status']) => ({ ...mine, entry: { ...entry, status } });
  const cases: [MyTournament, status: string, button?: string][] = [
    [mine, 'in_progress', 'CONTINUE SETUP'],
    [inStatus('pending_team_confirmation'), 'in_progress', 'CONTINUE SETUP'],
    [inStatus('pending_payment'), 'payment_due', 'REVIEW ENTRY'],
    [inStatus('pending_cash_approval'), 'cash_approval_pending', 'VIEW CASH REQUEST'],
    [{ ...inStatus('pending_payment'), profiles: [] }, 'payment_due'],
    [inStatus('registered'), 'registered'],
    // One has left the team, whose captain may ask another until play begins.
    [{ ...inStatus('registered'), tournament: squads }, 'registered', 'CONTINUE SETUP'],
    [{ ...inStatus('registered'), tournament: { ...squads, ...played } }, 'registered'],
    [{ ...inStatus('registered'), tournament: { ...tournament, status: 'cancelled' } }, 'cancelled'],
    [{ ...mine, registration }, 'payment_due', 'REVIEW ENTRY'],
  ];
  for (const [held, status, button] of cases) {
    assert.deepEqual([getEntryStatus(held), getNextStep(held, new Date())?.label], [status, button]);
  }
  assert.deepEqual(getNextStep({ ...mine, entry }, new Date())?.route, {
    pathname: '/tournament-review',
    params: { tournamentId: 't', playerIds: ['zara', 'asha', 'omar'], teamName: 'Salt & Pepper' },
  });
});

test('who registered alone is shown with the own name and photo', () => {
  const [row] = buildRoster(null, registration, [zara]);
  assert.deepEqual([row?.player_name, row?.player_profile_image_url, row?.status], ['Zara', '/zara.jpg', 'pending']);
  assert.equal(buildRoster(null, registration, [])[0]?.player_name, 'Registered Player');
});

test('the fee is named until it is paid, and again when it goes back', () => {
  const held = (status: TournamentRegistration['status'], more: Partial<MyTournament> = {}) =>
    getPaymentLabel({ ...mine, registration: { ...registration, status }, ...more });
  const paid = { status: 'captured', captured_at: '2026-03-05T10:00:00Z' } as Payment;
  assert.equal(held('pending_payment'), '₹1,500');
  assert.equal(held('pending_cash_approval'), 'Cash pending');
  assert.equal(held('registered'), 'Paid');
  assert.equal(held('registered', { tournament: { ...tournament, registration_fee_minor: 0 } }), 'Free');
  assert.equal(held('cancelled'), undefined);
  assert.equal(held('cancelled', { returned: paid }), 'Refund pending');
  assert.equal(held('cancelled', { returned: { ...paid, status: 'refunded' } }), 'Refunded');
});
