import assert from 'node:assert/strict';
import { test } from 'node:test';

import { cast } from '@backend/seed/logins';
import { recordOf } from '@backend/state';
import { testApp } from '@e2e/testing/testApp';

test('a certificate is added once, although the answer gets lost, and its picture replaced', async (t) => {
  const { signIn, state, loseAnswer } = await testApp(t);
  const { page, press, fill, sees, choosePhoto, goTo } = await signIn('owner', '/coach-certificate-edit');
  const certificates = () => recordOf(state.logins, cast.owner.login.id).coach_profile?.certificates ?? [];
  const left = () => page.waitForURL(({ pathname }) => pathname !== '/coach-certificate-edit');

  await fill('Name', ' Level 1 ');
  await fill('Issuing organisation', 'Sports Council');
  await press('Issue date, month');
  await press('September');
  await press('SAVE');
  await sees('Select both the issue month and year.');
  await press('Issue date, year');
  await press('2019');
  await press('SAVE');
  await sees('Upload the certificate document.');
  await choosePhoto('Upload Document');
  await sees('badminton.jpg');

  loseAnswer('POST /auth/coach-certificate-document');
  await press('SAVE');
  await left();
  assert.deepEqual(
    certificates().map(({ name, issued_at }) => [name, issued_at]),
    [['Level 1', 'Sep 2019']],
  );

  const { id, document_url: before } = certificates()[0]!;
  await goTo(`/coach-certificate-edit?certificateId=${id}`);
  // It comes with the login's token, so that the browser knows it by an address of its own.
  const stored = await page.locator('img[src^="blob:"]').getAttribute('src');
  await choosePhoto('Replace Document');
  await page.locator(`img[src^="blob:"]:not([src="${stored}"])`).waitFor();
  await press('Go back');
  await press('Continue editing');
  await press('SAVE');
  await left();
  assert.notEqual(certificates()[0]!.document_url, before);
});

test('an experience that still lasts ends, and another is removed', async (t) => {
  const { signIn, state, loseAnswer, tolerate, fail } = await testApp(t);
  const { coach_profile } = recordOf(state.logins, cast.coach.login.id);
  const [former, current] = coach_profile!.experiences;
  const recover = fail('GET /auth/me', 503, 'The server rests.');
  const coach = await signIn('coach', `/coach-experience-edit?experienceId=${current!.id}`);
  const { page, press, sees, goTo } = coach;
  const left = () => page.waitForURL(({ pathname }) => pathname !== '/coach-experience-edit');
  await sees('The server rests.');
  recover();
  await press('Try again');

  await page.getByRole('checkbox', { name: 'I currently coach here' }).click();
  await press('SAVE EXPERIENCE');
  await sees('Select the end month and year.');
  await press('End date, month');
  await press('May');
  await press('End date, year');
  await press('2021');
  await press('SAVE EXPERIENCE');
  await sees('End date cannot be before the start date.');
  await press('End date, month');
  await press('June');
  await press('SAVE EXPERIENCE');
  await left();
  const experiences = () => recordOf(state.logins, cast.coach.login.id).coach_profile!.experiences;
  assert.deepEqual([experiences()[1]!.end_date, experiences()[1]!.is_current], ['Jun 2021', false]);

  await goTo(`/coach-experience-edit?experienceId=${former!.id}`);
  await coach.fill('Location', 'Wai');
  tolerate('status of 404');
  loseAnswer('DELETE /auth/coach-experiences/*');
  await press('REMOVE EXPERIENCE');
  await press(/^Remove$/);
  await left();
  assert.equal(experiences().length, 1);
});

test('a long list opens where the chosen year is in sight', async (t) => {
  const { signIn } = await testApp(t);
  const { page, press } = await signIn('owner', '/coach-certificate-edit');
  await press('Issue date, year');
  await press('1980');
  await page.getByRole('dialog').waitFor({ state: 'hidden' });
  await press('Issue date, year');
  await page.waitForFunction(() => {
    const { top = 0, bottom = Infinity } =
      document.querySelector('[aria-selected=true]')?.getBoundingClientRect() ?? {};
    return top > 0 && bottom < innerHeight;
  });
});
