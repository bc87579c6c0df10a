import assert from 'node:assert/strict';
import { test } from 'node:test';

import { cast, PASSWORD } from '@backend/seed/logins';
import { type Person } from '@e2e/testing/person';
import { testApp } from '@e2e/testing/testApp';

test('a login outlives a reload and an expired token, and ends for good when its user signs out', async (t) => {
  const { signInAtHome, state, requests, tolerate } = await testApp(t);
  state.accessTokenSeconds = 1;
  // Of a token that expires while its request is under way.
  tolerate('status of 401');
  const member = await signInAtHome('guardian', '/profile');
  await member.sees('Logout');
  await member.page.waitForTimeout(1100);
  await member.page.reload();
  await member.sees('Logout');
  assert.ok(requests.some(({ path, status }) => path === '/auth/refresh' && status === 200));

  await member.press('Logout');
  await member.press('Log out');
  await member.page.waitForURL('/welcome');
  await member.page.reload();
  await member.sees('YOUR GAME');
  await member.page.goBack();
  await member.page.waitForURL('/welcome');
});

const startScreens: Partial<Record<keyof typeof cast, string>> = {
  guardian: '/home',
  player: '/home',
  owner: '/home',
  ownerOfTwo: '/home',
  admin: '/home',
  coach: '/home',
  independentCoach: '/home',
  ownerUnderReview: '/academy-under-review',
  rejectedOwner: '/academy-under-review',
  closingOwner: '/academy-closure',
  formerOwner: '/account-settings',
};

test('who opens the app again finds the start screen of their role', async (t) => {
  const { signIn } = await testApp(t);
  const openAgain = async (who: keyof typeof cast) => {
    const { page } = await signIn(who);
    await page.goto('/');
    await page.waitForURL((url) => url.pathname !== '/');
    return [who, new URL(page.url()).pathname];
  };
  const people = Object.keys(startScreens) as (keyof typeof cast)[];
  assert.deepEqual(Object.fromEntries(await Promise.all(people.map(openAgain))), startScreens);
});

test('a login of the other edition is refused with its own message, and leaves nothing behind', async (t) => {
  const { open } = await testApp(t);
  const coach = await open('player', '/sign-in');
  await coach.fillAll({ 'Email or mobile': cast.coach.login.email, Password: PASSWORD });
  await coach.press('LOGIN');
  await coach.sees('This login belongs to a Kevrando Partner account. Use the Partner app instead.');
  await coach.page.waitForFunction('localStorage.length === 0');
});

test('a login that ends leaves nothing of it behind the back button', async (t) => {
  const { signIn, state, tolerate } = await testApp(t);
  tolerate('status of 401');
  /** The backend ends it, and the next request hears of that. */
  const endFromAfar = (who: keyof typeof cast, { pressNotification }: Person) => {
    state.tokens = state.tokens.filter(({ login_id }) => login_id !== cast[who].login.id);
    return pressNotification({ notificationType: 'announcement', url: '/notifications' });
  };
  const leave = async (who: keyof typeof cast, end: (member: Person) => Promise<void>) => {
    const member = await signIn(who);
    const { page } = member;
    await page.waitForURL('/home');
    await end(member);
    await page.waitForURL('/welcome');
    for (let step = 0; page.url() !== 'about:blank'; step += 1) {
      assert.ok(step < 3, `${who} can't leave the app.`);
      await page.goBack();
      // The brand shows first. Should it make way during the next step back, that would seem to be done too early.
      await page.waitForURL(/(\/welcome|about:blank)$/).catch(() => assert.fail(`${who}: ${page.url()}`));
    }
  };

  const deepInTheStack = leave('player', async (member) => {
    await member.page
      .getByRole('button', { name: /VERIFIED/ })
      .first()
      .click();
    await member.page.waitForURL('/academy/**');
    await member.pressNotification({ notificationType: 'announcement', url: '/history' });
    await member.page.waitForURL('/history');
    await endFromAfar('player', member);
  });
  const onATab = leave('mother', async ({ page, press }) => {
    await page.getByRole('tab', { name: 'Profile' }).click();
    await press('Logout');
    await press('Log out');
  });
  const behindALink = leave('guardian', async (member) => {
    await member.page.goto('/account-settings');
    await member.sees('Guardian account');
    await endFromAfar('guardian', member);
  });
  await Promise.all([deepInTheStack, onATab, behindALink]);
});

const phones = {
  player: { first: 'mother', second: 'player', search: '/search', logOut: 'Logout' },
  partner: { first: 'owner', second: 'ownerOfTwo', search: '/partner-staff-search', logOut: 'LOG OUT' },
} as const;
for (const [edition, { first, second, search, logOut }] of Object.entries(phones)) {
  test(`the next person at a phone finds nothing of the last one in the ${edition} edition`, async (t) => {
    const { signIn } = await testApp(t);
    const person = await signIn(first, '/profile');
    const { page, press, sees, goTo } = person;
    const photo = page.getByRole('img', { name: 'Kabir Kapoor profile photo' }).locator('img').first();
    if (edition === 'player') {
      await page.getByRole('radio', { name: 'Kabir Kapoor' }).click();
      await press('Edit profile picture');
      await person.choosePhoto('Choose Photo');
      await photo.waitFor();
    }
    const hand = async (next: keyof typeof cast) => {
      await goTo('/profile');
      await page.evaluate("phone.notificationTray = ['Kabir was at training']");
      await press(logOut);
      await page.getByRole('button', { name: 'Log out', exact: true }).click();
      await page.waitForURL('/welcome');
      await page.waitForFunction('phone.notificationTray.length === 0');
      await goTo('/sign-in');
      await person.fillAll({ 'Email or mobile': cast[next].login.email, Password: PASSWORD });
      await press('LOGIN');
      await page.waitForURL('/home');
    };
    const field = page.getByRole('textbox').filter({ visible: true }).first();
    const recent = page.getByText('Recent Searches').filter({ visible: true });
    await goTo(search);
    await field.fill('Sana');
    await field.press('Enter');
    // Typing would come too late: the field lets go of the keyboard by itself.
    await press(/^Clear search/);
    await recent.waitFor();

    await hand(second);
    await goTo(search);
    await field.waitFor();
    await page.waitForTimeout(300);
    assert.equal(await recent.count(), 0);
    if (edition === 'partner') return;
    // To its own family, the photo is still there.
    await hand(first);
    await goTo('/profile');
    await sees('Kabir Kapoor');
    await photo.waitFor();
  });
}
