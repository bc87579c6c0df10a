import assert from 'node:assert/strict';
import { test } from 'node:test';

import { cast, PASSWORD } from '@backend/seed/logins';
import { type Person } from '@e2e/testing/person';
import { testApp } from '@e2e/testing/testApp';

test('a login outlives a reload and an expired token, and ends for good when its user signs out', async (t) => {
  const { signIn, state, requests, tolerate } = await testApp(t);
  state.accessTokenSeconds = 1;
  // Of a token that expires while its request is under way.
  tolerate('status of 401');
  const member = await signIn('guardian', '/profile');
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
  const endFromAfar = ({ pressNotification }: Person) => {
    state.tokens = [];
    return pressNotification({ notificationType: 'announcement', url: '/notifications' });
  };
  const ends = {
    'deep in the stack': async (member: Person) => {
      await member.page
        .getByRole('button', { name: /VERIFIED/ })
        .first()
        .click();
      await member.page.waitForURL('/academy/**');
      await member.pressNotification({ notificationType: 'announcement', url: '/history' });
      await member.page.waitForURL('/history');
      await endFromAfar(member);
    },
    'a tab': async ({ page, press }: Person) => {
      await page.getByRole('tab', { name: 'Profile' }).click();
      await press('Logout');
      await press('Log out');
    },
    'a link': async (member: Person) => {
      await member.page.goto('/account-settings');
      await member.sees('Guardian account');
      await endFromAfar(member);
    },
  };
  for (const [place, end] of Object.entries(ends)) {
    const member = await signIn('guardian');
    const { page } = member;
    await page.waitForURL('/home');
    await end(member);
    await page.waitForURL('/welcome');
    for (let step = 0; step < 3; step += 1) {
      await page.goBack();
      await page.waitForTimeout(100);
      await page.waitForURL(/(\/|\/welcome|about:blank)$/).catch(() => assert.fail(`${place}: ${page.url()}`));
    }
  }
});
