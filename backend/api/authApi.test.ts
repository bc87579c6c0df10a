/*
 * Tests signing in and staying signed in: how long tokens last, how they are renewed and what ends
 * them, then registration, the change from owner to coach and the profile photo. A sign-in gives a
 * short-lived access token and a refresh token, and the tests move the backend's clock to see them
 * age. Several of them repeat a request on purpose, as an app does that never received the first
 * answer.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type Account, type AuthTokens } from '@/core/api/records/account';
import { cast, PASSWORD } from '@backend/seed/logins';
import { testBackend } from '@backend/testing/testBackend';

test('an access token lasts 15 minutes, and only its refusal tells the app to renew it', async (t) => {
  const { ask, signIn, clock } = await testBackend(t);
  const { access_token: token, expires_in } = await signIn('player');
  // In seconds, so 15 minutes.
  assert.equal(expires_in, 900);

  // After 895 of the 900 seconds the token still works. Six more make it 901, and it is refused.
  clock.advance({ minutes: 14, seconds: 55 });
  const { data: account } = await ask<Account>('GET /auth/me', { token });
  assert.equal(account.full_name, cast.player.login.full_name);

  clock.advance({ seconds: 6 });
  const late = await ask('GET /auth/me', { token });
  // Other refusals are a 401 as well. refusesToken sets this one apart, and a wrong password must
  // not have it.
  assert.deepEqual([late.status, late.refusesToken], [401, true]);
});

test('a refresh token is good until its successor has been used, however late that is', async (t) => {
  const { ask, signIn, clock } = await testBackend(t);
  // Sends no access token: the refresh token in the body is enough.
  const renew = (refresh_token: string) => ask<AuthTokens>('POST /auth/refresh', { body: { refresh_token } });
  const first = await signIn('formerOwner');

  const second = (await renew(first.refresh_token)).data;
  assert.notEqual(second.refresh_token, first.refresh_token);
  assert.deepEqual([second.primary_role, second.former_academy_owner], ['academy_owner', true]);
  // Nobody has used the second token in the meantime, so the first stays good through the 30 days.
  clock.advance({ days: 30 });
  const again = (await renew(first.refresh_token)).data;
  // Renewing again gives the same successor and not another one, with a fresh access token beside
  // it. So an app that missed the first answer loses nothing.
  assert.deepEqual([again.refresh_token, again.expires_in], [second.refresh_token, 900]);

  // Using the successor proves that it has arrived. From here on the first token is refused.
  assert.equal((await renew(second.refresh_token)).status, 200);
  const late = await renew(first.refresh_token);
  // A 401 without refusesToken, since renewing is the very thing that has failed.
  assert.deepEqual([late.status, late.refusesToken], [401, false]);
  assert.equal((await renew('unknown')).status, 401);
});

test('a logout ends what began with the sign-in, and nothing else; a new password ends it all', async (t) => {
  const { ask, signIn, state } = await testBackend(t);
  // Two sign-ins of the same login, so that ending one can be told from ending both.
  const [phone, tablet] = [await signIn('player'), await signIn('player')];
  const register = async (expo_push_token: string, token: string) => {
    const body = { expo_push_token, platform: 'android', app_variant: 'player' };
    return (await ask('POST /notifications/devices', { token, body })).status;
  };
  assert.equal(await register('phone', phone.access_token), 204);
  assert.equal(await register('tablet', tablet.access_token), 204);
  // The answer got lost, so the phone logs out with the token that it still has.
  const body = { refresh_token: phone.refresh_token };
  // The successor is kept for the test only; the phone goes on with the token it had.
  const renewed = await ask<AuthTokens>('POST /auth/refresh', { body });

  assert.equal((await ask('POST /auth/logout', { body })).status, 204);
  // An unknown token gets the same answer as a good one, so logging out twice does no harm.
  assert.equal((await ask('POST /auth/logout', { body: { refresh_token: 'unknown' } })).status, 204);

  assert.equal((await ask('POST /auth/refresh', { body })).status, 401);
  // Logging out with the older token has ended its successor too.
  assert.equal((await ask('POST /auth/refresh', { body: { refresh_token: renewed.data.refresh_token } })).status, 401);
  // The access token can still read until it runs out, but it can no longer register a device for
  // notifications.
  assert.equal((await ask('GET /auth/me', { token: phone.access_token })).status, 200);
  assert.equal((await ask('POST /auth/refresh', { body: { refresh_token: tablet.refresh_token } })).status, 200);
  // It was on its way already.
  assert.equal(await register('phone', phone.access_token), 401);
  // The phone went with its sign-in, and the late registration has not brought it back.
  assert.deepEqual(
    state.devices.map((device) => device.expo_push_token),
    ['tablet'],
  );

  const { email: identifier } = cast.player.login;
  const reset = await ask<{ dev_reset_token: string }>('POST /auth/password-reset/request', { body: { identifier } });
  const change = { token: reset.data.dev_reset_token, new_password: 'a new one' };
  assert.equal((await ask('POST /auth/password-reset/confirm', { body: change })).status, 204);
  // A new password is stricter than a logout: even an access token that has not run out is
  // refused, and no device is left.
  assert.equal((await ask('GET /auth/me', { token: tablet.access_token })).refusesToken, true);
  assert.deepEqual(state.devices, []);
});

test('an unknown login and a wrong password get the same answer', async (t) => {
  const { ask, requests } = await testBackend(t);
  const { email } = cast.player.login;
  const unknown = await ask('POST /auth/login', { body: { identifier: 'nobody@example.com', password: PASSWORD } });
  const wrong = await ask('POST /auth/login', { body: { identifier: email, password: 'kevrando?' } });
  assert.equal(unknown.status, 401);
  assert.equal(unknown.refusesToken, false);
  // Compares the whole answers, so not even the wording tells whether the login exists.
  assert.deepEqual(wrong, unknown);
  // The password must not show up in the record of requests.
  assert.deepEqual(requests.at(-1)?.body, { identifier: email, password: '***' });
});

/**
 * Valid as it stands; the refused bodies below each differ from it in one respect.
 */
const asha = {
  full_name: 'Asha Rao',
  email: 'asha@example.com',
  phone: '+919876543210',
  password: 'first-serve',
  primary_role: 'academy_owner',
  terms_accepted: true,
  terms_version: '2026-08-14',
  privacy_notice_version: '2026-08-14',
};

test('a registration is checked, and can then sign in by e-mail address or phone number', async (t) => {
  const { ask } = await testBackend(t);
  // Leaves the consent out altogether, which is not the same as sending false.
  const { terms_accepted: _, ...withoutConsent } = asha;
  // Body, status and a part of the complaint. '7 chars' has exactly seven characters, one too few,
  // and the last row takes an address that is in use.
  const refused: [object, number, RegExp][] = [
    [{ ...asha, full_name: '  ' }, 422, /full name/],
    [{ ...asha, email: 'Asha@example.com' }, 422, /lower case/],
    [{ ...asha, phone: '9876543210' }, 422, /mobile number/],
    [{ ...asha, password: '7 chars' }, 422, /at least 8 characters/],
    [{ ...asha, terms_version: '2020-01-01' }, 422, /have changed/],
    [{ ...asha, primary_role: 'platform_admin' }, 422, /Invalid option/],
    [{ ...asha, is_admin: true }, 422, /is_admin/],
    [withoutConsent, 422, /Accept the Terms/],
    [{ ...asha, email: cast.coach.login.email }, 409, /^An account with this email or phone already exists\.$/],
  ];
  for (const [body, status, complaint] of refused) {
    const answer = await ask('POST /auth/register', { body });
    assert.equal(answer.status, status);
    assert.match(answer.complaint ?? '', complaint);
  }

  // This also shows that nothing was stored by the refused ones: they share her address or number,
  // which would make this a conflict. The answer carries no tokens, so signing in is a step of its
  // own.
  assert.equal((await ask('POST /auth/register', { body: asha })).status, 204);
  for (const identifier of [asha.email, asha.phone]) {
    const { data } = await ask<AuthTokens>('POST /auth/login', { body: { identifier, password: asha.password } });
    assert.equal(data.primary_role, 'academy_owner');
  }
});

test('an owner becomes a coach only without an academy, and stays signed in when the answer gets lost', async (t) => {
  const { ask, signIn, state } = await testBackend(t);
  const becomeCoach = async (token: string) => ask<AuthTokens>('POST /auth/me/become-coach', { token });
  assert.equal((await becomeCoach((await signIn('guardian')).access_token)).status, 403);
  const admin = (await signIn('admin')).access_token;
  assert.equal((await becomeCoach(admin)).status, 409);
  // Without active staff membership nothing holds the admin back, and the same token is now
  // accepted.
  state.staff.find(({ user_id }) => user_id === cast.admin.login.id)!.status = 'inactive';
  assert.equal((await becomeCoach(admin)).status, 200);

  const { access_token: formerOwner, refresh_token } = await signIn('formerOwner');
  // The answer is dropped here, as if it had got lost. The old refresh token and the old access
  // token must both go on working, so that the app can ask again.
  await becomeCoach(formerOwner);
  assert.equal((await ask('POST /auth/refresh', { body: { refresh_token } })).status, 200);
  const { data: tokens } = await becomeCoach(formerOwner);
  assert.equal(tokens.primary_role, 'coach');
  const { data: account } = await ask<Account>('GET /auth/me', { token: tokens.access_token });
  assert.equal(account.primary_role, 'coach');
});

test('a profile photo is served to everyone, until it is taken back', async (t) => {
  const { ask, signIn, addresses } = await testBackend(t);
  const { access_token: token } = await signIn('player');
  const photo = {
    file_name: 'me.png',
    content_type: 'image/png',
    image_base64: Buffer.from('a face').toString('base64'),
  };
  const { data: account } = await ask<Account>('POST /auth/profile-image', { token, body: photo });
  // Fetched without any token, as an image in the app would be.
  const served = await fetch(addresses.api + account.profile_image_url);
  assert.deepEqual([served.headers.get('Content-Type'), await served.text()], ['image/png', 'a face']);

  const { data: renewed } = await ask<Account>('POST /auth/profile-image', { token, body: photo });
  // Each upload gets an address of its own, and the one it replaces stops working at once.
  assert.equal((await fetch(addresses.api + account.profile_image_url)).status, 404);

  // A web page is refused by its content type, even though the content is the same.
  const page = { ...photo, content_type: 'text/html' };
  assert.equal((await ask('POST /auth/profile-image', { token, body: page })).status, 422);
  assert.equal((await ask<Account>('DELETE /auth/profile-image', { token })).data.profile_image_url, null);
  // The address comes from the answer before the deletion, as the account itself no longer has
  // one.
  assert.equal((await fetch(addresses.api + renewed.profile_image_url)).status, 404);
});
