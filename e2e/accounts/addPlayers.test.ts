import assert from 'node:assert/strict';
import { test, type TestContext } from 'node:test';

import { type cast } from '@backend/seed/logins';
import { playerId } from '@backend/seed/players';
import { testApp } from '@e2e/testing/testApp';

const startsAt = '2026-03-05T10:00:00+05:30';

async function signedIn(t: TestContext, who: keyof typeof cast, address: string) {
  const app = await testApp(t, { startsAt });
  const person = await app.signIn(who, address);
  const { page, press, goTo } = person;
  return {
    ...app,
    ...person,
    /** For whom the login acts now. */
    isActive: async (name: string) => {
      await goTo('/add-player');
      await page.getByRole('button', { name: `Active: ${name}` }).waitFor();
    },
    choose: async (gender: string) => {
      await press('Select gender');
      await press(gender);
    },
    photoOf: (id?: string) => page.evaluate((key) => localStorage.getItem(key), `kevrando.player.profilePhoto.${id}`),
  };
}

test('a guardian links a minor, whose photo survives an answer that never came', async (t) => {
  const guardian = await signedIn(t, 'guardian', '/add-minor');
  const { page, press, fill, sees, seesNo, hang, state, tolerate } = guardian;
  const complaint = 'Complete all fields, choose a valid minor date of birth, and confirm legal guardian authority.';
  await press('Go back');
  await page.waitForURL('/profile');
  await guardian.goTo('/add-minor');
  await fill('Full name', ' Anya Iyer ');
  await fill('Date of birth', '05032008');
  await sees('Minor must be under 18 years old.');
  await guardian.choose('Female');
  await page.getByRole('checkbox').click();
  await press('LINK PROFILE');
  await sees(complaint);
  await fill('Date of birth', '06032008');
  await press('Upload minor photo');
  await guardian.choosePhoto('Choose Photo');
  await page.getByRole('button', { name: 'Upload minor photo' }).locator('img').waitFor();
  for (const leave of [() => press('Go back'), () => page.evaluate('phone.goBack()')]) {
    await leave();
    await sees('Discard changes?');
    await press('Continue editing');
  }

  const answer = hang('POST /players');
  await press('LINK PROFILE');
  await sees('LINKING...');
  await page.clock.fastForward(31_000);
  await sees(/took too long to respond/);
  answer();
  tolerate('status of 409');
  await press('LINK PROFILE');
  await page.waitForURL('/profile');
  await seesNo('Discard changes?');
  const anyas = state.players.filter(({ full_name }) => full_name === 'Anya Iyer');
  assert.equal(anyas.length, 1);
  assert.match((await guardian.photoOf(anyas[0]?.id)) ?? '', /Photo|photo/);
  await guardian.isActive('Anya Iyer');
});

test('the same minor again leads to the one who is there', async (t) => {
  const mother = await signedIn(t, 'mother', '/add-minor');
  const { page, press, fill, sees, state, tolerate } = mother;
  const zara = state.players.find(({ id }) => id === playerId('Zara Kapoor'))!;
  tolerate('status of 409');
  await fill('Full name', 'Zara Kapoor');
  await fill('Date of birth', zara.date_of_birth!.split('-').toReversed().join(''));
  await mother.choose('Female');
  await page.getByRole('checkbox').click();
  await press('LINK PROFILE');
  await sees('Zara Kapoor is already linked to your account.');
  await sees('Different children with the same details? Contact Support');
  await fill('Full name', 'Zara Kapoor B');
  await page.getByRole('button', { name: 'LINK PROFILE' }).waitFor();
  await fill('Full name', 'Zara Kapoor');

  const { guardian_ids } = zara;
  zara.guardian_ids = ['somebody else'];
  await press('OPEN EXISTING PROFILE');
  await sees('This profile is no longer linked to your account. Please try again or contact Support.');
  zara.guardian_ids = guardian_ids;
  await press('LINK PROFILE');
  await press('OPEN EXISTING PROFILE');
  await page.waitForURL('/profile');
  await mother.isActive('Zara Kapoor');
});

test('a newcomer adds the first player, and is greeted', async (t) => {
  const newcomer = await signedIn(t, 'newcomer', '/add-player');
  const { page, press, fill, sees, fail, state } = newcomer;
  const create = page.getByRole('button', { name: 'Create profile' });
  await fill('Player name', 'Farida Merchant');
  await press('Other');
  for (const date of ['1990022', '19900230', '20260306', '20260305', '19900228']) {
    await fill('Date of birth', date);
    assert.equal(await create.isEnabled(), ['20260305', '19900228'].includes(date), date);
  }
  const recover = fail('POST /players', 503, 'The server rests.');
  await create.click();
  await sees('The server rests.');
  recover();
  await create.click();
  await sees("YOU'RE ALL SET, FARIDA!");
  assert.equal(state.players.at(-1)?.full_name, 'Farida Merchant');
  await press('Explore Kevrando now');
  await page.waitForURL('/home');
});

test('a player who is there already becomes the active one instead of being added again', async (t) => {
  const mother = await signedIn(t, 'mother', '/add-player');
  const { page, press, fill, state, tolerate } = mother;
  const { date_of_birth } = state.players.find(({ id }) => id === playerId('Kabir Kapoor'))!;
  tolerate('status of 409');
  await fill('Player name', 'Kabir Kapoor');
  await fill('Date of birth', date_of_birth!);
  await press(/^Male/);
  await press('Child');
  await press('Use: Zara Kapoor');
  await press('Continue editing');
  await press('Create child profile');
  await page.waitForURL('/home');
  await mother.isActive('Kabir Kapoor');
});

test('who has left a form before it was sent goes on as the player of before', async (t) => {
  const mother = await signedIn(t, 'mother', '/add-minor');
  const { page, press, fill, sees, hang, pressNotification } = mother;
  await fill('Full name', 'Ira Kapoor');
  await fill('Date of birth', '06032018');
  await mother.choose('Female');
  await page.getByRole('checkbox').click();
  let answer = hang('POST /players');
  await press('LINK PROFILE');
  await sees('LINKING...');
  await pressNotification({ notificationType: 'announcement', url: '/notifications' });
  await page.waitForURL('/notifications');
  answer();
  await sees('Ira Kapoor has been linked to your account.');
  await press('OK');
  await page.waitForURL('/notifications');
  await mother.isActive('Neha Kapoor');

  await fill('Player name', 'Om Kapoor');
  await fill('Date of birth', '20190306');
  await press(/^Male/);
  answer = hang('POST /players');
  await press('Create profile');
  await pressNotification({ notificationType: 'announcement', url: '/notifications' });
  await page.waitForURL('/notifications');
  answer();
  await sees('Om Kapoor’s profile has been created.');
  await press('OK');
  await mother.isActive('Neha Kapoor');
});
