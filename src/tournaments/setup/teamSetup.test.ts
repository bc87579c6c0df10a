import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type PlayerProfile } from '@/core/api/records/player';
import {
  type EntryParticipant,
  type Tournament,
  type TournamentEntry,
  type TournamentRegistration,
} from '@/core/api/records/tournament';
import { getTeammateIssue } from '@/core/domain/tournamentEligibility';

import { getContinueLabel, getRequirementText, getRosterProgressText } from './entryRules';
import { linkedCandidate, matchingCandidates } from './teammates';
import { captainOf, teamOf, toPendingTeamSetup } from './teamSetup';

const player = (id: string, gender: PlayerProfile['gender'] = 'female') =>
  ({ id, full_name: `Player ${id}`, gender, date_of_birth: '2000-05-05', is_minor: false }) as PlayerProfile;
const profiles = [player('asha'), player('ravi', 'male'), player('mina')];
const [asha, ravi, mina] = profiles as [PlayerProfile, PlayerProfile, PlayerProfile];

const doubles = {
  id: 't',
  tournament_type: 'doubles',
  gender_category: 'open',
  age_category: 'Open',
  start_date: '2030-01-01',
  min_players_per_entry: 2,
  max_players_per_entry: 2,
  min_squad_size: null,
  max_squad_size: null,
} as Tournament;
const squad = { ...doubles, min_squad_size: 3, max_squad_size: 5 };

/** A team of Asha's, with answers of others. */
const entryWith = (...statuses: EntryParticipant['status'][]) =>
  ({
    captain_player_id: 'asha',
    team_name: 'Smashers',
    participants: [
      ...statuses.map((status, index) => ({ player_id: `p${index}`, player_name: 'Isha', role: 'player', status })),
      { player_id: 'asha', role: 'captain', status: 'accepted' },
    ],
  }) as TournamentEntry;

test('who enters is whom the user has chosen, who leads already, or who may', () => {
  const men = { ...doubles, gender_category: 'male' } as const;
  const captain = (...[setup, ...ids]: Parameters<typeof captainOf>) => captainOf(setup, ...ids)?.id;
  assert.equal(captain({ profiles, tournament: men }, undefined, 'mina'), 'ravi');
  assert.equal(captain({ profiles, tournament: doubles }, undefined, 'mina'), 'mina');
  assert.equal(captain({ profiles: [asha, mina], tournament: men }, undefined, 'mina'), 'mina');
  assert.equal(captain({ profiles, tournament: doubles, entry: entryWith() }, undefined, 'mina'), 'asha');
  assert.equal(captain({ profiles, tournament: doubles, entry: entryWith() }, 'ravi', 'mina'), 'ravi');
  const registration = { player_id: 'ravi' } as TournamentRegistration;
  assert.equal(captain({ profiles, tournament: doubles, registration }, undefined, 'mina'), 'ravi');
});

test('a team is ready when enough have accepted, nobody hesitates and nobody has refused', () => {
  const look = (tournament: Tournament, ...statuses: EntryParticipant['status'][]) => {
    const team = teamOf({ profiles, tournament, entry: entryWith(...statuses) }, asha);
    return [getContinueLabel(true, team.standing), getRosterProgressText(team)];
  };
  const needed = 'Payment unlocks after 3 players accept. Active requests:';
  assert.deepEqual(look(doubles), ['TEAM NOT READY', 'Payment unlocks after 2 players accept. Active requests: 1/2.']);
  assert.deepEqual(look(squad, 'accepted', 'pending'), ['WAITING FOR APPROVAL', `${needed} 3/5.`]);
  assert.deepEqual(look(squad, 'accepted', 'cancelled'), ['TEAM NOT READY', `${needed} 2/5.`]);
  const ready = 'Roster ready. 3/5 players accepted.';
  assert.deepEqual(look(squad, 'accepted', 'accepted'), ['REVIEW ENTRY', ready]);
  assert.deepEqual(look(squad, 'accepted', 'accepted', 'pending'), ['WAITING FOR APPROVAL', ready]);
  assert.deepEqual(look(squad, 'accepted', 'accepted', 'declined', 'pending'), ['TEAM NOT READY', ready]);
  // Somebody has left a team that was paid for.
  const entry = { ...entryWith('cancelled'), status: 'registered' } as const;
  const left = teamOf({ profiles, tournament: doubles, entry }, asha);
  assert.equal(getRosterProgressText(left), 'Your team keeps its place. 1/2 players accepted.');
});

test('no roster is cut: a squad is complete however many have declined before', () => {
  const { teammates, standing } = teamOf(
    { profiles, tournament: doubles, entry: entryWith('declined', 'declined', 'accepted') },
    asha,
  );
  assert.deepEqual([teammates.length, standing.isFull], [3, true]);
  const remembered = toPendingTeamSetup(asha, ' Smashers ', teammates);
  assert.equal(remembered.teamName, 'Smashers');
  const restored = teamOf({ profiles, tournament: doubles, remembered }, asha).teammates;
  assert.deepEqual(
    restored.map(({ id, full_name, status }) => [id, full_name, status]),
    teammates.map(({ id, full_name, status }) => [id, full_name, status]),
  );
  assert.equal(teamOf({ profiles, tournament: doubles, remembered }, ravi).teammates.length, 0);
});

test('a mixed team pairs a woman and a man', () => {
  const mixed = { ...doubles, gender_category: 'mixed' } as const;
  const fits = (candidate: PlayerProfile, captain: PlayerProfile, tournament: Tournament = mixed) =>
    getTeammateIssue(candidate, captain, tournament) === '';
  assert.deepEqual([fits(ravi, asha), fits(mina, asha), fits(player('x', 'other'), asha)], [true, false, false]);
  assert.equal(fits(mina, asha, doubles), true);
  assert.equal(getRequirementText(mixed, asha), 'Requirement for Doubles: Gender: Male');
  assert.equal(getRequirementText(mixed, ravi), 'Requirement for Doubles: Gender: Female');
  assert.equal(getRequirementText(squad, asha), 'Requirement for Doubles: 3 confirmed players');
});

test('who is known already isn’t shown a second time by the search', () => {
  const known = profiles.map(linkedCandidate);
  const found = matchingCandidates([...known, { ...known[0]!, rating: 'Kevrando Player' }], ' PLAYER a');
  assert.deepEqual(
    found.map(({ id, rating }) => [id, rating]),
    [['asha', 'Linked Profile']],
  );
});
