import { commerceApi } from '@/core/api/commerceApi';
import { payoutAccountApi } from '@/core/api/payoutAccountApi';
import { payoutApi } from '@/core/api/payoutApi';
import { type PayoutAccountSubmission } from '@/core/api/records/payoutAccount';
import { reportApi } from '@/core/api/reportApi';

import { accessToken, sends } from './expectedRequest';

const enrollment = { academy_id: 'a-1', player_id: 'p-1', plan_template_id: 't-1' };
const confirmation = { provider_order_ref: 'order', provider_payment_ref: 'payment', provider_signature: 'signature' };
const bankAccount: PayoutAccountSubmission = {
  account_holder_name: 'North Star',
  account_number: '123456789',
  account_number_confirmation: '123456789',
  ifsc_code: 'ABCD0123456',
  bank_name: null,
  account_type: 'current',
  verification_document_type: 'cancelled_cheque',
  verification_document_name: 'cheque.jpg',
  verification_document_content_type: 'image/jpeg',
  verification_document_base64: 'AAAA',
  declaration_accepted: true,
};
const payout = {
  current_password: 'secret-1',
  expected_amount_minor: 1_250_000,
  payout_account_id: 'b-1',
  payout_account_verified_at: '2026-05-01T10:00:00Z',
};

export const paymentRequests = [
  sends(commerceApi.createEnrollment, [enrollment, accessToken], 'POST /enrollments', enrollment),
  sends(commerceApi.createPaymentIntent, [{ enrollment_id: 'e-1' }, accessToken], 'POST /payments/intents', {
    enrollment_id: 'e-1',
    provider: 'razorpay',
  }),
  sends(commerceApi.confirmPayment, ['p/1', confirmation, accessToken], 'POST /payments/p%2F1/confirm', confirmation),
  sends(commerceApi.getPayment, ['p/1', accessToken], 'GET /payments/p%2F1'),
  sends(commerceApi.createCashRequest, [{ tournament_entry_id: 'e-1' }, accessToken], 'POST /payments/cash-requests', {
    tournament_entry_id: 'e-1',
  }),
  sends(commerceApi.cancelCashRequest, ['p/1', accessToken], 'POST /payments/cash-requests/p%2F1/cancel'),
  sends(commerceApi.approveCashRequest, ['p/1', null, accessToken], 'POST /payments/cash-requests/p%2F1/approve', {
    note: null,
  }),
  sends(commerceApi.rejectCashRequest, ['p/1', 'Unpaid', accessToken], 'POST /payments/cash-requests/p%2F1/reject', {
    reason: 'Unpaid',
  }),
  sends(commerceApi.completeCashRefund, ['r/1', accessToken], 'POST /payments/cash-refunds/r%2F1/complete'),

  sends(
    reportApi.getAcademyDashboardStats,
    ['a/1', accessToken, '2026-05-04'],
    'GET /reports/academies/a%2F1/dashboard-stats?as_of_date=2026-05-04',
  ),
  sends(reportApi.getAcademyFinance, ['a/1', accessToken], 'GET /reports/academies/a%2F1/finance?page_size=50'),
  sends(
    reportApi.getAcademyFinance,
    ['a/1', accessToken, { status: 'captured', source_type: 'tournament', date_from: '', date_to: '2026-05-31' }],
    'GET /reports/academies/a%2F1/finance?status=captured&source_type=tournament&date_to=2026-05-31&page_size=50',
  ),
  sends(
    reportApi.getAcademyCashRequests,
    ['a/1', accessToken],
    'GET /reports/academies/a%2F1/cash-requests?sort_order=newest&status_filter=all&page=1&page_size=50',
  ),
  sends(
    reportApi.getAcademyCashRequests,
    ['a/1', accessToken, { page: 2, page_size: 1, status_filter: 'pending', sort_order: 'oldest' }],
    'GET /reports/academies/a%2F1/cash-requests?sort_order=oldest&status_filter=pending&page=2&page_size=1',
  ),

  sends(payoutAccountApi.get, ['a/1', accessToken], 'GET /academies/a%2F1/payout-account'),
  sends(payoutAccountApi.upsert, ['a/1', bankAccount, accessToken], 'PUT /academies/a%2F1/payout-account', bankAccount),
  sends(payoutApi.requestOwner, ['a/1', payout, accessToken], 'POST /academies/a%2F1/payouts', payout),
];
