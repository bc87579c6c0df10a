/*
 * Checks how screens move and reload: pulling to refresh, returning to a list, going back to the
 * top, and bringing an error into sight. Requests are counted, slowed or held, so that a brief
 * wheel can be observed and a reload told from a mere redraw. The last test uses a small window,
 * in which messages can lie outside the view or behind a bar.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { academyId } from '@backend/seed/academies';
import { testApp } from '@e2e/testing/testApp';

const monsoon = academyId('monsoon');

test('screens and long lists are pulled by mouse and by finger, which presses nothing on them', async (t) => {
  const { signIn, requests, delay } = await testApp(t);
  const guardian = await signIn('guardian');
  const { page } = guardian;
  const wheel = page.getByRole('progressbar', { name: 'Refreshing content' }).filter({ visible: true });

  for (const [address, content, operation] of [
    [`/academy-reviews?academyId=${monsoon}`, '24 reviews', `/academies/${monsoon}/ratings`],
    ['/notifications', 'Aarav was at training', '/notifications/me'],
  ] as const) {
    await guardian.goTo(address);
    await guardian.sees(content);
    // Without the delay the answer could come before the wheel has been seen.
    delay(`GET ${operation}`, 300);
    for (const pull of [guardian.pullToRefresh, () => guardian.swipe(200)]) {
      const before = requests.filter(({ path }) => path === operation).length;
      await pull();
      await wheel.waitFor();
      await wheel.waitFor({ state: 'hidden' });
      // A pull makes exactly one request, neither none nor a second one by a doubled gesture. The
      // unchanged address then shows that the pull opened nothing it touched.
      assert.equal(requests.filter(({ path }) => path === operation).length, before + 1);
      assert.ok(page.url().endsWith(address));
    }
    // The finger scrolls on by 200 and back by only 100, so the top is not reached and no refresh
    // may start. The short pause gives a wrong wheel time to appear.
    await guardian.swipe(-200);
    await guardian.swipe(100);
    await page.waitForTimeout(100);
    assert.equal(await wheel.count(), 0, 'What is scrolled goes back to its top first.');
  }
});

test('a list loads anew at each return to it, without the wheel of a pull unless it is to show that', async (t) => {
  const { signIn, hang } = await testApp(t);
  const { page, goTo, sees, press, pressNotification } = await signIn('owner');
  const wheel = page.getByRole('progressbar', { name: 'Refreshing content' }).filter({ visible: true });
  // The last value is the number of wheels expected during the reload: none for the staff, one for
  // the corrections.
  for (const [address, content, operation, wheels] of [
    ['/partner-staff', 'Vikram Salunkhe', '/academies/*/staff', 0],
    ['/partner-corrections', 'Submitted', '/attendance-corrections/academy/*', 1],
  ] as const) {
    await goTo(address);
    await sees(content);
    await pressNotification({ notificationType: 'announcement' });
    await sees('NOTIFICATIONS');
    // Listening starts before the press, since the request may leave before the press has
    // returned.
    const loading = page.waitForRequest(`**/api/v1${operation}`);
    const answer = hang(`GET ${operation}`);
    await press('Go back');
    await loading;
    // The answer is still held here, so what shows is the earlier content, which must not give way
    // to an empty screen.
    await sees(content);
    assert.equal(await wheel.count(), wheels, address);
    answer();
    await wheel.waitFor({ state: 'hidden' });
  }
});

test('the tab of the shown screen takes it back to its top', async (t) => {
  const { signIn } = await testApp(t);
  const { page } = await signIn('guardian');
  await page.getByText('Friday starts at six').scrollIntoViewIfNeeded();
  const top = () => page.getByText('Choose Your Sport').boundingBox();
  // A negative y lies above the window's edge, which proves that the screen was scrolled before
  // the tab is pressed.
  assert.ok((await top())!.y < 0);
  await page.getByRole('tab', { name: 'Home' }).click();
  // Leaves the scrolling half a second to finish before the position is read.
  await page.waitForTimeout(500);
  assert.ok((await top())!.y > 0);
});

test('what keeps a form from being saved comes into sight, above the button, behind a bar or far from it', async (t) => {
  const { signIn, fail, state } = await testApp(t);
  const { page, goTo, press, fill, sees } = await signIn('owner');
  // Being rendered is not enough, as a bar may cover the message. Every 50 ms the topmost element
  // is taken at a point just inside the left edge, at half height, and it must be the message or
  // lie within it. Outside the window there is no such element, so the wait goes on.
  const comesIntoSight = async (content: string, shown = page) => {
    const text = shown.getByText(content);
    await text.waitFor();
    await text.evaluate(
      (message) =>
        new Promise((resolve) => {
          setInterval(() => {
            const { left, top, height } = message.getBoundingClientRect();
            if (message.contains(document.elementFromPoint(left + 1, top + height / 2))) resolve(true);
          }, 50);
        }),
    );
  };
  await page.setViewportSize({ width: 360, height: 560 });

  fail('POST /academies/*/batches', 503, 'The batches rest.');
  await goTo('/partner-batch-editor');
  await fill('Batch name', 'Night goals');
  // The form is filled in completely, so that it is sent and the backend's refusal is the message
  // that shows.
  await page.getByRole('checkbox', { name: 'Fri' }).click();
  await press('Select session time');
  await press('CONFIRM TIME');
  await press('Create batch');
  await comesIntoSight('The batches rest.');

  fail('POST /support/*', 503, 'The tickets rest.');
  await goTo('/support-ticket-create?category=technical');
  // The form left behind holds unsaved input, so the app asks before it opens the next address.
  await press('Discard');
  await fill('SUBJECT', 'The list is empty');
  await fill('WHAT HAPPENED?', 'Nobody is on it, though twelve have paid.');
  await press('SUBMIT TICKET');
  await comesIntoSight('The tickets rest.');

  const request = state.attendanceCorrections.find(({ status }) => status === 'pending')!;
  await goTo(`/partner-correction-detail?requestId=${request.id}`);
  await press('Discard');
  await sees('REJECT');
  // Scrolling to the top takes the message out of sight again. The second press must bring it back
  // though its text is the same as before.
  for (const _time of ['first', 'second']) {
    await page.mouse.move(180, 300);
    await page.mouse.wheel(0, -2000);
    await press('REJECT');
    await comesIntoSight('Add a short reason before rejecting this request.');
  }

  fail('POST /enrollments', 503, 'The plans rest.');
  const guardian = await signIn('guardian');
  await guardian.page.setViewportSize({ width: 360, height: 560 });
  const { id, academy_id } = state.plans.find((plan) => plan.academy_id === academyId('deccan'))!;
  await guardian.goTo(`/checkout?academyId=${academy_id}&planId=${id}`);
  await guardian.press(/CONTINUE TO PAYMENT/);
  // The guardian has a page of their own, so it is passed in place of the owner's, which is the
  // default.
  await comesIntoSight('The plans rest.', guardian.page);
});
