import { type ManageablePlan, type Plan, type PlanTier } from '@/core/api/records/plan';
import { formatMoney, formatPrice } from '@/core/format';

export const planTiers: { value: PlanTier; label: string }[] = [
  { value: 'standard', label: 'Standard' },
  { value: 'pro', label: 'Pro' },
  { value: 'elite', label: 'Elite' },
  { value: 'monthly', label: 'Monthly' },
  { value: 'custom', label: 'Custom' },
];

export const getPlanTierLabel = (tier: PlanTier) => planTiers.find(({ value }) => value === tier)?.label ?? 'Standard';

/** The number of sessions tells what kind of plan it is where the plan itself doesn't. */
export const getPlanTierFallback = ({ session_count }: Pick<Plan, 'session_count'>) =>
  session_count >= 30 ? 'monthly' : session_count >= 24 ? 'pro' : 'standard';

/** What players read where the academy names no benefits, by the number of sessions. */
const usualBenefits = {
  monthly: ['Unlimited monthly training', 'Flexible batch access', 'Basic performance tracking'],
  pro: ['3x Training sessions per week', 'Advanced performance tracking', 'Priority batch access'],
  standard: ['2x Training sessions per week', 'Basic performance tracking', 'Group tactical analysis'],
};

export function normalizeBenefits(benefits: string[], session_count: number) {
  const named = benefits.map((benefit) => benefit.trim()).filter(Boolean);
  return named.length > 0 ? named : usualBenefits[getPlanTierFallback({ session_count })];
}

/** "₹1,50,000", but "USD 25". */
export const planPrice = ({ price_minor, currency_code }: Pick<Plan, 'price_minor' | 'currency_code'>) =>
  (currency_code || 'INR') === 'INR' ? formatPrice(price_minor, 'INR') : formatMoney(price_minor, currency_code);

/** Players can't enroll until a batch trains in its sport. */
export const needsSchedule = ({ is_active, has_batch_coverage }: ManageablePlan) => is_active && !has_batch_coverage;
