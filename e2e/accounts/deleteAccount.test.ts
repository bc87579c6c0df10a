import assert from 'node:assert/strict';
import { test, type TestContext } from 'node:test';

import { type cast, PASSWORD } from '@backend/seed/logins';
import { playerId } from '@backend/seed/players';
import { testApp } from '@e2e/testing/testApp';

async function leaving(t: TestContext, who: keyof typeof cast) {
  const app = await testApp(t);
  const person = await app.signIn(who, '/delete-account');
  const { press, fill } = person;
  return {
    ...app,
    ...person,
    confirm: async (password = PASSWORD) => {
      await fill('Current password', password);
      await press('DELETE KEVRANDO ACCOUNT');
      await press('Delete permanently');
    },
  };
}

test('a guardian deletes the account, which ends the session even if a photo stays on the phone', async (t) => {
  const guardian = await leaving(t, 'guardian');
  const { page, press, fill, sees, tolerate, state } = guardian;
  await sees('1 managed player profile is linked to this account.');
  await press('DELETE KEVRANDO ACCOUNT');
  await sees('Enter your current password.');
  await fill('Current password', PASSWORD);
  await fill('Type DELETE to confirm', 'delete');
  await press('DELETE KEVRANDO ACCOUNT');
  await sees('Type DELETE exactly to confirm.');
  await fill('Type DELETE to confirm', ' DELETE ');
  tolerate('status of 403');
  await guardian.confirm('not the password');
  await sees('The current password is incorrect.');

  await page.evaluate(`
    const { removeItem } = Storage.prototype;
    Storage.prototype.removeItem = function (key) {
      if (key.includes('profilePhoto')) throw new Error('The phone refuses.');
      removeItem.call(this, key);
    };
  `);
  await guardian.confirm();
  await sees('Kevrando account deleted');
  assert.equal(state.players.find(({ id }) => id === playerId('Aarav Iyer'))?.full_name, 'Deleted player');
  await press('Done');
  await page.waitForURL('/welcome');
});

test('an owner learns what is in the way', async (t) => {
  const owner = await leaving(t, 'owner');
  const { page, press, sees, seesNo } = owner;
  await sees('Monsoon Football Academy is still yours. Close it, or hand it over first.');
  await seesNo('Confirm deletion');
  await page.getByRole('link', { name: 'Contact Kevrando support' }).click();
  const links = await page.evaluate<string[]>('phone.openedLinks');
  assert.match(decodeURIComponent(links.at(-1)!), /Academy: Monsoon Football Academy\n/);
  await press('Close Monsoon Football Academy');
  await page.waitForURL('/academy-closure?*');
});

test('a deletion whose answer was lost ends the session at the next try', async (t) => {
  const player = await leaving(t, 'player');
  const { page, fill, sees, loseAnswer, tolerate } = player;
  tolerate('status of 401');
  await fill('Type DELETE to confirm', 'DELETE');
  loseAnswer('DELETE /auth/me');
  await player.confirm();
  await sees(/Could not reach the Kevrando server/);
  await player.confirm();
  await sees(/You are signed out. Your account is deleted if the first attempt got through./);
  await page.waitForURL('/welcome');
});
