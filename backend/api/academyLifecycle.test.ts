import assert from 'node:assert/strict';
import { test, type TestContext } from 'node:test';

import { type ClosurePreview, type ClosureRequest } from '@/core/api/records/academyClosure';
import {
  type OwnershipTransfer,
  type OwnershipTransferPreview,
  type OwnershipTransferReadiness,
  type OwnershipTransferRequest,
  type OwnershipTransferResult,
} from '@/core/api/records/ownershipTransfer';
import { type AcademyMembership } from '@/core/api/records/staff';
import { type TournamentDetails } from '@/core/api/records/tournament';
import { enroll } from '@backend/domain/enrollments';
import { loginOf } from '@backend/domain/logins';
import { statusOf } from '@backend/domain/payments';
import { movePayout } from '@backend/domain/payouts';
import { capturePayment, startPayment } from '@backend/domain/purchases';
import { createTournament } from '@backend/domain/tournamentManagement';
import { newPlace } from '@backend/domain/tournamentPlaces';
import { type Login } from '@backend/records/logins';
import { academyId } from '@backend/seed/academies';
import { cast, PASSWORD } from '@backend/seed/logins';
import { planId } from '@backend/seed/plans';
import { playerId } from '@backend/seed/players';
import { recordOf } from '@backend/state';
import { testBackend } from '@backend/testing/testBackend';

const monsoon = academyId('monsoon');
const here = `/academies/${monsoon}`;

async function office(t: TestContext) {
  const backend = await testBackend(t);
  const as = async (who: keyof typeof cast) => {
    const { access_token: token } = await backend.signIn(who);
    return <Data>(request: string, body?: object) => backend.ask<Data>(request, { token, body });
  };
  return { ...backend, as, owner: await as('owner'), academy: recordOf(backend.state.academies, monsoon) };
}

test('a closing academy brings to an end what it has begun, and opens again when it is called off', async (t) => {
  const { owner, as, state, academy, operator } = await office(t);
  const unpaid = enroll(state, playerId('Neha Kapoor'), planId('monsoon', 'Weekend 8'));
  const wish = {
    current_password: PASSWORD,
    confirmation_name: ' monsoon FOOTBALL academy ',
    reason: 'The turf is sold to a car park.',
    last_service_date: state.clock.date(),
  };
  const ask = (changes = {}) => owner<ClosureRequest>(`POST ${here}/closure-requests`, { ...wish, ...changes });
  assert.equal((await owner<ClosurePreview>(`GET ${here}/closure-preview`)).data.can_request, true);
  assert.equal((await ask({ current_password: 'not this one' })).status, 403);
  assert.equal((await ask({ confirmation_name: 'Monsoon' })).status, 422);
  assert.equal((await ask({ last_service_date: state.clock.date(-1) })).status, 422);

  const { data: closure } = await ask();
  assert.deepEqual([closure.status, academy.operational_status], ['winding_down', 'closing']);
  assert.ok(closure.blocker_counts.active_enrollments! > 0);
  assert.equal((await ask()).status, 409);
  const mother = await as('mother');
  const paid = await mother('POST /payments/intents', { enrollment_id: unpaid.id, provider: 'razorpay' });
  assert.match(paid.complaint!, /closing/);
  const match = state.tournaments.find(({ academy_id, status }) => academy_id === monsoon && status === 'published')!;
  assert.throws(() => newPlace(state, match), /closing/);
  assert.throws(() => createTournament(state, academy, match as TournamentDetails), /closing/);
  assert.throws(() => operator.completeClosure('Monsoon'), /still run/);

  await owner(`POST ${here}/closure/cancel`, { current_password: PASSWORD, reason: 'We have found another turf.' });
  assert.equal(academy.operational_status, 'active');
  assert.equal((await owner(`GET ${here}/closure`)).data, null);
  const admin = await as('admin');
  const { data: history } = await admin<ClosureRequest[]>(`GET ${here}/closure-requests`);
  assert.deepEqual([history[0]!.status, history[0]!.cancelled_by_name], ['cancelled', 'Arjun Deshmukh']);
});

test('a closed academy keeps no money that was still on its way, and has to close anew when a payout returns', async (t) => {
  const { owner, state, academy, operator } = await office(t);
  const paid = state.payouts.find(({ academy_id, status }) => academy_id === monsoon && status === 'paid')!;
  // Nothing stands in the way but a payment sheet that is still open.
  const order = startPayment(
    state,
    { enrollment_id: enroll(state, playerId('Neha Kapoor'), planId('monsoon', 'Weekend 8')).id },
    'razorpay',
  );
  Object.assign(state, { enrollments: state.enrollments.slice(-1), payments: [order], payouts: [], tournaments: [] });
  state.attendanceCorrections = [];
  await owner(`POST ${here}/closure-requests`, {
    current_password: PASSWORD,
    confirmation_name: academy.name,
    reason: 'The turf is sold to a car park.',
    last_service_date: state.clock.date(),
  });
  operator.completeClosure('Monsoon');
  capturePayment(state, order);
  assert.deepEqual([academy.operational_status, statusOf(order)], ['closed', 'refunded']);

  state.payouts.push(paid);
  movePayout(state, monsoon, 'reversed', 'The account is closed.');
  const { data } = await owner<ClosureRequest>(`GET ${here}/closure`);
  assert.deepEqual([academy.operational_status, data.status], ['closing', 'ready']);
});

const declarations = {
  is_at_least_18: true,
  owner_declaration_accepted: true,
  payout_reverification_acknowledged: true,
};

/** The owner of Monsoon wants to hand it to somebody, and Kevrando Support agrees. */
async function transfer(t: TestContext, to: 'coach' | Pick<Login, 'full_name' | 'email' | 'phone'>) {
  const { owner, operator, ...backend } = await office(t);
  const recipient = to === 'coach' ? loginOf(backend.state, cast.coach.login.email)! : to;
  const wish = {
    recipient_full_name: recipient.full_name,
    recipient_email: recipient.email,
    recipient_phone: recipient.phone,
    previous_owner_action: 'academy_admin',
    reason: 'I move to the mountains.',
  };
  const request = () => owner<OwnershipTransferRequest>(`POST ${here}/ownership-transfer-requests`, wish);
  assert.equal((await request()).data.status, 'requested');
  assert.equal((await request()).status, 409);
  const { id: transferId, token: invite_token } = operator.inviteOwner('Monsoon');
  return { ...backend, owner, operator, transferId, invite_token };
}

test('an academy passes to the login that was invited, without its old bank account', async (t) => {
  const { owner, as, ask, operator, transferId, invite_token, state } = await transfer(t, 'coach');
  const [coach, admin] = [await as('coach'), await as('admin')];
  const accept = `POST /auth/ownership-transfers/${transferId}/accept`;
  assert.equal((await admin(accept, declarations)).status, 404);
  const { data: preview } = await ask<OwnershipTransferPreview>('POST /auth/ownership-transfers/preview', {
    body: { invite_token },
  });
  assert.deepEqual([preview.recipient_account_type, preview.has_account], ['coach', true]);

  const login = loginOf(state, cast.coach.login.email)!;
  login.email_verified = false;
  assert.equal((await coach(accept, declarations)).status, 403);
  login.email_verified = true;
  assert.equal((await coach(accept, { ...declarations, owner_declaration_accepted: false })).status, 422);
  state.payouts.push({ ...state.payouts[0]!, id: state.newId(), academy_id: monsoon, status: 'processing' });
  assert.match((await coach(accept, declarations)).complaint!, /payout/);
  operator.payPayout('Monsoon');
  assert.equal((await coach<OwnershipTransferResult>(accept, declarations)).data.academy_id, monsoon);
  assert.equal((await coach(accept, declarations)).status, 410);

  const roleOf = async (who: typeof owner) =>
    (await who<AcademyMembership[]>('GET /staff/me/academies')).data.find(({ academy_id }) => academy_id === monsoon);
  assert.equal((await roleOf(coach))?.staff_role, 'academy_owner');
  const former = await roleOf(owner);
  assert.deepEqual([former?.staff_role, former?.permissions?.manage_payout_account], ['academy_admin', false]);
  const [account] = state.payoutAccounts;
  assert.deepEqual([account!.status, account!.verification_document_url], ['rejected', null]);
  const { data: record } = await owner<OwnershipTransfer>(`GET /auth/ownership-transfers/${transferId}`);
  assert.deepEqual([record.display_status, record.recommended_action], ['completed', 'open_academy']);
  assert.equal((await owner(`GET ${here}/ownership-transfer-readiness`)).status, 403);
});

test('who has no login gets one from the mail, and an invitation ends once', async (t) => {
  const nisha = { full_name: 'Nisha Rane', email: 'Nisha@example.com', phone: '098220 11223' };
  const { owner, ask, operator, invite_token, state } = await transfer(t, nisha);
  const post = (action: string, body = {}) =>
    ask<OwnershipTransferResult>(`POST /auth/ownership-transfers/${action}`, { body: { invite_token, ...body } });
  await post('decline');
  const readiness = async () =>
    (await owner<OwnershipTransferReadiness>(`GET ${here}/ownership-transfer-readiness`)).data;
  assert.equal((await readiness()).can_request, true);

  state.ownershipInvitations[0]!.ending = null;
  assert.equal((await readiness()).has_pending_request, true);
  const consent = { terms_accepted: true, terms_version: '2026-08-14', privacy_notice_version: '2026-08-14' };
  const login = { password: 'a new password', ...declarations, ...consent };
  assert.equal((await post('activate', login)).data.academy_id, monsoon);
  const owner2 = state.logins.at(-1)!;
  assert.deepEqual([owner2.email, owner2.phone, owner2.email_verified], ['nisha@example.com', '+919822011223', true]);
  assert.equal((await post('activate', login)).status, 410);
  assert.throws(() => operator.cancelTransfer('Monsoon'), /accepted already/);
});
