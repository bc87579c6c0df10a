/*
 * Follows the setup of an entry from the choice of a captain to the payment, with several phones
 * working on one shared state. Tests act through the screens, or change the state directly where
 * something has to happen behind a phone's back. A phone learns of such a change when it refreshes
 * or when its next request is refused. Lost and failing answers check that a step can be tried
 * again without a second team coming of it.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { cancelEntry, createEntry, inviteParticipant } from '@backend/domain/tournamentEntries';
import { actingFor, playerId } from '@backend/seed/players';
import { seedId } from '@backend/seed/seedId';
import { recordOf } from '@backend/state';
import { type Person } from '@e2e/testing/person';
import { testApp } from '@e2e/testing/testApp';

const idOf = (name: string) => seedId(`tournament ${name}`);
const setup = (name: string) => `/tournament-player?tournamentId=${idOf(name)}`;

/** An alert leaves soon, so the person looks out for it while pressing. */
const hears = async (person: Person, alert: string | RegExp, ...buttons: (string | RegExp)[]) => {
  // The presses run in turn, as a confirming button such as "Send Request" shows only after the
  // one that opens it.
  const pressAll = async () => {
    for (const name of buttons) await person.press(name);
  };
  await Promise.all([person.sees(alert), pressAll()]);
};

/**
 * Gives a locator without waiting, so that callers can wait for the button or read whether it is
 * enabled.
 */
const button = ({ page }: Person, name: string) => page.getByRole('button', { name, exact: true });

/** Finds a player and asks them to join. */
async function invite(captain: Person, name: string) {
  await captain.fill('Search Kevrando players', name);
  await captain.press(`Send request to ${name}`);
  await captain.press(/^Send Request$/);
  // Both waits are needed before the next call: the first shows that the invitation is listed, the
  // second that the search field has been emptied. Without the second, a name filled in at once
  // could be cleared again.
  await button(captain, `Withdraw ${name}`).waitFor();
  await button(captain, 'Clear search').waitFor({ state: 'hidden' });
}

test('a captain gathers a team of four, whose players answer on their own phones', async (t) => {
  const { signIn, state, fail } = await testApp(t);
  const tournament = recordOf(state.tournaments, idOf('Low Tide Fours'));
  // One required choice and one optional tick are set before the captain signs in. Only the first
  // may hold an invitation back.
  tournament.eligibility_rules_json = {
    registration_fields: [
      { name: 'shirt', type: 'select', options: ['Blue', 'White'], required: true },
      { name: 'insured', label: 'We are insured', type: 'boolean' },
    ],
  };
  // Looks the team up anew at each call. Until the team exists the result is undefined in spite of
  // the exclamation mark, which the check before the first invitation relies on.
  const entry = () => state.tournamentEntries.find(({ team_name }) => team_name === 'Sand Witches')!;
  const captain = await signIn('guardian', setup('Low Tide Fours'));

  // Nothing is begun before the academy can learn all that it wants to know.
  const inviteZara = ['Send request to Zara Kapoor', /^Send Request$/];
  await captain.fill('Search Kevrando players', 'zara');
  await hears(captain, 'Enter a team name before sending teammate requests.', ...inviteZara);
  // The trailing space is meant to go: the lookup above finds the team only under the trimmed
  // name.
  await captain.fill('TEAM NAME', 'Sand Witches ');
  await hears(captain, 'Complete the required entry details before inviting teammates.', ...inviteZara);
  assert.equal(entry(), undefined);

  // The team stays when its first invitation fails.
  await captain.press(/^Blue$/i);
  // Only the invitation fails, so the team has been created by then. It holds one participant, the
  // captain, and its details leave out the unanswered tick.
  const recover = fail('POST /tournaments/*/participants/invite', 503, 'High tide.');
  await hears(captain, 'High tide.', ...inviteZara);
  await captain.seesNo('Entry Details');
  assert.deepEqual([entry().details, entry().participants.length], [{ shirt: 'Blue' }, 1]);
  assert.equal(await captain.page.getByLabel('TEAM NAME').isEditable(), false);
  recover();
  // Three invitations and the captain make four, which fills the roster and closes the search.
  for (const name of ['Zara Kapoor', 'Kabir Kapoor', 'Rohan Kulkarni']) await invite(captain, name);
  await captain.sees('Roster is full. Remove a player to search again.');

  const player = await signIn('player', '/notifications');
  await player.page.getByText('Aarav wants you in the team').click();
  await player.press('REJECT REQUEST');
  await player.sees('REGISTER NOW');
  const mother = await signIn('mother');
  // Takes the participant's place in the entry: 0 is the captain, 1 the first invited, and -1 the
  // newest, whatever became of those removed before.
  const accept = async (place: number, outcome: string | RegExp) => {
    await mother.goTo('/notifications');
    await mother.sees('NOTIFICATIONS');
    await mother.goTo(`/tournament/${idOf('Low Tide Fours')}?invitationId=${entry().participants.at(place)!.id}`);
    await mother.press('ACCEPT REQUEST');
    await mother.sees(outcome);
  };
  // After the first child's answer the same screen asks for the second one, so the next press
  // needs no new address.
  await accept(1, /wants Kabir Kapoor/);
  await mother.press('ACCEPT REQUEST');
  await mother.sees('PARTICIPATION PENDING');

  // The answers were given on other phones, and the captain's screen takes them up on refreshing.
  await captain.pullToRefresh();
  await captain.sees('REJECTED');
  await captain.press('Remove Rohan Kulkarni');
  await captain.press(/^Remove$/);
  await captain.seesNo('REJECTED');
  await invite(captain, 'Neha Kapoor');
  // The last invitation went to the player who replaces the one removed, so -1 picks her out.
  await accept(-1, 'MY EVENT');
  await captain.pullToRefresh();
  await captain.sees('Roster ready. 4/4 players accepted.');
  await captain.page.getByRole('checkbox').click();
  await captain.press('REVIEW ENTRY');
  await captain.page.waitForURL('/tournament-review**');
  const params = Object.fromEntries(new URL(captain.page.url()).searchParams);
  // The review gets the whole entry through its address: ids joined by commas with the captain
  // first, the newcomer last, and the details as JSON text.
  assert.deepEqual(params, {
    tournamentId: idOf('Low Tide Fours'),
    playerIds: ['Aarav Iyer', 'Zara Kapoor', 'Kabir Kapoor', 'Neha Kapoor'].map(playerId).join(),
    playerName: 'Aarav Iyer',
    teamName: 'Sand Witches',
    registrationDetails: '{"shirt":"Blue"}',
  });

  await captain.press('PROCEED TO PAYMENT');
  await captain.press(/^Proceed$/i);
  await captain.sees('REGISTERED');
  await captain.page.goBack();
  await captain.sees('Roster ready. 4/4 players accepted.');

  // The team had the last place, and leaves it.
  tournament.capacity = 2;
  await captain.pullToRefresh();
  await captain.press('Withdraw Neha Kapoor');
  await captain.press(/^Withdraw$/);
  await captain.sees(/^Payment unlocks after 4 players accept/);
  await captain.seesNo('All available entries have been filled.');
});

test('another captain begins another team, and a cancelled one is left for its tournament', async (t) => {
  const { signIn, state, loseAnswer, tolerate } = await testApp(t);
  // Status 409 means a conflict, which is to be expected where a phone acts on a team that has
  // changed behind it.
  tolerate('status of 409');
  const tournamentId = idOf('Low Tide Fours');
  // Whom a stranger has invited may lead an own team all the same.
  const stranger = actingFor(state, 'Rohan Kulkarni');
  const { id } = createEntry(state, stranger, tournamentId, { captain_player_id: playerId('Rohan Kulkarni') });
  inviteParticipant(state, stranger, { tournamentId, entryId: id }, playerId('Kabir Kapoor'));
  const mother = await signIn('mother', setup('Low Tide Fours'));
  await mother.sees('Build Squad');
  // The stranger's team goes only after the mother's screen has opened, so its invitation was
  // still open when she was offered a squad of her own.
  cancelEntry(state, stranger, { tournamentId, entryId: id });

  // The second try finishes what the first has begun.
  const gurleen = 'Gurleen Kaur Sandhu';
  // The backend creates the team, but the phone never hears of it. Pressing again must take up
  // that team, which the count of 1 below proves.
  loseAnswer('POST */entries');
  await mother.fill('TEAM NAME', 'Dunes');
  await mother.fill('Search Kevrando players', gurleen);
  await hears(mother, /^Could not reach the Kevrando server/, `Send request to ${gurleen}`, /^Send Request$/);
  // This answer is lost as well, yet the helper presses once and still waits for the Withdraw
  // button, so the phone has to find out by itself that the invitation stands.
  loseAnswer('POST */invite');
  await invite(mother, gurleen);
  const teams = () => state.tournamentEntries.filter(({ team_name }) => ['Dunes', 'Crabs'].includes(team_name ?? ''));
  assert.equal(teams().length, 1);

  // Waits for CHANGE to return, so that the picker is closed before the next step.
  const choose = async (name: string) => {
    await mother.press('CHANGE');
    await mother.page.getByRole('button', { name, exact: true }).click();
    await mother.press('DONE');
    await button(mother, 'CHANGE').waitFor();
  };
  // Looking at another captain gives nothing up: the first captain's waiting invitation
  // disappears, and is back when she is chosen again.
  await choose('Zara Kapoor');
  await mother.sees(/^Neha Kapoor leads a team already/);
  await mother.seesNo('WAITING FOR APPROVAL');
  await choose('Neha Kapoor');
  await mother.sees('WAITING FOR APPROVAL');
  await choose('Zara Kapoor');
  await mother.fill('TEAM NAME', 'Crabs');
  await invite(mother, gurleen);
  // Inviting under the second captain is what ends the first team. Dunes, created earlier, is
  // cancelled and Crabs is open, hence false and then true.
  assert.deepEqual(
    teams().map(({ cancelled_at }) => cancelled_at === null),
    [false, true],
  );

  // Another phone gives the team up.
  cancelEntry(state, actingFor(state, 'Zara Kapoor'), { tournamentId, entryId: teams().at(-1)!.id });
  await hears(mother, 'This team has been given up.', `Withdraw ${gurleen}`, /^Withdraw$/);
  await mother.seesNo('WAITING FOR APPROVAL');
  await invite(mother, gurleen);

  // The cancellation takes effect though its answer is lost, so the phone must still go on to the
  // tournament and report success.
  loseAnswer('POST */cancel');
  await mother.press('CANCEL TEAM SETUP');
  await mother.press(/^Cancel Setup$/);
  await mother.page.waitForURL(`/tournament/${tournamentId}**`);
  await mother.sees('Team setup cancelled. You can start this tournament registration again.');
  await mother.press('OK');
  await mother.sees('REGISTER NOW');
  assert.ok(teams().every(({ cancelled_at }) => cancelled_at));
});

test('a guardian registers the child who may enter, and asks before an answer is lost', async (t) => {
  const { signIn, state } = await testApp(t);
  recordOf(state.tournaments, idOf('Kothrud Sparring Day')).age_category = 'U12';
  const mother = await signIn('mother', setup('Kothrud Sparring Day'));
  await mother.sees('PLAYER SETUP');
  await mother.press('CHANGE');
  await mother.page.getByRole('button', { name: 'Zara Kapoor', exact: true }).click();
  // The picker stays open after the refusal, so the younger child can be chosen without pressing
  // CHANGE again.
  await mother.sees(/^This tournament is for U12 age category players only. Change captain/);
  await mother.page.getByRole('button', { name: 'Kabir Kapoor', exact: true }).click();
  await mother.press(/^Under 60 kg$/i);
  const isReady = () => mother.page.getByRole('button', { name: 'CONTINUE' }).isEnabled();
  // Player and weight class are chosen, but the checkbox is not yet ticked, and that alone keeps
  // CONTINUE disabled.
  assert.equal(await isReady(), false);

  // Leaving is asked about first. The weight class must survive the answer, as it turns up in the
  // address afterwards.
  await mother.press('Go back');
  await mother.press('Continue editing');
  await mother.page.getByRole('checkbox').click();
  await mother.press('CONTINUE');
  await mother.page.waitForURL('/tournament-review**');
  const params = new URL(mother.page.url()).searchParams;
  // A single player's entry has one id and an empty team name.
  assert.deepEqual(
    [params.get('playerIds'), params.get('teamName'), params.get('registrationDetails')],
    [playerId('Kabir Kapoor'), '', '{"weight_class":"Under 60 kg"}'],
  );
  await mother.sees('Weight Class');
  // Editing returns to a setup that is still complete, since CONTINUE works at once without a new
  // tick or choice.
  await mother.press('Edit entry details');
  await mother.press('CONTINUE');
  await mother.press('PROCEED TO PAYMENT');
  await mother.press(/^Proceed$/i);
  await mother.page.getByRole('button', { name: 'Pay', exact: true }).click();
  await mother.sees('REGISTERED');
  const { player_id, details } = state.tournamentRegistrations.at(-1)!;
  assert.deepEqual([player_id, details], [playerId('Kabir Kapoor'), { weight_class: 'Under 60 kg' }]);
});

test('the phone remembers who was in a team that the backend has no more, but nobody pays for that', async (t) => {
  const { signIn, state } = await testApp(t);
  const player = await signIn('player', setup('Dwarka Full Court'));
  const withdraw = (name: string) => [`Withdraw ${name}`, /^Withdraw$/];
  await hears(player, 'Player removed. You can search and invite another player.', ...withdraw('Nikhil Jadhav'));
  // The state is changed in two ways behind the phone: three players now suffice, and the team is
  // cancelled.
  recordOf(state.tournaments, idOf('Dwarka Full Court')).min_squad_size = 3;
  state.tournamentEntries.find(({ team_name }) => team_name === 'Off the Glass')!.cancelled_at = state.clock.instant();
  await player.pullToRefresh();
  await player.sees(/^This team has been given up/);
  await player.sees('Roster ready. 3/10 players accepted.');
  await player.page.getByRole('checkbox').click();
  // The remembered roster counts as ready at 3 of 10 and the box is ticked. The button stays
  // disabled all the same, because there is no team left to pay for.
  assert.equal(await button(player, 'REVIEW ENTRY').isEnabled(), false);
  // This removal is kept on the phone alone. After the way through the home screen two players
  // remain, one short of the minimum of 3, so payment is locked.
  await hears(player, /^Team setup saved/, ...withdraw('Yash Gaikwad'));
  await player.goTo('/home');
  await player.goTo(setup('Dwarka Full Court'));
  await player.sees('Payment unlocks after 3 players accept. Active requests: 2/10.');
});
