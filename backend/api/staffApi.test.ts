/*
 * Sends requests about the staff of one seeded academy to a test backend and checks the status,
 * the answer and the state behind it. The tests cover who may hand out which right, the life of an
 * invitation by token, and the invitation that reaches an existing login as a notification. Each
 * test starts a backend of its own, so its changes to state and clock stay with it. Within a test
 * the order counts, since later steps build on the records and tokens of earlier ones.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import {
  type StaffCandidate,
  type StaffInvitation,
  type StaffInvite,
  type StaffInvitePreview,
  type StaffMember,
} from '@/core/api/records/staff';
import { academyId } from '@backend/seed/academies';
import { batchId } from '@backend/seed/batches';
import { cast } from '@backend/seed/logins';
import { recordOf } from '@backend/state';
import { testBackend } from '@backend/testing/testBackend';

const staff = `/academies/${academyId('monsoon')}/staff`;
const coaching = { staff_role: 'coach', assigned_sports: ['football'], permissions: {} };
const consent = { terms_accepted: true, terms_version: '2026-08-14', privacy_notice_version: '2026-08-14' };
const ravi = { full_name: 'Coach Invite r', email: 'r@example.com', phone: '+919812345678' };

test('an administrator manages the staff with a permission of the owner, and gives no right that only others have', async (t) => {
  const { ask, signIn, state } = await testBackend(t);
  const [{ access_token: owner }, { access_token: admin }, { access_token: coach }] = await Promise.all([
    signIn('owner'),
    signIn('admin'),
    signIn('coach'),
  ]);
  const record = (who: keyof typeof cast) => state.staff.find(({ user_id }) => user_id === cast[who].login.id)!;
  // Sends the whole assignment every time. Whoever leaves out the last argument asks for the role
  // of an administrator, also for the coach.
  const change = (who: keyof typeof cast, token: string, permissions = {}, staff_role = 'academy_admin') =>
    ask<StaffMember>(`PATCH ${staff}/${record(who).id}`, {
      token,
      body: { staff_role, assigned_sports: [], permissions },
    });
  const remove = async (who: keyof typeof cast, token: string) =>
    (await ask(`DELETE ${staff}/${record(who).id}`, { token })).status;

  // Without `manage_staff_invites` even the list is closed, and an administrator can't grant
  // himself that right.
  for (const token of [admin, coach]) assert.equal((await ask(`GET ${staff}`, { token })).status, 403);
  assert.equal((await change('admin', admin, { manage_staff_invites: true })).status, 403);
  const rights = { manage_staff_invites: true, view_revenue_payments: true };
  await change('admin', owner, rights);
  // The token is the one from before the grant, so new rights count at once, without another
  // sign-in.
  assert.equal((await ask<StaffMember[]>(`GET ${staff}`, { token: admin })).data.length, 6);

  // He holds two rights by now, but not this third one, and so can't add it to his own.
  assert.equal((await change('admin', admin, { ...rights, manage_payout_account: true })).status, 403);
  assert.equal((await change('coach', admin, { edit_academy_profile: true })).status, 403);
  assert.equal((await change('owner', admin)).status, 403);
  // The answer is no mirror of the request: a right sent as false comes back as absent, and
  // `view_session_schedule` is true though nobody asked for it.
  const { data } = await change('coach', admin, { manage_plans: false, record_tournament_results: true }, 'coach');
  assert.deepEqual(
    [
      data.permissions?.manage_plans,
      data.permissions?.view_session_schedule,
      data.permissions?.record_tournament_results,
    ],
    [undefined, true, true],
  );
  // A new member is held to the same limit as a changed one. Otherwise the right could be handed
  // out by way of a second person.
  const { status } = await ask(`POST ${staff}`, {
    token: admin,
    body: { ...ravi, ...coaching, staff_role: 'academy_admin', permissions: { manage_payout_account: true } },
  });
  assert.equal(status, 403);
  assert.deepEqual([await remove('owner', admin), await remove('admin', admin)], [403, 403]);

  // Checked before and after, as the removal must also take the coach off the batches; a batch
  // would else point to someone who has left.
  assert.equal(recordOf(state.batches, batchId('monsoon', 'Sunday match')).coach_user_id, cast.coach.login.id);
  assert.equal(await remove('coach', admin), 200);
  assert.equal(recordOf(state.batches, batchId('monsoon', 'Sunday match')).coach_user_id, null);
  // 403 and not 401: the coach is still signed in, but no longer belongs to the academy.
  assert.equal((await ask(`GET /academies/${academyId('monsoon')}/sessions`, { token: coach })).status, 403);

  assert.equal(await remove('admin', owner), 200);
  // Removal ends the membership, not the login, which can still sign in and now has another
  // primary role.
  assert.equal((await signIn('admin')).primary_role, 'coach');
});

test('a token lets one person in, once, and no longer than the academy wants', async (t) => {
  const { ask, signIn, state, clock } = await testBackend(t);
  const [{ access_token: token }, { access_token: stranger }] = await Promise.all([signIn('owner'), signIn('coach')]);
  // `person` is spread last, so a test can replace any single field of the usual body.
  const add = (person = {}) => ask<StaffMember>(`POST ${staff}`, { token, body: { ...ravi, ...coaching, ...person } });
  const invite = async (id: string) => (await ask<StaffInvite>(`POST ${staff}/${id}/invites`, { token })).data;
  const preview = (invite_token: string | null) =>
    ask<StaffInvitePreview>('POST /auth/staff/invites/preview', { body: { invite_token } });
  const activate = async (invite_token: string | null) =>
    (await ask('POST /auth/staff/activate', { body: { invite_token, password: 'kevrando', ...consent } })).status;

  const { data: draft } = await add();
  assert.deepEqual([draft.status, draft.has_login, draft.has_active_invite], ['pending', false, false]);
  // Another email doesn't make another person while the phone number stays the same.
  assert.equal((await add({ email: 'other@example.com' })).status, 409);
  const first = await invite(draft.id);
  // One open invitation at a time: the second has to wait until the first has run out, which the
  // eight days below bring about.
  assert.equal((await ask(`POST ${staff}/${draft.id}/invites`, { token })).status, 409);
  clock.advance({ days: 8 });
  assert.equal((await preview(first.invite_token)).status, 410);
  // The owner's own token has run out, too.
  const { access_token: renewed } = await signIn('owner');
  // Written out because `invite` holds on to the first token of the owner, which is no longer
  // valid here.
  const second = (await ask<StaffInvite>(`POST ${staff}/${draft.id}/invites`, { token: renewed })).data;

  // An unknown token gives 404, one that was known but has run out gives 410.
  assert.equal((await preview('nonsense')).status, 404);
  assert.equal((await preview(second.invite_token)).data.has_account, false);
  // Having the token isn't enough for a login that wasn't invited. The refusal doesn't use the
  // token up, since it still activates below.
  assert.equal(
    (
      await ask('POST /auth/staff/invites/accept', {
        token: (await signIn('coach')).access_token,
        body: { invite_token: second.invite_token },
      })
    ).status,
    403,
  );
  // The state is changed directly to stand for an academy that is closing. The 409 leaves the
  // token unspent: the elements of the array below are awaited in order, so the first activation
  // gives 204 and only the second 410.
  const academy = recordOf(state.academies, academyId('monsoon'));
  academy.operational_status = 'closing';
  assert.equal(await activate(second.invite_token), 409);
  academy.operational_status = 'active';
  assert.deepEqual([await activate(second.invite_token), await activate(second.invite_token)], [204, 410]);
  const { data: tokens } = await ask<{ access_token: string }>('POST /auth/login', {
    body: { identifier: ravi.email, password: 'kevrando' },
  });
  assert.equal((await ask<unknown[]>('GET /staff/me/academies', { token: tokens.access_token })).data.length, 1);
  // This token dates from before the eight days, so the request already fails at the sign-in, with
  // 401.
  assert.equal((await ask(`GET ${staff}`, { token: stranger })).status, 401);

  const { token: withdrawn, staff_id } = state.staffInvitations.find((one) => one.token)!;
  // Taking the person off the staff also ends the invitation, whose token is then gone (410)
  // rather than unknown (404).
  assert.equal((await ask(`DELETE ${staff}/${staff_id}`, { token: renewed })).status, 200);
  assert.equal((await preview(withdrawn)).status, 410);
});

test('a request reaches the login whose address is verified, and shows how it ended', async (t) => {
  const { ask, signIn, state } = await testBackend(t);
  const [{ access_token: token }, { access_token: invitee }] = await Promise.all([
    signIn('owner'),
    signIn('independentCoach'),
  ]);
  const search = async (q: string) =>
    (await ask<StaffCandidate[]>(`GET ${staff}/candidates?role=coach&q=${q}`, { token })).data;
  const [sana] = await search('sana');
  // Both fields are null for a coach with no record at this academy, whereas a former member below
  // is found as 'inactive'.
  assert.deepEqual([sana?.academy_staff_id, sana?.staff_status], [null, null]);
  assert.deepEqual((await search('imran'))[0]?.staff_status, 'inactive');
  // A phone number is found despite its dashes and leading zero.
  assert.deepEqual(await search('0-90000-00010'), [sana]);

  const { full_name, email, phone } = sana!;
  const { data: added } = await ask<StaffMember>(`POST ${staff}`, {
    token,
    body: { full_name, email, phone, ...coaching },
  });
  const { data: sent } = await ask<StaffInvite>(`POST ${staff}/${added.id}/invites`, { token });
  // The contact details are those of an existing login, so the invitation goes there as a
  // notification, and the owner gets no token to pass on.
  assert.deepEqual([sent.delivery_method, sent.invite_token], ['notification', null]);
  const { id } = state.staffInvitations.at(-1)!;
  const details = async () => (await ask<StaffInvitation>(`GET /auth/staff/invites/${id}`, { token: invitee })).data;
  // Not even the owner who sent the invitation can read it here; it is shown to the invited login.
  assert.equal((await ask(`GET /auth/staff/invites/${id}`, { token })).status, 404);
  assert.equal((await details()).status, 'pending');
  // The revoked invitation stays readable, so that the invitee learns how it ended, but it can't
  // be accepted any more.
  await ask(`DELETE ${staff}/${added.id}`, { token });
  assert.equal((await details()).status, 'revoked');
  assert.equal((await ask(`POST /auth/staff/invites/${id}/accept`, { token: invitee })).status, 409);
});
