import assert from 'node:assert/strict';
import { test } from 'node:test';

import {
  type MyTournamentItem,
  type Tournament,
  type TournamentEntry,
  type TournamentRegistration,
} from '@/core/api/records/tournament';
import { createEntry, inviteParticipant } from '@backend/domain/tournamentEntries';
import { type cast } from '@backend/seed/logins';
import { playerId } from '@backend/seed/players';
import { seedId } from '@backend/seed/seedId';
import { recordOf } from '@backend/state';
import { testBackend } from '@backend/testing/testBackend';

const called = (name: string) => seedId(`tournament ${name}`);
const relayDay = called('Deccan Relay Day');
const doubles = called('Midnight Doubles');
const fullCourt = called('Dwarka Full Court');

test('a draft is for those alone who manage its academy, and the list leaves out what was cancelled', async (t) => {
  const { ask, signIn } = await testBackend(t);
  assert.equal((await ask(`GET /tournaments/${relayDay}`)).status, 404);
  const manage = async (who: keyof typeof cast, id = relayDay) =>
    (await ask(`GET /tournaments/${id}/manage`, { token: (await signIn(who)).access_token })).status;
  assert.deepEqual([await manage('ownerOfTwo'), await manage('owner'), await manage('player')], [200, 403, 403]);
  assert.equal(await manage('coach', called('Baner Night Cup')), 403);

  const { data } = await ask<Tournament[]>('GET /tournaments?page_size=100');
  assert.deepEqual([...new Set(data.map(({ status }) => status))], ['closed', 'published']);
  const dates = data.map(({ start_date }) => start_date);
  assert.deepEqual(dates, [...dates].sort());
});

test('a team waits for its players, then for its payment, and the captain hears of each answer', async (t) => {
  const { ask, signIn, state } = await testBackend(t);
  const { access_token: token } = await signIn('player');
  const mine = async () =>
    (await ask<TournamentEntry | null>(`GET /tournaments/${doubles}/entries/mine`, { token })).data;
  const names = async () =>
    (await ask<MyTournamentItem[]>('GET /tournaments/mine', { token })).data.map(({ tournament }) => tournament.name);
  const answer = (id: string, accept: boolean, who = token) =>
    ask<TournamentEntry>(`POST /tournament-entry-invitations/${id}/accept`, { token: who, body: { accept } });

  const entry = await mine();
  assert.equal(entry?.status, 'pending_team_confirmation');
  assert.ok(!(await names()).includes('Midnight Doubles'));
  const { id } = entry.participants.find(({ status }) => status === 'pending')!;
  assert.equal((await answer(id, true, (await signIn('guardian')).access_token)).status, 403);
  assert.equal((await answer(id, true)).data.status, 'pending_payment');
  assert.equal((await answer(id, true)).status, 409);
  assert.ok((await names()).includes('Midnight Doubles'));
  assert.equal(state.notifications.at(-1)?.title, 'Rohan Kulkarni is in your team');

  // Another team wants the same player.
  const captain = recordOf(state.players, playerId('Tanvi Joshi'));
  const other = createEntry(state, recordOf(state.tournaments, doubles), captain, null);
  const invitation = inviteParticipant(state, other, recordOf(state.players, playerId('Rohan Kulkarni')));
  assert.equal((await answer(invitation.id, true)).status, 409);
  assert.equal((await answer(invitation.id, false)).status, 200);
  assert.equal((await mine())?.id, entry.id);
});

test('a captain gives up the team, and a player the place, each once', async (t) => {
  const { ask, signIn, state } = await testBackend(t);
  const { access_token: token } = await signIn('player');
  const mine = async () => (await ask<TournamentEntry>(`GET /tournaments/${fullCourt}/entries/mine`, { token })).data;
  const cancel = (who: string, id: string) =>
    ask(`POST /tournaments/${fullCourt}/entries/${id}/cancel`, { token: who }).then(({ status }) => status);
  const { id } = await mine();
  assert.equal(await cancel((await signIn('mother')).access_token, id), 403);
  assert.deepEqual([await cancel(token, id), await cancel(token, id)], [204, 204]);
  const { status, participants } = await mine();
  assert.equal(status, 'cancelled');
  assert.ok(participants.every((participant) => participant.status !== 'pending'));

  const tournament = called('Rain-Tree Open');
  const count = async () => (await ask<Tournament>(`GET /tournaments/${tournament}`)).data.active_entry_count;
  const before = await count();
  assert.equal((await ask(`POST /tournaments/${tournament}/registrations/mine/cancel`, { token })).status, 204);
  assert.equal(await count(), before - 1);
  const registration = await ask<TournamentRegistration>(`GET /tournaments/${tournament}/registrations/mine`, {
    token,
  });
  assert.equal(registration.data.status, 'cancelled');
  assert.equal(state.tournamentRegistrations.filter(({ cancelled_at }) => cancelled_at).length, 1);
});
