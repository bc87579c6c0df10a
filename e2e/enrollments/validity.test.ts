import assert from 'node:assert/strict';
import { test } from 'node:test';

import { formatDate } from '@/core/calendar';
import { academyEnrollment } from '@backend/domain/enrollments';
import { academyId } from '@backend/seed/academies';
import { cast } from '@backend/seed/logins';
import { planId } from '@backend/seed/plans';
import { type State } from '@backend/state';
import { testApp } from '@e2e/testing/testApp';

const inForce = (state: State) =>
  state.enrollments
    .filter(({ academy_id }) => academy_id === academyId('monsoon'))
    .map((enrollment) => academyEnrollment(state, enrollment))
    .filter(({ status }) => status === 'active');

test('a manager gives all players of a plan a week back, once, however slow the answer is', async (t) => {
  const { signIn, state, delay, requests } = await testApp(t);
  const { page, press, pressHastily, sees, seesNo } = await signIn('owner', '/plans');
  const held = () =>
    inForce(state).filter(({ plan_template_id }) => plan_template_id === planId('monsoon', 'Evening 12'));
  const count = held().length;
  const validity = () => `Valid until ${formatDate(held()[0]?.end_date ?? '', 'DD MMM YYYY')}`;
  const before = validity();

  await page.getByRole('link', { name: 'View players currently enrolled in Evening 12' }).click();
  await sees(before);
  await press('Adjust validity for all active players in Evening 12');
  await press('Review adjustment');
  await sees('Add a short reason for the audit log.');
  for (let day = 1; day < 7; day += 1) await press('Add one day');
  await press('Rain closure');
  await press('Review adjustment');
  await sees(`Extend validity for ${count} active enrollments.`);
  await pressHastily('Confirm adjustment');

  delay('PATCH /academies/*', 1500);
  await page.getByRole('button', { name: 'Confirm adjustment' }).dblclick();
  await sees(`${count} enrollments were extended by 7 days.`);
  assert.equal(requests.filter(({ method }) => method === 'PATCH').length, 1);
  await press('Done');
  await sees(validity());
  await seesNo(before);
});

test('a change whose answer got lost is found again, also after a restart, and a colleague’s is told from it', async (t) => {
  const { signIn, state, requests, loseAnswer, fail } = await testApp(t);
  const { page, press, sees, fill } = await signIn('admin', '/partner-validity-adjustment');
  const count = inForce(state).length;
  const sent = () => requests.filter(({ method }) => method === 'PATCH').length;
  const review = async () => {
    await fill('Adjustment note', 'The gate stayed shut.');
    await press('Review adjustment');
  };
  await review();
  loseAnswer('PATCH */enrollments/validity');
  await press('Confirm adjustment');
  await sees(`${count} enrollments were extended by 1 day.`);
  await press('Done');

  await page.goto('/partner-validity-adjustment');
  await review();
  const recover = fail('PATCH */enrollments/validity', 503, 'The server rests.');
  await press('Confirm adjustment');
  await sees(/The server rests\. The change may have been made all the same/);
  recover();
  const [first] = state.enrollments.filter(({ id }) => inForce(state).some((one) => one.id === id));
  first!.validity_changes.push({ days_delta: 1, reason: 'Ill' });
  await page.goto(`/partner-validity-adjustment?scope=enrollment&enrollmentId=${first!.id}`);
  await sees('Your last change is unclear');
  await sees(new RegExp(`Extended: ${academyEnrollment(state, first!).player_name}\\.`));
  await press('Go on');
  await review();
  await press('Confirm adjustment');
  await sees('1 enrollment was extended by 1 day.');
  assert.equal(sent(), 3);
});

test('what was reviewed for one academy is not confirmed for another', async (t) => {
  const { signIn, state, tolerate } = await testApp(t);
  tolerate('status of 403');
  const owner = await signIn('ownerOfTwo', '/partner-validity-adjustment');
  await owner.press('Rain closure');
  await owner.press('Review adjustment');
  await owner.sees('Review before applying');

  // She has sold it meanwhile, and looks after another one.
  const membership = state.staff.find(({ user_id }) => user_id === cast.ownerOfTwo.login.id)!;
  membership.academy_id = academyId('monsoon');
  await owner.press('Confirm adjustment');
  await owner.sees(`${new Set(inForce(state).map(({ player_id }) => player_id)).size} players`);
  await owner.press('Review adjustment');
  await owner.sees('Add a short reason for the audit log.');
});
