/*
 * Takes one tournament through its whole life on four phones: the owner publishes it, two captains
 * gather teams, and one of these is given up while the other pays. Each stage builds on what the
 * stage before has left in the shared state, so their order matters. Time moves only by the wait
 * helper, between the stages.
 */
import { test } from 'node:test';

import { seedId } from '@backend/seed/seedId';
import { recordOf } from '@backend/state';
import { type Person } from '@e2e/testing/person';
import { testApp } from '@e2e/testing/testApp';

const DAY = 86_400_000;

test('a tournament from its draft to the day after: a team falls apart, and one pays at the last minute', async (t) => {
  const { signIn, state, clock, tolerate } = await testApp(t, { startsAt: '2026-03-05T10:00:00+05:30' });
  // The phones renew their tokens.
  tolerate('status of 401');
  const cup = recordOf(state.tournaments, seedId('tournament First Rain Fives'));
  // Days count from the start on 5 March: registration closes on the 9th at 20:00, and play is on
  // the 11th. Waiting 5 days, then 1, then 1 lands at 10:00 on the 10th, the 11th and the 12th, so
  // after the deadline, on the day of play and after it.
  Object.assign(cup, {
    name: 'Wet Shuttles',
    sport_type: 'badminton',
    tournament_type: 'doubles',
    gender_category: 'mixed',
    min_players_per_entry: 2,
    max_players_per_entry: 2,
    registration_fee_minor: 60_000,
    registration_closes_at: clock.at(4, '20:00'),
    start_date: clock.date(6),
    end_date: clock.date(6),
  });
  const page = `/tournament/${cup.id}`;

  const owner = await signIn('owner', '/partner-tournaments');
  await owner.press(/^Drafts$/i);
  await owner.seesNo('Baner Night Cup');
  await owner.press(/^Publish$/);
  await owner.sees('Tournament published.');

  const [player, guardian, mother] = await Promise.all([
    signIn('player', page),
    signIn('guardian', page),
    signIn('mother'),
  ]);
  const phones = [owner, player, guardian, mother];
  // The backend's clock and the one in each page are separate and have to move by the same span,
  // or phone and backend would disagree about what is open. A phone signed in later must join the
  // list above.
  const wait = async (days: number) => {
    clock.advance({ days });
    await Promise.all(phones.map((phone) => phone.page.clock.fastForward(days * DAY)));
  };

  /** Begins a team, and asks one of the mother's players. */
  const gather = async (captain: Person, team: string, mate: string) => {
    await captain.press('REGISTER NOW');
    await captain.fill('TEAM NAME', team);
    await captain.fill('Search Kevrando players', mate);
    await captain.press(`Send request to ${mate}`);
    await captain.press(/^Send Request$/);
    await captain.sees('WAITING FOR APPROVAL');
  };
  // Both mates belong to the mother's login, so one phone receives both invitations, that for
  // Gutters last.
  await gather(player, 'Puddles', 'Neha Kapoor');
  await gather(guardian, 'Gutters', 'Zara Kapoor');
  await mother.goTo('/notifications');
  await mother.page.getByText('Puddles, Wet Shuttles').click();
  await mother.press('ACCEPT REQUEST');
  await mother.sees('PARTICIPATION PENDING');
  await mother.goTo('/notifications');
  // The newest stands first.
  await mother.page.getByRole('button', { name: 'ACCEPT', exact: true }).first().click();
  await mother.seesNo('ACCEPT');

  await guardian.goTo(page);
  await guardian.press('CANCEL REGISTRATION SETUP');
  await guardian.press(/^Cancel Setup$/);
  await guardian.sees('REGISTER NOW');
  // The mother had accepted a place in this team, so she is told that it has ended.
  await mother.pullToRefresh();
  await mother.sees('Gutters has ended');

  // The deadline passes.
  await wait(5);
  // The detour by the events opens the tournament afresh, with the state after the deadline.
  await guardian.goTo('/events');
  await guardian.goTo(page);
  await guardian.sees('REGISTRATION CLOSED');
  await player.goTo('/events');
  await player.goTo(page);
  // A team gathered in time may still pay after registration has closed, whereas the captain
  // without a team is shut out.
  await player.press('REVIEW ENTRY');
  await player.press('PROCEED TO PAYMENT');
  await player.press(/^Proceed$/i);
  await player.page.getByRole('button', { name: 'Pay', exact: true }).click();
  await player.sees('REGISTERED');

  // On the eve, play moves.
  await owner.goTo(`/partner-tournament-draft?tournamentId=${cup.id}`);
  await owner.press('Venue, collapsed');
  await owner.fill('Venue name', 'Under the flyover');
  await owner.press('Save Changes');
  await owner.sees('Your tournament changes have been saved.');
  await mother.pullToRefresh();
  await mother.page.getByText('Wet Shuttles has changed').click();
  await mother.press('MY EVENT');
  await mother.sees('Under the flyover');
  // The captain's payment covers the mate too, so her own event shows as paid.
  await mother.sees('Paid');

  // Play begins.
  await wait(1);
  await player.goTo('/events');
  await player.goTo(page);
  await player.sees('In Progress');
  await player.sees('MY EVENT');
  // Once play has begun, taking part can no longer be withdrawn.
  await player.seesNo('WITHDRAW PARTICIPATION');
  await wait(1);
  await player.goTo('/events');
  await player.page.getByRole('tab', { name: 'My Events' }).click();
  await player.sees('Completed');
});
