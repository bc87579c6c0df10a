import { test } from 'node:test';

import { testApp } from '@e2e/testing/testApp';

test('an editor that is opened anew gives up a half-filled form only when it may be lost', async (t) => {
  const { signIn } = await testApp(t);
  const { page, goTo, press, fill, pressNotification } = await signIn('owner');
  const editors = [
    ['/partner-batch-editor', 'Batch name'],
    ['/partner-tournament-draft', 'Tournament name'],
    ['/partner-announcement-create', 'Title', 'Close dialog'],
    ['/partner-staff-invite', 'Email address'],
  ] as const;
  for (const [url, label, stay = 'Continue editing'] of editors) {
    const reads = (text: string) =>
      page.waitForFunction(
        ([name, value]) =>
          [...document.querySelectorAll<HTMLInputElement>(`[aria-label="${name}"]`)].some(
            (field) => field.checkVisibility() && field.value === value,
          ),
        [label, text],
      );
    const openAnew = () => pressNotification({ notificationType: 'announcement', url });
    await goTo(url);
    await fill(label, 'Half a form');
    await openAnew();
    await press(stay);
    await reads('Half a form');
    await openAnew();
    await press('Discard');
    await reads('');
  }
});
