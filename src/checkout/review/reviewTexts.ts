import { type Plan } from '@/core/api/records/plan';
import { formatMoney, formatPrice } from '@/core/format';

/** Many sessions are a training of another kind. */
const isIntensive = ({ session_count }: Plan) => session_count >= 24;

/** Plans that are called after their number of sessions have a name of their own here. */
export function getPlanDisplayName(plan: Plan) {
  if (!/session/i.test(plan.name)) return plan.name;
  return isIntensive(plan) ? 'Elite Performance' : 'Development Squad';
}

export const getPlanSubtitle = (plan: Plan) =>
  isIntensive(plan) ? 'Advanced Professional Training' : 'Structured Academy Training';

/** The academy's own words, else what plans of this size usually include. */
export function getPlanFeatures(plan: Plan) {
  if (plan.benefits.length > 0) return plan.benefits;
  const validity = `${plan.validity_days} days plan validity`;
  return isIntensive(plan)
    ? [
        '3x Training sessions per week',
        'Advanced performance tracking',
        'Personalized tactical analysis',
        validity,
        'Free recovery room access',
      ]
    : ['2x Training sessions per week', 'Basic performance tracking', 'Group tactical analysis', validity];
}

/** "₹1,500", "$20", "EUR 20" */
export function formatCompactMoney(amountMinor: number, currency: string | null | undefined) {
  const code = currency || 'INR';
  return ['INR', 'USD'].includes(code)
    ? formatPrice(amountMinor, code, 'needed')
    : formatMoney(amountMinor, code, 'needed');
}

/** Why a plan can't be paid for as it was reviewed, by what the academy offers now. */
export function objectionTo(offered: Plan | undefined, reviewed: Plan) {
  if (!offered?.is_active) return 'This plan is no longer available. Please choose another active plan.';
  if (!offered.has_batch_coverage) {
    return 'Schedules are coming soon. Enrollment opens after the academy publishes an active batch.';
  }
  return offered.price_minor === reviewed.price_minor
    ? undefined
    : 'The academy changed this plan price. Please review the updated amount before payment.';
}
