/*
 * Tests who can read an announcement and who may write one. The first test publishes one for each
 * kind of audience and asks five people what they see in the feed, in the notifications and under
 * its address, before and after it is published. The second starts from a valid announcement and
 * changes one thing at a time to see it refused.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type Announcement } from '@/core/api/records/announcement';
import { type NotificationPage } from '@/core/api/records/notification';
import { academyId } from '@backend/seed/academies';
import { announcementId } from '@backend/seed/announcements';
import { batchId } from '@backend/seed/batches';
import { type cast } from '@backend/seed/logins';
import { testBackend } from '@backend/testing/testBackend';

/**
 * Only the path: each request puts its method in front and, where needed, an id behind.
 */
const monsoon = `/academies/${academyId('monsoon')}/announcements`;

/**
 * The readers of each case must be listed in this order, because they are collected in it and
 * compared as a list.
 */
const people = ['owner', 'coach', 'guardian', 'mother', 'player'] as const;

test('an announcement reaches those it is for, and nobody else', async (t) => {
  const { ask, signIn, clock } = await testBackend(t);
  const tokens = await Promise.all(people.map(async (who) => [who, (await signIn(who)).access_token] as const));
  // Picks the token of the first person, the owner. The cast tells the compiler that the list is
  // not empty.
  const [[, owner]] = tokens as [(typeof tokens)[0]];

  // Aarav and Zara both play football: he in a batch that he was assigned to, she wherever it is open.
  const cases: [readers: (typeof people)[number][], audience: object][] = [
    [['guardian', 'mother'], { audience_type: 'all_players' }],
    [['owner', 'coach'], { audience_type: 'staff' }],
    [['guardian'], { audience_type: 'batch_players', batch_id: batchId('monsoon', 'Under 12, evening') }],
    [['guardian', 'mother'], { audience_type: 'batch_players', batch_id: batchId('monsoon', 'Sunday match') }],
  ];
  for (const [index, [readers, audience]] of cases.entries()) {
    // The number makes the title unique, so a search for it leaves out the announcements of
    // earlier rounds.
    const title = `Puddles-${index}`;
    const body = {
      title,
      body: 'No training tonight.',
      category: 'schedule',
      priority: 'urgent',
      expires_at: clock.at(1, '23:59'),
      ...audience,
    };
    const { data: draft } = await ask<Announcement>(`POST ${monsoon}`, {
      token: owner,
      body: { ...body, status: 'draft' },
    });
    // Asks everybody and returns those whose feed has the announcement. On the way it checks that
    // the three places agree: as many notifications as finds in the feed, and a page that opens
    // for its readers.
    const hearing = async () => {
      const found: string[] = [];
      for (const [who, token] of tokens) {
        const { data: feed } = await ask<Announcement[]>(`GET /announcements/me?q=${title}`, { token });
        const { data: inbox } = await ask<NotificationPage>('GET /notifications/me?page_size=5', { token });
        const told = inbox.notifications.filter((one) => one.action_url === `/announcement/${draft.id}`);
        assert.equal(told.length, feed.length, `${who} is told once of what can be read`);
        // Owner and coach may open it even as a draft or when it is meant for players, so for them
        // the page says nothing about the feed.
        const isStaff = ['owner', 'coach'].includes(who);
        const { status } = await ask(`GET ${monsoon}/${draft.id}`, { token });
        assert.equal(status === 200, isStaff || feed.length > 0, who);
        if (feed.length > 0) found.push(who);
      }
      return found;
    };
    // A draft is in nobody's feed and has sent no notification.
    assert.deepEqual(await hearing(), []);
    const published = { token: owner, body: { ...body, status: 'published' } };
    assert.equal((await ask(`PATCH ${monsoon}/${draft.id}`, published)).status, 200);
    assert.deepEqual(await hearing(), readers);
    // Published once, it takes no further change, so nobody is told twice.
    assert.equal((await ask(`PATCH ${monsoon}/${draft.id}`, published)).status, 409);
  }
  // Past the end of the next day, when the announcements expire. The guardian could read three of
  // the four, and signs in again because the earlier access token has run out too.
  clock.advance({ days: 2 });
  const { access_token: token } = await signIn('guardian');
  assert.deepEqual((await ask('GET /announcements/me?q=puddles', { token })).data, []);
});

test('only managers write, and only for their own academy', async (t) => {
  const { ask, signIn, clock, state } = await testBackend(t);
  // Valid as it stands, so each refusal below comes from the person or from the one change.
  const draft = {
    title: 'Rain',
    body: 'Bring boots.',
    category: 'general',
    priority: 'normal',
    audience_type: 'all_players',
    expires_at: clock.at(1, '23:59'),
    status: 'published',
  };
  const statusOf = async (who: keyof typeof cast, changes: object, request = `POST ${monsoon}`) =>
    (await ask(request, { token: (await signIn(who)).access_token, body: { ...draft, ...changes } })).status;
  const before = state.announcements.length;

  assert.equal(await statusOf('coach', {}), 403);
  assert.equal(await statusOf('ownerOfTwo', {}), 403);
  assert.equal(await statusOf('guardian', {}), 403);
  // An audience of one batch needs the batch to be named.
  assert.equal(await statusOf('owner', { audience_type: 'batch_players' }), 422);
  // A batch of another academy counts as unknown. So does another academy's announcement under
  // this one's path, further down.
  const elsewhere = { audience_type: 'batch_players', batch_id: batchId('deccan', 'Cricket group 2') };
  assert.equal(await statusOf('owner', elsewhere), 404);
  assert.equal(await statusOf('owner', { title: ' ' }), 422);
  assert.equal(await statusOf('owner', { expires_at: clock.at(-1, '23:59') }), 422);
  const deccans = announcementId('Pitches are watered (20)');
  assert.equal(await statusOf('owner', {}, `PATCH ${monsoon}/${deccans}`), 404);
  // None of the refused requests has stored anything.
  assert.equal(state.announcements.length, before);
  // The unchanged announcement goes through for an admin, which shows that the body was never the
  // reason.
  assert.equal(await statusOf('admin', {}), 200);
});
