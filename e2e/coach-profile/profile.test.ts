import assert from 'node:assert/strict';
import { test } from 'node:test';

import { EMPTY_COACH_PROFILE } from '@/core/domain/emptyCoachProfile';
import { cast } from '@backend/seed/logins';
import { recordOf } from '@backend/state';
import { type Person } from '@e2e/testing/person';
import { testApp } from '@e2e/testing/testApp';

const onProfile = ({ page }: Person) => ({
  open: (section: string) =>
    page
      .getByRole('button', { name: `Expand ${section}` })
      .first()
      .click(),
  check: (option: string) => page.getByRole('checkbox', { name: option, exact: true }).click(),
  fieldIs: (label: string, value: string) =>
    page
      .getByLabel(label, { exact: true })
      .and(page.locator(`[value="${value}"]`))
      .waitFor(),
});

test('an empty profile is filled, and the way to an experience and back loses nothing of it', async (t) => {
  const { signIn, state } = await testApp(t, { startsAt: '2026-03-05T10:00:00+05:30' });
  const owner = await signIn('owner', '/coach-profile-edit');
  const { page, press, fill, sees } = owner;
  const { open, check, fieldIs } = onProfile(owner);
  await sees('20%');
  await fill('City / base location', 'Pune');
  await sees('28%');
  await press('Languages spoken. No languages selected');
  await check('Hindi');
  await check('English');
  await press('Close languages');
  await sees('2 languages selected');

  await open('Professional');
  await fill('Coaching title', 'Football coach');
  await press(/^Primary sport/);
  await press('Football');
  await check('Kids');
  await check('Beginner');
  await fill('Coach bio', 'Teaches children to love the ball before anything else, in all weathers.');
  await sees('Next: coaching experience');

  await press('Add experience');
  await fill('Role / coaching title', 'Head coach');
  await fill('Academy, club, or team', 'Hill Club');
  await press('Start date, month');
  await press('February');
  await press('Start date, year');
  await press('2025');
  await page.getByRole('checkbox', { name: 'I currently coach here' }).click();
  await press('SAVE EXPERIENCE');
  await sees('1 yr 2 mos');
  await sees('100%');
  await fieldIs('City / base location', 'Pune');
  await open('Experience');
  await sees('Feb 2025 - Present');

  await press('SAVE COACH PROFILE');
  await sees('Coach profile updated.');
  const { city, languages, sports } = recordOf(state.logins, cast.owner.login.id).coach_profile!;
  assert.deepEqual([city, languages, sports], ['Pune', ['Hindi', 'English'], ['Football']]);
  await press('Go back');
  await page.waitForURL((url) => url.pathname !== '/coach-profile-edit');
});

test('a coach without an academy keeps the profile in a tab, where only what is unchanged follows the backend', async (t) => {
  const { signIn, state, fail, requests } = await testApp(t);
  const coach = await signIn('independentCoach');
  const { page, press, fill, sees, pullToRefresh } = coach;
  const { open, fieldIs } = onProfile(coach);
  const tab = (name: string) => page.getByRole('tab', { name }).click();
  await sees('Quick actions');
  const recover = fail('GET /auth/me', 503, 'The server rests.');
  await tab('Profile');
  await sees('The server rests.');
  assert.equal(await page.getByRole('button', { name: 'SAVE COACH PROFILE' }).count(), 0);
  recover();
  await press('Try again');

  await fieldIs('City / base location', 'Hyderabad');
  await fill('City / base location', 'Goa');
  await open('Professional');
  await tab('Home');
  await sees('Quick actions');
  // On another phone.
  const login = recordOf(state.logins, cast.independentCoach.login.id);
  login.coach_profile = { ...EMPTY_COACH_PROFILE, city: 'Mysuru', title: 'Shuttle coach', previous_clubs: 'Hill Club' };
  await tab('Profile');
  await fieldIs('Coaching title', 'Shuttle coach');
  await fieldIs('City / base location', 'Goa');
  await pullToRefresh();
  await press('Discard');
  await fieldIs('City / base location', 'Mysuru');

  await fill('City / base location', 'Goa');
  // Meanwhile, and without a load on this phone.
  login.coach_profile = { ...login.coach_profile, bio: 'Forty years on court.' };
  const heal = fail('PATCH /auth/coach-profile', 503, 'Not now.');
  await press('SAVE COACH PROFILE');
  await sees('Not now.');
  heal();
  await press('SAVE COACH PROFILE');
  await sees('Coach profile updated.');
  await open('Experience');
  await sees('Hill Club');
  const { city, previous_clubs, bio } = login.coach_profile;
  assert.deepEqual([city, previous_clubs, bio], ['Goa', 'Hill Club', 'Forty years on court.']);
  assert.equal(requests.filter(({ method }) => method === 'PATCH').length, 2);
});

test('the document of a certificate opens in another app', async (t) => {
  const { signIn } = await testApp(t);
  const coach = await signIn('coach', '/coach-profile-edit');
  const { page, sees } = coach;
  await onProfile(coach).open('Certifications and Licences');
  await sees('Issued Mar 2019');
  const opened = page.waitForEvent('popup');
  await coach.press('View certificate document');
  assert.match((await opened).url(), /d-license\.jpg$/);
});
