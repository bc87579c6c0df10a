/*
 * Checks the profile page of logins with several players: where a photo is kept, which player is
 * active, and who may hand a player over. `profileOf` signs somebody in and joins the app's
 * helpers with those of the person, adding steps that find a player's row by name. The photo tests
 * compare the page with the device's localStorage and the login record in the state. Requests that
 * are held or made to fail are let through again before the closing checks.
 */
import assert from 'node:assert/strict';
import { test, type TestContext } from 'node:test';

import { cast } from '@backend/seed/logins';
import { playerId } from '@backend/seed/players';
import { testApp } from '@e2e/testing/testApp';

async function profileOf(t: TestContext, who: keyof typeof cast) {
  const app = await testApp(t);
  const person = await app.signIn(who, '/profile');
  const { page } = person;
  const row = (name: string) => page.getByRole('radio', { name });
  // `person` is spread last and wins where both have a member of the same name. `login` is looked
  // up once and read again after requests, which relies on the record being changed in place.
  return {
    ...app,
    ...person,
    choose: (name: string) => row(name).click(),
    // `and` demands that one and the same element is the row and is checked. A click alone doesn't
    // tell that the choice has taken effect.
    isActive: (name: string) => row(name).and(page.locator('[aria-checked=true]')).waitFor(),
    // The callback runs in the browser and can't see `playerId`, so the finished key is passed in.
    // A key that isn't stored gives null, which the tests read as no photo.
    devicePhotoOf: (name: string) =>
      page.evaluate((key) => localStorage.getItem(key), `kevrando.player.profilePhoto.${playerId(name)}`),
    login: app.state.logins.find(({ id }) => id === cast[who].login.id)!,
  };
}

test('a photo that arrives after another player was chosen goes to its own player, and leaves that one active', async (t) => {
  const mother = await profileOf(t, 'mother');
  const { page, press, sees, choose, choosePhoto, isActive, hang, login, devicePhotoOf } = mother;
  const before = login.profile_image_url;
  await isActive('Neha Kapoor');
  // Holds the answer back until `answer` is called, which leaves time to choose another player
  // while the upload is under way.
  const answer = hang('POST /auth/profile-image');
  await press('Edit profile picture');
  // The waiting starts before the photo is chosen, since a request sent earlier would be missed.
  // It is awaited before Zara is chosen, so that the upload has surely begun for Neha.
  const upload = page.waitForRequest('**/auth/profile-image');
  await choosePhoto('Choose Photo');
  await upload;
  await choose('Zara Kapoor');
  await isActive('Zara Kapoor');
  await press('Edit profile picture');
  await press('Take Photo');
  await sees('Please wait for the current photo update to finish.');
  await press('OK');

  answer();
  await sees('Profile photo updated.');
  await isActive('Zara Kapoor');
  assert.notEqual(login.profile_image_url, before);
  assert.ok(await devicePhotoOf('Neha Kapoor'));
  assert.equal(await devicePhotoOf('Zara Kapoor'), null);
  // Zara has no photo, so her button still begins with her initials: 'Zara Kapoor' gives 'ZK'.
  assert.match((await page.getByRole('button', { name: 'Edit profile picture' }).textContent()) ?? '', /^ZK/);
});

// The same buttons work on different places: for Kabir on an entry in localStorage, for Neha on
// the image of the login.
test('the photo of a child stays on the phone, and is not deleted from the login', async (t) => {
  const { press, sees, choose, choosePhoto, login, requests, devicePhotoOf, ...mother } = await profileOf(t, 'mother');
  const before = login.profile_image_url;
  await choose('Kabir Kapoor');
  await press('Edit profile picture');
  await choosePhoto('Choose Photo');
  await sees('Profile photo updated.');
  assert.ok(await devicePhotoOf('Kabir Kapoor'));

  await press('Edit profile picture');
  await press('Delete Photo');
  await sees('Profile photo deleted.');
  assert.equal(await devicePhotoOf('Kabir Kapoor'), null);
  assert.equal(login.profile_image_url, before);
  // Even a request that changed nothing would be found here. The check must come before Neha's
  // part, which does use this path.
  assert.ok(!requests.some(({ path }) => path === '/auth/profile-image'));

  await choose('Neha Kapoor');
  const recover = mother.fail('DELETE /auth/profile-image', 503, 'The server rests.');
  await press('Edit profile picture');
  await press('Delete Photo');
  await sees('The server rests.');
  recover();
  await press('Edit profile picture');
  await press('Delete Photo');
  await sees('Profile photo deleted.');
  assert.equal(login.profile_image_url, null);
});

test('the rows of the players stay where they are while the list loads again, and when that fails', async (t) => {
  const { page, press, sees, seesNo, awaitAnswers, fail, hang, choose, isActive } = await profileOf(t, 'mother');
  await isActive('Neha Kapoor');
  const answer = hang('GET /players/me');
  await page.getByRole('tab', { name: 'Home' }).click();
  // Coming back to the tab loads the players again. The request is awaited before loading signs
  // are counted, as a count taken earlier would prove nothing.
  const request = page.waitForRequest('**/players/me');
  await page.getByRole('tab', { name: 'Profile' }).click();
  await request;
  assert.equal(await page.getByLabel('Loading content').filter({ visible: true }).count(), 0);
  // Choosing must work while the answer is held. Neha is chosen last, and has to be active still
  // after the later failure.
  await choose('Zara Kapoor');
  await isActive('Zara Kapoor');
  await choose('Neha Kapoor');
  answer();
  await awaitAnswers();

  const recover = fail('GET /players/me', 503, 'The server rests.');
  await page.getByRole('tab', { name: 'Home' }).click();
  await page.getByRole('tab', { name: 'Profile' }).click();
  await sees('The server rests.');
  await isActive('Neha Kapoor');
  recover();
  await press('Retry');
  await seesNo('The server rests.');
});

test('a grown-up player can be handed over by the guardian who may do it, and by support otherwise', async (t) => {
  const { page, press, sees, state, pullToRefresh } = await profileOf(t, 'guardianOfAdult');
  const jacob = state.players.find(({ id }) => id === playerId('Jacob Varghese'))!;
  await sees('Ready for account handover');
  await press('Manage account handover for Jacob Varghese');
  await page.waitForURL(`/player-account-handover?playerId=${jacob.id}&from=*`);
  await page.goBack();
  // Another guardian now comes first, while this one stays in the list behind. That alone turns
  // the handover into a matter for support.
  jacob.guardian_ids.unshift('another guardian');
  await pullToRefresh();
  await press('Contact Kevrando Support about account handover');
  await page.waitForURL('/help-support?from=*');
});
