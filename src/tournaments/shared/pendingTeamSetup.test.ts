import '@/platform/testing/browserStorage';
import assert from 'node:assert/strict';
import { test } from 'node:test';

import {
  clearPendingTournamentTeamSetup,
  readPendingTournamentTeamSetup,
  writePendingTournamentTeamSetup,
} from './pendingTeamSetup';

const setup = {
  captainPlayerId: 'p-1',
  captainPlayerName: 'Rohan',
  teamName: '',
  teammateIds: ['p-2'],
  teammateNames: { 'p-2': 'Sneha' },
  inviteStatuses: { 'p-2': 'pending' as const },
  updatedAt: '2026-03-05T10:00:00.000Z',
};

test('the device remembers one unfinished team for each player and tournament', async () => {
  await writePendingTournamentTeamSetup('t-1', 'p-1', { ...setup, teamName: 'Old' });
  await writePendingTournamentTeamSetup('t-1', 'p-1', setup);
  assert.deepEqual(await readPendingTournamentTeamSetup('t-1', 'p-1'), setup);
  assert.equal(await readPendingTournamentTeamSetup('t-1', 'guest'), undefined);
  assert.equal(await readPendingTournamentTeamSetup('t-2', 'p-1'), undefined);
  await clearPendingTournamentTeamSetup('t-1', 'p-1');
  assert.equal(await readPendingTournamentTeamSetup('t-1', 'p-1'), undefined);
});

test('what can no longer be read is forgotten', async () => {
  for (const stored of ['{"teamName": ', '"text"', 'null']) {
    localStorage.setItem('kevrando.tournament.teamSetup.p-1.t-1', stored);
    assert.equal(await readPendingTournamentTeamSetup('t-1', 'p-1'), undefined);
    assert.equal(localStorage.getItem('kevrando.tournament.teamSetup.p-1.t-1'), null);
  }
});
