import assert from 'node:assert/strict';
import { test } from 'node:test';

import { academyId } from '@backend/seed/academies';
import { cast } from '@backend/seed/logins';
import { planId } from '@backend/seed/plans';
import { ticketId } from '@backend/seed/supportCases';
import { type Person } from '@e2e/testing/person';
import { testApp } from '@e2e/testing/testApp';

async function addPhotos({ press, choosePhoto, page }: Person, button: string, count: number) {
  for (let number = 1; number <= count; number += 1) {
    await press(button);
    await choosePhoto('Choose Photo');
    await page
      .getByRole('button', { name: /^Remove / })
      .nth(number - 1)
      .waitFor();
  }
}

test('a ticket with three photos, one of which is sent again, is there once and whole', async (t) => {
  const { signIn, state, loseAnswer } = await testApp(t);
  const guardian = await signIn('guardian', '/help-support');
  const { page, press, fill, sees } = guardian;
  await press('Create a new support ticket');
  const submit = page.getByRole('button', { name: 'SUBMIT TICKET' });
  await press('Choose a support topic');
  await press('Safety & Privacy');
  await sees(/^Safety and fraud reports are prioritised/);
  await fill('SUBJECT', ' ab ');
  await fill('WHAT HAPPENED?', 'Somebody took this picture.');
  await sees('Use at least 4 characters.');
  assert.ok(await submit.isDisabled());
  await fill('SUBJECT', 'A picture of my son');
  await addPhotos(guardian, 'ADD IMAGE', 3);
  assert.equal(await page.getByRole('button', { name: 'ADD IMAGE' }).count(), 0);

  loseAnswer('POST */attachments');
  loseAnswer('GET /support/cases/*');
  await submit.dblclick();
  await sees(/^Your ticket was created, but 1 image could not be uploaded\. Could not reach/);
  await press('RETRY IMAGE UPLOAD');
  await page.waitForURL('/support-ticket?id=*');
  await sees('HIGH PRIORITY');
  const tickets = state.supportCases.filter(({ subject }) => subject === 'A picture of my son');
  assert.deepEqual(
    tickets.map(({ messages }) => messages[0]!.attachments.map(({ file_name }) => file_name).sort()),
    [['badminton-2.jpg', 'badminton-3.jpg', 'badminton.jpg']],
  );
  const opened = page.waitForEvent('popup');
  await press('Open attached image badminton-2.jpg');
  await opened;
  await press('Go back');
  await page.waitForURL('/help-support');
});

test('a ticket whose answer was lost is opened by the next press, with what it is about', async (t) => {
  const { signIn, state, loseAnswer } = await testApp(t);
  const address = '/support-ticket-create?category=onboarding&subject=Our+application&relatedEntityType=alone';
  const { page, press, fill, sees } = await signIn('rejectedOwner', address);
  await sees('Onboarding');
  await fill('WHAT HAPPENED?', 'What is missing in our application?');
  loseAnswer('POST /support/cases');
  loseAnswer('GET /support/cases/mine');
  await press('SUBMIT TICKET');
  await sees('Ticket not submitted');
  await press('SUBMIT TICKET');
  await page.waitForURL('/support-ticket?id=*');
  await sees('Lakeside');
  const created = state.supportCases.filter(({ login_id }) => login_id === cast.rejectedOwner.login.id);
  assert.deepEqual(
    created.map((ticket) => [ticket.category, ticket.subject, ticket.related_entity_type, ticket.player_id]),
    [['onboarding', 'Our application', undefined, undefined]],
  );
});

test('a failed payment is told to the support with its subject and reference', async (t) => {
  const { signIn, state } = await testApp(t);
  const plan = `academyId=${academyId('deccan')}&planId=${planId('deccan', 'Football Month')}`;
  const { page, press, fill, sees } = await signIn('guardian', `/checkout?${plan}`);
  await press(/CONTINUE TO PAYMENT/);
  await press('Close');
  await press('SUPPORT');
  await sees('Payment & Refund');
  await fill('WHAT HAPPENED?', 'It fails each time.');
  await press('SUBMIT TICKET');
  await page.waitForURL('/support-ticket?id=*');
  await sees(/^Payment support KV-/);
  const { related_entity_type, related_entity_id } = state.supportCases.at(-1)!;
  assert.deepEqual(
    [related_entity_type, related_entity_id],
    ['payment_transaction', state.payments.at(-1)!.provider_order_ref],
  );
  await press('Go back');
  await sees('PAYMENT FAILED');
});

test('a reply is written once, and keeps its photos until they are sent or taken away', async (t) => {
  const { signIn, state, loseAnswer, fail } = await testApp(t);
  const id = ticketId('Sunday is missing in the history');
  const { messages } = state.supportCases.find((ticket) => ticket.id === id)!;
  const before = messages.length;
  const guardian = await signIn('guardian', `/support-ticket?id=${id}`);
  const { page, press, fill, sees, seesNo } = guardian;
  const send = page.getByRole('button', { name: 'Send reply' });
  await fill('Reply message', 'At nine.');
  await addPhotos(guardian, 'Add attachment', 2);
  loseAnswer('POST */messages');
  loseAnswer('GET /support/cases/*');
  await send.click();
  await sees(/^Could not reach/);
  const recover = fail('POST /support/cases/*/attachments', 503, 'The server rests.');
  await send.click();
  await sees('Your reply was sent, but 2 images could not be uploaded. The server rests.');
  assert.equal(messages.length, before + 1);

  await press('Remove badminton.jpg');
  recover();
  await press('Retry image upload');
  await send.waitFor();
  await seesNo(/^Your text reply is already sent/);
  assert.deepEqual(
    messages.at(-1)!.attachments.map(({ file_name }) => file_name),
    ['badminton-2.jpg'],
  );
});

test('a long conversation opens at its end, and stays in its place when one goes back in it', async (t) => {
  const { signIn, state } = await testApp(t);
  const id = ticketId('Sunday is missing in the history');
  const { messages } = state.supportCases.find((ticket) => ticket.id === id)!;
  const [pattern] = messages;
  for (let count = 1; count <= 100; count += 1) {
    messages.push({ ...pattern!, id: state.newId(), attachments: [], body: `Message ${count}` });
  }
  const { page, press, fill } = await signIn('guardian', `/support-ticket?id=${id}`);
  const message = (number: number) => page.getByText(`Message ${number}`, { exact: true });
  const isInSight = async (number: number) => {
    for (let turn = 0; turn < 100; turn += 1) {
      const { y = 0 } = (await message(number).boundingBox()) ?? {};
      if (y > 100 && y < 750) return true;
      await page.waitForTimeout(50);
    }
    return false;
  };
  assert.ok(await isInSight(100));
  assert.equal(await message(60).count(), 0);

  await page.mouse.move(195, 400);
  await page.mouse.wheel(0, -9000);
  assert.ok(await isInSight(71));
  await press(/^SHOW EARLIER MESSAGES/);
  await message(60).waitFor();
  assert.ok(await isInSight(71));

  await fill('Reply message', 'Message 101');
  await press('Send reply');
  assert.ok(await isInSight(101));
});

test('a resolved ticket opens again for seven days, and a closed one leads to a new one', async (t) => {
  const { signIn, operator, tolerate } = await testApp(t);
  const owner = await signIn('owner', `/support-ticket?id=${ticketId('Our bank has a new name')}`);
  await owner.sees('Nothing changes: the number of your account stays valid.');
  await owner.fill('Reply message', 'And the branch code?');
  await owner.press('Reopen ticket');
  await owner.page.getByRole('button', { name: 'Send reply' }).waitFor();
  operator.close('our bank');
  await owner.pullToRefresh();
  await owner.press('Create ticket');
  await owner.page.waitForURL('/support-ticket-create');

  tolerate('status of 409');
  const guardian = await signIn('guardian', `/support-ticket?id=${ticketId('Paid twice for one month')}`);
  await guardian.fill('Reply message', 'The money never came.');
  await guardian.press('Reopen ticket');
  await guardian.sees(/more than seven days ago\. Create a new support ticket\.$/);

  tolerate('status of 404');
  const stranger = await signIn('mother', `/support-ticket?id=${ticketId('Paid twice for one month')}`);
  await stranger.sees('Ticket not found');
});
