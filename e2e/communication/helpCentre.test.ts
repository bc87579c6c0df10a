import assert from 'node:assert/strict';
import { test } from 'node:test';

import { testApp } from '@e2e/testing/testApp';

test('the help centre lists few tickets or fifty, what waits for an answer first', async (t) => {
  const { signIn, operator, fail } = await testApp(t, { startsAt: '2026-03-05T10:00:00+05:30' });
  operator.answer('stranger');
  const { page, press, sees, seesNo, scrollTo } = await signIn('guardian', '/help-support?from=/(player)/profile');
  const rows = page.getByRole('button', { name: /Updated/ });
  await sees('VIEW ALL 4 TICKETS');
  assert.equal(await rows.count(), 3);
  assert.match(
    (await rows.first().getAttribute('aria-label'))!,
    /^Sunday is missing .*\. Waiting for you\. Updated \d+ \w+ at/,
  );
  await press('VIEW ALL 4 TICKETS');
  await sees('The map stays grey');

  const recover = fail('GET /support/cases/mine', 503, 'The server rests.');
  await page.mouse.wheel(0, -2000);
  await press('Create a new support ticket');
  await page.waitForURL('/support-ticket-create?from=*');
  await page.goBack();
  await sees('The server rests.');
  await sees('The map stays grey');
  recover();
  await press('Retry');
  await seesNo('The server rests.');

  const owner = await signIn('ownerOfTwo', '/help-support');
  await owner.press('VIEW ALL 50 TICKETS');
  await owner.scrollTo('Draw with thirteen teams (47)');
  await scrollTo('SHOW FEWER TICKETS');
});

test('quick help answers one question at a time, also while the tickets fail', async (t) => {
  const { signIn, fail } = await testApp(t);
  fail('GET /support/cases/mine', 503, 'The server rests.');
  const { page, press, sees, seesNo } = await signIn('owner', '/help-support');
  await sees('The server rests.');
  await page.getByRole('tab', { name: 'Quick help' }).click();
  await seesNo('The server rests.');
  await press('My payout has not arrived');
  await sees(/Payments & Settlements shows/);
  await press('My academy is still under review');
  await seesNo(/Payments & Settlements shows/);
  await page.getByRole('link', { name: 'Email Kevrando Support' }).click();
  const [link] = await page.evaluate<string[]>('phone.openedLinks');
  assert.match(link!, /^mailto:.*subject=Kevrando%20account%20access%20support$/);
});
