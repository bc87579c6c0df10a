/*
 * Checks the inbox, invitations to the staff and the registration of phones from the side of the
 * logins concerned. Requests go through ask with a token from signIn, while the state serves to
 * add a notification, to move the end of an invitation and to read which devices are left. The
 * tests are about who may see or answer something, and about what changes between two requests.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type NotificationPage } from '@/core/api/records/notification';
import { type AppVariant } from '@/core/buildConfig';
import { academyId } from '@backend/seed/academies';
import { cast } from '@backend/seed/logins';
import { testBackend } from '@backend/testing/testBackend';

test('new notifications shift no page, and nobody reads those of another login', async (t) => {
  const { ask, signIn, state } = await testBackend(t);
  const { access_token: token } = await signIn('guardian');
  const page = async (query: string) =>
    (await ask<NotificationPage>(`GET /notifications/me?page_size=4${query}`, { token })).data;
  // Counted before the extra notification is added, so that one isn't expected in the pages.
  const count = state.notifications.filter(({ login_id }) => login_id === cast.guardian.login.id).length;

  const pages = [await page('')];
  // Arrives between the first page and the second. If pages were counted by position, everything
  // would move down by one, and the fourth notification would come again as the first of page two.
  state.notifications.push({
    ...state.notifications.find(({ id }) => id === pages[0]?.notifications[0]?.id)!,
    id: 'new',
    created_at: state.clock.instant(),
  });
  // Follows the cursor until a page says that there is no more. The cursor is encoded because it
  // travels in a query.
  for (let last = pages[0]; last?.has_more; last = pages.at(-1)) {
    pages.push(await page(`&cursor=${encodeURIComponent(last.next_cursor!)}`));
  }
  const ids = pages.flatMap(({ notifications }) => notifications.map(({ id }) => id));
  // As many ids as there were notifications, and no id twice: nothing was repeated, skipped or
  // slipped in.
  assert.deepEqual([ids.length, new Set(ids).size], [count, count]);
  // The unread count doesn't depend on the filter. It is compared with the last page because the
  // first was read before the extra notification came.
  assert.equal((await page('&unread_only=true')).unread_count, pages.at(-1)?.unread_count);

  const { access_token: stranger } = await signIn('player');
  // Another login gets 404, the same as for an id that doesn't exist.
  assert.equal((await ask(`POST /notifications/${ids[0]}/read`, { token: stranger })).status, 404);
});

test('an invitation to the staff is for one login, for a time, and opens the academy at once', async (t) => {
  const { ask, signIn, state } = await testBackend(t);
  const invitation = state.staffInvitations.at(-1)!;
  const answer = async (token: string, verb = 'accept') =>
    (await ask(`POST /auth/staff/invites/${invitation.id}/${verb}`, { token })).status;
  const { access_token: token } = await signIn('independentCoach');

  assert.equal(await answer((await signIn('coach')).access_token), 404);
  // Kept to be put back: the changed end makes the acceptance fail with 409, and the next one has
  // to succeed.
  const { expires_at } = invitation;
  invitation.expires_at = state.clock.instant({ seconds: 1 });
  assert.equal(await answer(token), 409);
  invitation.expires_at = expires_at;
  assert.equal(await answer(token), 200);
  // An accepted invitation can't be declined afterwards.
  assert.equal(await answer(token, 'decline'), 409);
  // The token dates from before the acceptance, so the academy opens without signing in again.
  const academies = (await ask<{ academy_id: string }[]>('GET /staff/me/academies', { token })).data;
  assert.deepEqual(
    academies.map(({ academy_id }) => academy_id),
    [academyId('nightShuttle')],
  );
});

test('both editions on one phone get their notifications, each for whoever signed in there last', async (t) => {
  const { ask, signIn, state } = await testBackend(t);
  const register = async (who: keyof typeof cast, app_variant: AppVariant) => {
    const body = { expo_push_token: 'phone', platform: 'android', app_variant };
    await ask('POST /notifications/devices', { token: (await signIn(who)).access_token, body });
  };
  // All three use the same push token. The last one replaces the first, as both are for the player
  // edition, and the coach's registration for the partner edition stays, hence the order below.
  await register('guardian', 'player');
  await register('coach', 'partner');
  await register('player', 'player');
  assert.deepEqual(
    state.devices.map(({ login_id }) => login_id),
    [cast.coach.login.id, cast.player.login.id],
  );
});
