/*
 * Sends requests to a seeded backend and checks what visitors and players can find: academies,
 * tournaments, batches, a player's history, announcements and ratings. Each test starts its own
 * backend with testBackend, asks through ask, and boils the answers down to names, counts or
 * statuses. The expected values come from the seed, so a renamed academy or an extra batch there
 * changes them here. Where a request can't bring about a situation or supply an id, a test reads
 * or alters the state directly.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type Academy, type AcademyRating } from '@/core/api/records/academy';
import { type Announcement } from '@/core/api/records/announcement';
import { type PublicBatchPage } from '@/core/api/records/batch';
import { type Plan } from '@/core/api/records/plan';
import { type PlayerHistory } from '@/core/api/records/playerHistory';
import { type Tournament } from '@/core/api/records/tournament';
import { academyId } from '@backend/seed/academies';
import { batchId } from '@backend/seed/batches';
import { playerId } from '@backend/seed/players';
import { testBackend } from '@backend/testing/testBackend';

const monsoon = academyId('monsoon');
const deccan = academyId('deccan');
const aarav = playerId('Aarav Iyer');

test('the home names the nearest academies of a sport, or the best rated ones', async (t) => {
  const { ask } = await testBackend(t);
  // The first word of a name is enough to tell the academies apart. The order is kept, because the
  // order is what the test is about.
  const names = async (query: string) =>
    (await ask<Academy[]>(`GET /academies/home?${query}`)).data.map(({ name }) => name.split(' ')[0]);

  // A position without a sport ranks by distance, and the limit cuts the list at three. The next
  // call gives a sport without a position, so the same two academies come in the other order, by
  // rating.
  assert.deepEqual(await names('latitude=18.51&longitude=73.81&limit=3'), ['Deccan', 'Monsoon', 'Silly']);
  assert.deepEqual(await names('sport_type=football'), ['Monsoon', 'Deccan']);
  // A sport with a single academy gives a list of one: it isn't filled up with academies of other
  // sports.
  assert.deepEqual(await names('sport_type=table_tennis'), ['Night']);
});

test('a search finds tournaments with all of its words, and academies with any, the best first', async (t) => {
  const { ask } = await testBackend(t);
  const names = async (list: 'academies' | 'tournaments', q: string) =>
    (await ask<{ name: string }[]>(`GET /${list}?q=${encodeURIComponent(q)}`)).data.map(({ name }) => name);
  // Case, word order and the double space don't matter. "five-a-side" isn't in the name that is
  // found, so the search has to look at more than names.
  assert.deepEqual(await names('tournaments', 'cup  NIGHT five-a-side'), ['Baner Night Cup']);
  assert.deepEqual(await names('tournaments', 'u12 badminton'), ['Small Shuttles']);
  // One word without a match is enough to leave a tournament out, however well "cup" fits others.
  assert.deepEqual(await names('tournaments', 'cup volleyball'), []);
  // For academies one matching word is enough, and more matches rank higher. Only the first two
  // are compared, so others that match "Pune" may follow in whatever order.
  assert.deepEqual((await names('academies', 'Pune monsoon')).slice(0, 2), [
    'Monsoon Football Academy',
    'Deccan All-Sport Academy for Football, Cricket and Athletics',
  ]);
  // Words that match nothing give an empty list, not the unfiltered one.
  assert.deepEqual(await names('academies', 'curling nowhere'), []);
});

test("a sport's batches are found however it is spelt, and the page names the sports of all", async (t) => {
  const { ask, state } = await testBackend(t);
  const page = (query: string) => ask<PublicBatchPage['data']>(`GET /academies/${deccan}/public-batches?${query}`);
  // The total counts all 30 batches that match, while the items are only the 10 on this page. The
  // sport is sent in capitals, though the answer spells it "Cricket".
  const { data, meta } = await page('sport_type=CRICKET&page=2');
  assert.deepEqual([data.items.length, meta], [10, { total: 30 }]);
  // The sports ignore the filter: cricket was asked for, and three come back. Otherwise a page
  // that is filtered once couldn't offer the other sports.
  assert.deepEqual(data.available_sports, ['Cricket', 'Football', 'Athletics']);

  const batch = `GET /academies/${monsoon}/public-batches/${batchId('monsoon', 'Sunday match')}`;
  assert.equal((await ask(batch)).status, 200);
  // The batch exists, but not at the academy that the path now names, so the two have to belong
  // together.
  assert.equal((await ask(batch.replace(monsoon, deccan))).status, 404);
  // Switching the batches off in the state hides a batch that was visible a moment ago, and takes
  // the coverage from the plans too.
  for (const record of state.batches) record.is_active = false;
  assert.equal((await ask(batch)).status, 404);
  const { data: plans } = await ask<Plan[]>(`GET /academies/${monsoon}/plans`);
  // Comparing sets also proves that there are plans: an empty list would give an empty set, which
  // differs from one that holds false.
  assert.deepEqual(new Set(plans.map((plan) => plan.has_batch_coverage)), new Set([false]));
});

test('only who acts for a player sees what the player has done, and what the academies say', async (t) => {
  const { ask, signIn } = await testBackend(t);
  const { access_token: token } = await signIn('guardian');
  const { data } = await ask<PlayerHistory>(`GET /players/${aarav}/history`, { token });
  const plans = [data.active_enrollments, data.past_enrollments].map((list) => list.map(({ plan_name }) => plan_name));
  assert.deepEqual(plans, [['Evening 12'], ['Weekend 8']]);
  // The same player's history, narrowed to one academy. The active plan found above isn't at this
  // one, so it mustn't appear here.
  const elsewhere = await ask<PlayerHistory>(`GET /players/${aarav}/academies/${deccan}/history`, { token });
  assert.deepEqual(elsewhere.data.active_enrollments, []);

  const { data: news } = await ask<Announcement[]>('GET /announcements/me?home_relevant=true', { token });
  assert.deepEqual(
    news.map(({ title }) => title),
    ['Friday starts at six', 'New studs for wet turf'],
  );
  // The title that is found doesn't contain the word, so more than titles is searched. It isn't
  // among the two titles for the home either.
  const found = await ask<Announcement[]>('GET /announcements/me?q=COOLER', { token });
  assert.deepEqual([found.data[0]?.title, found.meta], ['Bring your own bottle', { total: 1 }]);

  // This login is signed in but doesn't act for the player, hence 403 and not 401.
  const other = await signIn('player');
  assert.equal((await ask(`GET /players/${aarav}/history`, { token: other.access_token })).status, 403);
});

test('a player who trained at an academy rates it once, and may change or withdraw that', async (t) => {
  const { ask, signIn, state } = await testBackend(t);
  const { access_token: token } = await signIn('guardian');
  const enrollment = state.enrollments.find(({ player_id }) => player_id === aarav);
  const mine = `/academies/${monsoon}/ratings/me`;
  const body = { player_id: aarav, enrollment_id: enrollment?.id, rating: 4, comment: null };
  // Taken before the first rating, so that the count below can be compared with it whatever the
  // seed holds.
  const before = (await ask<Academy>(`GET /academies/${monsoon}`)).data.review_count;

  await ask(`PUT ${mine}`, { token, body });
  // The second PUT replaces the first: the rating reads 2, and the academy's count has risen by
  // one, not by two.
  await ask(`PUT ${mine}`, { token, body: { ...body, rating: 2 } });
  assert.equal((await ask<AcademyRating>(`GET ${mine}?player_id=${aarav}`, { token })).data.rating, 2);
  assert.equal((await ask<Academy>(`GET /academies/${monsoon}`)).data.review_count, before + 1);

  assert.equal((await ask(`PUT ${mine}`, { token, body: { ...body, rating: 6 } })).status, 422);
  // The body that was accepted at one academy is refused at the other, since a rating needs
  // training there.
  assert.equal((await ask(`PUT ${mine.replace(monsoon, deccan)}`, { token, body })).status, 403);
  assert.equal((await ask(`DELETE ${mine}?player_id=${aarav}`, { token })).status, 204);
  // After the withdrawal the answer carries null in place of a rating.
  assert.equal((await ask<AcademyRating | null>(`GET ${mine}?player_id=${aarav}`, { token })).data, null);
});

test('the home shows tournaments that can still be entered', async (t) => {
  const { ask, clock } = await testBackend(t);
  // The day comes from the backend's clock, so that it fits the dates of the tournaments that this
  // backend holds.
  const names = async (query: string) =>
    (await ask<Tournament[]>(`GET /tournaments?start_from=${clock.date()}&${query}`)).data.map(({ name }) => name);
  assert.deepEqual(await names('sport_type=table_tennis'), ['Loop and Chop', 'Spin City']);
  // Both lists ask for a large page. With a short one, a name could be missing from the second
  // list because of paging and not because entry is impossible.
  const all = await names('page_size=100');
  const open = await names('home_eligible=true&page_size=100');
  // One has closed, one is full, and one isn't open yet.
  assert.deepEqual(
    all.filter((name) => !open.includes(name)).map((name) => name.slice(0, 6)),
    ['Clay b', 'Maidan', 'Glass '],
  );
});
