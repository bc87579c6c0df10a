import assert from 'node:assert/strict';
import { test } from 'node:test';

import { academyId } from '@backend/seed/academies';
import { cast } from '@backend/seed/logins';
import { testApp } from '@e2e/testing/testApp';

test('a partner changes the photo of the login', async (t) => {
  const { signIn, state, fail } = await testApp(t);
  const admin = await signIn('admin', '/profile');
  const login = state.logins.find(({ id }) => id === cast.admin.login.id)!;
  await admin.sees('Monsoon Football Academy');

  await admin.page.evaluate("phone.cameraPermission = 'refused'");
  await admin.press('Add profile image');
  await admin.press('Take Photo');
  await admin.sees('Camera access needed');
  await admin.press('Not now');

  const choose = async (button: string) => {
    await admin.press(button);
    await admin.choosePhoto('Choose Photo');
  };
  const recover = fail('POST /auth/profile-image', 413, 'This photo is too large.');
  await choose('Add profile image');
  await admin.sees('This photo is too large.');
  recover();
  await admin.press('Retry');
  await admin.seesNo('This photo is too large.');
  await choose('Add profile image');
  await admin.page.getByRole('button', { name: 'Update profile image' }).waitFor();
  assert.match(login.profile_image_url ?? '', /media/);

  await admin.press('Update profile image');
  await admin.press('Delete Photo');
  await admin.page.getByRole('button', { name: 'Add profile image' }).waitFor();
  assert.equal(login.profile_image_url, null);
});

test('a partner opens another academy, and the menus are those of that one', async (t) => {
  const { signIn, state } = await testApp(t);
  const membership = state.staff.find(({ user_id }) => user_id === cast.ownerOfTwo.login.id)!;
  state.staff.push({ ...membership, id: 'rejected', academy_id: academyId('lakeside') });
  const owner = await signIn('ownerOfTwo', '/profile');
  const choose = async (name: RegExp) => {
    await owner.press(/^Switch Academy/);
    await owner.press(name);
  };

  await owner.sees('3 workspaces available');
  await choose(/^Hoopyard/);
  await owner.page.waitForURL('/profile');
  await owner.sees(/^basketball · Approved$/);
  await owner.press(/^Finance/);
  await owner.sees('Hoopyard Basketball');
  await owner.press('Go back');
  await owner.page.waitForURL('/profile');

  // There are no tabs before the approval.
  await choose(/Lakeside/);
  await owner.page.waitForURL('/academy-under-review');
});
