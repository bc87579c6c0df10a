/*
 * Checks how an academy runs its tournaments, from draft to cancellation, mostly through requests
 * to a test backend with seeded data. Each test starts a backend of its own, signs in and follows
 * one story in which later steps build on earlier ones, so their order matters. Where a request
 * can't bring about a situation, or would be a detour, the test reads or changes the state
 * directly. Much of what is checked is refusal: which changes stop being possible once a
 * tournament is published, entered, closed or over.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import {
  type ManageableTournament,
  type ManagedEntry,
  type TournamentCancelResult,
  type TournamentDetails,
} from '@/core/api/records/tournament';
import { academyId } from '@backend/seed/academies';
import { type cast } from '@backend/seed/logins';
import { actingFor } from '@backend/seed/players';
import { seedId } from '@backend/seed/seedId';
import { recordOf } from '@backend/state';
import { testBackend } from '@backend/testing/testBackend';

import { cancelEntry, myEntry } from './tournamentEntries';

const called = (name: string) => seedId(`tournament ${name}`);

test('a tournament that is called off ends its entries, pays back, and tells each player why', async (t) => {
  const { ask, signIn, state } = await testBackend(t);
  const { access_token: token } = await signIn('owner');
  const cup = called('Baner Night Cup');
  // Asked anew on each call, so the same helper shows the entries before and after the
  // cancellation.
  const entries = async () => (await ask<ManagedEntry[]>(`GET /tournaments/${cup}/managed-entries`, { token })).data;
  const paid = await entries();
  assert.deepEqual(
    paid.map(({ display_name, status, payment_status, participant_count }) => [
      display_name,
      status,
      payment_status,
      participant_count,
    ]),
    ['Sus Road Rovers', 'The Late Tackles', 'Old Boys, New Knees'].map((name) => [name, 'registered', 'captured', 5]),
  );

  const cancel = () =>
    ask<TournamentCancelResult>(`POST /tournaments/${cup}/cancel`, { token, body: { reason: 'The turf is flooded.' } });
  // Entries stand in the way of going back to a draft. The refusal leaves the tournament
  // published, which lets the cancellation follow.
  assert.equal((await ask(`POST /tournaments/${cup}/unpublish`, { token })).status, 409);
  const { data } = await cancel();
  // The sum covers all three paid entries, and nothing refundable is left.
  assert.deepEqual(
    [data.refunded_amount_minor, data.tournament.status, data.tournament.refundable_amount_minor],
    [750_000, 'cancelled', 0],
  );
  // Calling it off again is refused, so the entries below are refunded by the first call alone.
  assert.equal((await cancel()).status, 409);
  assert.deepEqual(
    (await entries()).map(({ status, payment_status }) => `${status} ${payment_status}`),
    Array(3).fill('cancelled refunded'),
  );
  const news = state.notifications.filter(({ notification_type: type }) => type === 'tournament_cancelled');
  assert.ok(news.some(({ body }) => body === 'The turf is flooded.'));
  // The captain's mates still find their team.
  assert.equal(myEntry(state, actingFor(state, 'Nikhil Jadhav'), cup)?.status, 'cancelled');
});

test('only what nobody has entered goes back to the drafts, and only a draft without a past is deleted', async (t) => {
  const { ask, signIn, state } = await testBackend(t);
  const { access_token: token } = await signIn('ownerOfTwo');
  const change = async (method: string, name: string, step = '') =>
    (await ask(`${method} /tournaments/${called(name)}${step}`, { token })).status;
  const listed = async () =>
    (await ask<ManageableTournament[]>(`GET /academies/${academyId('deccan')}/tournaments`, { token })).data.map(
      ({ name, status }) => `${name}: ${status}`,
    );
  assert.deepEqual(await listed(), ['Deccan Relay Day: draft', 'Kothrud Sparring Day: published']);
  // A published tournament can't be deleted, even with nobody in it; it has to become a draft
  // first, which the next step shows is possible.
  assert.equal(await change('DELETE', 'Kothrud Sparring Day'), 409);
  assert.equal(await change('POST', 'Kothrud Sparring Day', '/unpublish'), 200);
  // Counted before the upload, so that the cover is seen to come with one file and to go again
  // when its draft is deleted.
  const files = state.files.length;
  const cover = { content_type: 'image/png', image_base64: 'AAAA' };
  await ask(`POST /tournaments/${called('Deccan Relay Day')}/cover-image`, { token, body: cover });
  assert.equal(state.files.length, files + 1);
  assert.equal(await change('DELETE', 'Deccan Relay Day'), 204);
  assert.equal(state.files.length, files);
  assert.deepEqual(await listed(), ['Kothrud Sparring Day: draft']);

  const court = called('Dwarka Full Court');
  assert.equal(await change('POST', 'Dwarka Full Court', '/unpublish'), 409);
  // The captain's login is found by way of the player, as cancelEntry accepts only a login that
  // acts for the captain.
  const entry = state.tournamentEntries.find(({ tournament_id }) => tournament_id === court)!;
  const { login_id } = state.players.find(({ id }) => id === entry.captain_player_id)!;
  const captain = state.logins.find(({ id }) => id === login_id)!;
  cancelEntry(state, captain, { tournamentId: court, entryId: entry.id });
  // An entry that has ended no longer holds the tournament in public, but it remains as its past,
  // so the draft still can't be deleted.
  assert.equal(await change('POST', 'Dwarka Full Court', '/unpublish'), 200);
  assert.equal(await change('DELETE', 'Dwarka Full Court'), 409);
});

/**
 * The base of the forms sent below. Requests spread their own values after it, and the later value
 * wins: the status draft gives way to published in a complete form.
 */
const sparring = {
  name: 'Belt Night',
  venue: '',
  sport_type: 'martial_arts',
  tournament_type: 'sparring',
  format: 'knockout',
  age_category: 'U12',
  gender_category: '',
  min_players_per_entry: 1,
  max_players_per_entry: 1,
  substitute_limit: 0,
  start_date: '',
  end_date: '',
  registration_fee_minor: 0,
  status: 'draft',
} satisfies TournamentDetails;

test('a draft needs only its name, and is published with a cover, a division and all dates', async (t) => {
  const { ask, signIn, state } = await testBackend(t);
  const { access_token: token } = await signIn('ownerOfTwo');
  const send = (request: string, details: object) =>
    ask<ManageableTournament>(request, { token, body: { ...sparring, currency_code: 'INR', ...details } });
  const { data: draft } = await send(`POST /academies/${academyId('deccan')}/tournaments`, {
    description: 'Bring it.',
  });
  // Sends the whole form each time, not just what changes. The description given at creation is
  // missing from it, which is why the published tournament ends up with null there.
  const update = (details: object) => send(`PUT /tournaments/${draft.id}`, details);
  // Entry opens today and closes on day 3, and play is on day 4. The cases below each shift part
  // of this plan.
  const dates = {
    registration_opens_at: state.clock.date(),
    registration_closes_at: state.clock.date(3),
    start_date: state.clock.date(4),
    end_date: state.clock.date(4),
  };
  const complete = { ...dates, gender_category: 'open', status: 'published' };

  assert.equal((await update(complete)).complaint, 'Add a cover image before publishing this tournament.');
  const image = { content_type: 'image/png', image_base64: 'AAAA' };
  // The cover goes up before the other gaps are tried, as its absence alone would be enough for a
  // refusal.
  assert.equal((await ask(`POST /tournaments/${draft.id}/cover-image`, { token, body: image })).status, 200);
  // Takes one thing at a time out of a form that could otherwise be published.
  for (const lacking of [{ gender_category: '' }, { end_date: '' }, { registration_closes_at: '' }]) {
    assert.equal((await update({ ...complete, ...lacking })).status, 422, JSON.stringify(lacking));
  }
  // Laid over the complete form, the first window closed yesterday, the second opens on day 4
  // after closing on day 3, and the third starts play today, while entry would run until day 3.
  for (const days of [
    { registration_opens_at: state.clock.date(-3), registration_closes_at: state.clock.date(-1) },
    { registration_opens_at: state.clock.date(4) },
    { start_date: state.clock.date() },
  ]) {
    assert.match((await update({ ...complete, ...days })).complaint ?? '', /^Nobody could enter/);
  }
  const { data: published } = await update(complete);
  assert.deepEqual(
    [published.status, published.description, published.eligibility_rules_json?.registration_fields?.length],
    ['published', null, 1],
  );
  // Compared as a day by the clock, because the stored value needn't be written as it was sent.
  assert.equal(state.clock.dayOf(published.registration_closes_at!), dates.registration_closes_at);
  assert.equal((await update({ ...complete, status: 'draft' })).status, 409);
  // The same window that kept the draft from being published is accepted now: closing entry early
  // is allowed once a tournament is public.
  const closed = { registration_opens_at: state.clock.date(-3), registration_closes_at: state.clock.date(-1) };
  assert.equal((await update({ ...complete, ...closed })).status, 200);
  // Day 5 is past the only day of play, so even a complete form is refused. Access tokens run out
  // by this same clock, hence the new sign-in.
  state.clock.advance({ days: 5 });
  const { access_token: later } = await signIn('ownerOfTwo');
  const body = { ...sparring, ...complete, currency_code: 'INR' };
  assert.equal((await ask(`PUT /tournaments/${draft.id}`, { token: later, body })).status, 409);
});

test('those who have entered keep their game and their place', async (t) => {
  const { ask, signIn, state } = await testBackend(t);
  const { access_token: token } = await signIn('owner');
  // This is the record in the state itself, so assignments to it skip the rules that a request has
  // to pass.
  const cup = recordOf(state.tournaments, called('Baner Night Cup'));
  // The form below has no scoring rules. They are set here to show that an update leaves them
  // alone.
  cup.scoring_rules_json = { summary: 'Three points for a win.' };
  const { name, venue, sport_type, tournament_type, registration_fee_minor, start_date, end_date } = cup;
  const { registration_opens_at, registration_closes_at, cover_image_url, scoring_rules_json } = cup;
  // Repeats what the cup already has, so that each update differs only by the changes passed to
  // it.
  const details = {
    ...sparring,
    name,
    venue,
    sport_type,
    tournament_type,
    registration_fee_minor,
    start_date,
    end_date,
    registration_opens_at,
    registration_closes_at,
    age_category: 'Open',
    gender_category: 'open',
    currency_code: 'INR',
    status: 'published',
  };
  const update = (changes: object) =>
    ask<ManageableTournament>(`PUT /tournaments/${cup.id}`, { token, body: { ...details, ...changes } });
  assert.equal((await update({ sport_type: 'tennis', tournament_type: 'singles' })).status, 409);
  const { data } = await update({ venue: 'The other turf' });
  assert.deepEqual(
    [data.venue, data.capacity, data.cover_image_url, data.active_entry_count, data.scoring_rules_json],
    ['The other turf', null, cover_image_url, 3, scoring_rules_json],
  );
  const news = () => state.notifications.filter(({ title }) => title === 'Baner Night Cup has changed');
  // Three teams of five players make 15.
  assert.equal(news().length, 15, 'each player of the three teams hears where to go');
  assert.match(news()[0]!.body, /, The other turf$/);
  // Each change would break something for the three teams that are in, and the complaint has to
  // name the reason.
  for (const [changes, complaint] of [
    [{ registration_fee_minor: 0 }, /can’t become free/],
    [{ capacity: 2 }, /can’t go below 3/],
    [{ gender_category: 'female' }, /Imran Shaikh can’t enter. .* female players only/],
    [{ age_category: 'U12' }, /U12/],
    [{ gender_category: 'mixed' }, /male and female/],
  ] as const) {
    assert.match((await update(changes)).complaint ?? '', complaint);
  }
  // A capacity equal to the number of entries is still allowed, where 2 was not.
  assert.equal((await update({ capacity: 3, age_category: 'Senior' })).status, 200);

  cup.status = 'closed';
  // Counted afresh, so that whatever the updates above have sent doesn't matter below.
  const told = news().length;
  // A closed tournament can't be reopened or drafted, nor moved to yesterday, but it may still
  // change its venue.
  for (const [changes, answer] of [
    [{ status: 'draft' }, 409],
    [{ status: 'published' }, 409],
    [{ status: 'closed', start_date: state.clock.date(-1), end_date: state.clock.date(-1) }, 422],
    [{ status: 'closed', venue: 'The first turf' }, 200],
  ] as const) {
    assert.equal((await update(changes)).status, answer, JSON.stringify(changes));
  }
  // Exactly 15 more: the three refused changes told nobody, and the new venue reached each player
  // once.
  assert.deepEqual([cup.status, news().length], ['closed', told + 15]);

  cup.status = 'published';
  // Made free directly, since a request to do so was refused above. The opposite change is refused
  // as well: those who entered for nothing can't be charged later.
  cup.registration_fee_minor = 0;
  assert.equal((await update({ registration_fee_minor: 100 })).status, 409);
});

test('an academy keeps its tournaments to those who manage it', async (t) => {
  const { ask, signIn } = await testBackend(t);
  // Collects the answers in order. Owning other academies helps as little as being a player: each
  // request gets 403, the deletion included.
  const answers = async (who: keyof typeof cast) => {
    const { access_token: token } = await signIn(who);
    const statuses = [];
    for (const request of [
      `GET /academies/${academyId('monsoon')}/tournaments`,
      `GET /tournaments/${called('Baner Night Cup')}/managed-entries`,
      `DELETE /tournaments/${called('First Rain Fives')}`,
    ] as const) {
      statuses.push((await ask(request, { token })).status);
    }
    return statuses;
  };
  assert.deepEqual(await answers('ownerOfTwo'), [403, 403, 403]);
  assert.deepEqual(await answers('player'), [403, 403, 403]);
});
