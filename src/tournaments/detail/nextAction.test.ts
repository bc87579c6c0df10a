import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type PlayerProfile } from '@/core/api/records/player';
import { type EntryParticipant, type Tournament, type TournamentEntry } from '@/core/api/records/tournament';
import { addressOf } from '@/core/navigation/address';
import { getClosure } from '@/tournaments/shared/closure';

import { getEntryPlayerIds, getNextAction, noParticipation, type Participation, type Visit } from './nextAction';

const tournament = {
  id: 't-1',
  status: 'published',
  start_date: '2999-03-05',
  end_date: '2999-03-06',
  capacity: null,
  active_entry_count: 0,
  registration_opens_at: null,
  registration_closes_at: null,
  age_category: 'Open',
  gender_category: 'female',
  min_players_per_entry: 2,
} as Tournament;

const woman = { gender: 'female' } as PlayerProfile;
const man = { gender: 'male' } as PlayerProfile;

const member = (player_id: string, status: EntryParticipant['status'], role = 'player') =>
  ({ id: `invitation of ${player_id}`, player_id, status, role }) as EntryParticipant;

/** Led by "captain", with "mate". */
const entry = (status: TournamentEntry['status'], mate: EntryParticipant['status'] = 'accepted') => ({
  activeEntry: {
    id: 'e-1',
    captain_player_id: 'captain',
    team_name: null,
    status,
    participants: [member('mate', mate), member('captain', 'accepted', 'captain')],
  } as TournamentEntry,
  isRegistrationInProgress: true,
});
const registration = (status: 'pending_payment' | 'pending_cash_approval' | 'registered') => ({
  activeRegistration: { id: 'r-1', player_id: 'mate', status, amount_due_minor: 0, payment_transaction_id: null },
  isRegistrationInProgress: true,
});

type Held = Partial<Participation>;

const next = (held: Held, visit: Visit, changes: Partial<Tournament> = {}) =>
  getNextAction(
    { ...tournament, ...changes },
    { ...noParticipation, linkedProfiles: [man, woman], ...held },
    visit,
    new Date(),
  );

/** Disabled ones in brackets. */
const bar = (...asked: Parameters<typeof next>) =>
  next(...asked)
    .controls.map(({ label, isDisabled }) => (isDisabled ? `(${label})` : label))
    .join(', ');

const captain = { playerId: 'captain' };
const mate = { playerId: 'mate' };
const setup = { isRegistrationInProgress: true };

const states: [Held, Visit, controls: string, leadsTo: string][] = [
  [{}, mate, 'REGISTER NOW', '/tournament-player'],
  [setup, mate, 'CONTINUE TEAM SETUP, CANCEL REGISTRATION SETUP', '/tournament-player'],
  [
    entry('pending_team_confirmation', 'pending'),
    captain,
    'CONTINUE TEAM SETUP, CANCEL REGISTRATION SETUP',
    '/tournament-player',
  ],
  [entry('pending_payment'), captain, 'REVIEW ENTRY, CANCEL REGISTRATION SETUP', '/tournament-review'],
  [entry('pending_payment', 'declined'), captain, 'REVIEW ENTRY, CANCEL REGISTRATION SETUP', '/tournament-player'],
  [entry('pending_cash_approval'), captain, 'MY EVENT', '/my-tournament'],
  [entry('registered'), captain, 'MY EVENT, WITHDRAW PARTICIPATION', '/my-tournament'],
  [registration('pending_payment'), mate, 'REVIEW ENTRY, CANCEL REGISTRATION SETUP', '/tournament-review'],
  [registration('pending_cash_approval'), mate, 'MY EVENT', '/my-tournament'],
  [registration('registered'), mate, 'MY EVENT, WITHDRAW PARTICIPATION', '/my-tournament'],
  [entry('pending_team_confirmation', 'pending'), mate, 'ACCEPT REQUEST, REJECT REQUEST', '/tournament-player'],
  [entry('pending_payment'), mate, '(PARTICIPATION PENDING)', '/tournament-player'],
  [entry('registered'), mate, 'MY EVENT', '/my-tournament'],
];

test('the bar offers the one step that fits what the login holds', () => {
  for (const [held, visit, controls, leadsTo] of states) {
    const told = JSON.stringify([held, visit]);
    assert.equal(bar(held, visit), controls, told);
    assert.equal(addressOf(next(held, visit).destination).split('?')[0], leadsTo, told);
  }
});

test('a tournament that nobody can enter keeps all out but those who have', () => {
  for (const [held, visit, controls] of states) {
    const isIn = controls.startsWith('MY EVENT');
    assert.equal(bar(held, visit, { capacity: 0 }), isIn ? controls : '(TOURNAMENT FULL)');
    assert.equal(bar({ ...held, linkedProfiles: [man] }, visit), isIn ? controls : '(NOT ELIGIBLE)');
  }
  assert.equal(bar({ linkedProfiles: [] }, mate), 'REGISTER NOW');
  assert.equal(next({ linkedProfiles: [man] }, mate).eligibilityMessage, 'This tournament is for female players only.');
});

test('who has begun in time goes on after the deadline, until play begins', () => {
  const playing = { start_date: '2020-01-01' };
  for (const [held, visit, controls] of states) {
    const hasBegun = (held.activeEntry ?? held.activeRegistration) !== undefined;
    assert.equal(
      bar(held, visit, { registration_closes_at: '2020-01-01' }),
      hasBegun ? controls : '(REGISTRATION CLOSED)',
    );
    const isIn = controls.startsWith('MY EVENT');
    assert.equal(bar(held, visit, playing), isIn ? 'MY EVENT' : '(TOURNAMENT IN PROGRESS)', 'nobody withdraws');
  }
  const isLost = (changes: Partial<Tournament>) => next(entry('registered'), captain, changes).isGivenUpForGood;
  const full = { capacity: 0 };
  assert.deepEqual([full, { ...full, registration_closes_at: '2020-01-01' }].map(isLost), [false, true]);
  // A free team that is in has asked one more.
  const growing = entry('registered', 'pending');
  assert.equal(bar(growing, mate, { capacity: 0 }), 'ACCEPT REQUEST, REJECT REQUEST');
  assert.equal(bar(growing, mate, playing), '(TOURNAMENT IN PROGRESS)');
  assert.equal(bar(growing, captain), 'MY EVENT, WITHDRAW PARTICIPATION');
});

test('an academy that closes keeps nobody who can’t get in any more', () => {
  const cases: [Held, Visit, controls: string][] = [
    [entry('pending_team_confirmation', 'pending'), mate, '(REGISTRATION CLOSED), REJECT REQUEST'],
    [entry('pending_payment'), captain, '(REGISTRATION CLOSED), CANCEL REGISTRATION SETUP'],
    [entry('registered', 'pending'), mate, 'ACCEPT REQUEST, REJECT REQUEST'],
    [entry('pending_cash_approval'), captain, 'MY EVENT'],
  ];
  for (const [held, visit, controls] of cases) {
    assert.equal(bar({ ...held, academyClosure: 'It is closing.' }, visit, { status: 'closed' }), controls);
  }
});

test('who comes from the own entry needs no way there', () => {
  const visit = { ...captain, openedFromMyEvent: true };
  assert.equal(bar(entry('registered'), visit), 'WITHDRAW PARTICIPATION');
  assert.equal(bar(entry('pending_cash_approval'), visit), '');
  assert.equal(bar({}, visit), 'REGISTER NOW');
});

test('a link names the invitation to answer, as long as that waits for an answer', () => {
  const invited = entry('pending_team_confirmation', 'pending');
  const invitationId = 'invitation of mate';
  const family = { ...invited, linkedProfiles: [{ ...woman, id: 'mate' }] };
  assert.equal(next(family, { playerId: 'sister', invitationId }).pendingInvitation?.player_id, 'mate');
  assert.equal(next(family, { playerId: 'sister' }).pendingInvitation?.player_id, 'mate');
  assert.equal(next(invited, { ...captain, invitationId }).pendingInvitation, undefined, 'that of another');
  assert.equal(next(invited, { ...captain, invitationId }).isInvitedElsewhere, false);
  assert.equal(next(invited, { ...captain, invitationId: 'of another team' }).isInvitedElsewhere, true);
  assert.deepEqual(
    [{}, invited].map((held) => next(held, { ...mate, invitationId }).isInvitationOver),
    [true, false],
  );
  const ownTeam = { ...invited, linkedProfiles: ['captain', 'mate'].map((id) => ({ ...woman, id })) };
  assert.equal(next(ownTeam, captain).pendingInvitation, undefined, 'the captain goes on with the team first');
  const { activeEntry: team } = entry('registered');
  team.participants.push(member('sister', 'pending'));
  const siblings = { activeEntry: team, linkedProfiles: ['mate', 'sister'].map((id) => ({ ...woman, id })) };
  assert.equal(next(siblings, mate).pendingInvitation?.player_id, 'sister', 'another child is asked too');
  assert.equal(next(invited, { ...mate, invitationId: 'an old one' }).pendingInvitation?.player_id, 'mate');
});

test('a guardian goes on with the team of a child who isn’t the active player', () => {
  const family = { ...entry('pending_payment'), linkedProfiles: [{ ...woman, id: 'captain' }] };
  assert.equal(bar(family, { playerId: 'sister' }), 'REVIEW ENTRY, CANCEL REGISTRATION SETUP');
});

test('the review gets the captain first, and nobody who has declined', () => {
  const { activeEntry } = entry('pending_payment', 'pending');
  activeEntry.participants.push(member('other', 'declined'), member('third', 'accepted'));
  assert.deepEqual(getEntryPlayerIds(activeEntry), ['captain', 'mate', 'third']);
  const address = addressOf(next({ activeEntry }, captain).destination);
  assert.deepEqual(Object.fromEntries(new URLSearchParams(address.split('?')[1])), {
    tournamentId: 't-1',
    playerIds: 'captain,mate,third',
    teamName: 'Team Entry',
  });
});

test('who can’t enter any more reads why, unless the place was begun in time', () => {
  const closed = { registration_closes_at: '2020-01-01' };
  const begun = { status: 'pending_payment' } as const;
  const cases: [
    changes: Partial<Tournament>,
    team: { status: TournamentEntry['status'] } | undefined,
    told?: RegExp,
  ][] = [
    [{}, undefined],
    [closed, undefined, /^Registration is closed/],
    [closed, begun],
    [{ status: 'cancelled' }, begun, /^This tournament was cancelled/],
    [{ capacity: 0 }, begun, /^All available entries/],
    [{ capacity: 0 }, { status: 'registered' }],
  ];
  for (const [changes, team, told] of cases) {
    assert.match(getClosure({ ...tournament, ...changes }, new Date(), { entry: team }) ?? '', told ?? /^$/);
  }
});
