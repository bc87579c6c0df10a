import { apiRequest } from './client';
import { path } from './path';
import { type NewEnrollment } from './records/enrollment';
import { type Payment, type PaymentConfirmation, type PaymentIntent, type PaymentTarget } from './records/payment';
import { type EnrollmentSummary } from './records/playerHistory';

export const commerceApi = {
  createEnrollment: (enrollment: NewEnrollment, accessToken: string) =>
    apiRequest<EnrollmentSummary>('/enrollments', { method: 'POST', body: enrollment, accessToken }),

  // Online payments
  createPaymentIntent: (target: PaymentTarget, accessToken: string) =>
    apiRequest<PaymentIntent>('/payments/intents', {
      method: 'POST',
      body: { ...target, provider: 'razorpay' },
      accessToken,
    }),
  confirmPayment: (paymentId: string, confirmation: PaymentConfirmation, accessToken: string) =>
    apiRequest<Payment>(path`/payments/${paymentId}/confirm`, { method: 'POST', body: confirmation, accessToken }),
  getPayment: (paymentId: string, accessToken: string) =>
    apiRequest<Payment>(path`/payments/${paymentId}`, { accessToken }),

  // Payments in cash: the player asks, the academy decides
  createCashRequest: (target: PaymentTarget, accessToken: string) =>
    apiRequest<Payment>('/payments/cash-requests', { method: 'POST', body: target, accessToken }),
  cancelCashRequest: (paymentId: string, accessToken: string) =>
    apiRequest(path`/payments/cash-requests/${paymentId}/cancel`, { method: 'POST', accessToken }),
  approveCashRequest: (paymentId: string, note: string | null, accessToken: string) =>
    apiRequest(path`/payments/cash-requests/${paymentId}/approve`, { method: 'POST', body: { note }, accessToken }),
  rejectCashRequest: (paymentId: string, reason: string, accessToken: string) =>
    apiRequest(path`/payments/cash-requests/${paymentId}/reject`, { method: 'POST', body: { reason }, accessToken }),
  completeCashRefund: (refundId: string, accessToken: string) =>
    apiRequest(path`/payments/cash-refunds/${refundId}/complete`, { method: 'POST', accessToken }),
};
