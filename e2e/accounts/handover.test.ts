/*
 * Drives the guardian's handover page and the invited adult's claim page in a browser, and checks
 * what the app's state holds afterwards. `handover` signs the guardian in and returns the app's
 * helpers along with steps bound to that app; the last test does without it and opens the partner
 * edition directly. The steps depend on their order: an invitation must exist before its link is
 * followed, and the contacts are verified before the claim is accepted. `claim` and `followLink`
 * read the newest record, so a further invitation changes what they refer to.
 */
import assert from 'node:assert/strict';
import { test, type TestContext } from 'node:test';

import { leavePlayer } from '@backend/domain/playerDeletion';
import { cast, PASSWORD } from '@backend/seed/logins';
import { playerId } from '@backend/seed/players';
import { recordOf } from '@backend/state';
import { type Person } from '@e2e/testing/person';
import { testApp } from '@e2e/testing/testApp';

/**
 * The default for `invite`. The first test also finds its claim by this email, while the second
 * replaces it with the email of an existing login.
 */
const contacts = { email: 'jacob@example.com', phone: '98123 45678' };

async function handover(t: TestContext) {
  const app = await testApp(t);
  const guardian = await app.signIn(
    'guardianOfAdult',
    `/player-account-handover?playerId=${playerId('Jacob Varghese')}`,
  );
  await guardian.sees('INVITE THEM TO TAKE CONTROL');
  const { state } = app;
  // A function, because a resent or repeated invitation puts a newer claim at the end. A value
  // read once would go on pointing at the older one.
  const claim = () => state.accountClaims.at(-1)!;
  return {
    ...app,
    guardian,
    claim,
    // An argument replaces the default as a whole and isn't merged with it, so a caller who
    // changes one contact has to spread `contacts` first.
    invite: async ({ email, phone } = contacts) => {
      await guardian.fillAll({ 'Adult player email': email, 'Adult player mobile': phone });
      // Playwright refuses to click a locator that matches several elements, so the form must show
      // exactly one checkbox here.
      await guardian.page.getByRole('checkbox').click();
      await guardian.press('SEND SECURE INVITATION');
    },
    // Takes the newest mail, whoever it was for. Call it before anything else sends one.
    followLink: () => app.open('player', state.mails.at(-1)!.path),
    verifyContacts: async ({ press, fill, sees }: Person) => {
      await press('VERIFY EMAIL');
      await sees('Email address verified.');
      await press('SEND CODE');
      await sees(/Development code/);
      // The code comes from the state, not from the page. It is read only after the page shows
      // 'Development code', since `phone_code` may be missing until then and `!` checks nothing at
      // run time.
      await fill('Mobile verification code', claim().phone_code!.digits);
      await press('CONFIRM MOBILE');
      await sees('Mobile number verified.');
    },
    // The label differs between creating a password and confirming that of an existing account. It
    // becomes a computed key, so that both fields are filled in one call.
    accept: async ({ page, press, fillAll }: Person, label: string, password: string) => {
      await fillAll({ [label]: password, 'Confirm password': password });
      // `all()` doesn't wait for elements, so the filled fields above have to show first that the
      // form is there. A click toggles, so each box must start unticked.
      for (const tick of await page.getByRole('checkbox').all()) await tick.click();
      await press('ACCEPT AND TAKE CONTROL');
    },
  };
}

test('a grown-up player takes over the profile with all of its history', async (t) => {
  const { guardian, invite, followLink, verifyContacts, accept, state, loseAnswer, tolerate } = await handover(t);
  for (const status of [403, 404]) tolerate(`status of ${status}`);
  // The invitation arrives, although its guardian hears nothing of it.
  loseAnswer('POST */account-claims');
  await invite();
  await guardian.sees('Invitation sent to jacob@example.com. Guardian access remains active until acceptance.');
  // The answer was lost, but the invitation wasn't. A second claim for this address would mean
  // that it had been made twice.
  assert.equal(state.accountClaims.filter(({ email }) => email === contacts.email).length, 1);

  const adult = await followLink();
  await verifyContacts(adult);
  await adult.fill('Create password', 'a new password');
  await adult.page.getByText('Use another invitation token').click();
  await adult.press('REVIEW INVITATION');
  // Looks for the value attribute, so the password typed before the detour through the token form
  // must still be in its field. This has to come before `accept`, which fills the field again.
  await adult.page.locator('[value="a new password"]').waitFor();
  await accept(adult, 'Create password', 'a new password');
  await adult.sees('Your history moved with you');
  await adult.press('OPEN MY ACCOUNT');
  await adult.page.waitForURL('/home');
  await adult.goTo('/my-plan');
  await adult.sees('First Serve 6');

  // The guardian's page was open before the adult accepted, and is made to load again here.
  await guardian.pullToRefresh();
  await guardian.sees('Handover completed');
  await guardian.press('Back to profiles');
  await guardian.page.getByRole('radio', { name: 'Anna Varghese' }).waitFor();

  // An old notification may lead to a player who was never handed over.
  const anna = playerId('Anna Varghese');
  // Deletes the player directly in the state, so that the address below carries the id of a
  // profile that is gone.
  leavePlayer(state, recordOf(state.players, anna), recordOf(state.logins, cast.guardianOfAdult.login.id));
  await guardian.goTo(`/player-account-handover?playerId=${anna}`);
  await guardian.sees('Player profile deleted');
});

// The invited email belongs to `cast.player`, so the adult confirms an existing password instead
// of creating one. Support asks for evidence before the link is opened, and approves it only after
// the photo was submitted. Two logins then try to accept, of which the second is the invited one.
test('who has an account already is reviewed, and accepts with that one alone', async (t) => {
  const { invite, guardian, followLink, verifyContacts, accept, claim, operator, tolerate, ...app } = await handover(t);
  await invite({ ...contacts, email: cast.player.login.email });
  await guardian.sees('Invitation sent to Jacob Varghese');
  operator.askForEvidence('Jacob');
  const adult = await followLink();
  const { page, press, sees, fillAll } = adult;
  await verifyContacts(adult);
  await adult.choosePhoto('CHOOSE PHOTO');
  await sees('badminton.jpg');
  await press('SUBMIT FOR REVIEW');
  await sees('Support review in progress');
  operator.approveEvidence('Jacob');
  // The approval is in the state already, but the page can't learn of it while the preview fails.
  // The page has to show the error and still find the approval once `recover` was called.
  const recover = app.fail('POST /auth/player-account-claims/preview', 503, 'The server rests.');
  await press('Refresh status');
  await sees('The server rests.');
  recover();
  await press('REVIEW INVITATION');
  await sees('Identity review approved');

  // Somebody else's account doesn't do, and signs nobody out.
  const signIn = async (who: 'newcomer' | 'player') => {
    await page.waitForURL('/sign-in?*');
    await fillAll({ 'Email or mobile': cast[who].login.email, Password: PASSWORD });
    await press('LOGIN');
    await page.waitForURL('/adult-account-claim?*');
  };
  await press('SIGN IN');
  await signIn('newcomer');
  tolerate('status of 403');
  // PASSWORD is right for the newcomer, who has just signed in with it. The refusal is therefore
  // about the login and not about the password.
  await accept(adult, 'Confirm account password', PASSWORD);
  await sees('Sign in with the account that was invited.');
  await press('USE A DIFFERENT LOGIN');
  await signIn('player');
  await accept(adult, 'Confirm account password', PASSWORD);
  await sees('Your history moved with you');
  const jacob = app.state.players.find(({ id }) => id === playerId('Jacob Varghese'));
  // The profile now hangs on the invited login. With `?.` a missing player shows up as a
  // difference in the comparison instead of a TypeError.
  assert.deepEqual([jacob?.login_id, claim().ending], [cast.player.login.id, 'completed']);
});

test('an invitation is sent again, declined, and cancelled', async (t) => {
  const { invite, guardian, followLink, claim, state, tolerate } = await handover(t);
  await invite();
  await guardian.sees('Invitation sent to Jacob Varghese');
  // This page stays open while the guardian sends the invitation again, so it holds a link that
  // has been replaced.
  const old = await followLink();
  await old.sees('VERIFY YOUR CONTACTS');
  await guardian.press('RESEND');
  await guardian.sees('A fresh secure invitation was sent. The previous link no longer works.');
  tolerate('status of 404');
  await old.press('VERIFY EMAIL');
  await old.sees('This invitation link is not valid. Ask for a new one.');

  // The newest mail is now that of the resent invitation, so the same helper opens another link
  // than before.
  const adult = await followLink();
  await adult.press('DECLINE INVITATION');
  // The pattern is anchored and minds its capitals: it fits 'Decline invitation' in the
  // confirmation, but not 'DECLINE INVITATION', which was pressed to get there.
  await adult.press(/^Decline invitation$/);
  await adult.sees('Invitation cancelled');
  await guardian.pullToRefresh();
  await guardian.sees('SEND A NEW INVITATION');

  await invite();
  await guardian.press(/^CANCEL$/);
  await guardian.press('Cancel invitation');
  await guardian.sees('The invitation was cancelled. Your access is unchanged.');
  assert.deepEqual([claim().ending, state.accountClaims.length], ['cancelled', 3]);
});

test('the partner edition passes the link on', async (t) => {
  const { open } = await testApp(t);
  const { page, press, sees } = await open('partner', '/adult-account-claim?token=a%2Bb');
  await sees('Open the Kevrando player app');
  await press('Open Kevrando');
  // '%2B' is an encoded plus. It has to be passed on as it came, because a bare '+' in a query is
  // commonly read as a space.
  assert.deepEqual(await page.evaluate('phone.openedLinks'), ['kevrando://adult-account-claim?token=a%2Bb']);
  // A string given to `evaluate` runs in the page, where `phone` is a global. With the scheme
  // among the unknown links, the same press must end in a message.
  await page.evaluate("phone.unknownLinks = ['kevrando:']");
  await press('Open Kevrando');
  await sees(/^Kevrando could not be opened/);
});
