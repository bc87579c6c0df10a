import { test } from 'node:test';

import { addressOf } from '@/core/navigation/address';
import { batchId } from '@backend/seed/batches';
import { testApp } from '@e2e/testing/testApp';

test('what the tab was opened for holds until another academy, or a press on the tab', async (t) => {
  const { signIn, fail } = await testApp(t, { startsAt: '2026-03-04T17:00:00+05:30' });
  const { page, press, fill, sees, seesNo, goTo } = await signIn('ownerOfTwo', '/batches');
  const tab = (name: string) => page.getByRole('tab', { name, exact: true }).click();
  const change = async (from: string, to: string) => {
    await tab('Dashboard');
    await press(new RegExp(`^Current academy ${from}`));
    await press(new RegExp(`^${to}`));
    await page.getByRole('button', { name: new RegExp(`^Current academy ${to}`) }).waitFor();
  };
  const openHistory = () =>
    goTo(
      addressOf({
        pathname: '/(coach)/batches',
        params: { view: 'history', batchId: batchId('deccan', 'Football group 1') },
      }),
    );
  const isOfAll = () => page.getByRole('button', { name: /^Open Cricket group 1 attendance/ }).first();

  // A search for something else would hide the batch.
  await fill('Search batches', 'cricket');
  await openHistory();
  await page
    .getByRole('button', { name: /^Open Football group 1 attendance/ })
    .first()
    .waitFor();
  await tab('Attendance');
  await sees('Total check-ins');
  await tab('History');
  await isOfAll().waitFor();

  await openHistory();
  await isOfAll().waitFor({ state: 'hidden' });
  await tab('Dashboard');
  await press('Get started');
  await change('Deccan', 'Hoopyard');
  await press('Get started');
  // Back to the tab without a press on it.
  await page.goBack();
  await sees('Total check-ins');

  const recover = fail('GET */batches', 503, 'The server rests.');
  await change('Hoopyard', 'Deccan');
  await tab('Attendance');
  await sees('The server rests.');
  await sees('–');
  recover();
  await press('Retry');
  await seesNo('–');
  await tab('History');
  await isOfAll().waitFor();

  // Opened for no batch, it has nothing to forget.
  await tab('Dashboard');
  await press(/^Present today/);
  await tab('History');
  await isOfAll().waitFor();
  await tab('Attendance');
  await isOfAll().waitFor();
});

test('why attendance could not be opened is gone with the next load', async (t) => {
  const { signIn, fail } = await testApp(t, { startsAt: '2026-03-04T17:00:00+05:30' });
  const { press, sees, seesNo, pullToRefresh } = await signIn('ownerOfTwo', '/batches');
  fail('POST /academies/*/sessions', 503, 'The sessions rest.');
  await press(/^Open attendance of Cricket group 1$/);
  await sees('The sessions rest.');
  await pullToRefresh();
  await seesNo('The sessions rest.');
});
