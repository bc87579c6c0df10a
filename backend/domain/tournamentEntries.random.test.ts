/*
 * Plays random sequences of actions on tournament teams and checks after each step the rules that
 * must hold whatever came before. Each run starts from a fresh copy of the seeded records, draws
 * its choices from a generator given the run's number, and takes one of two tournaments in turn. A
 * Refusal counts as an ordinary answer, and the rules are checked after it too, while any other
 * error ends the test. A failed check reports the seed and the actions so far, so that the run can
 * be traced.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { randomFrom } from '@/core/testing/randomFrom';
import { type TournamentEntryRecord } from '@backend/records/tournaments';
import { Refusal } from '@backend/refusal';
import { actingFor, playerId } from '@backend/seed/players';
import { seedId } from '@backend/seed/seedId';
import { recordOf } from '@backend/state';
import { testBackend } from '@backend/testing/testBackend';

import { keptAmount } from './payments';
import { leavePlayer } from './playerDeletion';
import { capturePayment, refuseCash, startPayment } from './purchases';
import {
  answerInvitation,
  cancelEntry,
  createEntry,
  inviteParticipant,
  withdrawParticipant,
} from './tournamentEntries';
import { cancelTournament } from './tournamentManagement';
import { hasBegun, lacksPlayers, playersIn, statusOfPlace } from './tournamentPlaces';

/**
 * Seeds 1 to 300 with 60 steps each make 18,000 actions, and the parity of the seed gives each
 * tournament 150 runs.
 */
const RUNS = 300;
const STEPS = 60;

const people = [
  'Neha Kapoor',
  'Zara Kapoor',
  'Kabir Kapoor',
  'Aarav Iyer',
  'Rohan Kulkarni',
  'Chirag Patel',
  'Zoya Sheikh',
  'Maria Fernandes',
];

/** What happens the more often the higher its number is. */
const actions = {
  begin: 2,
  ask: 5,
  accept: 6,
  decline: 1,
  'take out': 1,
  'give up': 0.3,
  order: 3,
  pay: 3,
  'refuse cash': 0.5,
  delete: 0.4,
  'call off': 0.1,
  'play begins': 0.15,
};

test('whoever asks, answers, pays, leaves or deletes the account, a team that is in stays in, and no money is kept without one', async (t) => {
  const { state } = await testBackend(t);
  const logins = new Map(people.map((name) => [playerId(name), actingFor(state, name)]));
  const { players, payments, tournamentRegistrations, notifications } = state;
  // Copied here and again for each run, because actions change records in place: a run that got
  // this snapshot itself would spoil it for the next.
  const seeded = structuredClone({ players, payments, tournamentRegistrations, notifications });
  // One is free, the other has a fee.
  const tournaments = ['Low Tide Fours', 'Dwarka Full Court'].map((name) => {
    const tournament = recordOf(state.tournaments, seedId(`tournament ${name}`));
    // Small limits let eight people reach them often: a team lacks players as soon as one of two
    // leaves, and two teams fill the tournament.
    return Object.assign(tournament, { min_squad_size: 2, max_squad_size: 3, capacity: 2 });
  });
  // Read before the first run, since an action overwrites it. Both tournaments get this one date
  // back at the start of their runs.
  const [startsOn] = tournaments.map(({ start_date }) => start_date);

  for (let seed = 1; seed <= RUNS; seed += 1) {
    const random = randomFrom(seed);
    // An empty list gives undefined, which the actions below take as nothing to do.
    const any = <Item>(items: readonly Item[]) => items[Math.floor(random() * items.length)];
    const happened: string[] = [];
    const fails = (what: string) => `${what}, seed ${seed}:\n${happened.join('\n')}`;
    // The tournaments aren't part of the snapshot, so what a run may have done to their date and
    // status is undone here.
    const tournament = Object.assign(tournaments[seed % 2]!, { start_date: startsOn, status: 'published' });
    const entries: TournamentEntryRecord[] = [];
    // The state holds this very array, so a team that createEntry pushes shows up in entries. That
    // works as long as the domain code adds to the array and doesn't replace it.
    Object.assign(state, structuredClone(seeded), { tournamentEntries: entries });

    const isIn = (entry: TournamentEntryRecord) => statusOfPlace(state, entry) === 'registered';
    const isGone = (player: string) => recordOf(state.players, player).full_name === 'Deleted player';
    const loginOf = (player: string) => logins.get(player)!;
    /** Teams that somebody has left by deleting the account. */
    const left = new Set<TournamentEntryRecord>();

    const act = (action: keyof typeof actions) => {
      const player = any([...logins.keys()])!;
      if (action === 'begin') return createEntry(state, loginOf(player), tournament.id, { captain_player_id: player });
      if (action === 'call off') return cancelTournament(state, tournament.id, 'The hall is flooded.');
      if (action === 'play begins') return Object.assign(tournament, { start_date: state.clock.date() });
      if (action === 'delete') {
        // Noted before the profile goes, while playersIn still lists the player.
        for (const entry of entries) if (playersIn(entry).includes(player)) left.add(entry);
        return leavePlayer(state, recordOf(state.players, player), loginOf(player));
      }
      const entry = any(entries);
      if (!entry) return undefined;
      const captain = loginOf(entry.captain_player_id);
      const path = { tournamentId: tournament.id, entryId: entry.id };
      const invitation = any(entry.participants.filter(({ status }) => status === 'pending'));
      // Takes members of any status, so a withdrawal also meets players who were only asked, have
      // declined or are out already.
      const member = any(entry.participants.filter(({ role }) => role !== 'captain'));
      // An order can be paid for after it was closed: the sheet was open.
      const payment = any(state.payments.filter(({ purchase_id }) => purchase_id === entry.id));
      switch (action) {
        case 'ask':
          return inviteParticipant(state, captain, path, player);
        case 'accept':
        case 'decline':
          return (
            invitation && answerInvitation(state, loginOf(invitation.player_id), invitation.id, action === 'accept')
          );
        case 'take out':
          return member && withdrawParticipant(state, captain, path, member.player_id);
        case 'give up':
          return cancelEntry(state, captain, path);
        case 'order':
          // Cash is one of three items, so it is drawn a third of the time.
          return startPayment(state, { tournament_entry_id: entry.id }, any(['razorpay', 'razorpay', 'cash'])!);
        case 'pay':
          return payment && capturePayment(state, payment);
        // Only refusing cash is left here: four actions have returned above, and the cases cover
        // the other seven.
        default:
          return payment && refuseCash(state, payment, 'Nobody came.');
      }
    };

    for (let step = 0; step < STEPS; step += 1) {
      // The weights add up to 22.45. A draw of 0.2 gives 4.49; taking off 2 for begin leaves 2.49,
      // and taking off 5 for ask falls below zero, so ask is chosen.
      let chance = random() * Object.values(actions).reduce((sum, weight) => sum + weight);
      const names = Object.keys(actions) as (keyof typeof actions)[];
      const action = names.find((name) => (chance -= actions[name]) < 0)!;
      // Keeps the records, which are asked again after the action whether they are still in. The
      // players are copied out as ids, since the teams change in place.
      const before = entries.filter(isIn);
      const [playedBefore, { length: told }] = [before.flatMap(playersIn), state.notifications];
      // Logged before it runs, so that the action that breaks a rule is the last in the report.
      happened.push(action);
      try {
        act(action);
      } catch (failure) {
        if (!(failure instanceof Refusal)) throw failure;
        happened.push(`  ${failure.message}`);
      }

      const hasStarted = hasBegun(state, tournament);
      // Once play has begun, only calling off the tournament may cost a team its place.
      const mayFallOut = action === 'call off' || (['take out', 'give up', 'delete'].includes(action) && !hasStarted);
      assert.ok(mayFallOut || before.every(isIn), fails('a team falls out'));
      for (const entry of entries) {
        // Counts payments of which something is kept: one for a team that is in where there is a
        // fee, otherwise none. A second order paid for the same team must therefore keep nothing.
        const paid = state.payments.filter((one) => one.purchase_id === entry.id && keptAmount(one) > 0);
        const isDue = isIn(entry) && tournament.registration_fee_minor > 0;
        assert.equal(paid.length, isDue ? 1 : 0, fails('money is kept for nothing, or a place without money'));
        assert.ok(!isIn(entry) || !lacksPlayers(tournament, entry) || left.has(entry), fails('a place without a team'));
      }
      const news = state.notifications.slice(told);
      const texts = news.map(({ login_id, title, body }) => `${login_id} ${title} ${body}`);
      // Compared by login, so a guardian of two players in a team mustn't get the same words
      // twice.
      assert.equal(new Set(texts).size, texts.length, fails('somebody reads the same twice'));
      const plays = entries.filter(isIn).flatMap(playersIn);
      for (const player of logins.keys()) {
        // Only a change in this step matters. Captains and deleted players may go untold;
        // everybody else needs news at the login that acts for them.
        if (plays.includes(player) === playedBefore.includes(player)) continue;
        const hears = news.some(({ login_id }) => login_id === loginOf(player).id);
        const isCaptain = entries.some(({ captain_player_id }) => captain_player_id === player);
        assert.ok(hears || isCaptain || isGone(player), fails('a teammate gets in or falls out unheard'));
      }
      // Counts every team that hasn't ended, also those not yet in, unlike the list of who plays
      // above.
      const playing = entries.filter(({ cancelled_at }) => !cancelled_at).flatMap(playersIn);
      assert.equal(new Set(playing).size, playing.length, fails('somebody is in two teams'));
      assert.ok(hasStarted || !playing.some(isGone), fails('somebody plays who was deleted'));
      // Capacity is strict only for the free tournament; with a fee, more teams than that may be
      // in.
      const isFull = entries.filter(isIn).length > tournament.capacity;
      assert.ok(!isFull || tournament.registration_fee_minor > 0, fails('too many are in'));
    }
  }
});
