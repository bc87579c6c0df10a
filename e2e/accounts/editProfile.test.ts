import assert from 'node:assert/strict';
import { test, type TestContext } from 'node:test';

import { cast, PASSWORD } from '@backend/seed/logins';
import { playerId } from '@backend/seed/players';
import { testApp } from '@e2e/testing/testApp';

async function editing(t: TestContext, who: keyof typeof cast) {
  const app = await testApp(t, { startsAt: '2026-03-05T10:00:00+05:30' });
  const person = await app.signIn(who, '/edit-profile');
  const { page } = person;
  return {
    ...app,
    ...person,
    recordOf: (name: string) => app.state.players.find(({ id }) => id === playerId(name))!,
    nameIs: (name: string) =>
      page
        .getByLabel('Full name')
        .and(page.locator(`[value="${name}"]`))
        .waitFor(),
    pickPhoto: async () => {
      await person.press('Change profile photo');
      await person.choosePhoto('Choose Photo');
      await page.locator('img[src*="/ImagePicker/"]').first().waitFor();
    },
    photoOf: (name: string) =>
      page.evaluate((key) => localStorage.getItem(key), `kevrando.player.profilePhoto.${playerId(name)}`),
  };
}

test('who signs in edits the own profile, with a photo that all see', async (t) => {
  const mother = await editing(t, 'mother');
  const { page, press, fill, sees, state, fail, recordOf } = mother;
  const login = state.logins.find(({ full_name }) => full_name === 'Neha Kapoor')!;
  const before = login.profile_image_url;
  await mother.nameIs('Neha Kapoor');
  await fill('Email address', 'neha');
  await press('SAVE CHANGES');
  await sees('Enter a valid email address.');
  await fill('Email address', '');
  await fill('Full name', 'Neha Rao');
  await mother.pickPhoto();

  // The name arrives, the photo doesn't: it alone is still to be saved.
  const recover = fail('POST /auth/profile-image', 413, 'This photo is too large.');
  await press('SAVE CHANGES');
  await sees('This photo is too large.');
  assert.deepEqual([recordOf('Neha Kapoor').full_name, recordOf('Neha Kapoor').email], ['Neha Rao', null]);
  recover();
  await press('Go back');
  await press('Continue editing');
  await press('SAVE CHANGES');
  await page.waitForURL('/profile');
  const uploaded = login.profile_image_url;
  assert.notEqual(uploaded, before);
  assert.ok(await mother.photoOf('Neha Kapoor'));

  // A deleted photo leaves alone what is typed; a pull brings back what is stored.
  await mother.goTo('/edit-profile');
  await mother.nameIs('Neha Rao');
  await fill('Full name', 'Neha K');
  await press('Change profile photo');
  await press('Delete Photo');
  await page.getByRole('button', { name: 'Change profile photo' }).getByText('NK').waitFor();
  assert.deepEqual([login.profile_image_url, await mother.photoOf('Neha Kapoor')], [null, null]);
  await mother.nameIs('Neha K');
  await mother.pullToRefresh();
  await press('Discard');
  await mother.nameIs('Neha Rao');
  await press('Go back');
  await page.waitForURL('/profile');
});

test('the photo of a child never leaves the phone', async (t) => {
  const guardian = await editing(t, 'guardian');
  const { page, press, requests } = guardian;
  await guardian.pickPhoto();
  await press('SAVE CHANGES');
  await page.waitForURL('/profile');
  assert.ok(await guardian.photoOf('Aarav Iyer'));
  await guardian.goTo('/edit-profile');
  await press('Change profile photo');
  await press('Delete Photo');
  await page.getByRole('button', { name: 'Change profile photo' }).getByText('AI').waitFor();
  assert.equal(await guardian.photoOf('Aarav Iyer'), null);
  assert.deepEqual(
    requests.filter(({ path }) => path === '/auth/profile-image'),
    [],
  );
});

test('a guardian deletes the last player, also when the answer is lost', async (t) => {
  const guardian = await editing(t, 'guardian');
  const { page, press, fill, sees, hang, fail, tolerate, recordOf } = guardian;
  const password = 'Current Kevrando password';
  await press('DELETE PLAYER PROFILE');
  await press('Delete permanently');
  await sees('Enter your current Kevrando password.');
  tolerate('status of 403');
  await fill(password, 'not the password');
  await press('Delete permanently');
  await sees('The current password is incorrect.');

  const answer = hang('DELETE /players/*');
  const recover = fail('GET /players/me', 503);
  await fill(password, PASSWORD);
  await press('Delete permanently');
  await sees('Deleting...');
  await page.clock.fastForward(31_000);
  await sees(/took too long to respond/);
  answer();
  recover();
  tolerate('status of 404');
  await press('Delete permanently');
  await sees('Player profile deleted');
  assert.equal(recordOf('Aarav Iyer').full_name, 'Deleted player');
  await press('Done');
  await page.waitForURL('/profile');
  await guardian.goTo('/edit-profile');
  await sees('No profile found');
});

test('what another phone has changed meanwhile stays, and who signs in keeps a contact', async (t) => {
  const mother = await editing(t, 'mother');
  const { page, press, fill, sees } = mother;
  await mother.nameIs('Neha Kapoor');
  await fill('Full name', 'Neha Rao');
  await fill('Email address', '');
  const neha = Object.assign(mother.recordOf('Neha Kapoor'), { gender: 'other', phone: null });
  await press('SAVE CHANGES');
  await sees('Either email address or phone number is required.');
  assert.equal(neha.full_name, 'Neha Kapoor');
  await fill('Email address', 'rao@example.com');
  await press('SAVE CHANGES');
  await page.waitForURL('/profile');
  const { full_name, gender, email, phone } = neha;
  assert.deepEqual([full_name, gender, email, phone], ['Neha Rao', 'other', 'rao@example.com', null]);
});

test('a profile that was handed over meanwhile is not called deleted, and one of two own ones can be', async (t) => {
  const mother = await editing(t, 'mother');
  const { page, press, fill, sees, seesNo, tolerate, recordOf, goTo } = mother;
  const remove = async () => {
    await press('DELETE PLAYER PROFILE');
    await fill('Current Kevrando password', PASSWORD);
    await press('Delete permanently');
  };
  await mother.nameIs('Neha Kapoor');
  await seesNo('DELETE PLAYER PROFILE');
  recordOf('Zara Kapoor').login_id = recordOf('Neha Kapoor').login_id;
  await mother.pullToRefresh();
  await remove();
  await sees('Player profile deleted');
  await press('Done');
  await page.waitForURL('/profile');

  await goTo('/edit-profile');
  await mother.nameIs('Zara Kapoor');
  await seesNo('DELETE PLAYER PROFILE');
  await press('Go back');
  await page.getByRole('radio', { name: 'Kabir Kapoor' }).click();
  await goTo('/edit-profile');
  await mother.nameIs('Kabir Kapoor');
  Object.assign(recordOf('Kabir Kapoor'), { login_id: cast.player.login.id, guardian_ids: [] });
  tolerate('status of 403');
  await remove();
  await sees('Kabir Kapoor has taken over this profile meanwhile. It was not deleted.');
  await press('Done');
  assert.equal(recordOf('Kabir Kapoor').full_name, 'Kabir Kapoor');
});

test('a profile that fails to load is loaded again', async (t) => {
  const { page, nameIs, fail, sees, press } = await editing(t, 'guardian');
  await nameIs('Aarav Iyer');
  const recover = fail('GET /players/me', 503, 'The server rests.');
  // In the running app, the same question might be under way, and its answer do for this screen, too.
  await page.reload();
  await sees('The server rests.');
  recover();
  await press('Try again');
  await nameIs('Aarav Iyer');
});
