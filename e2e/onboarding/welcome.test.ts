import { test } from 'node:test';

import { testApp } from '@e2e/testing/testApp';

for (const [edition, who, buttons] of [
  ['player', 'guardian', ['Logout', 'Log out']],
  ['partner', 'admin', ['LOG OUT', 'Stay signed in', 'LOG OUT', 'Log out']],
] as const) {
  test(`the ${edition} edition lets its people in and out again`, async (t) => {
    const { open, signIn } = await testApp(t);
    const visitor = await open(edition);
    await visitor.page.waitForURL('/welcome');

    const member = await signIn(who);
    await member.page.waitForURL('/home');
    await member.page.getByRole('tab').last().click();
    for (const name of buttons) await member.page.getByRole('button', { name, exact: true }).click();
    await member.page.waitForURL('/welcome');
  });
}
