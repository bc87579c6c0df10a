/*
 * Follows an academy's application through the form with its five steps: a new one, a draft, a
 * rejected one sent again, and changes to an approved one. A step is filled in as a person would
 * do it, and the outcome is read from `state`, where a new academy is the last in its list. Much
 * of it is about interruptions: requests that fail or lose their answer, going back, signing in or
 * out midway, and colleagues who change the same academy. What was typed must survive those that
 * are the owner's own, and must not reach anybody else.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { academyId } from '@backend/seed/academies';
import { cast, PASSWORD } from '@backend/seed/logins';
import { type Person } from '@e2e/testing/person';
import { testApp } from '@e2e/testing/testApp';

const photo = 'backend/media/badminton.jpg';

/**
 * Chooses the photo through the button that opens the file dialog. It begins to wait before the
 * press, since the dialog could otherwise open unnoticed, and ends when `sign` shows that the file
 * was taken. That is the file's name, unless the form confirms it in other words.
 */
async function pick(person: Person, button: string | RegExp, sign = 'badminton.jpg') {
  const chooser = person.page.waitForEvent('filechooser');
  await person.press(button);
  await (await chooser).setFiles(photo);
  await person.sees(sign);
}

test('an owner applies, and no failure on the way makes a second login or academy', async (t) => {
  const { open, state, fail, hang, loseAnswer } = await testApp(t);
  const owner = await open('partner', '/welcome');
  await owner.press('REGISTER YOUR ACADEMY');
  await owner.sees('Step 1 of 5');
  await owner.press('NEXT STEP');
  await owner.sees('Enter owner name, academy email, and academy mobile number.');
  await owner.fillAll({
    'Owner full name': 'Ira Sen',
    'Academy email': ' Ira@Example.com',
    'Academy mobile number': '98765 43210',
    Password: 'long enough',
    'Confirm password': 'long enough',
  });
  await owner.page.getByRole('checkbox').first().click();
  // The phone's own back button. On the first step it would leave the form and so asks, while
  // further on it leads to the step before, as is seen below.
  await owner.page.evaluate('phone.goBack()');
  await owner.sees('Discard this application?');
  await owner.press('Continue editing');
  await owner.press('NEXT STEP');
  await owner.fill('Academy name', 'Hill Top Hockey');
  await owner.press('NEXT STEP');
  await owner.sees('Sports offered');
  // The button is disabled for a while when a step comes in, so this waits until the step is ready
  // for the keyboard.
  await owner.page.getByRole('button', { name: 'NEXT STEP', disabled: false }).waitFor();
  // The keyboard goes on where the new step begins.
  await owner.page.keyboard.press('Tab');
  assert.match(await owner.page.locator(':focus').innerText(), /Football/i);
  await owner.press('NEXT STEP');
  await owner.sees('Select at least one sport for your academy.');
  // The second press on Cricket takes it back, so that only hockey is left for the check at the
  // end.
  for (const sport of ['Cricket', 'Hockey', 'Cricket']) await owner.page.getByRole('checkbox', { name: sport }).click();
  await owner.press('NEXT STEP');

  await owner.fillAll({
    'Main branch name': 'Upper Ground',
    Address: '1 Nowhere',
    City: 'Shimla',
    State: 'Himachal Pradesh',
    'Postal code': '17 10-01x9',
  });
  await owner.press('FIND LOCATION');
  await owner.sees(/^We could not find this address/);
  await owner.fill('Address', '2 Station Road');
  await owner.press('FIND LOCATION');
  // The address has three matches. Choosing the second must leave the others on offer, in case it
  // was the wrong one.
  await owner.page.getByRole('radio').nth(1).click();
  assert.equal(await owner.page.getByRole('radio').count(), 3);
  await owner.press('CONFIRM LOCATION');
  await owner.sees('Location confirmed');
  await owner.press('NEXT STEP');
  // Shows that the last step was reached and is ready before the phone goes back from it.
  await owner.page.getByRole('button', { name: 'SUBMIT ACADEMY', disabled: false }).waitFor();
  await owner.page.evaluate('phone.goBack()');
  await owner.sees('Location confirmed');
  await owner.press('NEXT STEP');

  await owner.fill('License / registration number', 'HP-1');
  await owner.press('SUBMIT ACADEMY');
  await owner.sees('Upload a photo or scan of your academy license document.');
  await pick(owner, /Upload license document/);
  await owner.page.getByRole('checkbox').click();

  // Counted before the first attempt. However often the form is sent from here on, each number may
  // grow by one.
  const [logins, academies] = [state.logins.length, state.academies.length];
  // The attempts fail one step further each time: at the login, at the academy, and when the
  // academies are loaded. Each new press has to go on from what exists already instead of starting
  // over, or there would be a second login or academy.
  let recover = fail('POST /auth/register');
  await owner.press('SUBMIT ACADEMY');
  await owner.sees('The server could not do that.');
  recover();
  recover = fail('POST /academies', 503, 'Not now.');
  await owner.press('SUBMIT ACADEMY');
  await owner.sees('Not now.');
  recover();
  // The academy is created, but its owner never hears of it.
  loseAnswer('POST /academies');
  await owner.press('SUBMIT ACADEMY');
  // The message of the attempt before may still stand there, so this waits for one that says
  // something else.
  await owner.page.getByRole('alert').filter({ hasNotText: 'Not now.' }).waitFor();
  for (const step of [4, 3, 2]) {
    await owner.press('Back');
    await owner.sees(`Step ${step} of 5`);
  }
  // The academy exists on the server by now under its first name. The new name has to reach that
  // same academy and not create another.
  await owner.fill('Academy name', 'Hill Top School');
  for (const step of [3, 4, 5]) {
    await owner.press('NEXT STEP');
    await owner.sees(`Step ${step} of 5`);
  }
  recover = fail('GET /staff/me/academies', 503, 'Not yet.');
  await owner.press('SUBMIT ACADEMY');
  await owner.sees('Not yet.');
  recover();
  // This failure is never lifted. The application counts nevertheless, and the page after it says
  // that the document is missing.
  fail('POST */license-document');
  // Keeps the submission under way, so that going back can be tried in the middle of it. The form
  // has to stay as it is.
  const answer = hang('GET /staff/me/academies');
  await owner.press('SUBMIT ACADEMY');
  await owner.page.evaluate('phone.goBack()');
  await owner.sees('CREATING...');
  // Somebody else at this phone would find the form filled in.
  await owner.seesNo('Login here');
  answer();
  await owner.page.waitForURL('/academy-under-review');
  await owner.sees('License document not uploaded');

  assert.deepEqual([state.logins.length, state.academies.length], [logins + 1, academies + 1]);
  const { name, sport_type, onboarding_status, branches } = state.academies.at(-1)!;
  assert.deepEqual([name, sport_type, onboarding_status], ['Hill Top School', 'hockey', 'pending_review']);
  assert.equal(branches[0]?.postal_code, '171001');
});

test('an owner without an academy saves a draft from the place where the phone is', async (t) => {
  const position = { latitude: 32.2276, longitude: 78.071 };
  const { signIn, state } = await testApp(t, { phone: { position } });
  // The address counts the steps from 0 and the form from 1, so `step=3` opens "Step 4: Location".
  const owner = await signIn('formerOwner', '/register?step=3');
  await owner.fill('Postal code', '172114');
  await owner.press('USE CURRENT');
  await owner.sees('Kaza, Lahaul and Spiti, Himachal Pradesh, 172114, India');
  await owner.press('CONFIRM LOCATION');
  await owner.sees('Enter branch name, address, city, state, and postal code.');
  await owner.fill('Main branch name', 'Ice rink');
  await owner.press('CONFIRM LOCATION');
  await owner.sees('Location confirmed');
  // A confirmation holds for the address as it was. Any change to it takes the confirmation away,
  // but a draft can be saved without.
  await owner.fill('City', 'Kaza');
  await owner.seesNo('Location confirmed');
  await owner.press('NEXT STEP');

  // The missing name belongs to an earlier step, and the form goes back there by itself. That is
  // why three more steps follow.
  await owner.press('SAVE AS DRAFT');
  await owner.sees('Enter your academy name.');
  await owner.fill('Academy name', 'Cold Feet');
  await owner.press('NEXT STEP');
  await owner.page.getByRole('checkbox', { name: 'Hockey' }).click();
  await owner.press('NEXT STEP');
  await owner.press('NEXT STEP');
  await owner.fill('License / registration number', 'HP-2');
  await pick(owner, /Upload license document/);
  await owner.page.getByRole('checkbox').click();
  await owner.press('SAVE AS DRAFT');
  await owner.page.waitForURL('/academy-under-review');
  assert.equal(state.academies.at(-1)?.onboarding_status, 'draft');
  // The page changes before the document has necessarily been stored, so the upload gets a moment
  // to end.
  await owner.page.waitForTimeout(300);
  assert.match(state.academies.at(-1)?.license_document_url ?? '', /media/);
});

test('an application is empty for whoever signs in or out meanwhile', async (t) => {
  const { open, state } = await testApp(t);
  const { login } = cast.formerOwner;
  state.logins.find(({ id }) => id === login.id)!.gave_up_academy = false;
  const owner = await open('partner', '/register?step=1');
  await owner.fill('Academy name', 'Second Wind');
  await owner.page.getByRole('link', { name: 'Login here' }).click();
  await owner.fillAll({ 'Email or mobile': login.email, Password: PASSWORD });
  await owner.press('LOGIN');
  await owner.sees(/^Register a new academy workspace/);
  // Screens left behind can remain in the page unseen, and their fields have the same label. Only
  // the visible one counts.
  const name = owner.page.getByLabel('Academy name').filter({ visible: true });
  // "Second Wind" was typed before the login, so whoever signs in must not find it. Further down
  // the same holds after the login is left again.
  assert.equal(await name.inputValue(), '');
  await name.fill('Third Wind');
  await owner.page.getByRole('link', { name: 'Login here' }).click();
  await owner.page.waitForURL('/sign-in');
  await owner.page.goBack();
  await owner.sees(/^Create your owner account/);
  const ownerName = owner.page.getByLabel('Owner full name').filter({ visible: true });
  assert.equal(await ownerName.inputValue(), '');
  await ownerName.fill('Ira Sen');
  await owner.page.getByRole('link', { name: 'Login here' }).click();
  // The coach has no use for the form, so the text left in it must not hold up the way home with a
  // question.
  await owner.fillAll({ 'Email or mobile': cast.coach.login.email, Password: PASSWORD });
  await owner.press('LOGIN');
  await owner.page.waitForURL('/home');
  await owner.seesNo('Discard this application?');
});

test('nobody is asked about an application whose login has ended', async (t) => {
  const { signIn, state, tolerate } = await testApp(t);
  tolerate('status of 401');
  const owner = await signIn('formerOwner', '/register?step=1');
  await owner.fill('Academy name', 'Second Wind');
  // Ends the login on the server alone. The app learns of it from the first request that is
  // refused, here by way of the inbox, and must reach the welcome page without a question about
  // the application.
  state.tokens = [];
  await owner.pressNotification({ notificationType: 'announcement', url: '/notifications' });
  await owner.page.waitForURL('/welcome');
});

test('an owner who applies finds the details of the login', async (t) => {
  const { signIn } = await testApp(t);
  const { login } = cast.formerOwner;
  const owner = await signIn('formerOwner', '/register');
  // Both conditions have to hold for the same field, and the wait gives the details time to
  // arrive.
  await owner.page
    .getByLabel('Owner full name')
    .and(owner.page.locator(`[value="${login.full_name}"]`))
    .waitFor();
});

test('a rejected application is mended and sent again', async (t) => {
  const { signIn, state, fail } = await testApp(t);
  const owner = await signIn('rejectedOwner', '/register?mode=edit&step=4');
  const lakeside = state.academies.find(({ id }) => id === academyId('lakeside'))!;
  await owner.sees('license.jpg');
  // The rejected application can't be sent again just as it is.
  assert.ok(await owner.page.getByRole('button', { name: 'SUBMIT FOR REVIEW' }).isDisabled());
  await owner.press('Step 2: Academy');
  // Adds an image and removes it again, after which the academy must have none at all, neither the
  // new one nor an older one.
  await pick(owner, /^Upload academy background image/, 'Background image added');
  await owner.press('Remove academy background image');
  await owner.page.getByRole('button', { name: 'Remove', exact: true }).click();
  await owner.press('Step 4: Location');
  // Who types while the step still comes in stays in the field, whose key looks for the place, and saves nothing yet.
  await owner.fill('Address', '2 Lake Road');
  await owner.fill('Postal code', '462002');
  await owner.page.getByRole('button', { name: 'SAVE AS DRAFT', disabled: false }).waitFor();
  // The Enter key in the field stands for the button that looks for the place, so the choices
  // appear without a press on it.
  await owner.page.keyboard.press('Enter');
  await owner.page.getByRole('radio').click();
  await owner.press('CONFIRM LOCATION');
  await owner.press('Step 5: License');
  await pick(owner, /license\.jpg/);
  // Here a failed upload holds the application back, unlike with a new one. The owner stays on the
  // form and sends it again, and only then does the new document replace the old name.
  const recover = fail('POST */license-document');
  await owner.press('SUBMIT FOR REVIEW');
  await owner.sees('The server could not do that.');
  recover();
  await owner.press('SUBMIT FOR REVIEW');
  await owner.page.waitForURL('/academy-under-review');
  assert.deepEqual([lakeside.onboarding_status, lakeside.license_document_name], ['pending_review', 'badminton.jpg']);
  assert.equal(lakeside.background_image_url, null);
});

test('the profile of an approved academy changes once it has been reviewed', async (t) => {
  const { signIn, state, delay, operator, tolerate } = await testApp(t);
  tolerate('status of 422');
  // Nothing can be typed that the profile would overwrite.
  delay('GET */manage', 500);
  const owner = await signIn('owner', '/register?mode=edit&step=1');
  const monsoon = state.academies.find(({ id }) => id === academyId('monsoon'))!;
  // A name of blanks alone counts as empty. The complaint comes on saving from the last step, and
  // leads back to the field it is about.
  await owner.fill('Academy name', ' ');
  await owner.press('Step 5: License');
  await owner.press('SAVE CHANGES');
  await owner.sees('Enter the academy name.');
  await owner.fill('Academy name', 'Monsoon Football School');
  await owner.press('Remove academy background image');
  await owner.page.getByRole('button', { name: 'Remove', exact: true }).click();
  await owner.press('Step 4: Location');
  // A changed address needs a confirmed location again before it can be saved.
  await owner.fill('Address', '15 Sus Road, Baner');
  await owner.press('SAVE CHANGES');
  await owner.sees(/^Confirm the updated academy location/);
  await owner.page.evaluate('phone.goBack()');
  await owner.press('Continue editing');
  await owner.press('FIND LOCATION');
  await owner.page.getByRole('radio').click();
  await owner.press('CONFIRM LOCATION');

  await owner.page.getByRole('link', { name: 'Cancel editing academy profile' }).click();
  await owner.press('Continue editing');
  // A colleague has found better words meanwhile.
  monsoon.description = 'Football, whatever the weather.';
  await owner.press('SAVE CHANGES');
  await owner.page.waitForURL('/home');
  // The changes wait in a revision of their own. If there were none, the empty object lets the
  // comparison below fail with readable values.
  const { name, background_image_url, branches, description } = monsoon.pending_profile_revision ?? {};
  assert.deepEqual([name, background_image_url], ['Monsoon Football School', null]);
  assert.match(description!, /^Football, whatever the weather\./);
  // Until the review the academy keeps its old name for everybody else.
  assert.deepEqual([branches?.[0]?.address_line_1, monsoon.name], ['15 Sus Road, Baner', 'Monsoon Football Academy']);

  await owner.goTo('/register?mode=edit&step=1');
  // The form goes on from the waiting revision, or the next save would undo what was asked for
  // before.
  await owner.page.getByLabel('Academy name').and(owner.page.locator('[value="Monsoon Football School"]')).waitFor();

  // Only the approval turns the revision into the profile that the public page shows.
  operator.approve('monsoon');
  await owner.goTo(`/academy/${monsoon.id}`);
  await owner.sees(/^Monsoon Football School$/i);
});
