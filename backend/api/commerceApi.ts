/*
 * Connects enrolling, online payments and cash payments to the domain. A player's side first
 * enrols, then either orders an online payment and confirms it with the provider's answer, or asks
 * to pay in cash. Staff holding the view_revenue_payments right approve or reject cash and
 * complete refunds. Handlers on the player's side pass the login along to look up players,
 * payments and targets, and payments are answered through publicPayment instead of as raw records.
 */
import { z } from 'zod';

import { type commerceApi as client } from '@/core/api/commerceApi';
import { approveCash, completeCashRefund, rejectCash, requestCash } from '@backend/domain/cashRequests';
import { enroll, summaryOf } from '@backend/domain/enrollments';
import { publicPayment } from '@backend/domain/payments';
import { ownPlayer } from '@backend/domain/players';
import {
  confirmPayment,
  orderedPayment,
  orderPayment,
  ownPayment,
  ownTarget,
  refuseCash,
} from '@backend/domain/purchases';
import { type Answers, signedIn, staffWith } from '@backend/http/operation';
import { recordOf } from '@backend/state';

/** One thing to pay for. */
const targetWith = <Fields extends z.ZodRawShape>(fields: Fields) =>
  z.union([
    z.strictObject({ enrollment_id: z.string(), ...fields }),
    z.strictObject({ tournament_entry_id: z.string(), ...fields }),
    z.strictObject({ tournament_registration_id: z.string(), ...fields }),
  ]);

/**
 * Enrolling resolves the player through ownPlayer while the arguments are evaluated, so a player
 * the login does not act for stops the request before enroll runs.
 */
export const commerceApi = {
  createEnrollment: signedIn(
    'POST /enrollments',
    { body: { academy_id: z.string(), player_id: z.string(), plan_template_id: z.string() } },
    ({ state, login, body }) =>
      summaryOf(
        state,
        enroll(state, ownPlayer(state, login, body.player_id).id, body.plan_template_id, body.academy_id),
      ),
  ),

  createPaymentIntent: signedIn(
    'POST /payments/intents',
    { body: targetWith({ provider: z.literal('razorpay') }) },
    ({ state, login, body: { provider, ...target } }) => {
      // With the provider taken out, target holds exactly one of the three ids, because the strict
      // shapes refuse a body with two. The ! on the order reference below relies on orderPayment
      // having set it.
      const payment = orderPayment(state, login, target);
      return {
        payment_transaction_id: payment.id,
        provider,
        provider_order_ref: payment.provider_order_ref!,
        provider_public_key: 'public_key_for_development',
        gross_amount_minor: payment.gross_amount_minor,
        currency_code: 'INR',
      };
    },
  ),
  confirmPayment: signedIn(
    'POST /payments/:paymentId/confirm',
    {
      body: {
        provider_order_ref: z.string(),
        provider_payment_ref: z.string(),
        provider_signature: z.string(),
        gateway_fee_minor: z.int().nullish(),
      },
    },
    ({ state, login, params, body }) => {
      // The lookup takes the login as well as the id, so it comes first: nothing may be confirmed
      // before it has let the caller through.
      const payment = orderedPayment(state, login, params.paymentId);
      // The result is read from the same payment record afterwards. Success does not have to mean
      // captured: money for an enrolment that was withdrawn or already paid in cash comes back as
      // refunded.
      confirmPayment(state, payment, body, login);
      return publicPayment(payment);
    },
  ),
  getPayment: signedIn('GET /payments/:paymentId', {}, ({ state, login, params }) =>
    publicPayment(orderedPayment(state, login, params.paymentId)),
  ),

  createCashRequest: signedIn('POST /payments/cash-requests', { body: targetWith({}) }, ({ state, login, body }) =>
    publicPayment(requestCash(state, ownTarget(state, login, body), login)),
  ),
  cancelCashRequest: signedIn('POST /payments/cash-requests/:paymentId/cancel', {}, ({ state, login, params }) =>
    refuseCash(state, ownPayment(state, login, params.paymentId), 'Cancelled by player'),
  ),
  approveCashRequest: staffWith('view_revenue_payments')(
    'POST /payments/cash-requests/:paymentId/approve',
    { body: { note: z.string().nullable() } },
    ({ state, login, params, body }) => {
      const payment = recordOf(state.payments, params.paymentId);
      approveCash(state, payment, login.full_name);
      // Written after the approval, so a call that throws in approveCash leaves the old note in
      // place. A null from the body clears the note.
      payment.cash_review_note = body.note;
    },
  ),
  rejectCashRequest: staffWith('view_revenue_payments')(
    'POST /payments/cash-requests/:paymentId/reject',
    { body: { reason: z.string().trim().min(3, 'Tell the player why.') } },
    ({ state, login, params, body }) =>
      rejectCash(state, recordOf(state.payments, params.paymentId), body.reason, login.full_name),
  ),
  completeCashRefund: staffWith('view_revenue_payments')(
    'POST /payments/cash-refunds/:refundId/complete',
    {},
    ({ state, params }) => completeCashRefund(state, params.refundId),
  ),
} satisfies Answers<typeof client>;
