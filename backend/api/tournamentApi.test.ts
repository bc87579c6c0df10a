/*
 * Plays tournaments through from the side of captains, players and guardians, on seeded data in a
 * test backend. An entry moves from waiting for its team to waiting for its payment, or to
 * cancelled, and the tests check at each stage who may still change it and who is notified. Many
 * compare the answers with `state`, to see that a refused or repeated request left nothing behind.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import {
  type MyTournamentItem,
  type Tournament,
  type TournamentEntry,
  type TournamentRegistration,
} from '@/core/api/records/tournament';
import { children } from '@backend/seed/families';
import { type cast } from '@backend/seed/logins';
import { playerId } from '@backend/seed/players';
import { seedId } from '@backend/seed/seedId';
import { recordOf } from '@backend/state';
import { testBackend } from '@backend/testing/testBackend';

/**
 * Computes the id from the name, so the text in front has to be the one that the seed uses.
 */
const called = (name: string) => seedId(`tournament ${name}`);
const relayDay = called('Deccan Relay Day');
const doubles = called('Midnight Doubles');
const fullCourt = called('Dwarka Full Court');

test('a draft is for those alone who manage its academy, and the list leaves out what was cancelled', async (t) => {
  const { ask, signIn } = await testBackend(t);
  // Without a sign-in a draft isn't forbidden but not found, so its existence isn't given away.
  assert.equal((await ask(`GET /tournaments/${relayDay}`)).status, 404);
  const manage = async (who: keyof typeof cast, id = relayDay) =>
    (await ask(`GET /tournaments/${id}/manage`, { token: (await signIn(who)).access_token })).status;
  // Owning an academy isn't enough; it must be the one that holds the tournament.
  assert.deepEqual([await manage('ownerOfTwo'), await manage('owner'), await manage('player')], [200, 403, 403]);
  assert.equal(await manage('coach', called('Baner Night Cup')), 403);

  const { data } = await ask<Tournament[]>('GET /tournaments?page_size=100');
  // The set keeps the order of first appearance, so 'closed' comes first only because the list
  // runs by start date.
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
  // `accept` in the body carries the answer, so the same path serves for yes and no.
  const answer = (id: string, accept: boolean, who = token) =>
    ask<TournamentEntry>(`POST /tournament-entry-invitations/${id}/accept`, { token: who, body: { accept } });

  const entry = await mine();
  assert.equal(entry?.status, 'pending_team_confirmation');
  // An unconfirmed team doesn't count among one's tournaments yet. It does further down, even
  // before it is paid for.
  assert.ok(!(await names()).includes('Midnight Doubles'));
  const { id } = entry.participants.find(({ status }) => status === 'pending')!;
  // Another login can't answer for this player.
  assert.equal((await answer(id, true, (await signIn('guardian')).access_token)).status, 403);
  // This was the last open invitation, so the answer moves the whole team on to its payment. A
  // second answer finds nothing left to decide.
  assert.equal((await answer(id, true)).data.status, 'pending_payment');
  assert.equal((await answer(id, true)).status, 409);
  assert.ok((await names()).includes('Midnight Doubles'));
  assert.equal(state.notifications.at(-1)?.title, 'Rohan Kulkarni is in your team');
});

test('a captain gathers a team, whose players are in no other, and who are settled once it waits for its cash', async (t) => {
  const { ask, signIn, state } = await testBackend(t);
  const { access_token: token } = await signIn('mother');
  const team = (captain: string, details = {}) => {
    const body = { captain_player_id: playerId(captain), ...details };
    return ask<TournamentEntry>(`POST /tournaments/${fullCourt}/entries`, { token, body });
  };
  const answers = { shirt: 'Blue', insured: true };
  const { data: entry } = await team('Zara Kapoor', { team_name: 'Pups', entry_details_json: answers });
  // The captain is a participant from the start, hence one and not zero.
  assert.deepEqual([entry.status, entry.participants.length], ['pending_team_confirmation', 1]);
  assert.deepEqual(state.tournamentEntries.at(-1)?.details, answers);
  // Asking again with the same captain gives back the entry that exists, not a second one.
  assert.equal((await team('Zara Kapoor')).data.id, entry.id);
  assert.equal((await team('Aarav Iyer')).status, 403);

  const participants = `/tournaments/${fullCourt}/entries/${entry.id}/participants`;
  const invite = (name: string, who = token) =>
    ask<TournamentEntry>(`POST ${participants}/invite`, { token: who, body: { player_id: playerId(name) } });
  const withdraw = (name: string) => ask<TournamentEntry>(`POST ${participants}/${playerId(name)}/withdraw`, { token });
  // Returns a list, not one status, so that a player entered twice would show up as two elements.
  const statusIn = ({ data }: { data: TournamentEntry }, name: string) =>
    data.participants.filter(({ player_id }) => player_id === playerId(name)).map(({ status }) => status);

  // Once asked, however often the request is repeated; and again after the place was taken back.
  const before = state.notifications.length;
  await invite('Aarav Iyer');
  assert.deepEqual(statusIn(await invite('Aarav Iyer'), 'Aarav Iyer'), ['pending']);
  assert.equal(state.notifications.length, before + 1);
  assert.deepEqual(statusIn(await withdraw('Aarav Iyer'), 'Aarav Iyer'), ['cancelled']);
  // One element again, not 'cancelled' followed by 'pending': a renewed invitation leaves no
  // second record beside the old one.
  assert.deepEqual(statusIn(await invite('Aarav Iyer'), 'Aarav Iyer'), ['pending']);
  const { login_id, action_url, title } = state.notifications.at(-1)!;
  // The newest participant is the one just invited, and the link in the notification must carry
  // the id of that invitation, not of the player.
  const { id } = state.tournamentEntries.at(-1)!.participants.at(-1)!;
  // The notification goes to the login that looks after the player, whose name is a different one.
  assert.equal(recordOf(state.logins, login_id).full_name, 'Meera Iyer');
  assert.equal(title, 'Zara wants Aarav Iyer in the team');
  assert.equal(action_url, `/tournament/${fullCourt}?invitationId=${id}`);

  assert.equal((await invite('Zoya Sheikh', (await signIn('player')).access_token)).status, 403);
  // The captain can't be withdrawn like an invited player; giving up the team is a request of its
  // own.
  assert.equal((await withdraw('Zara Kapoor')).status, 404);
  assert.match((await invite('Yash Gaikwad')).complaint!, /^Yash Gaikwad is in another team/);
  // Two places are taken, by the captain and Aarav Iyer. With a squad of 10 the loop invites 8
  // more, and the next would be the eleventh. Open invitations thus count towards the limit.
  const most = recordOf(state.tournaments, fullCourt).max_squad_size!;
  for (const name of children.slice(0, most - 2)) assert.equal((await invite(name)).status, 200);
  assert.match((await invite('Zoya Sheikh')).complaint!, /10 players at most/);

  // A guardian who chooses another captain gives the first team up.
  const other = (await team('Kabir Kapoor')).data;
  // The first team has ended, so it takes no more invitations, and `mine` now gives the new one.
  assert.equal((await invite('Zoya Sheikh')).status, 409);
  assert.equal((await ask<TournamentEntry>(`GET /tournaments/${fullCourt}/entries/mine`, { token })).data.id, other.id);
});

test('a team that waits for its cash changes no more, nor does its captain’s login lead another', async (t) => {
  const { ask, signIn, state } = await testBackend(t);
  const { access_token: token } = await signIn('mother');
  // This is the record in the state itself, not a copy from an answer, so the last line sees
  // whatever the requests did to it.
  const entry = state.tournamentEntries.find(({ team_name }) => team_name === 'Mixed Feelings')!;
  const participants = `/tournaments/${doubles}/entries/${entry.id}/participants`;
  const withdraw = () => ask(`POST ${participants}/${playerId('Kabir Anand')}/withdraw`, { token });
  assert.equal((await withdraw()).status, 409);
  const body = { captain_player_id: playerId('Zara Kapoor') };
  const other = await ask(`POST /tournaments/${doubles}/entries`, { token, body });
  // In the test before, a new captain replaced the old team. Here the first team already waits for
  // its cash, so the request is refused and that team must stay as it is.
  assert.match(other.complaint!, /^Mixed Feelings is paid for/);
  assert.equal(entry.cancelled_at, null);
});

test('a captain gives up the team, and a player the place, each once', async (t) => {
  const { ask, signIn, state } = await testBackend(t);
  const { access_token: token } = await signIn('player');
  const mine = async () => (await ask<TournamentEntry>(`GET /tournaments/${fullCourt}/entries/mine`, { token })).data;
  const cancel = (who: string, id: string) =>
    ask(`POST /tournaments/${fullCourt}/entries/${id}/cancel`, { token: who }).then(({ status }) => status);
  const { id } = await mine();
  assert.equal(await cancel((await signIn('mother')).access_token, id), 403);
  // Repeating the request does no harm and gives 204 again, though the team has ended already.
  assert.deepEqual([await cancel(token, id), await cancel(token, id)], [204, 204]);
  const { status, participants } = await mine();
  assert.equal(status, 'cancelled');
  // No invitation may stay open, or a player could still accept a place in a team that is gone.
  assert.ok(participants.every((participant) => participant.status !== 'pending'));
  const told = state.notifications.filter(({ title }) => title === 'Off the Glass has ended');
  // Each player is listed once, so the second cancellation notified nobody again.
  assert.deepEqual(
    told.map(({ player_id }) => player_id),
    ['Yash Gaikwad', 'Om Prakash Yadav'].map(playerId),
  );

  // From here on it is about a single player's registration, which is cancelled without an id, as
  // the token tells whose it is.
  const tournament = called('Rain-Tree Open');
  const count = async () => (await ask<Tournament>(`GET /tournaments/${tournament}`)).data.active_entry_count;
  const before = await count();
  assert.equal((await ask(`POST /tournaments/${tournament}/registrations/mine/cancel`, { token })).status, 204);
  // The place is free again, which the public count shows at once.
  assert.equal(await count(), before - 1);
  const registration = await ask<TournamentRegistration>(`GET /tournaments/${tournament}/registrations/mine`, {
    token,
  });
  // The registration is kept and marked, not deleted, so the player can still look it up.
  assert.equal(registration.data.status, 'cancelled');
  // Counts over the whole state: just this one registration has been cancelled, and no other was
  // touched.
  assert.equal(state.tournamentRegistrations.filter(({ cancelled_at }) => cancelled_at).length, 1);
});
